/*
 * Follows an assistant through answering questions and grading notes, from the two queues to the
 * forms and the sheet where the answer is written. The tests open the app at a route with staff
 * keys, some with server answers of their own. They then act through visible labels and judge by
 * toasts, field values, the current route and the requests sent.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { goBack } from '@/services/navigation';
import { openApp } from '@/testing/app';
import { press, tap } from '@/testing/press';

const keys = { userToken: 'sample-staff-1', userOpenid: 'sample-openid' };
/**
 * These paths serve twice: as keys for a prepared answer, and to look up what was sent.
 */
const ANSWER = 'api/Trainingnews/reply_feedback';
const GRADE = 'api/Trainingnews/reply_gained';

/**
 * Wrapped in `act`, so that the state set by the typing has settled before the next press reads
 * it.
 */
const write = (label: string, text: string) =>
  act(async () => fireEvent.changeText(screen.getByLabelText(label), text));
const value = (label: string) => screen.getByLabelText(label).props.value;

test('an assistant answers what learners ask, once, and answers better', async () => {
  const app = await openApp('TainterActive', { traincampid: 1 }, { keys });
  await screen.findByText('待回复(3)');
  await press('老周学中医');
  await press('提交');
  expect(app.toasts()).toEqual(['请输入你的回复！']);
  await write('你的回复', ' 少喝冰水 ');
  await press('提交');
  await waitFor(() => expect(app.toasts()).toContain('回复成功！'));
  // It closes by itself in a moment.
  await press('提交');
  await screen.findByText('待回复(2)');
  await waitFor(() => expect(app.currentRoute()).toBe('TainterActive'));
  // The first request is taken apart and the rest must be empty: the second press sent nothing.
  // The answer keeps its outer spaces.
  const [{ fields }, ...more] = app.sent(ANSWER);
  expect([fields[1], more]).toEqual([['content', ' 少喝冰水 '], []]);

  await press(/^已回复/);
  await press('老周学中医');
  await waitFor(() => expect([app.currentRoute(), value('你的回复')]).toEqual(['fbDetail', ' 少喝冰水 ']));
});

test('with a conversation behind it, the answer is written in a sheet that keeps it', async () => {
  // The refusal with code 400 is what leaves the text unsent, so that closing and opening the
  // sheet can show whether it was kept.
  const app = await openApp(
    'WaitfbDetail',
    { id: 10450 },
    { keys, answers: { [ANSWER]: { code: 400, message: '稍等' } } },
  );
  await screen.findAllByText('答');
  expect(screen.queryByLabelText('你的回复')).toBeNull();
  await press('回复');
  await write('写下您的回复...', '可以');
  await press('提交');
  await waitFor(() => expect(app.toasts()).toEqual(['稍等']));
  await tap('关闭');
  await press('回复');
  expect(value('写下您的回复...')).toBe('可以');
});

test('whoever goes back while that answer is on its way is asked once, above the sheet', async () => {
  // A promise that never settles keeps the answer on its way to the end of the test.
  const answers = { [ANSWER]: () => new Promise<Response>(() => {}) };
  const app = await openApp('WaitfbDetail', { id: 10450 }, { keys, answers });
  await screen.findAllByText('答');
  await press('回复');
  await write('写下您的回复...', '可以');
  await press('提交');
  await act(async () => goBack());
  expect([app.alert().title, value('写下您的回复...')]).toEqual(['正在发送，确定离开吗？', '可以']);
  await app.pressAlert('确定');
  // The first confirmation closes the sheet and leaves the screen in place. The request is still
  // open, so the next step back asks again before it leaves.
  expect([app.currentRoute(), screen.queryByLabelText('写下您的回复...')]).toEqual(['WaitfbDetail', null]);
  await act(async () => goBack());
  await app.pressAlert('确定');
  expect(app.currentRoute()).toBe('Index');
});

test('notes are graded from both queues, and each tab has counts of its own', async () => {
  // Replaces the counts of the questions alone. The notes keep the usual answer, so a 7 that
  // stayed after changing tabs would be a count shown under the wrong one.
  const counts = { 'api/Trainingnews/reply_feedback_list': { code: 200, data: { list: [], count: { no_reply: 7 } } } };
  const app = await openApp('TainterActive', { traincampid: 1 }, { keys, answers: counts });
  await screen.findByText('待回复(7)');
  await press('学习心得');
  expect(screen.queryByText('待回复(7)')).toBeNull();
  await screen.findByText('待回复(3)');
  await press('桂花载酒');
  await waitFor(() => expect(value('心得评分')).toBe('90'));
  // The score starts at 90 and has to be emptied, or the second refusal would not come. The reply
  // is checked before the score, hence the order of the two toasts.
  await tap('清空');
  await press('提交');
  await write('你的回复', '很好');
  await press('提交');
  expect(app.toasts()).toEqual(['请输入您的回复', '请输入您的评分']);
  await write('心得评分', '88.5');
  await act(async () => fireEvent(screen.getByLabelText('是否显示在学习心得模块显示'), 'valueChange', true));
  await press('提交');
  await screen.findByText('待回复(2)');
  // The score goes out as it was typed, with its half point, and the switch as '1'.
  expect(app.sent(GRADE).map(({ fields }) => fields)).toEqual([
    [
      ['newsId', '10400'],
      ['content', '很好'],
      ['is_publish', '1'],
      ['score', '88.5'],
    ],
  ]);
  await waitFor(() => expect(app.currentRoute()).toBe('TainterActive'));
  await press(/^已回复/);
  await press('桂花载酒');
  await waitFor(() => expect([app.currentRoute(), value('心得评分')]).toEqual(['TipsDetail', '88.5']));
});

// Both screens get an empty array where a record belongs. They must offer a retry, since a form
// would have nothing to send its answer to.
test.each([
  ['fbDetail', 'api/Trainingnews/reply_feedback_info'],
  ['TipsDetail', 'api/Trainingnews/gainedInfo'],
] as const)('%s has no form without what is to be answered', async (route, path) => {
  // How servers write an empty record.
  await openApp(route, { id: 1 }, { keys, answers: { [path]: { code: 200, data: { info: [] } } } });
  await screen.findByText('点击重试');
  expect(screen.queryByText('提交')).toBeNull();
});
