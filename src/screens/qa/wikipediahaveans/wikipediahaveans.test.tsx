import { act, screen, waitFor } from '@testing-library/react-native';

import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';

const ANSWERED = 'api/Askbaike/answerList';
const reply = (row: object, count: object = {}) => ({ code: 200, data: { list: [{ id: 9002, ...row }], count } });

test('filters are those that find something; a late answer to another one is dropped', async () => {
  const answers: Record<string, (reply: object) => void> = {};
  const app = await openApp(
    'wikipediahaveans',
    { taid: 0 },
    {
      keys: signedIn,
      answers: { [ANSWERED]: ({ stars = 'all' }) => new Promise(resolve => (answers[stars] = resolve)) },
    },
  );
  await waitFor(() => expect(answers.all).toBeDefined());
  await act(async () => answers.all(reply({ question: '全部的' }, { num: 3, stars5: '2', stars2: 1, stars1: 0 })));
  const filters = screen.getAllByText(/\(\d\)$/).map(({ props }) => props.children);
  expect(filters).toEqual(['全部(3)', '非常满意(2)', '不满意(1)']);
  await press('非常满意(2)');
  await press('不满意(1)');
  await waitFor(() => expect(answers['2']).toBeDefined());
  await act(async () => answers['2'](reply({ question: '两星的' })));
  await act(async () => answers['5'](reply({ question: '五星的' })));
  expect(screen.getByText('两星的')).toBeOnTheScreen();
  expect(screen.queryByText('五星的')).toBeNull();
  expect(app.sent(ANSWERED).map(({ fields }) => fields.slice(2))).toEqual([
    [
      ['is_answer', '1'],
      ['is_del', '0'],
    ],
    [
      ['is_answer', '1'],
      ['is_del', '0'],
      ['stars', '5'],
    ],
    [
      ['is_answer', '1'],
      ['is_del', '0'],
      ['stars', '2'],
    ],
  ]);
});

test.each([
  [
    'a rated text',
    { answer_type: 0, answer: '多喝水', stars: 1, suggestion: '太短' },
    ['多喝水', '极不满意', '查看原因'],
  ],
  ['a text rated without a word', { answer_type: '0', answer: '多喝水', stars: '4' }, ['多喝水', '满意']],
  ['an unrated text', { answer_type: 0, answer: '多喝水', stars: 0, suggestion: '太短' }, ['多喝水']],
  ['no text', { answer_type: 0, answer: '', answer_voices: [{}], stars: 5 }, []],
  ['a voice', { answer_type: 1, answer: '多喝水', answer_voices: [{}] }, ['[语音文件]']],
  ['no voice', { answer_type: 1, answer: '多喝水', answer_voices: [] }, []],
])('%s', async (_, row, shown) => {
  await openApp('wikipediahaveans', undefined, { keys: signedIn, answers: { [ANSWERED]: reply(row) } });
  await screen.findByText('匿名');
  const texts = ['多喝水', '[语音文件]', '极不满意', '满意', '查看原因'].filter(text => screen.queryByText(text));
  expect(texts).toEqual(shown);
  expect(screen.queryByText(/^回答时间/) !== null).toBe(shown.length > 0);
});

test('a label is found as it came, and a reason can be read', async () => {
  const row = { id: 9002, labels: ['#睡眠', ''], answer: '多喝水', stars: 2, suggestion: '太短了' };
  const answers = { [ANSWERED]: { code: 200, data: { list: [row] } } };
  const app = await openApp('wikipediahaveans', undefined, { keys: signedIn, answers });
  // The academy has said nothing of how many there are.
  expect(await screen.findByText('全部(0)')).toBeOnTheScreen();
  await press('查看原因');
  expect(screen.getByText('太短了')).toBeOnTheScreen();
  await press('我知道了');
  expect(screen.queryByText('太短了')).toBeNull();
  await press('#睡眠');
  expect([app.currentRoute(), app.currentParams()]).toEqual(['SearchList', { content: '#睡眠', type: 2 }]);
});
