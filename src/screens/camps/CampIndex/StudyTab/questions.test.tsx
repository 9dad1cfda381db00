/*
 * Tests the questions section through the whole app: which turns of a question are shown and when
 * it is said to wait, then a long run through failing and working connections. The helper opens
 * the section; the answers come from each test, and those given as functions hand out one response
 * after another.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';

const LIST = 'api/Trainingmall/feedback_list';
const SEND = 'api/Trainingmall/add_feedback';
const FIELD = '写下您的学习反馈...';

const ok = (data: object = {}) => ({ code: 200, data });

async function open(answers: Record<string, object>) {
  const app = await openApp('CampIndex', { traincampid: 1 }, { keys: signedIn, answers });
  await press('学习');
  await press('问题反馈');
  return app;
}

test('a question waits as long as one of its turns does', async () => {
  // One answered turn has is_answer as text and the other question has it as a number: both count.
  // The last turn is open, though it carries an answer.
  const follow_list = [
    { question: '再问', is_answer: '1', answer: '再答', name: '叶', reply_time: '昨天' },
    { question: '三问', is_answer: 0, answer: '不显示' },
  ];
  await open({
    [LIST]: ok({ my_feedback: [{ id: 1, question: '问', is_answer: 1, answer: '答', follow_list }], list: [] }),
  });
  for (const text of ['再问', '再答', '叶', '助教', '昨天', '三问', '等待老师回复']) await screen.findByText(text);
  // The answer of the open turn stays hidden, and with an empty list there is no heading for
  // others' questions.
  expect([screen.queryByText('不显示'), screen.queryByText('学友的提问')]).toEqual([null, null]);
});

test('nothing is called empty before the academy says so, and no word is lost on a broken connection', async () => {
  // Used up in order: the first reading fails, the second brings one question of somebody else,
  // and any later one is empty.
  const lists = [Response.error(), ok({ list: [{ id: 2, question: '别人问' }] })];
  const sent = [Response.error(), ok()];
  const app = await open({ [LIST]: () => lists.shift() ?? ok(), [SEND]: () => sent.shift()! });
  // The failed reading leads to a screen of its own; after going back, the section must not claim
  // that there are no questions.
  await waitFor(() => expect(app.currentRoute()).toBe('NoNet'));
  await act(async () => (await import('@/services/navigation')).goBack());
  expect(screen.queryByText('暂无问题反馈')).toBeNull();
  await press('点击重试');
  await screen.findByText('暂无问题反馈');
  await act(async () => fireEvent.changeText(screen.getByLabelText('先搜搜看有没有你想问的问题'), '失眠'));
  screen.getByText('别人问');

  await press('我要反馈问题');
  // An empty question is stopped by a message before any request, so it does not use up an entry
  // of sent.
  await press('提交');
  expect(app.toasts()).toEqual(expect.arrayContaining(['写下您的学习反馈！']));
  await act(async () => fireEvent.changeText(screen.getByLabelText(FIELD), ' 为什么 '));
  await press('提交');
  await waitFor(() => expect(app.toasts()).toContain('当前网络不可用，请检查网络设置！'));
  // After the failed sending the box is still open, with the words and their spaces as they were.
  expect(screen.getByLabelText(FIELD).props.value).toBe(' 为什么 ');
  await press('提交');
  await waitFor(() => expect(screen.queryByLabelText(FIELD)).toBeNull());
  // Entry 0 is the attempt that failed and 1 the one that got through.
  expect(app.sent(SEND)[1].fields).toEqual([
    ['plan_id', '104'],
    ['question', ' 为什么 '],
  ]);
  // The failed reading, the one after the retry, and the one that follows the sent question.
  expect(app.sent(LIST)).toHaveLength(3);
});
