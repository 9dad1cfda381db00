/*
 * Checks what the people helpers do with incomplete data and for a guest. The avatar and the
 * flower are tested directly, while a press runs against an opened app whose route is read
 * afterwards.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';

import { settings } from '@/base/settings';
import { openApp, signedIn } from '@/testing/app';
import { Avatar } from './Avatar';
import { openUser } from './openUser';
import { hasFlower } from './PersonName';

const shown = () => screen.UNSAFE_getByType(Image).props.source;

test('a missing or broken picture is replaced by the stock avatar; a new one gets its own chance', async () => {
  const stock = settings.imageHost + settings.defaultAvatar;
  render(<Avatar size={80} />);
  expect(shown()).toBe(stock);
  screen.rerender(<Avatar head="Uploads/a.png" size={80} />);
  expect(shown()).toBe(`${settings.imageHost}Uploads/a.png`);
  // The failure is raised by hand through the image's own prop. The rerender below keeps the same
  // Avatar mounted, so what it remembers about a.png must not count against b.png.
  await act(async () => screen.UNSAFE_getByType(Image).props.onError({ error: 'missing' }));
  expect(shown()).toBe(stock);
  screen.rerender(<Avatar head="Uploads/b.png" size={80} />);
  expect(shown()).toBe(`${settings.imageHost}Uploads/b.png`);
});

test('the flower stands in either field, and the first that says something decides', () => {
  // Empty text and 0 pass the question on to `is_flower`, but 2 is already an answer, so the 1
  // behind it changes nothing.
  const cases = [
    [{ isflower: '1' }, true],
    [{ is_flower: 1 }, true],
    [{ isflower: 0, is_flower: '1' }, true],
    [{ isflower: '', is_flower: 1 }, true],
    [{ isflower: 2, is_flower: 1 }, false],
    [{}, false],
  ] as const;
  expect(cases.map(([person]) => hasFlower(person))).toEqual(cases.map(([, flower]) => flower));
});

test('a press on somebody opens their home page, for a guest the login', async () => {
  const app = await openApp('settings', undefined, { keys: signedIn });
  await act(async () => openUser(1006));
  expect([app.currentRoute(), app.currentParams()]).toEqual(['MainCenter', { customerId: 1006, refresh: undefined }]);
  // Opened without the signed-in keys, so the same call ends at the login.
  const guest = await openApp('settings');
  await act(async () => openUser(1006));
  expect(guest.currentRoute()).toBe('Login');
});
