/*
 * Opens the pager on one video, then its comments, and goes through answering, pinning, deleting,
 * writing and leaving. Every test begins with `open`, which also gives a way to read the fields
 * sent to an address. Counts are read from the screen before a step and compared after it, so the
 * tests don't depend on how many comments the sample data holds.
 */
import { View } from 'react-native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { settings } from '@/base/settings';
import { openApp, signedIn } from '@/testing/app';
import { press, tap } from '@/testing/press';

jest.mock('@/platform/aliPlayer', () => jest.requireActual('@/testing/player'));

/** The first of its comments has more replies than fit below it. */
const VIDEO = 9005;

/**
 * Ends only when the comments are on screen. The token decides who is reading: a member, a guest
 * or staff.
 */
async function open(userToken: string = signedIn.userToken, answers = {}) {
  const app = await openApp('Video', { id: VIDEO, page: 1 }, { keys: { ...signedIn, userToken }, answers });
  await screen.findByLabelText('返回');
  // Nothing is measured in a test, so the view that holds the videos is found by its two handlers
  // and told a height by hand.
  const [stage] = screen.UNSAFE_getAllByType(View).filter(({ props }) => props.onLayout && props.onResponderRelease);
  await act(async () => void fireEvent(stage, 'layout', { nativeEvent: { layout: { height: 800 } } }));
  await tap(/^评论 \d+$/);
  await screen.findAllByText(/^查看全部/);
  return { ...app, fieldsOf: (path: string) => app.sent(path).map(({ fields }) => Object.fromEntries(fields)) };
}

/** What stands in a text before a number. */
const figure = (text: RegExp) => Number(screen.getAllByText(text)[0].props.children.toString().match(/\d+/)![0]);

test('an answer stands below its comment, and above it in the sheet of all replies', async () => {
  const { fieldsOf, toasts } = await open();
  expect(fieldsOf('api/Video1/commentList')).toEqual([
    { pageNo: '1', pageSize: '10', videoId: String(VIDEO), order: '1' },
  ]);
  expect(screen.queryByText('置顶')).toBeNull();
  const replies = figure(/^查看全部/);

  // To the first reply below the comment.
  await press('回复', 1);
  fireEvent.changeText(await screen.findByLabelText(/^回复 .*:$/), '说到心里去了');
  await press('发布');
  expect(await screen.findByText('说到心里去了')).toBeOnTheScreen();
  expect(toasts()).toContain('回复成功！');
  expect(fieldsOf('api/Video1/reply')).toEqual([{ content: '说到心里去了', type: '2', commentId: expect.any(String) }]);
  expect(figure(/^查看全部/)).toBe(replies + 1);

  await press(/^查看全部/);
  expect(await screen.findByText(`回复(${replies + 1})`)).toBeOnTheScreen();
  // The wide colon belongs to the button and the narrow one to the field that it opens, so neither
  // pattern finds the other.
  await press(/^回复 .*：$/);
  fireEvent.changeText(await screen.findByLabelText(/^回复 .*:$/), '再补一句');
  await press('发布');
  expect(await screen.findByText(`回复(${replies + 2})`)).toBeOnTheScreen();
  // This time the answer goes to the comment itself, so its type is 1. The one to a reply was sent
  // with 2.
  expect(fieldsOf('api/Video1/reply')[1].type).toBe('1');
});

test('staff pin and delete, also in the sheet of all replies, and its head follows', async () => {
  const { fieldsOf, alert, pressAlert } = await open('x-staff-1');
  await press(/^查看全部/);
  await screen.findByText(/^回复\(/);
  await press('取消置顶');
  await waitFor(() => expect(screen.queryByText('取消置顶')).toBeNull());
  expect(fieldsOf('api/Video1/setComment')).toEqual([{ commentId: expect.any(String), operate: '2', type: '1' }]);

  const before = figure(/^回复\(/);
  // The second of the delete buttons: it takes away a reply, not the comment at the top, and the
  // head counts one less.
  await press('删除', 1);
  expect(alert()).toEqual({ title: '提示', message: '是否删除吗？', buttons: ['取消', '确定'] });
  await pressAlert('确定');
  await waitFor(() => expect(figure(/^回复\(/)).toBe(before - 1));
  expect(fieldsOf('api/Video1/setComment')[1]).toMatchObject({ operate: '1', type: '2' });
});

test('a comment that arrives when the sheet was closed counts beside the video', async () => {
  let arrive = () => {};
  // The answer is held back until `arrive` is called, so the sheet can be closed while the comment
  // is still on its way.
  const answers = { 'api/Video/comment': () => new Promise<object>(done => (arrive = () => done({ code: 200 }))) };
  const { pressAlert } = await open(signedIn.userToken, answers);
  const before = figure(/^评论 \(/);
  await press('点赞是喜欢，评论是真爱');
  fireEvent.changeText(await screen.findByPlaceholderText('点赞是喜欢，评论是真爱'), '受教了');
  await press('发布');
  await press('取消');
  await pressAlert('确定');
  await tap('关闭');
  // Only now does the server answer. The sheet is gone, so the count beside the video has to show
  // the new comment.
  await act(async () => arrive());
  expect(await screen.findByLabelText(`评论 ${before + 1}`)).toBeOnTheScreen();
});

test('guests read everything, and sign in before they write', async () => {
  const { currentRoute } = await open(settings.guestToken);
  await press(/^查看全部/);
  await screen.findByText(/^回复\(/);
  // Reading all replies went without an account; only the wish to answer leads to the sign-in.
  await press(/^回复 .*：$/);
  await waitFor(() => expect(currentRoute()).toBe('Login'));
});

test('a person opens above; what was read stays only in the sheet of all replies', async () => {
  const { currentRoute, view } = await open();
  await press(/^查看全部/);
  await screen.findByText(/^回复\(/);
  await tap('头像');
  expect(currentRoute()).toBe('MainCenter');
  // The pager now lies hidden below the new page, and a plain query would pass over it. The
  // comments must still be mounted there, while 评论回复 must be gone altogether.
  expect(view.queryByText(/^评论 \(/, { includeHiddenElements: true })).not.toBeNull();
  expect(view.queryByText('评论回复', { includeHiddenElements: true })).toBeNull();
});
