/*
 * Publishes an exhibit the way an assistant would, starting from the list of the class. It picks
 * pictures three times, is refused without a title, fills in both fields and presses the button
 * twice. The toasts, the fields sent and the list it returns to are then compared. Picker and
 * upload are mocked.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { pickPictures } from '@/platform/picker';
import { ossUpload } from '@/services/ossUpload';
import { openApp } from '@/testing/app';
import { press } from '@/testing/press';

jest.mock('@/platform/picker', () => ({ pickPictures: jest.fn() }));
jest.mock('@/services/ossUpload', () => ({ ossUpload: jest.fn(), headName: () => '' }));

test('an exhibit is published once, with the last pick, and stands in the list below', async () => {
  // The stored address repeats the local one, so the `images` field further down shows which pick
  // was sent.
  jest.mocked(ossUpload).mockImplementation(async ({ uri }) => ({ path: uri, url: `https://stored/${uri}` }));
  const keys = { userToken: 'sample-staff-1', userOpenid: 'x' };
  const app = await openApp('TaTopics', { traincampid: 1 }, { keys });
  await screen.findByText('本周优秀笔记展示');
  await press('发布展示区内容');
  // An empty pick in the middle must not disturb the form, and the last one takes the place of the
  // first: d and e remain, not all five.
  for (const uris of [['a', 'b', 'c'], [], ['d', 'e']]) {
    jest.mocked(pickPictures).mockResolvedValueOnce(uris.map(uri => ({ uri })));
    await press('添加图片');
  }
  await press('发表');
  await waitFor(() => expect(app.toasts()).toEqual(['写下您需要展示发布的标题！']));
  await act(async () => fireEvent.changeText(screen.getByLabelText('写下您需要展示发布的标题'), ' 新展示 '));
  await act(async () => fireEvent.changeText(screen.getByLabelText('写下您需要展示发布的内容....'), '内容'));
  const button = screen.getByText('发表');
  await act(async () => void fireEvent.press(button));
  await waitFor(() => expect(app.toasts()).toContain('发表成功！'));
  // It closes by itself in a moment, and may have done so by now.
  await act(async () => void fireEvent.press(button));
  await waitFor(() => expect(app.currentRoute()).toBe('TaTopics'));
  await screen.findByText(' 新展示 ');
  expect(app.sent('api/Trainingnews/add_display').map(({ fields }) => fields)).toEqual([
    [
      ['traincampid', '1'],
      ['title', ' 新展示 '],
      ['content', '内容'],
      ['images', JSON.stringify(['https://stored/d', 'https://stored/e'])],
    ],
  ]);
  // Once each for d and e. The first pick is never uploaded, and the attempt refused for its
  // missing title doesn't cause a second upload.
  expect(ossUpload).toHaveBeenCalledTimes(2);
  expect(pickPictures).toHaveBeenCalledWith(6);
  expect(app.sent('api/Trainingnews/displayList')[0].fields.slice(2)).toEqual([
    ['type', '1'],
    ['traincampid', '1'],
  ]);
});
