/*
 * Checks the words on the task buttons as a table, then presses such buttons in a running app to
 * see where they lead.
 */
import { screen, waitFor } from '@testing-library/react-native';

import { openApp, signedIn } from '@/testing/app';
import { press, tap } from '@/testing/press';
import { labelOf } from './tasks';

// `constructor` stands for names that every plain object inherits: they must count as unknown and
// give an empty label.
test.each([
  ['完善资料', 1, '已完善'],
  ['完善资料', 2, '完善资料'],
  ['早晚打卡', '0', '去打卡'],
  ['早晚打卡', 1, '已打卡'],
  ['早晚打卡', 2, '未到时间'],
  ['早晚打卡', undefined, '已结束'],
  ['岚舟问答打赏', 1, '立即打赏'],
  ['邀请有礼', 0, '立即邀请'],
  ['constructor', 0, ''],
  [undefined, 0, ''],
])('%s in the state %s says %s', (name, is_complete, label) => {
  expect(labelOf({ name, is_complete })).toBe(label);
});

/**
 * One closed task, one with a screen of its own and one for the clock-in. `labelOf` does not know
 * the last two names, so their buttons go by the task's name.
 */
const taskList = [
  { name: '早晚打卡', is_complete: 2, type: 1 },
  { name: '新任务', is_complete: 0, type: 2, url: 'AddressList' },
  { name: '别的任务', is_complete: 0, type: 3 },
];

test.each([
  [signedIn, 'ClockIndex'],
  [{ userToken: 'sample-user-token' }, 'Morelist'],
])('only an open task leads on, to its screen or to the clock-in, with %j', async (keys, route) => {
  const answers = { 'api/Integral/integralMall': { code: 200, data: { taskList, rule: { content: '' } } } };
  const app = await openApp('Morelist', undefined, { keys, answers });
  await press('未到时间');
  expect(app.currentRoute()).toBe('Morelist');
  await tap('别的任务');
  await waitFor(() => expect(app.currentRoute()).toBe(route));
  // The list has been left for the clock-in here, so the task with a `url` is tried in the other
  // run.
  if (route === 'ClockIndex') return;
  await tap('新任务');
  await waitFor(() => expect(app.currentRoute()).toBe('AddressList'));
  expect(screen.getByText('地址选择')).toBeOnTheScreen();
});
