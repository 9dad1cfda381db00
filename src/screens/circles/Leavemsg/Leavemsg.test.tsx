/*
 * Checks the message board in the running app against answers made up for each test. The board
 * reads a page of messages, then the comments of each message with a request of their own, so most
 * tests answer both paths. Besides what is on the screen, the tests compare the exact fields of
 * each request, as that is what the academy gets to see. The event changeCkSocial makes the board
 * read everything anew.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { emit } from '@/services/events';
import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';

const MESSAGES = 'api/Topic/getTeacherWords';
const COMMENTS = 'api/Topic/commentList';

/**
 * Does not wait: what bears the label must be on the screen already. place picks one of several,
 * counted from 0.
 */
const label = (name: string | RegExp, place = 0) =>
  act(async () => void fireEvent.press(screen.getAllByLabelText(name)[place]));

const message = { id: 41, cid: 1002, audit_status: 1, is_like: 0, likenums: 0 };
const reply = (id: number) => ({ id, customerid: 1003, nickname: `答${id}`, replied_name: '林晚', content: `回${id}` });
/**
 * reply_num is what the academy says there is, replies what it sends along. Unless a test gives a
 * larger number, the two agree.
 */
const comment = (id: number, replies: number[] = [], reply_num = replies.length) => ({
  ...{ id, customerid: 1004, nickname: '林晚', content: `评${id}`, likenums: 0, is_like: 0 },
  ...{ replies: replies.map(reply), reply_num },
});

const page = (list: object[], user: object = { type: 0, is_white: 0, head: 'me.png' }) => ({
  code: 200,
  data: { list, user },
});
/**
 * The counts come apart from the list, so a test can claim more comments than it sends.
 */
const talk = (comments: object[], comments_cn = comments.length, replies_count = 0) => ({
  code: 200,
  data: { comments, count: { comments_cn, replies_count } },
});

/**
 * Comments are answered with an empty list unless a test brings its own.
 */
async function open(answers: Record<string, object> = {}) {
  const app = await openApp('Leavemsg', undefined, { keys: signedIn, answers: { [COMMENTS]: talk([]), ...answers } });
  // Writes each request as "name=value" pairs in the order sent, without any encoding, so spaces
  // in a text stay visible.
  const fields = (path: string) =>
    app.sent(path).map(request => request.fields.map(([name, value]) => `${name}=${value}`).join('&'));
  return { ...app, fields };
}

// Teachers are told by type 2 and those who may not write by is_white 1. Numbers may come as
// strings, and an empty user may not write either.
test.each([
  ['learners', { type: 0, is_white: 0 }, true],
  ['teachers', { type: '2', is_white: '0' }, false],
  ['who may not', { type: 0, is_white: 1 }, false],
  ['whom the academy says nothing about', {}, false],
])('the board is there to write on for %s: %s', async (_, user, mayWrite) => {
  const app = await open({ [MESSAGES]: page([], user) });
  await screen.findByText('暂无信息');
  expect(!!screen.queryByText('给教授留言')).toBe(mayWrite);
  if (!mayWrite) return;
  await press('给教授留言');
  expect([app.currentRoute(), app.currentParams()]).toEqual([
    'AddLiuyanban',
    { id: 16, is_note: 0, refresh: expect.any(Function) },
  ]);
  // Stands in for the form, which calls refresh after a message was sent. The board then reads its
  // first page a second time.
  await act(async () => (app.currentParams()!.refresh as () => void)());
  expect(app.fields(MESSAGES)).toEqual(['pageNo=1&pageSize=2', 'pageNo=1&pageSize=2']);
});

test('each message shows what was said to it, and the end of all this is a press away', async () => {
  const app = await open({
    [MESSAGES]: page([{ ...message, content: '字'.repeat(81) }]),
    [COMMENTS]: talk([comment(1, [11, 12], 3), comment(2, [21], 5)], 11, 8),
    'api/Topic/repliesList': { code: 200, data: { replies: [11, 12, 13].map(reply) } },
    'api/Topic/comment': { code: 200, data: { comment: reply(14) } },
  });
  // 11 comments and 8 replies, taken from the counts and not from the two comments that were sent.
  await screen.findByText('回复(19)');
  expect(app.fields(COMMENTS)).toEqual(['pageNo=1&pageSize=10&topicid=41&comment_type=1&order=1']);
  // Only the first comment, which came with two replies, offers the rest. The second came with one
  // and offers nothing, though its reply_num is 5.
  expect(screen.getAllByText(/条回复$/)).toHaveLength(1);
  // 81 characters are enough for the text to be folded at first.
  await press('展开');
  expect(screen.getByText('字'.repeat(81))).toBeOnTheScreen();

  await press('查看全部3条回复 ');
  await screen.findByText('回13');
  await press('回复  林晚：');
  fireEvent.changeText(await screen.findByLabelText('回复 林晚:'), '谢谢');
  await press('发布');
  await screen.findByText('回14');
  // commentid names the comment that was answered; a comment on the message itself goes without
  // it.
  expect(app.fields('api/Topic/comment')).toEqual(['topicid=41&content=谢谢&type=1&commentid=1']);
  await label('关闭');
  // It stands in the row as well.
  expect(await screen.findByText('查看全部4条回复')).toBeOnTheScreen();
  // The new reply is added to the row without another request: its count went from 3 to 4.
  expect(screen.getByText('回14')).toBeOnTheScreen();
  await press('查看全部评论');
  expect(await screen.findByText('全部评论')).toBeOnTheScreen();
});

