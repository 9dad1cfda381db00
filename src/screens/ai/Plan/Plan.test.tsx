/*
 * Drives the Plan screen through its visible texts: the app opens with answers keyed by address,
 * and begin takes it past the identity step. The tests then walk through quiz, profile and result,
 * and read back what was sent, which route is current and which alert or toast came up. Besides
 * the full path they cover leaving early, failures that hold the learner back, an ended session
 * and refusals that stop nobody.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';

const IDENTITY = 'api/Dimension/saveCustomerIdentity';
const QUESTIONS = 'api/Dimension/getQuizQuestions';
const RECORD = 'api/Dimension/saveQuizRecord';

/**
 * The two options differ in score, 4 and 20, so the sums in a record tell which one was taken.
 * With dimension_name left empty, the name on show has to come from dimension_type.
 */
const question = (id: number, dimension_type: number) => ({
  id,
  dimension_type,
  dimension_name: '',
  content: `问${id}`,
  explanation: '',
  options: [
    { label: 'A', content: `甲${id}`, score: 4 },
    { label: 'B', content: `乙${id}`, score: 20 },
  ],
});
const quiz = { code: 200, data: [question(1, 1), question(2, 2)] };

const back = () => act(async () => fireEvent.press(screen.getByLabelText('返回')));
const chosen = () => screen.queryAllByRole('radio', { checked: true }).length;

/** Up to the moment when the identity is confirmed. */
async function begin(known: object, answers = {}) {
  // The answers of a test are spread last, so one with the same key replaces the quiz or the
  // identity reply.
  const app = await openApp('Plan', undefined, {
    keys: signedIn,
    answers: { [QUESTIONS]: quiz, [IDENTITY]: { code: 200, data: known }, ...answers },
  });
  await press('职业医生');
  await press('确认正确');
  return app;
}

test('from the identity to the result, with a step back on the way', async () => {
  const app = await begin({ has_profile: 0, gender: '2', age_range: 4, province: '广东省' });
  expect(await screen.findByText('1 / 2')).toBeOnTheScreen();
  await press('甲1');
  await screen.findByText('2 / 2');
  await back();
  expect([screen.getByText('问1'), chosen()]).toEqual([expect.anything(), 1]);
  await press('乙1');
  await press('甲2');

  // What the academy knows already stands there.
  await screen.findByText('信息完善');
  await back();
  expect([screen.getByText('2 / 2'), chosen()]).toEqual([expect.anything(), 1]);
  await press('甲2');
  // Code 4 had preselected 60-69岁; this press moves to the fifth entry, hence the age_range 5
  // expected below.
  await press('70-79岁');
  await press('提交查看结果');
  await screen.findByText('测试完成');
  expect(app.sent(IDENTITY).map(({ fields }) => fields)).toEqual([
    [['identity_type', '4']],
    [
      ['identity_type', '4'],
      ['gender', '2'],
      ['age_range', '5'],
      ['province', '广东省'],
      ['city', ''],
    ],
  ]);
  // 乙1 gives 20 and 甲2 gives 4, together 24; the 4 of the earlier 甲1 is gone. Gender and age range
  // go as words here, while the identity request carries their numbers.
  expect(app.sent(RECORD).map(({ fields }) => fields)).toEqual([
    [
      ['identity_type', '4'],
      ['score_dimension1', '20'],
      ['score_dimension2', '4'],
      ['score_dimension3', '0'],
      ['score_dimension4', '0'],
      ['score_dimension5', '0'],
      ['total_score', '24'],
      ['gender', 'female'],
      ['age_range', '70to79'],
      ['province', '广东省'],
      ['city', ''],
    ],
  ]);

  await back();
  expect([chosen(), app.currentRoute()]).toEqual([1, 'Plan']);
  // Plan lets go only from its identity step, so the single step back from the result had led all
  // the way there, with the identity still checked.
  await back();
  expect(app.currentRoute()).not.toBe('Plan');
});

