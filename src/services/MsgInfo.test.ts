/*
 * Checks that `withMediaPermission` runs the caller's action once pictures may be saved, and
 * otherwise tells the user why it ended. The spies play the phone: `check` and `request` answer
 * for the Android permission, while `nativeAnswers` holds the API level and the iOS reply. After
 * each run the tests compare the calls of `next` with the notice kept in `notes` and with the
 * dialog or toast that came up.
 */
import { Alert, Linking, PermissionsAndroid } from 'react-native';

import { phone } from '@/platform/os';
import { CONST } from '@/base/CONST';
import { withMediaPermission } from './MsgInfo';
import { notes } from '@/base/notes';

const next = jest.fn();
const dialog = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
const check = jest.spyOn(PermissionsAndroid, 'check');
const request = jest.spyOn(PermissionsAndroid, 'request');
const settings = jest.spyOn(Linking, 'openSettings').mockResolvedValue();
const toast = jest.spyOn(CONST, 'WToast').mockImplementation(() => {});
const noticeShows = () => !!notes.get().mediaNotice;

// Clearing forgets the calls but keeps the implementations, so `check` has to be set back to false
// after the test that turns it true. Level 28 is the last one below `FREE_LEVEL`: a test asks for
// the permission unless it sets another level.
beforeEach(() => {
  jest.clearAllMocks();
  check.mockResolvedValue(false);
  globalThis.nativeAnswers = { 'Device.info': { apiLevel: 28 } };
  phone.os = 'android';
});

// 29 is exactly `FREE_LEVEL`, and `isFree` comes first in the condition, so the permission isn't
// even looked up.
test('Android 10 and later go on without asking', async () => {
  globalThis.nativeAnswers = { 'Device.info': { apiLevel: 29 } };
  await withMediaPermission(next);
  expect([next.mock.calls.length, check.mock.calls.length]).toEqual([1, 0]);
});

test('an older Android asks once, and says why meanwhile', async () => {
  // This runs while the question is open. An expectation that fails in here is caught by
  // `withMediaPermission` like a failed request, and shows only below, where `next` then has 1
  // call instead of 2.
  request.mockImplementation(async () => {
    expect([noticeShows(), next.mock.calls.length]).toEqual([true, 0]);
    return 'granted';
  });
  await withMediaPermission(next);
  check.mockResolvedValue(true);
  await withMediaPermission(next);
  expect([next.mock.calls.length, request.mock.calls.length, noticeShows()]).toEqual([2, 1, false]);
});

test.each([
  ['denied', '取消', 0],
  ['never_ask_again', '确定', 1],
] as const)('an answer of %s ends the action; %s takes the note down', async (answer, button, opened) => {
  request.mockResolvedValue(answer);
  await withMediaPermission(next);
  const [title, message, buttons] = dialog.mock.lastCall!;
  expect([title, message]).toEqual([
    '',
    '您已禁止“青禾岚舟”获取媒体文件访问权限，如您要保存图片请在系统应用权限设置中开启上述权限',
  ]);
  // A refusal returns with the notice still up, until a button of the dialog takes it down.
  expect(noticeShows()).toBe(true);
  buttons!.find(({ text }) => text === button)!.onPress!();
  expect([noticeShows(), settings.mock.calls.length, next.mock.calls.length]).toEqual([false, opened, 0]);
});

test('a question that fails says so and leaves no note behind', async () => {
  request.mockRejectedValue(new Error('没有窗口'));
  await withMediaPermission(next);
  expect([toast.mock.calls, noticeShows(), next.mock.calls.length]).toEqual([[['没有窗口']], false, 0]);
});

test('iOS goes on after any answer but a failure', async () => {
  phone.os = 'ios';
  globalThis.nativeAnswers = { 'CameraAllow.AuthorizationStatus': 'denied' };
  await withMediaPermission(next);
  expect(next).toHaveBeenCalledTimes(1);
  // An answer that resolves lets the action go on, even `denied`; a rejection brings the dialog
  // instead, so the count stays at 1.
  globalThis.nativeAnswers = { 'CameraAllow.AuthorizationStatus': { error: 'refused' } };
  await withMediaPermission(next);
  expect(next).toHaveBeenCalledTimes(1);
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  const [, message, buttons] = dialog.mock.lastCall!;
  expect(message).toBe('"青禾岚舟"没有权限访问您的相册。您可以在“隐私设置”中启用访问');
  buttons![1].onPress!();
  expect(open).toHaveBeenCalledWith('app-settings:');
});
