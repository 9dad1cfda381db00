/*
 * Presses the consultant button on the Me tab and checks what reaches WeChat through the native
 * modules. `openMe` starts the app with chosen native and server answers and presses once;
 * `launches` lists the arguments of the launch calls of either platform. The hook's state lives as
 * long as the screen, so `press` can be used again to see what is remembered from the first time.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { push } from '@/services/navigation';
import { openApp, signedIn } from '@/testing/app';
import { notes } from '@/base/notes';

const INFO = 'static/wx.json';
/**
 * The three paths differ, so a launch with `a` or `b` would show that the wrong page was chosen.
 */
const info = { code: 200, userName: 'gh_1', miniProgramType: 0, path: 'a', path2: 'b', path3: 'pages/teacher' };
/**
 * iOS gets this as JSON text, so the fields must stand in the order in which `prepare` builds
 * them.
 */
const request = { userName: 'gh_1', miniProgramType: 0, path: 'pages/teacher' };
const launches = () =>
  globalThis.nativeCalls.filter(({ method }) => /^launch(Wx)?MiniProgram$/i.test(method)).map(({ args }) => args);

/** Opens the tab 我的 and asks for the consultant there, which is a page of the mini program. */
async function openMe(os: 'android' | 'ios', native = {}, answer: object = info) {
  const answers = { [INFO]: answer, 'api/Indexnotoken/getVersion': { code: 200, data: { is_examine: 0 } } };
  const app = await openApp('Me', undefined, { os, keys: signedIn, native, answers });
  const press = async () => fireEvent.press(await screen.findByText('联系学习顾问'));
  await press();
  return { ...app, press };
}
/**
 * Waits for the loading note to go. The button may still ignore presses then, as `open` holds on
 * for another second after a launch.
 */
const idle = () => waitFor(() => expect(notes.get().busy).toBeUndefined());

test.each([
  ['android', request],
  ['ios', JSON.stringify(request)],
] as const)('%s opens the page in WeChat, and reads where it lies once', async (os, asked) => {
  const app = await openMe(os);
  await waitFor(() => expect(launches()).toEqual([[asked]]));
  const read = app.sent(INFO).length;
  // The second tap of two, while WeChat comes to the front.
  await app.press();
  await idle();
  expect(launches()).toHaveLength(1);
  // This timer starts after the hook's own one of the same 1000 milliseconds, so that one has run
  // out and the next press counts.
  await new Promise(resolve => setTimeout(resolve, 1000));
  await app.press();
  await waitFor(() => expect(launches()).toHaveLength(2));
  expect(app.sent(INFO)).toHaveLength(read);
  await idle();
});

test.each([
  ['android', { 'Wxpay.isSupported': { isSupported: false } }, '请安装微信', 0],
  ['android', { Wxpay: null }, '请安装微信', 0],
  ['ios', { 'WxModule.isWXAppInstalled': false }, '请安装微信', 0],
  ['ios', { 'LaunchWxMiniProgramModule.LaunchWxMiniProgram': { error: '打开失败' } }, '打开失败', 1],
] as const)('%s where %j says %s', async (os, native, toast, launched) => {
  const app = await openMe(os, native);
  await waitFor(() => expect(app.toasts()).toEqual([toast]));
  expect(launches()).toHaveLength(launched);
  await idle();
});

test('without a description nothing is opened, and the next press asks again', async () => {
  const app = await openMe('android', {}, { code: 500, message: '稍后再试' });
  await waitFor(() => expect(app.toasts()).toEqual(['稍后再试']));
  await idle();
  const read = app.sent(INFO).length;
  // A refused description isn't kept, and `open` returns before its pause of a second, so this
  // press is taken at once and reads again.
  await app.press();
  await waitFor(() => expect(app.sent(INFO)).toHaveLength(read + 1));
  await idle();
  expect(launches()).toEqual([]);
});

test('whoever has gone on meanwhile is not led to WeChat', async () => {
  let answer = (_: object) => {};
  const late = () => new Promise<object>(resolve => (answer = resolve));
  const app = await openMe('android', {}, late);
  // The request must be under way before the screen is left; `prepare` looks at the focus only
  // after the reply, and then yields nothing to launch or to tell.
  await waitFor(() => expect(app.sent(INFO)).not.toEqual([]));
  await act(async () => push('settings'));
  await act(async () => answer(info));
  expect([launches(), notes.get().busy]).toEqual([[], undefined]);
});