test('who has a profile sees the result at once; two taps leave one record, of the later one', async () => {
  const app = await begin(
    { has_profile: 1, gender: 1, age_range: 1 },
    { 'static/wx.json': { code: 200, userName: 'gh_1', path: 'home', path3: 'advisor' } },
  );
  await press('甲1');
  await screen.findByText('问2');
  await act(async () => {
    fireEvent.press(screen.getByText('甲2'));
    fireEvent.press(screen.getByText('乙2'));
  });
  await screen.findByText('测试完成');
  // Leaves time for a second record to turn up before they are counted.
  await act(() => new Promise(resolve => setTimeout(resolve, 150)));
  expect(app.sent(RECORD).map(({ fields }) => Object.fromEntries(fields))).toEqual([
    expect.objectContaining({ score_dimension2: '20', gender: 'male', age_range: '18to30' }),
  ]);

  await press('查看解析');
  expect(screen.getByText('你的选择：A. 甲1')).toBeOnTheScreen();
  expect(screen.getByText('第2题 · 药食')).toBeOnTheScreen();
  await press('我知道了');
  await act(async () => fireEvent.press(screen.getByRole('button', { name: '联系学习顾问' })));
  const launched = () => globalThis.nativeCalls.find(({ method }) => method === 'launchMiniProgram')?.args[0];
  await waitFor(() => expect(launched()).toMatchObject({ path: 'advisor' }));
  await press('重新测试');
  expect([chosen(), app.sent(RECORD).length]).toEqual([0, 1]);
});

test('who leaves right after the last tap leaves no record', async () => {
  const app = await begin({ has_profile: 1 }, { [QUESTIONS]: { code: 200, data: [question(1, 1)] } });
  const option = await screen.findByText('甲1');
  // All at once, however busy the machine is.
  fireEvent.press(option);
  // The first press returns to the identity step, the second leaves; the wait afterwards would let
  // a late record show.
  fireEvent.press(screen.getByLabelText('返回'));
  fireEvent.press(screen.getByLabelText('返回'));
  await act(() => new Promise(resolve => setTimeout(resolve, 150)));
  expect([app.sent(RECORD).length, app.currentRoute()]).toEqual([0, 'Index']);
});

// An HTTP 500 and a network error count as not saved, unlike the reply with code 500 in the last
// test. In the last row each question lacks one thing it needs: an id above 0, a dimension above
// 0, or options.
test.each<[string, object, string]>([
  ['an identity that is not saved', { [IDENTITY]: () => new Response('', { status: 500 }) }, '保存身份失败，请重试'],
  ['an identity that gets no answer', { [IDENTITY]: () => Response.error() }, '保存身份失败，请重试'],
  ['questions that are refused', { [QUESTIONS]: { code: 500, message: '忙' } }, '题目加载失败，请重试'],
  [
    'questions that cannot be asked',
    { [QUESTIONS]: { code: 200, data: [question(0, 1), question(1, 0), { id: 2, dimension_type: 1 }] } },
    '暂未配置测评题目',
  ],
])('%s: the learner is told and stays', async (_, answers, message) => {
  const app = await begin({}, answers);
  await waitFor(() => expect(app.alert()).toMatchObject({ title: '提示', message, buttons: ['确定'] }));
  expect([screen.queryByText('确认身份'), chosen(), app.toasts().includes('忙')]).toEqual([null, 1, false]);
});

test.each([IDENTITY, QUESTIONS])('a session that %s finds to have ended leads to the login', async path => {
  const app = await begin({}, { [path]: { code: 4000 } });
  await waitFor(() => expect(app.currentRoute()).toBe('Login'));
  expect(app.alert().message).toBeUndefined();
});

test('a refusal of the identity or of the profile is not told and stops nobody', async () => {
  const app = await begin({}, { [IDENTITY]: { code: 500, message: '忙' } });
  await press('甲1');
  await press('甲2');
  await press('提交查看结果');
  expect(app.alert().message).toBe('请选择性别');
  await press('男');
  await press('提交查看结果');
  // Submitting without an age range sent nothing: the one identity request is still that of the
  // first step.
  expect([app.alert().message, app.sent(IDENTITY).length]).toEqual(['请选择年龄段', 1]);
  await press('80岁以上');
  await press('提交查看结果');
  expect(await screen.findByText('测试完成')).toBeOnTheScreen();
  expect(app.toasts()).toEqual([]);
});
