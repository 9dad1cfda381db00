/*
 * Tests the panel of replies from both sides of its contract with a host: the callbacks that it
 * fires on presses, and the methods that the host calls through `onRef`. `open` renders it over
 * generated replies and returns the log of callbacks, the requests, the handle and the visible
 * contents. Places count replies from 0, and -1 means the comment itself.
 */
import { createRef } from 'react';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { answerRequests } from '@/testing/app';
import { renderOnScreen } from '@/testing/host';
import { ReplyAsk, type ReplyPanel } from './ReplyAsk';

/**
 * `reply_num` is deliberately independent of how many replies a test generates; the title shows
 * this number.
 */
const comment = { id: 70, customerid: 9, nickname: '林晚', content: '请教老师', reply_num: 25, likenums: 2 };

/**
 * Starts out liked with a count of 1, so taking the like back brings both fields to 0. `more`
 * overrides any field.
 */
const reply = (id: number, more: object = {}) => ({
  id,
  customerid: 100 + id,
  nickname: `学员${id}`,
  replied_cid: 9,
  replied_name: '林晚',
  content: `回复${id}`,
  likenums: 1,
  is_like: 1,
  ...more,
});

/** The panel over so many replies, with a host that notes what it is told. */
async function open(total: number, props: Partial<Parameters<typeof ReplyAsk>[0]> = {}) {
  const told: unknown[][] = [];
  const panel = createRef<ReplyPanel>();
  // Page 1 cuts places 0 to 9, page 2 places 10 to 19; a page past the end is empty. The fields
  // arrive as strings, hence the unary plus.
  const page = ({ pageNo }: Record<string, string>) => ({
    code: 200,
    data: { replies: Array.from({ length: total }, (_, i) => reply(i)).slice(10 * +pageNo - 10, 10 * +pageNo) },
  });
  const requests = answerRequests(
    Object.fromEntries(
      ['api/Askbaike/replyList', 'api/Video/replyList', 'api/News/replyList', 'api/Asklist/replyList'].map(path => [
        path,
        page,
      ]),
    ),
  );
  // Makes a callback that logs its name before its arguments, so one array keeps the order across
  // all callbacks.
  const note =
    (name: string) =>
    (...args: unknown[]) =>
      void told.push([name, ...args]);
  renderOnScreen(
    <ReplyAsk
      isShow
      hide={note('hide')}
      com_type={1}
      comment={comment}
      comment_type={2}
      newsId={5}
      askid={3}
      commentIndex={-1}
      deltype={1}
      onRef={panel}
      handlePerHome={note('home')}
      handleAddReply={note('reply')}
      handleLink={note('like')}
      handleCTopicSet={note('pin')}
      {...props}
    />,
  );
  await screen.findByText('回复(25)');
  // Matches only the contents of replies, such as 回复3; the bare 回复 of the buttons and the title
  // with its brackets fall through.
  const shown = () => screen.queryAllByText(/^(回复\d+|新回复)$/).map(text => text.props.children);
  return { told, requests, panel: () => panel.current!, shown };
}

test.each([
  [1, 'api/Askbaike/replyList', ''],
  [2, 'api/Video/replyList', ''],
  [3, 'api/News/replyList', '5'],
  [4, 'api/Asklist/replyList', ''],
] as const)('kind %i asks %s', async (com_type, path, newsId) => {
  const { requests } = await open(1, { com_type });
  // Exactly one request may go out on opening. `open` passes `newsId` 5 to every kind, but only
  // kind 3 sends it; the others send the field empty.
  expect(requests.map(request => request.path)).toEqual([path]);
  expect(requests[0].fields.map(field => field.join('='))).toEqual([
    'pageNo=1',
    'pageSize=10',
    'commentid=70',
    `newsId=${newsId}`,
    'comment_type=2',
  ]);
});

