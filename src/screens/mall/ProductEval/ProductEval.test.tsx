/*
 * Runs the review screen inside the whole app, coming from an order as a user would. The picker
 * and the upload are replaced by mocks, so a test decides what is picked and when each upload
 * ends. What counts is the requests sent, the messages shown and the screen that is open at the
 * end.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { pickPictures } from '@/platform/picker';
import { ossUpload, type Stored } from '@/services/ossUpload';
import { openApp, signedIn } from '@/testing/app';
import { press, tap } from '@/testing/press';

jest.mock('@/platform/picker', () => ({ pickPictures: jest.fn() }));
jest.mock('@/services/ossUpload', () => ({ ossUpload: jest.fn() }));

/**
 * Used both to find the reviews that were sent and to set another answer for them.
 */
const REVIEW = 'api/Comment/addComment';

/** From the order, whose lines know afterwards. */
async function open(answers: object = {}) {
  const app = await openApp('Exchangedetail', { id: 60010 }, { keys: signedIn, answers: answers as never });
  await press('去评论');
  // The count comes from the loaded order, so finding it means that the review screen is open and
  // its order has arrived.
  await screen.findByText('共1件');
  return app;
}

const write = async (text: string) =>
  act(async () => void fireEvent.changeText(screen.getByLabelText('评价内容描述...'), text));

/**
 * The path1 of each review sent, in the order of sending.
 */
const photoOf = (app: Awaited<ReturnType<typeof open>>) =>
  app.sent(REVIEW).map(({ fields }) => Object.fromEntries(fields).path1);

test('a review goes out with its stars, and the order asks for none any more', async () => {
  const app = await open();
  // Space, line break and full-width space are all removed by trim, so this counts as empty and no
  // request goes out.
  await write(' \n　');
  await press('提交');
  await write('很好');
  const button = screen.getByText('提交');
  // Both presses fall into one act, before the screen can redraw as busy. Still just one review
  // may go out.
  await act(async () => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  await waitFor(() => expect(app.currentRoute()).toBe('Exchangedetail'));
  await waitFor(() => expect(screen.queryByText('去评论')).toBeNull());
  expect(app.toasts()).toEqual(['请填写评论内容！', '评论成功！']);
  expect(app.sent(REVIEW).map(({ fields }) => fields)).toEqual([
    [
      ['orderid', '60010'],
      ['skuid', '3071'],
      ['itemscore', '5'],
      ['content', '很好'],
      ...[1, 2, 3, 4, 5, 6].map(place => [`path${place}`, '']),
      ['itemid', '307'],
    ],
  ]);
});

test('only the photo that is shown goes along, and only once it is stored', async () => {
  // Holds the resolver of each upload in the order they started, so answer(1) ends the second one
  // whenever the test likes.
  const uploads: ((stored?: Stored) => void)[] = [];
  jest.mocked(ossUpload).mockImplementation(() => new Promise(resolve => uploads.push(resolve)));
  const names = ['a', 'b', 'c'];
  jest.mocked(pickPictures).mockImplementation(async () => [{ uri: names.shift()! }]);
  // Without a url the upload resolves to undefined, which stands for a failure.
  const answer = async (place: number, url?: string) =>
    act(async () => uploads[place](url ? { path: url, url } : undefined));

  // A refused review leaves the screen open, so one test can send several times.
  const app = await open({ [REVIEW]: { code: 500, message: '请稍后' } });
  await write('很好');
  await tap('2星');
  await tap('添加图片');
  await tap('添加图片');
  await answer(0, 'stored/a');
  await press('提交');
  await answer(1);
  await press('提交');
  await tap('上传失败，点击重试');
  await answer(2, 'stored/b');
  await press('提交');
  await tap('添加图片');
  await press('提交');
  await tap('删除图片');
  await answer(3, 'stored/c');
  await press('提交');
  // One entry for each sending: a was replaced by b before it was stored; b failed; b was stored
  // on the retry; c was still on its way; c was removed, and its late answer changes nothing.
  expect(photoOf(app)).toEqual(['', '', 'stored/b', '', '']);
  expect(screen.queryByLabelText('照片')).toBeNull();
  expect(app.currentRoute()).toBe('ProductEval');
});
