/*
 * Runs the login screen inside the whole app, with canned answers for the code, SMS and WeChat
 * requests and fake timers for the countdown and the timeout. The helpers open the screen or fill
 * it in; the tests then press buttons and check the fields sent, the toasts, the stored session
 * and the open screens. Several hold an answer back to see what a late one does.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { navigationRef, openRoute } from '@/services/navigation';
import * as storage from '@/platform/storage';
import { openApp } from '@/testing/app';

const CODE = 'api/Sms/getValidCode';
const SMS = 'api/Login/mobile_login';
const WECHAT = 'api/Wechat/wxCallBack';

/**
 * The device fields that the requests for a code and for an SMS login carry after their own, in
 * this order.
 */
const phone = [
  ['device_type', 'phone'],
  ['model', 'Pixel 8'],
  ['system_name', 'Android'],
  ['system_version', '14'],
  ['uuid', 'device-1'],
];
/**
 * Both values have to be in an answer for the plain sign-ins below; some tests leave the token out
 * on purpose.
 */
const session = { token: 'learner-token', openid: 'learner-openid' };

type Options = NonNullable<Parameters<typeof openApp>[2]>;

/**
 * The routes with their keys: a screen that was built anew has the same name but another key.
 */
const openScreens = () => navigationRef.getRootState()!.routes;
const press = (text: string) => fireEvent.press(screen.getByText(text));
const agree = () => fireEvent.press(screen.getByLabelText('同意协议'));
/**
 * Advances the clock inside act, so that promises and renders set off by the timers are done
 * before the next check.
 */
const pass = (time: number) => act(async () => void (await jest.advanceTimersByTimeAsync(time)));

async function openLogin(options?: Options) {
  const app = await openApp('Login', undefined, options);
  await screen.findByText('微信登录');
  return app;
}

/**
 * Finds the fields by their labels, which are the same whether the page signs in or binds a
 * number.
 */
const fill = (number: string, code: string) => {
  fireEvent.changeText(screen.getByLabelText('手机号'), number);
  fireEvent.changeText(screen.getByLabelText('验证码'), code);
};

/** Ready to sign in by SMS. */
async function openFilled(options?: Options) {
  const app = await openLogin(options);
  press('手机号登录');
  fill('\u202a+86 138 0013 8000\u202c', '012345');
  agree();
  return app;
}

beforeEach(() => jest.useFakeTimers());

test('a learner signs in with a number as contacts hand it over; two presses send one login', async () => {
  const app = await openFilled({ answers: { [SMS]: { code: 200, data: { ...session, wx_bind: '1' } } } });
  // Kept to compare keys after the login.
  const [guestTabs] = openScreens();
  press('获取验证码');
  await waitFor(() => expect(app.toasts()).toEqual(['发送成功！']));
  // Pressed twice without waiting in between, so the second press meets a login that is still
  // under way.
  press('登录注册');
  press('登录注册');
  await waitFor(() => expect(app.currentRoute()).toBe('Index'));
  const receiver = [
    ['area_code', '86'],
    ['phone', '13800138000'],
  ];
  // The invisible direction marks, the +86 and the blanks are all gone from the number.
  expect(app.sent(CODE).map(({ fields }) => fields)).toEqual([[...receiver, ...phone]]);
  expect(app.sent(SMS).map(({ fields }) => fields)).toEqual([[...receiver, ['code', '012345'], ...phone]]);
  expect([await storage.getItem('userToken'), await storage.getItem('userOpenid')]).toEqual([
    session.token,
    session.openid,
  ]);
  // What was built for the guest is gone, the tabs too.
  expect([openScreens().length, openScreens()[0].key === guestTabs.key]).toEqual([1, false]);
});

// Both answers have code 200 and say that the accounts are bound, yet lack a token. The second
// even brings an openid, which must not be stored on its own.
test.each([
  ['登录注册', SMS, { wx_bind: 1, token: null }],
  ['用微信登录', WECHAT, { phone_bind: 1, openid: 'wechat-openid' }],
])('%s: an answer without a token signs nobody in, and says so', async (button, path, data) => {
  const app = await openFilled({ answers: { [path]: { code: 200, data } } });
  fireEvent.press(screen.getByRole('button', { name: button }));
  await waitFor(() => expect(app.toasts()).toEqual(['登录失败']));
  // Leaves a late change of screen or a late write time to show up before both are ruled out.
  await pass(100);
  expect([app.currentRoute(), await storage.getItem('userOpenid')]).toEqual(['Login', null]);
});

