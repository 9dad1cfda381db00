/*
 * Drives both screens that change the bound phone number, against canned answers and with fake
 * timers. Each test types into the fields, presses the button and then looks at the alerts, the
 * toasts and the fields sent to the server. The first follows a change through to the delayed
 * closing of the screen, the others stop before a request is sent.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { goBack, push } from '@/services/navigation';
import { openApp, signedIn } from '@/testing/app';

const CHANGE = 'api/Index/registerPhone';
/**
 * The bound number comes as a number while the typed one is text, so the comparison has to hold
 * across both types.
 */
const bound = { 'api/User/userInfo': { code: 200, data: { user: { phone: 13800138000 } } } };

/**
 * The title and the button of ChangePhone bear the same words; the last match is the button.
 */
const press = (text: string) => fireEvent.press(screen.getAllByText(text).at(-1)!);
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const pass = (time: number) => act(async () => void (await jest.advanceTimersByTimeAsync(time)));

beforeEach(() => jest.useFakeTimers());

test('a new number is bound, and the screen closes by itself', async () => {
  const app = await openApp('settings', undefined, { keys: signedIn, answers: bound });
  await act(async () => push('ChangePhone'));
  expect(await screen.findByText('已绑定手机号：13800138000')).toBeTruthy();
  type('手机号', '139 0013 9000');
  // There is no code yet, so this press must send nothing; the single request found further down
  // proves it.
  press('更换手机号');
  type('验证码', '012345');
  press('更换手机号');
  await waitFor(() => expect(app.toasts()).toEqual(['手机号更换成功']));
  // The blanks are gone from the number, and the code keeps its leading zero, which it would lose
  // as a number.
  expect(app.sent(CHANGE).map(({ fields }) => fields.slice(0, 4))).toEqual([
    [
      ['dialling_code', '86'],
      ['phone', '13900139000'],
      ['code', '012345'],
      ['device_type', 'phone'],
    ],
  ]);
  // The screen is still there 1900 ms after the success and closes within the next 100. By then
  // another screen lies on top, which has to stay: only ChangePhone may leave the stack, so going
  // back leads straight to the settings.
  await pass(1900);
  expect(app.currentRoute()).toBe('ChangePhone');
  // A notice may have been opened meanwhile.
  await act(async () => push('MsgDetail', { id: 1 }));
  await pass(100);
  expect(app.currentRoute()).toBe('MsgDetail');
  await act(async () => goBack());
  expect(app.currentRoute()).toBe('settings');
});

test('the bound number is no new one, however it is typed', async () => {
  const app = await openApp('ChangePhone', undefined, { keys: signedIn, answers: bound });
  await screen.findByText('已绑定手机号：13800138000');
  // Without its blanks this is 13800138000, the bound number.
  type('手机号', '138 0013 8000');
  type('验证码', '1');
  press('更换手机号');
  expect(app.alert()).toEqual({
    title: '提示',
    message: '新手机号和当前绑定手机号一致，请重新输入！',
    buttons: ['取消', '确认'],
  });
  expect(app.sent(CHANGE)).toEqual([]);
});

test('the older screen takes a number as typed and says what is wrong', async () => {
  const app = await openApp('ChgPhone', undefined, { keys: signedIn });
  await screen.findByText('绑定新手机号');
  // The blanks stay in here, so the same number that ChangePhone accepts is refused.
  type('请输入新手机号', '139 0013 9000');
  press('确认更换手机号');
  expect(app.alert().message).toBe('请输入有效手机号');
  type('请输入新手机号', '13900139000');
  press('确认更换手机号');
  expect(app.alert().message).toBe('请输入手机验证码');
  expect(app.sent(CHANGE)).toEqual([]);
});
