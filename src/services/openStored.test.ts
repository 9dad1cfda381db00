/*
 * Checks both places a stored text can come from: the memory that `openStored` fills before it
 * opens the screen, and the copy on the device. Each test makes one of them fail or go away, and
 * looks at what the next reader gets.
 */
import { act, screen } from '@testing-library/react-native';

import * as storage from '@/platform/storage';
import { openApp, signedIn } from '@/testing/app';
import { navigate } from './navigation';
import { openStored, takeStored } from './openStored';
import { personLeft } from './person';

test('a lesson that Android stores and can not read back opens with its text', async () => {
  await openApp(undefined, undefined, { keys: signedIn });
  // Taken before the spy is set, or the mock would call itself for other keys.
  const { getItem } = storage;
  jest.spyOn(storage, 'getItem').mockImplementation(async key => {
    if (key === 'CampVideo') throw new Error('Row too big to fit into CursorWindow');
    return getItem(key);
  });
  await act(() => openStored('CampVideo', '{"problem":"<p>问一</p>"}', () => navigate('CampVideo')));
  expect(await screen.findByText('问一')).toBeOnTheScreen();
  jest.restoreAllMocks();
});

test('without room for the copy the screen gets what is new, and a page loaded anew nothing old', async () => {
  await storage.setItem('askinfo', 'old');
  jest.spyOn(storage, 'setItem').mockRejectedValueOnce(new Error('full'));
  await openStored('askinfo', 'new', () => {});
  // The first call empties the memory; the second falls through to the device, where 'old' was
  // removed after the failed write.
  expect([await takeStored('askinfo'), await takeStored('askinfo')]).toEqual(['new', null]);
});

test('what one person has opened is not handed to the next', async () => {
  await openStored('askinfo', 'mine', () => {});
  await personLeft();
  // Null needs both places empty, as `openStored` has also written 'mine' to the device.
  expect(await takeStored('askinfo')).toBeNull();
});