// One flaw per row: a wrong prefix, dashes (only blanks are forgiven), a digit too few, a blank
// code, and no agreement.
test.each([
  ['12800138000', '1', true],
  ['138-0013-8000', '1', true],
  ['1380013800', '1', true],
  ['13800138000', ' ', true],
  ['13800138000', '1', false],
])('with %p, code %p and agreement %p nothing is sent', async (number, code, agreed) => {
  const app = await openLogin();
  // What was ticked beside the WeChat button does not count here.
  agree();
  // Changing to the phone page clears the tick, so the last row really goes without agreement.
  press('手机号登录');
  fill(number, code);
  if (agreed) agree();
  press('登录注册');
  // With the good number a code would rightly be sent, so the button is tried only with the bad
  // ones.
  if (number !== '13800138000') press('获取验证码');
  await act(async () => {});
  // No alert either: the button is disabled here and doesn't answer.
  expect([app.sent(SMS), app.sent(CODE), app.alert()]).toEqual([[], [], {}]);
});

test('a WeChat account without a number gets one, and signs in', async () => {
  const app = await openLogin({
    answers: {
      [WECHAT]: { code: 200, data: { phone_bind: 0, openid: 'wechat-openid' } },
      [SMS]: { code: 200, data: { ...session, wx_bind: 1 } },
    },
  });
  press('微信登录');
  // Without the tick the press ends in a toast; WeChat isn't asked.
  expect(app.toasts()).toEqual(['请阅读并同意用户协议和隐私协议']);
  agree();
  press('微信登录');
  await waitFor(() =>
    expect(app.alert()).toEqual({ title: '微信登录', message: '微信登录需绑定手机号', buttons: ['取消', '去绑定'] }),
  );
  // The WeChat request has the device values in another order: the model comes first, then the
  // uuid a second time under the name device_id, then the device type and the rest.
  const [model, ...system] = phone.slice(1);
  expect(app.sent(WECHAT).map(({ fields }) => fields)).toEqual([
    [
      ['code', 'sample-wechat-code'],
      ...['unionid', 'openid', 'nickname', 'headimgurl'].map(name => [name, '']),
      model,
      ['device_id', 'device-1'],
      phone[0],
      ...system,
    ],
  ]);

  await app.pressAlert('去绑定');
  // While a number is being bound there is nothing to tick and no WeChat button.
  expect([screen.queryByLabelText('同意协议'), screen.queryByText('微信登录')]).toEqual([null, null]);
  press(' 提交');
  // When binding, the button works with empty fields too, and the alerts name one flaw at a time,
  // the number before the code.
  expect(app.alert()).toEqual({ title: '提示', message: '请输入有效手机号', buttons: ['取消', '确认'] });
  fill('13800138000', '');
  press(' 提交');
  expect(app.alert().message).toBe('请输入手机验证码');
  fill('13800138000', '123456');
  press('获取验证码');
  press(' 提交');
  await waitFor(() => expect(app.currentRoute()).toBe('Index'));
  // The openid from the WeChat answer closes both requests and so ties the number to that account.
  for (const path of [CODE, SMS]) expect(app.sent(path)[0].fields.at(-1)).toEqual(['openid', 'wechat-openid']);
});

test('a number without a WeChat account goes on to WeChat, which learns the number', async () => {
  const app = await openFilled({
    answers: {
      [SMS]: { code: 200, data: { wx_bind: 0 } },
      [WECHAT]: { code: 200, data: { ...session, phone_bind: '1' } },
    },
  });
  // One press is enough: the SMS answer with wx_bind 0 leads on to WeChat by itself.
  press('登录注册');
  await waitFor(() => expect(app.currentRoute()).toBe('Index'));
  // The number is added behind the device fields, so that WeChat's answer can already bring the
  // session.
  expect(app.sent(WECHAT)[0].fields.at(-1)).toEqual(['phone', '13800138000']);
  expect(await storage.getItem('userToken')).toBe(session.token);
});

// Each row changes the native module in one place: not installed, no module, no method, a refusal,
// a broken call. Each has its own words, and none gets as far as the server.
test.each([
  [{ 'WxModule.isWXAppInstalled': false }, '请安装微信'],
  [{ WxModule: null }, '微信授权组件不可用，请安装最新版APP'],
  [{ 'WxModule.sendAuth': null }, '微信授权组件需要更新，请安装最新版APP'],
  [{ 'WxModule.sendAuth': { errCode: -2 } }, '授权失败'],
  [{ 'WxModule.sendAuth': { error: 'broken' } }, '微信授权组件异常，请安装最新版APP'],
])('WeChat fails with %j', async (native, toast) => {
  const app = await openLogin({ native });
  agree();
  press('微信登录');
  await waitFor(() => expect(app.toasts()).toEqual([toast]));
  expect(app.sent(WECHAT)).toEqual([]);
});

test.each([
  ['a wrong code', () => ({ code: 400, message: '验证码不正确' }), '验证码不正确'],
  ['busy servers', () => new Response('', { status: 502 }), '服务器繁忙，请稍后再试！'],
  ['no network', () => Response.error(), '当前网络不可用，请检查网络设置！'],
])('%s: the learner is told once and can try again', async (_, answer, toast) => {
  const app = await openFilled({ answers: { [SMS]: answer } });
  press('登录注册');
  // The label must show during the request and be gone before the second press, which would
  // otherwise meet a login still under way.
  expect(screen.getByText('登录中')).toBeTruthy();
  await waitFor(() => expect(screen.queryByText('登录中')).toBeNull());
  await waitFor(() => expect(app.toasts()).toEqual([toast]));
  press('登录注册');
  // A second request proves that a failed login gives the button free again.
  await waitFor(() => expect(app.sent(SMS)).toHaveLength(2));
  expect(app.currentRoute()).toBe('Login');
});

