/*
 * Drives the answer sheet screen through the whole app with canned replies, and checks what it
 * shows, what it sends and where its links lead. `open` starts on one fixed sheet with a complete
 * result as the default reply, and a test replaces single replies by their address. The expected
 * texts follow from the fixtures, so a changed score or option has to be changed in both places.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { push } from '@/services/navigation';
import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';

const RESULT = 'api/Exam/result';
const ERRORS = 'api/Exam/errorQuestions';

/**
 * Numbers come both bare and as strings, and fractions are cut: 20.5 points read 20. The wrong
 * answer names no points, yet 分值20 is expected for it below.
 */
const right = { question: '肝属哪一行？', question_type: 0, option: '木', is_correct: 1, points: '20.5' };
const wrong = { question: '哪些是五脏？', question_type: '1', option: '胆', correct_option: '心；肾', is_correct: 0 };
const result = (answer = {}) => ({
  code: 200,
  data: {
    answer: { score: 86.5, totalscore: '100', num: 1, total: 2, hasAdvanced: 1, ...answer },
    list: [right, wrong],
  },
});
const sheet = { typeId: 102, answerId: 60003, name: '阴阳' };

/**
 * The given answers are spread last, so a test can replace the default result as well.
 */
const open = (answers: NonNullable<Parameters<typeof openApp>[2]>['answers']) =>
  openApp('TestParsing', sheet, { keys: signedIn, answers: { [RESULT]: result(), ...answers } });

test('a sheet shows its score and every answer, and the wrong ones alone', async () => {
  // Holds the resolver of the newest request for wrong answers; each new request overwrites it.
  let arrive = (_: object) => {};
  const app = await open({ [ERRORS]: () => new Promise<object>(resolve => (arrive = resolve)) });
  await screen.findByText('01 第一题');
  for (const text of ['86/100', '1/2', '回答正确 +20分', '+0分', '正确回答：心；肾', '肝属哪一行？（单选）分值20']) {
    expect(screen.getByText(text)).toBeOnTheScreen();
  }

  // What arrives late belongs to the list that asked.
  await press('错题集');
  expect(screen.queryByText('01 第一题')).toBeNull();
  await press('全部题目');
  // This settles the first request after its list was left, so the full list has to stay.
  await act(async () => arrive({ code: 200, data: { list: [wrong] } }));
  expect(screen.getByText('02 第二题')).toBeOnTheScreen();
  await press('错题集');
  await act(async () => arrive({ code: 200, data: { list: [wrong] } }));
  expect(await screen.findByText('哪些是五脏？（多选）分值20')).toBeOnTheScreen();
  expect(screen.queryByText('02 第二题')).toBeNull();
  expect(app.sent(ERRORS).map(({ fields }) => fields)).toEqual(
    Array(2).fill([
      ['answerId', '60003'],
      ['typeId', '102'],
    ]),
  );
  // Once on opening, and once more on the return to the full list.
  expect(app.sent(RESULT)).toHaveLength(2);
});

test('from a sheet on to other tests, and back to the list of earlier ones', async () => {
  const app = await open({ [ERRORS]: { code: 200, data: { list: [] } } });
  await press((await screen.findByText('错题集')).props.children);
  expect(await screen.findByText('暂无信息')).toBeOnTheScreen();
  await press('历史成绩');
  expect([app.currentRoute(), app.currentParams()]).toEqual(['TestHistory', { typeId: 102, name: '阴阳' }]);
  // From a row of it, the same link leads back to it.
  await act(async () => push('TestParsing', { ...sheet, answerId: 60002 }));
  await press('进阶测试');
  await waitFor(() => expect(app.currentRoute()).toBe('TestIndex'));
  expect(app.currentParams()).toEqual({ typeId: 102, pattern: 1, name: '阴阳' });
  await act(async () => void fireEvent.press(screen.getByLabelText('返回')));
  await press('历史成绩');
  await act(async () => void fireEvent.press(screen.getByLabelText('返回')));
  // The stack was sheet 60003, the list, then sheet 60002. The link went back to that list, so one
  // step further is 60003; a second list on top would have led to 60002.
  expect(app.currentParams()).toEqual(sheet);
});

test('without an advanced test, and while the app is reviewed, there is less to press', async () => {
  await open({
    [RESULT]: result({ hasAdvanced: 0 }),
    'api/Indexnotoken/getVersion': { code: 200, data: { is_examine: 1 } },
  });
  await screen.findByText('成绩单');
  // The version reply is separate from the sheet, so the link may still be there at first.
  await waitFor(() => expect(screen.queryByText('历史成绩')).toBeNull());
  expect(screen.queryByText('进阶测试')).toBeNull();
  expect(screen.getByText('再次测试')).toBeOnTheScreen();
});
