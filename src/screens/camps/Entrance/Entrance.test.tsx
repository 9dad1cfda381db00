/*
 * Opens the real screen in the test app and follows what happens between pressing 分享 and having a
 * picture. Only the capture itself is mocked. The tests cover waiting for the pictures to be
 * drawn, leaving during that wait, and a capture that fails.
 */
import { act, screen, waitFor } from '@testing-library/react-native';

import { notes } from '@/base/notes';
import { capture } from '@/platform/capture';
import { navigate } from '@/services/navigation';
import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';
import { drawPictures } from '@/testing/pictures';

// Succeeds by default, so a test that wants a failure has to ask for it.
jest.mock('@/platform/capture', () => ({ capture: jest.fn(async () => 'file:///letter.png') }));

test('a letter is shared once all of it is drawn, also by who has asked before, and leads to its class', async () => {
  const app = await openApp('Entrance', { id: 3 }, { keys: signedIn });
  await press('分享');
  // Real time passes here without any picture reported as drawn, to show that waiting alone leads
  // neither to a capture nor to the share choices.
  await act(() => new Promise(resolve => setTimeout(resolve, 600)));
  expect([jest.mocked(capture).mock.calls.length, screen.queryByText('保存图片')]).toEqual([0, null]);
  await drawPictures();
  await press('取消');
  await press('前往精修班');
  await waitFor(() => expect([app.currentRoute(), app.currentParams()]).toEqual(['CampIndex', { traincampid: 3 }]));
});

test('what opens over a letter that is still being drawn can be used', async () => {
  await openApp('Entrance', { id: 3 }, { keys: signedIn });
  await press('分享');
  expect(notes.get().busy).toBeDefined();
  // Going to another screen has to clear the busy notice, which would otherwise lie over that
  // screen too.
  await act(async () => navigate('settings'));
  expect(notes.get().busy).toBeUndefined();
});

test('who waits for a picture hears that there is none, and may try again', async () => {
  // Only the next capture fails. The second press falls back to the default and gets its picture.
  jest.mocked(capture).mockRejectedValueOnce(new Error('no memory'));
  const app = await openApp('Entrance', { id: 2 }, { keys: signedIn });
  await press('分享');
  await drawPictures();
  await waitFor(() => expect(app.toasts()).toEqual(['海报生成失败，请稍后重试']));
  await press('分享');
  await screen.findByText('保存图片');
});
