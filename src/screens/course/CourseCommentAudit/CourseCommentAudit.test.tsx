/*
 * Plays an auditor's work on the waiting comments and replies against made-up answers of the
 * academy. `openQueue` opens the screen with such answers, and the tests then compare what is on
 * screen, the toasts and the fields sent. Where an answer is a function, a test can change what
 * the next request gets by changing a variable.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

// Tests press faster than anybody.
jest.mock('@/ui/useRest', () => ({ useRest: () => false }));

import { openApp } from '@/testing/app';

const COMMENTS = 'api/Coursecomment/adminList';
const REPLIES = 'api/Coursecomment/adminReplyList';
const AUDIT = 'api/Coursecomment/audit';
const auditor = { userToken: 'sample-staff-2', userOpenid: 'x' };

const comment = (id: number) => ({ id, nickname: '王同学', content: `评论${id}`, add_time: '2026-03-07 09:30:15' });
/**
 * Makes one page of rows with ids that run on from `from`; `count` is the total the academy claims
 * and may differ from the rows sent. `page(21, 3, 23)` gives the rows 21 to 23 of 23.
 */
const page = (from: number, size: number, count = size) => ({
  code: 200,
  data: { list: Array.from({ length: size }, (_, place) => comment(from + place)), count },
});

/**
 * `fields` gives one list per request to a path, each field as `name=value`, so that order and
 * number of requests can be compared in one go.
 */
async function openQueue(answers = {}) {
  const app = await openApp('CourseCommentAudit', undefined, { keys: auditor, answers });
  return { ...app, fields: (path: string) => app.sent(path).map(({ fields }) => fields.map(field => field.join('='))) };
}

test('a decided row leaves at once; others can be decided meanwhile', async () => {
  // Each audit request puts its own `resolve` here, so the test chooses when it is answered.
  let answer: (reply: object) => void = () => {};
  let answerFirst: (reply: object) => void = () => {};
  let queue = page(1, 2, 1);
  const app = await openQueue({
    [COMMENTS]: () => queue,
    [AUDIT]: () => new Promise(resolve => (answer = resolve)),
  });
  expect(await screen.findByText('评论1')).toBeOnTheScreen();
  expect(screen.getAllByText('2026-03-07 09:30:15')).toHaveLength(2);
  fireEvent.press(screen.getAllByText('通过')[0]);
  expect(await screen.findByText('处理中')).toBeOnTheScreen();
  // The button is disabled by now: the next line still finds a single request.
  fireEvent.press(screen.getByText('处理中'));
  await waitFor(() => expect(app.fields(AUDIT)).toEqual([['id=1', 'is_audit=20']]));
  // Kept aside, as the second decision overwrites `answer` before the first is answered.
  answerFirst = answer;
  fireEvent.press(screen.getAllByText('不通过')[1]);
  await waitFor(() => expect(app.fields(AUDIT)).toHaveLength(2));
  answerFirst({ code: 200 });
  await waitFor(() => expect(screen.queryByText('评论1')).toBeNull());
  expect([app.toasts().at(-1), screen.getByText('0 条') !== null]).toEqual(['已通过', true]);
  answer({ code: 500, message: '稍后' });
  await waitFor(() => expect(app.toasts()).toContain('稍后'));
  expect(screen.getByText('评论2')).toBeOnTheScreen();

  fireEvent.press(await screen.findByText('不通过'));
  await waitFor(() => expect(app.fields(AUDIT)).toHaveLength(3));
  // A third one has come meanwhile.
  queue = page(3, 1);
  // The last row leaves, and the queue is read anew without a pull: row 3 turns up by itself.
  answer({ code: 200 });
  fireEvent.press(await screen.findByText('通过'));
  await waitFor(() => expect(app.fields(AUDIT)).toHaveLength(4));
  queue = page(4, 0);
  answer({ code: 200 });
  expect(await screen.findByText('暂无待审核评论')).toBeOnTheScreen();
});

// Page 1 brings 20 of 23 rows and page 2 fails once. The second end reached asks for page 2 again,
// and the third asks for nothing, since all 23 are there.
test('pages follow by their number; one that did not come is asked for again', async () => {
  let broken = true;
  const app = await openQueue({
    [COMMENTS]: (fields: Record<string, string>) => {
      if (fields.page === '1') return page(1, 20, 23);
      return broken ? { code: 500, message: '稍后' } : page(21, 3, 23);
    },
  });
  const end = async () => act(async () => void fireEvent(await screen.findByText('评论1'), 'endReached'));
  await end();
  await waitFor(() => expect(app.toasts()).toContain('稍后'));
  expect(screen.queryByText('继续加载...')).toBeNull();
  broken = false;
  await end();
  await end();
  expect(app.fields(COMMENTS)).toEqual([1, 2, 2].map(number => ['is_audit=10', `page=${number}`, 'page_size=20']));
});

test('a queue that can’t be read anew stays on screen', async () => {
  let reply: object = page(1, 2);
  const app = await openQueue({ [COMMENTS]: () => reply });
  const row = await screen.findByText('评论1');
  // The failed refresh first swaps the list for the spinner, then brings the old row back.
  reply = { code: 500, message: '稍后' };
  fireEvent(row, 'refresh');
  expect(screen.getByText('正在加载...')).toBeOnTheScreen();
  expect(await screen.findByText('评论1')).toBeOnTheScreen();
  expect(app.toasts()).toContain('稍后');
});

test('replies have a queue and a decision of their own', async () => {
  const reply = { id: 5, reply_name: '', admin_name: '管理员', comment_content: '怎么看舌象？', content: '看图' };
  let list = [reply];
  const app = await openQueue({
    [REPLIES]: () => ({ code: 200, data: { list, count: list.length } }),
    [`${AUDIT}Reply`]: () => {
      list = [];
      return { code: 200 };
    },
  });
  fireEvent.press(screen.getByRole('tab', { name: '回复' }));
  expect(await screen.findByText('怎么看舌象？')).toBeOnTheScreen();
  for (const text of ['待审核回复', '1 条', '未命名课程', '未命名章节', '学员', '学']) {
    expect(screen.getByText(text)).toBeOnTheScreen();
  }
  fireEvent.press(screen.getByText('不通过'));
  expect(await screen.findByText('暂无待审核回复')).toBeOnTheScreen();
  expect(app.fields(`${AUDIT}Reply`)).toEqual([['id=5', 'is_audit=30']]);
});
