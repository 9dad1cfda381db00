/*
 * Plays whole runs through a self-test in the real app, with the server's replies replaced. Each
 * test opens the question screen above the history, so that the screen below shows where the
 * learner lands afterwards. Besides the screen, the tests look at three traces: the requests sent,
 * the toasts, and the changeExamData events gathered by a listener. The pause after a button
 * changes its caption is mocked away, except in the test that is about it.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { emit, listen } from '@/services/events';
import { push } from '@/services/navigation';
import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';
import { useRest } from '@/ui/useRest';

// Tests press faster than anybody, but for the one about quick taps.
jest.mock('@/ui/useRest', () => ({ useRest: jest.fn(() => false) }));

/**
 * Both serve as keys of the canned replies; ANSWER also finds the sent sheets again.
 */
const QUESTIONS = 'api/Exam/questionList';
const ANSWER = 'api/Exam/answer';

/**
 * Ids tell question and option apart: 12 is the second option of question 1.
 */
const option = (optionId: number, content: string, is_correct = 0) => ({ optionId, content, is_correct });
/**
 * One question of each kind, with the second kind given as the text '1', since the code has to
 * take numbers and text alike. The second has two right options, 21 and 23.
 */
const paper = {
  title: '阴阳之道',
  list: [
    { id: 1, title: '肝属哪一行？', question_type: 0, options: [option(11, '木', 1), option(12, '火')] },
    {
      id: 2,
      title: '哪些是五脏？',
      question_type: '1',
      options: [option(21, '心', 1), option(22, '胆'), option(23, '肾', 1)],
    },
  ],
};

/** Opens a test above the history, and yields what other screens hear of it. */
async function open(answers: Parameters<typeof openApp>[2] = {}) {
  const heard: unknown[] = [];
  // The listener outlives the screen, so every test has to call stop at its end.
  const stop = listen('changeExamData', payload => heard.push(payload));
  const app = await openApp(
    'TestHistory',
    { typeId: 102, name: '历史' },
    {
      keys: signedIn,
      answers: { [QUESTIONS]: { code: 200, data: paper }, ...answers.answers },
    },
  );
  // Pushed rather than opened directly: the history has to lie beneath for the tests that go back.
  await act(async () => push('TestIndex', { typeId: 102, pattern: 0, name: '阴阳' }));
  await screen.findByText('*肝属哪一行？');
  return { ...app, heard, stop };
}

/**
 * Ends with the last answer confirmed but not handed in, so the next press is on 提交.
 */
async function answerAll() {
  await press('木');
  await press('确定');
  await press('下一题');
  await press('心');
  await press('肾');
  await press('确定');
}

