/*
 * Opens the whole app on the `VideoDetail` screen with prepared answers for each endpoint, then
 * presses and types as a user would. The tests look both at what is on the screen and at the
 * fields that were sent. Each test can lay its own answers over the defaults in `open`.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { openApp, signedIn } from '@/testing/app';
import { drawPictures } from '@/testing/pictures';
import { press, tap } from '@/testing/press';

const INFO = 'api/Video/getVideoInfo';
const COMMENTS = 'api/Video/commentList';

const video = (more: object = {}) => ({
  code: 200,
  data: { video: { id: 5, name: '喝茶', viewed: 9, likenums: '1', is_like: 0, share_ewm: '', ...more } },
});
const said = (id: number, more: object = {}) => ({
  id,
  customerid: id,
  nickname: `学友${id}`,
  content: `话${id}`,
  ...more,
});
/**
 * `reply_num` says 5 but only three replies come along, and the screen shows the first two of
 * them.
 */
const comments = {
  code: 200,
  data: { comments: [said(1, { reply_num: 5, replies: [said(11), said(12), said(13)] })], comments_num: 1 },
};

const open = (answers: object = {}, native = {}) =>
  openApp(
    'VideoDetail',
    { videoId: 5 },
    { keys: signedIn, native, answers: { [INFO]: video(), [COMMENTS]: comments, ...answers } },
  );

const type = async (text: string, hint: string | RegExp) =>
  act(async () => void fireEvent.changeText(await screen.findByPlaceholderText(hint), text));

// Three buttons are one for the comment and one for each of its two visible replies. The role may
// come as a number or as a string.
test.each([
  [2, 3],
  ['1', 3],
  [3, 0],
])('whoever has the role %s sees %i buttons to pin', async (user_type, count) => {
  await open({ [INFO]: video({ user_type }) });
  await screen.findByText('阅读9');
  await screen.findByText('话12');
  // The third reply is in the sheet only.
  expect(screen.queryByText('话13')).toBeNull();
  expect(screen.queryAllByText('置顶')).toHaveLength(count);
});

// The first request is the one on opening, with sort 1. Pressing the order that is already chosen
// still asks again, from page 1.
test('the order goes along, also when it is pressed again', async () => {
  const app = await open();
  await press('最新');
  await screen.findByText('话1');
  await press('最新');
  await waitFor(() => expect(app.sent(COMMENTS)).toHaveLength(3));
  expect(app.sent(COMMENTS).map(({ fields }) => fields)).toEqual(
    ['1', '2', '2'].map(sort => [
      ['videoId', '5'],
      ['pageNo', '1'],
      ['pageSize', '10'],
      ['sort', sort],
    ]),
  );
});

test('a like is read anew, and a second press waits for the first', async () => {
  // Both answers below are functions over this variable, so the record read after the like already
  // carries it: `likenums` goes from 1 to 2.
  let is_like = 0;
  const app = await open({
    [INFO]: () => video({ is_like, likenums: 1 + is_like }),
    'api/Video/like': () => ({ code: 200, is_like: (is_like = 1) }),
  });
  await screen.findByText('点赞1');
  // Both presses fall into one `act`, before the screen can draw the new state, yet only one like
  // may be sent.
  await act(async () => {
    for (let i = 0; i < 2; i++) fireEvent.press(screen.getByText('点赞1'));
  });
  expect(await screen.findByText('点赞2')).toBeOnTheScreen();
  expect(app.toasts()).toEqual(['点赞成功！']);
  await waitFor(() => expect(app.sent(INFO)).toHaveLength(2));
  expect(app.sent('api/Video/like').map(({ fields }) => fields)).toEqual([
    [
      ['id', '5'],
      ['operation', '1'],
      ['type', '1'],
    ],
  ]);
});

test('people talk also about a video that did not come', async () => {
  const app = await open({
    [INFO]: { code: 404, message: '已下架' },
    'api/Video/reply': { code: 200, data: { comment: said(99) } },
    'api/Video/comment': { code: 200 },
  });
  await screen.findByText('已下架');
  // The second reply button belongs to reply 11, the first one under comment 1, as the hint and
  // the sent `commentId` confirm.
  await press('回复', 1);
  await type('好', '回复 学友11:');
  await press('发布');
  await screen.findByText('话99');
  await press('写评论');
  await type(' 早 ', '点赞是喜欢，评论是真爱');
  await press('发布');
  await waitFor(() => expect(app.sent('api/Video/comment')).toHaveLength(1));
  // The spaces around the text are sent as they were typed.
  expect([app.sent('api/Video/reply')[0].fields, app.sent('api/Video/comment')[0].fields]).toEqual([
    [
      ['videoId', '5'],
      ['content', '好'],
      ['commentId', '11'],
      ['type', '2'],
    ],
    [
      ['videoId', '5'],
      ['content', ' 早 '],
    ],
  ]);
  // It is still there for the next one.
  await waitFor(() => expect(screen.queryByText('发布')).toBeNull());
  await press('写评论');
  expect(await screen.findByDisplayValue(' 早 ')).toBeOnTheScreen();
});

test('the card is taken once, and a press on it offers the same picture again', async () => {
  await open();
  await press('分享让更多人受益');
  await drawPictures();
  await press('取消');
  await waitFor(() => expect(screen.queryByText('保存图片')).toBeNull());
  await press('发布了一条动态');
  expect(await screen.findByText('保存图片')).toBeOnTheScreen();
  // Counts native calls whose method name contains "capture". Opening the card twice may lead to
  // one at most.
  const taken = () => globalThis.nativeCalls!.filter(({ method }) => /capture/i.test(method));
  expect(taken().length).toBeLessThanOrEqual(1);
  await press('取消');
  await tap('关闭');
  await waitFor(() => expect(screen.queryByText('发布了一条动态')).toBeNull());
});