test('a message is liked once and commented on; the counts of its comments stay', async () => {
  const app = await open({
    [MESSAGES]: page([message]),
    'api/Topic/like': { code: 200 },
    'api/Topic/comment': { code: 200, data: { comment: comment(7) } },
  });
  await label('点赞评论');
  // Two presses within one act, before the screen can draw the first. Still only one like may be
  // sent.
  await act(async () => {
    fireEvent.press(screen.getByText('点赞'));
    fireEvent.press(screen.getByText('点赞'));
  });
  await screen.findByText('1人已点赞');
  expect([screen.queryByText('点赞'), app.fields('api/Topic/like')]).toEqual([null, ['id=41&type=0&operation=1']]);

  await label('点赞评论');
  await press('回复');
  // Nothing is typed yet: this gives the second toast below and no request.
  await press('发布');
  fireEvent.changeText(screen.getByLabelText('点赞是喜欢，评论是真爱'), ' 好 ');
  await press('发布');
  await screen.findByText('评7');
  // The new comment is shown, yet the heading still has the number the academy sent.
  expect(screen.getByText('回复(0)')).toBeOnTheScreen();
  expect(app.fields('api/Topic/comment')).toEqual(['topicid=41&content= 好 &type=1']);
  expect(app.toasts()).toEqual(['赞同成功！', '请输入评论内容！', '评论成功！']);
});

test('who else likes a message is asked for once', async () => {
  // 22 of the 30 heads come with the message, and the other 8 are asked for when the list is
  // unfolded.
  const heads = (count: number) =>
    Array.from({ length: count }, (_, id) => ({ customerid: id + 1, head: `${id}.png` }));
  const app = await open({
    [MESSAGES]: page([{ ...message, likenums: 30, teacherHead: heads(22) }]),
    'api/Topic/likeHeads': { code: 200, data: { heads: heads(8) } },
  });
  await press('30人已点赞');
  await press('收起');
  await press('30人已点赞');
  await screen.findByText('收起');
  // Folding and unfolding again uses the heads already read, so there is one request and not two.
  expect(app.fields('api/Topic/likeHeads')).toEqual(['pageNo=28&pageSize=30&topicId=41']);
});

test('what is deleted is the message that was pressed, also when the board has changed meanwhile', async () => {
  const own = { ...message, is_self: 1 };
  // Read by the answer below at each request, so changing it changes what the board gets next.
  let list = [{ ...own, id: 42 }, own];
  const app = await open({ [MESSAGES]: () => page(list), 'api/Topic/setTopic': { code: 200 } });
  // The second row is message 41. Once the list has changed, that message stands in the first row,
  // while the question is still open.
  await press('删除', 1);
  expect(app.alert()).toEqual({
    title: '您删除的内容将无法恢复，您确认要删除吗？',
    message: '',
    buttons: ['取消', '删除'],
  });
  list = [own];
  await act(async () => emit('changeCkSocial', { t: 5 }));
  await waitFor(() => expect(screen.getAllByText('删除')).toHaveLength(1));
  await app.pressAlert('删除');
  // Three reads: on opening, on the event and after the deletion.
  await waitFor(() => expect(app.sent(MESSAGES)).toHaveLength(3));
  // 41 was kept from the press. Going by the place in the list would miss it, as there is no
  // second row any longer.
  expect(app.fields('api/Topic/setTopic')).toEqual(['topicid=41&operate=4']);
});

test("somebody's page takes the place of the board", async () => {
  const app = await open({ [MESSAGES]: page([{ ...message, nickname: '林晚' }]) });
  await press('林晚');
  await waitFor(() => expect(app.currentRoute()).toBe('MainCenter'));
  expect(app.currentParams()).toMatchObject({ customerId: 1002 });
  // Hidden elements are searched too, so the board must be gone and not merely covered.
  expect(screen.queryByText('留言板', { includeHiddenElements: true })).toBeNull();
});

test('a message comes when the comments above it are there, and stays while all is read anew', async () => {
  // Each request for comments is held here until the test lets it go, which makes the time of
  // waiting visible.
  const answers: (() => void)[] = [];
  await open({
    [MESSAGES]: page([
      { ...message, content: '第一' },
      { ...message, id: 42, content: '第二' },
    ]),
    [COMMENTS]: (fields: { topicid: string }) =>
      new Promise(resolve => answers.push(() => resolve(talk([comment(Number(fields.topicid))])))),
  });
  await screen.findByText('第一');
  expect(screen.queryByText('第二')).toBeNull();
  // Both requests are already pending at this point, although only the first message is shown: the
  // comments are read side by side.
  await act(async () => answers.forEach(answer => answer()));
  expect(await screen.findByText('评42')).toBeOnTheScreen();
  await act(async () => emit('changeCkSocial', { t: 5 }));
  // The two new requests stay unanswered on purpose, so what is seen next can only be the old
  // content.
  await waitFor(() => expect(answers).toHaveLength(4));
  expect([screen.queryByText('评41'), screen.queryByText('第二')]).not.toContain(null);
});