test('a login that takes too long still signs in when it comes', async () => {
  // Replaced by the promise's resolver once the request is made, so the test decides when the
  // answer comes.
  let answer = (_: object) => {};
  const app = await openFilled({ answers: { [SMS]: () => new Promise<object>(resolve => (answer = resolve)) } });
  press('登录注册');
  await pass(15000);
  // After 15 seconds the waiting ends for the learner, but the request isn't given up: its answer
  // still signs in.
  expect([screen.queryByText('登录中'), app.toasts()]).toEqual([null, ['登录超时，请检查网络后重试']]);
  answer({ code: 200, data: { ...session, wx_bind: 1 } });
  await pass(100);
  expect(app.currentRoute()).toBe('Index');
});

// The second column is the stack expected after the login. Me is a tab inside Home, so Home stands
// alone there, while settings lies on top of it.
test.each([
  ['settings', ['Home', 'settings']],
  ['Me', ['Home']],
] as const)('a login that comes after the learner has gone on to %s signs in there', async (place, open) => {
  let answer = (_: object) => {};
  const app = await openFilled({ answers: { [SMS]: () => new Promise<object>(resolve => (answer = resolve)) } });
  press('登录注册');
  await pass(100);
  fireEvent.press(screen.getByLabelText('返回'));
  await act(async () => openRoute(place));
  // Taken after the learner has moved on, so it holds the keys of all screens built for the guest;
  // none of them may survive the login.
  const guests = openScreens().map(({ key }) => key);
  answer({ code: 200, data: { ...session, wx_bind: 1 } });
  await pass(100);
  expect([app.currentRoute(), await storage.getItem('userToken')]).toEqual([place, session.token]);
  expect(openScreens().map(({ name }) => name)).toEqual(open);
  expect(openScreens().filter(({ key }) => guests.includes(key))).toEqual([]);
});

// The countdown stands at 60 while the request runs and starts to fall when it has ended.
test('another code can be asked for a minute after the last request has ended, also a failed one', async () => {
  const app = await openFilled({ answers: { [CODE]: () => Response.error() } });
  press('获取验证码');
  expect(screen.getByText('60s后重新发送')).toBeTruthy();
  await pass(100);
  // Single steps, so that each tick is rendered before the next. After 59 of them 1 is left, and
  // the sixtieth frees the button.
  for (let second = 0; second < 59; second++) await pass(1000);
  expect(screen.getByText('1s后重新发送')).toBeTruthy();
  await pass(1000);
  press('获取验证码');
  await pass(100);
  expect(app.sent(CODE)).toHaveLength(2);
});

// Only ios with the number 200 and is_examine 1 leads to the phone page; the text '200' doesn't
// count.
test.each([
  ['ios', 200, 1, true, false],
  ['ios', 200, 0, false, true],
  ['android', 200, 1, false, true],
  ['ios', '200', 1, false, true],
] as const)('%s, review flag %p %p: phone page %p, WeChat %p', async (os, code, is_examine, onPhonePage, byWeChat) => {
  const flag = 'api/Indexnotoken/getVersion';
  const app = await openApp('Login', undefined, { os, answers: { [flag]: { code, data: { is_examine } } } });
  await screen.findByLabelText('同意协议');
  // Judged too early, the screen would still show the page it opened with, and the rows that
  // expect WeChat would pass without proving anything.
  await waitFor(() => expect(app.sent(flag).length).toBeGreaterThan(2));
  await waitFor(() => expect(!!screen.queryByText('登录注册')).toBe(onPhonePage));
  expect(!!screen.queryByText('微信登录')).toBe(byWeChat);
});

test('whoever asks for another code gets one, although the first request was never answered', async () => {
  const app = await openFilled({ answers: { [CODE]: () => new Promise<object>(() => {}) } });
  press('获取验证码');
  // Leaves the silent request time to be given up; the sixty single seconds after it run the
  // countdown down.
  await pass(35_000);
  for (let second = 0; second < 60; second += 1) await pass(1000);
  press('获取验证码');
  await waitFor(() => expect(app.sent(CODE)).toHaveLength(2));
});

test('whoever can’t be signed in because the phone is full hears of it', async () => {
  const app = await openFilled({ answers: { [SMS]: { code: 200, data: { ...session, wx_bind: '1' } } } });
  // The server has agreed, but every write of the session fails.
  const full = jest.spyOn(storage, 'setItem').mockRejectedValue(new Error('full'));
  press('登录注册');
  await waitFor(() => expect(app.toasts()).toEqual(['手机空间不足，请清理后重试']));
  full.mockRestore();
});