test('a test is answered question by question, handed in once, and gives way to its poster', async () => {
  // Taken before the spy is set, so that the mock can ask the real clock without calling itself.
  // Time still runs, and ahead is added to it.
  const clock = Date.now;
  let ahead = 0;
  const time = jest.spyOn(Date, 'now').mockImplementation(() => clock() + ahead);
  // Lets the first sheet fail and the second succeed.
  let broken = true;
  const app = await open({
    answers: {
      [ANSWER]: () => (broken ? new Response('', { status: 500 }) : { code: 200, data: { answerId: 900 } }),
    },
  });

  // The first question has nothing before it, and without a tick it can't be confirmed.
  expect(screen.queryByText('上一题')).toBeNull();
  await press('确定');
  expect(app.toasts()).toEqual(['请完成答题后在进行下一题！']);
  // The time on the first question does not count.
  ahead = 60_000;
  await press('火');
  await press('确定');
  expect(screen.getByText('答案错误')).toBeOnTheScreen();
  // Once as an option and once in the verdict, which names the right answer.
  expect(screen.getAllByText('木')).toHaveLength(2);
  await press('下一题');
  expect(screen.getByText('2/2')).toBeOnTheScreen();
  await press('心');
  await press('肾');
  await press('确定');
  expect(screen.getByText('答案正确')).toBeOnTheScreen();
  // Who has to sign in again meanwhile finds the answers as they were.
  await act(async () => emit('signedInAgain', undefined));
  // What was confirmed is fixed.
  await press('上一题');
  // The first match is the option, as the verdict is rendered below it.
  await act(async () => void fireEvent.press(screen.getAllByText('木')[0]));
  expect(screen.getByText('答案错误')).toBeOnTheScreen();
  await press('下一题');

  // The count began when the first question was confirmed, at 60 seconds ahead. This makes it
  // 102.5, so the sheet should report 42.5 seconds plus the little that really passed.
  ahead += 42_500;
  await press('提交');
  await waitFor(() => expect(app.toasts()).toContain('服务器繁忙，请稍后再试！'));
  // A failed sheet tells nobody, moves nowhere and keeps the answers, so it can be sent again.
  expect([app.heard, app.currentRoute()]).toEqual([[], 'TestIndex']);
  expect(screen.getByText('答案正确')).toBeOnTheScreen();

  broken = false;
  // Both presses go to the same element within one act, before a render can show the button as
  // busy.
  const button = screen.getByText('提交');
  await act(async () => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  await waitFor(() => expect(app.currentRoute()).toBe('TestPoster'));
  expect(app.currentParams()).toEqual({ typeId: 102, answerId: 900, name: '中医学习成绩单' });
  expect(app.heard).toEqual([{ typeId: 102, answerId: 900 }]);
  const sheets = app.sent(ANSWER);
  // The failed one and the repeated one; the double press added none.
  expect(sheets).toHaveLength(2);
  const fields = Object.fromEntries(sheets[1].fields);
  expect(Object.keys(fields)).toEqual(['typeId', 'costTime', 'pattern', 'answers']);
  // And what the test itself took.
  expect(Number(fields.costTime)).toBeGreaterThanOrEqual(42.5);
  // Had the first minute been counted, this would be above 102.
  expect(Number(fields.costTime)).toBeLessThan(60);
  expect(JSON.parse(fields.answers)).toEqual([
    { questionId: 1, optionId: '12' },
    { questionId: 2, optionId: '21,23' },
  ]);
  // The poster has taken the place of the test.
  await act(async () => void fireEvent.press(screen.getByLabelText('返回')));
  expect(app.currentRoute()).toBe('TestHistory');
  app.stop();
  time.mockRestore();
});

test('a long question shows its beginning, and the rest on demand', async () => {
  const app = await open();
  // Looked up anew each time, because its props change with folding.
  const title = () => screen.getByText('*肝属哪一行？');
  expect(screen.queryByText('展开')).toBeNull();
  // The test renderer lays nothing out, so the height that makes a title long is reported by hand.
  fireEvent(title(), 'layout', { nativeEvent: { layout: { height: 400 } } });
  expect(title().props.numberOfLines).toBe(5);
  await press('展开');
  expect([title().props.numberOfLines, screen.queryByText('收起')]).toEqual([undefined, expect.anything()]);
  app.stop();
});

test('two quick taps confirm an answer, and don’t take its verdict away', async () => {
  // Brings back the real pause for this test alone.
  const quick = jest.mocked(useRest).mockImplementation(jest.requireActual('@/ui/useRest').useRest);
  const app = await open();
  await press('木');
  await press('确定');
  // Falls into the pause after the caption changed, so it must not move on.
  await press('下一题');
  expect(screen.getByText('答案正确')).toBeOnTheScreen();
  // Waits the pause out; the same press then works.
  await act(() => new Promise(resolve => setTimeout(resolve, 600)));
  await press('下一题');
  expect(screen.getByText('2/2')).toBeOnTheScreen();
  // Switches the pause off again for the tests that follow.
  quick.mockReturnValue(false);
  app.stop();
});

test('who leaves midway sends nothing; who leaves while it is handed in stays where they are', async () => {
  // Holds the reply back: the request stays open until the test calls this.
  let answer = (_: object) => {};
  const app = await open({ answers: { [ANSWER]: () => new Promise<object>(resolve => (answer = resolve)) } });
  const back = () => act(async () => void fireEvent.press(screen.getByLabelText('返回')));
  await press('木');
  await press('确定');
  await back();
  expect(app.sent(ANSWER)).toEqual([]);

  await act(async () => push('TestIndex', { typeId: 102, pattern: 0, name: '阴阳' }));
  await screen.findByText('*肝属哪一行？');
  // The button asks for confirmation again, so the reopened paper starts unanswered.
  expect(screen.getByText('确定')).toBeOnTheScreen();
  await answerAll();
  await press('提交');
  await back();
  // The reply comes after the screen was left. The event still goes out, but no poster opens.
  await act(async () => answer({ code: 200, data: { answerId: 901 } }));
  await waitFor(() => expect(app.heard).toEqual([{ typeId: 102, answerId: 901 }]));
  expect(app.currentRoute()).toBe('TestHistory');
  app.stop();
});

test('while the app is reviewed a test leads back to where it was opened', async () => {
  const app = await open({
    answers: {
      'api/Indexnotoken/getVersion': { code: 200, data: { is_examine: '1' } },
      [ANSWER]: { code: 200, data: { answerId: 902 } },
    },
  });
  await answerAll();
  await press('提交');
  // No poster here: the test closes and the history beneath it shows.
  await waitFor(() => expect(app.currentRoute()).toBe('TestHistory'));
  expect(app.heard).toEqual([{ typeId: 102, answerId: 902 }]);
  app.stop();
});
