/*
 * Runs the calendar page inside the whole app with canned answers from the server, and checks what
 * is sent, which messages appear and whether the sheet stays open. The clock stands still on one
 * day, because which days can be pressed and which month is read depend on today.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';

const READ = 'api/Askbaike/dailyNum';
const SAVE = 'api/Askbaike/setDailyNum';

/**
 * The press is wrapped in an async `act`, so that the state changes and promises it sets off are
 * settled before the test goes on.
 */
const turn = (label: string) => act(async () => void fireEvent.press(screen.getByLabelText(label)));
const type = (text: string) => fireEvent.changeText(screen.getByLabelText('请输入回复名额数'), text);

// Months count from 0 here, so this is 20 May 2024. `nextTick` and `setImmediate` stay real, as
// promises that wait on them would otherwise hang.
beforeEach(() => void jest.useFakeTimers({ now: new Date(2024, 4, 20), doNotFake: ['nextTick', 'setImmediate'] }));
afterEach(() => jest.useRealTimers());

test('a day of the next month gets its number', async () => {
  const app = await openApp(
    'calendarset',
    { askuserid: 7 },
    {
      keys: signedIn,
      answers: {
        [READ]: { code: 200, data: { daily_limit: [{ date: '2024-06-18', num: 3 }] } },
        [SAVE]: { code: 200 },
      },
    },
  );
  // The 19th is already past, so no sheet may open.
  await press('19');
  expect(screen.queryByText('输入回复名额')).toBeNull();

  await turn('下个月');
  expect(app.sent(READ).at(-1)?.fields).toEqual([
    ['askuserid', '7'],
    ['month', '2024-06'],
  ]);
  await screen.findByText('3个');
  await press('18');
  // A blank turns into 0 and -1 is below it, so both get the message for a missing number. 2.5
  // isn't whole and "八" becomes NaN, so these get the one for a wrong number.
  for (const [count, fault] of [
    [' ', '请输入回复名额数'],
    ['-1', '请输入回复名额数'],
    ['2.5', '请正确输入回复名额数'],
    ['八', '请正确输入回复名额数'],
  ]) {
    type(count);
    await press('提交');
    expect(app.toasts().at(-1)).toBe(fault);
  }
  expect(app.sent(SAVE)).toHaveLength(0);

  type('8');
  await press('提交');
  await waitFor(() => expect(screen.queryByText('输入回复名额')).toBeNull());
  expect(app.toasts().at(-1)).toBe('设置成功！');
  // The number travels as the typed string, inside a JSON list with one entry per day.
  expect(app.sent(SAVE).map(({ fields }) => fields)).toEqual([[['quiz_set', '[{"date":"2024-06-18","num":"8"}]']]]);
  expect(app.sent(READ).at(-1)?.fields).toContainEqual(['month', '2024-06']);
});

test('what the academy refuses stays as typed', async () => {
  const app = await openApp(
    'calendarset',
    { askuserid: 7 },
    { keys: signedIn, answers: { [SAVE]: { code: 400, message: '当天不能修改' } } },
  );
  await press('20');
  type('8');
  await press('提交');
  await waitFor(() => expect(app.toasts()).toEqual(['当天不能修改']));
  expect(screen.getByDisplayValue('8')).toBeOnTheScreen();
});

test('a day that is still being saved leaves the sheet of another alone', async () => {
  // Holds the `resolve` of the save once it has been sent, so the test decides when the server
  // answers.
  let answer = (_: object) => {};
  const app = await openApp(
    'calendarset',
    { askuserid: 7 },
    { keys: signedIn, answers: { [SAVE]: () => new Promise<object>(resolve => (answer = resolve)) } },
  );
  await press('21');
  type('8');
  await press('提交');
  await waitFor(() => expect(app.sent(SAVE)).toHaveLength(1));
  await turn('关闭');
  await app.pressAlert('确定');
  await press('22');
  type('9');
  // The answer for the 21st arrives while the sheet of the 22nd is open. It must neither close
  // that sheet, nor clear its 9, nor lock its field.
  await act(async () => answer({ code: 200 }));
  await waitFor(() => expect(app.toasts()).toEqual(['设置成功！']));
  expect(screen.getByDisplayValue('9')).toHaveProp('editable', true);
});