test('every press tells the host what it is about', async () => {
  const { told } = await open(2, { user_type: '2' });
  fireEvent.press(screen.getByText('学员1'));
  fireEvent.press(screen.getAllByText('林晚')[2]);
  // The comment's own, the first row's, the second row's.
  for (const button of screen.getAllByText('回复')) fireEvent.press(button);
  fireEvent.press(screen.getByText('回复  林晚：'));
  for (const button of screen.getAllByLabelText(/^点赞/)) fireEvent.press(button);
  fireEvent.press(screen.getAllByText('置顶')[1]);
  fireEvent.press(screen.getByLabelText('关闭'));
  // The order follows the presses above. The third and fourth values are the comment's index and
  // the reply's place, so -1, -1 is the comment. The closing number differs between comment and
  // reply: 1 and 2 for answering, 2 and 3 for liking.
  expect(told).toEqual([
    ['home', 101],
    ['home', 9],
    ['reply', 3, -1, -1, 'reply', 1],
    ['reply', 3, -1, 0, 'reply', 2],
    ['reply', 3, -1, 1, 'reply', 2],
    ['reply', 3, -1, -1, 'reply', 1],
    ['like', 3, -1, -1, 'reply', 2],
    ['like', 3, -1, 0, 'reply', 3],
    ['like', 3, -1, 1, 'reply', 3],
    ['pin', 'top', 3, -1, 1, 'reply', 2],
    ['hide'],
  ]);
});

// `open` sets `deltype` to 1 unless a row overrides it. Of two replies each has a pin button and
// the comment has none, hence 2.
test.each([
  [{ user_type: 0 }, 0],
  [{ user_type: 1, deltype: 0 }, 0],
  [{ user_type: 1 }, 2],
])('with %j there are %i pin buttons', async (props, count) => {
  await open(2, props);
  expect(screen.queryAllByText('置顶')).toHaveLength(count);
});

// Generated ids equal their places, so the path [70, 3] is the comment's id and then the id of the
// reply at place 3. Only there does the new one go in behind its target; for 0 and -1 it goes on
// top and the path is the comment alone.
test.each([
  [3, [70, 3], ['回复0', '回复1', '回复2', '回复3', '新回复', '回复4']],
  [0, [70], ['新回复', '回复0', '回复1', '回复2', '回复3', '回复4']],
  [-1, [70], ['新回复', '回复0', '回复1', '回复2', '回复3', '回复4']],
])('a reply to place %i', async (place, path, order) => {
  const { panel, shown } = await open(5);
  let ids: unknown;
  // `handleReplyB` returns its path at once but also changes the list, so it runs inside `act` and
  // the result is carried out by a variable.
  await act(async () => void (ids = panel().handleReplyB([-1, place], reply(50, { content: '新回复' }))));
  expect(ids).toEqual(path);
  expect(shown()).toEqual(order);
});

test('a like changes the row that was pressed, wherever it stands by then', async () => {
  const { panel } = await open(3);
  fireEvent.press(screen.getAllByLabelText(/^点赞/)[2]);
  // The new reply goes on top and moves the pressed row, id 1, from place 1 to place 2. The calls
  // below still use place 1 and must reach id 1.
  await act(async () => void panel().handleReplyB([-1, -1], reply(50, { content: '新回复' })));
  let ids: unknown;
  await act(async () => void (ids = panel().handleLinkB(-1, 1, 2)));
  expect(ids).toEqual([70, 1]);
  expect(panel().handlepkdata(-1, 1)).toMatchObject({ id: 1, is_like: 0, likenums: 0 });
  // For the comment the path has just its id, and the data handed back is the very object passed
  // in as a prop.
  expect(panel().handleLinkB(-1, -1, 1)).toEqual([70]);
  expect(panel().handlepkdata(-1, -1)).toBe(comment);
});

test('the host reloads the panel after pinning', async () => {
  const { panel, requests } = await open(12);
  await act(async () => panel()._onRefreshs());
  // The first field of each request is `pageNo`. Twelve replies fill more than one page, so the
  // second "1" shows a fresh start and not the loading of page 2.
  await waitFor(() => expect(requests.map(({ fields }) => fields[0][1])).toEqual(['1', '1']));
});
