/*
 * Renders the consultant sheet on a pretended Android phone and checks what its presses set off:
 * the banner, the call to the hotline and the saving of the QR code. Native calls are recorded in
 * a global list, from which `saved` counts those to the album, while dialogs, toasts and dialling
 * are spied on.
 */
import { Alert, Linking, PermissionsAndroid, ToastAndroid } from 'react-native';
import { screen } from '@testing-library/react-native';

import { settings } from '@/base/settings';
import { phone } from '@/platform/os';
import { renderOnScreen } from '@/testing/host';
import { Consultant } from './Consultant';
import { press } from '@/testing/press';

const code = 'data:image/png;base64,cG5n';
const open = (props: object = {}) => renderOnScreen(<Consultant isShow hide={() => {}} ewmbase64={code} {...props} />);
const saved = () => globalThis.nativeCalls.filter(({ module }) => module === 'Album').length;

// The recorded calls and prepared answers are global, so one test's album call or API level would
// otherwise carry over into the next.
beforeEach(() => {
  phone.os = 'android';
  globalThis.nativeCalls = [];
  globalThis.nativeAnswers = {};
});

test.each([
  [undefined, false],
  [0, false],
  [1, true],
  [true, true],
])('isbuy %p: whoever has not bought the course is told so: %p', (isbuy, told) => {
  open({ isbuy });
  expect(!!screen.queryByText('您未购买课程，请先联系学习顾问')).toBe(told);
});

// Each row gives the answer, then the expected dialled addresses, alerts and toasts. Exactly one
// of the three is filled, so a phone that can't dial gets the number to read, and a failed check
// gets its message.
test.each([
  [true, [[`tel:${settings.hotline}`]], [], []],
  [false, [], [['提示', `您的设备不支持该功能，请手动拨打 ${settings.hotline}`]], []],
  [new Error('无信号'), [], [], ['出错了：无信号']],
])('the hotline, where the answer to "can this phone dial?" is %p', async (answer, dialled, alerts, toasts) => {
  // `spyOn` returns an existing spy together with its earlier calls, hence the reset before each
  // row counts anew.
  const can = jest.spyOn(Linking, 'canOpenURL').mockReset();
  if (answer instanceof Error) can.mockRejectedValue(answer);
  else can.mockResolvedValue(answer);
  const dial = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(true);
  const alert = jest.spyOn(Alert, 'alert').mockReset();
  const toast = jest.spyOn(ToastAndroid, 'show').mockReset();
  open();
  await press(`官方电话：${settings.hotlineText}`);
  expect(dial.mock.calls).toEqual(dialled);
  expect(alert.mock.calls.map(([title, text]) => [title, text])).toEqual(alerts);
  expect(toast.mock.calls.map(([text]) => text)).toEqual(toasts);
});

test.each([
  ['granted', 1],
  ['denied', 0],
] as const)('an old phone is asked first; %s: %i saved', async (answer, count) => {
  globalThis.nativeAnswers = { 'Device.info': { apiLevel: 28 } };
  jest.spyOn(PermissionsAndroid, 'check').mockResolvedValue(false);
  jest.spyOn(Alert, 'alert').mockReset();
  const ask = jest
    .spyOn(PermissionsAndroid, 'request')
    .mockReset()
    .mockImplementation(async () => {
      // Checked while the question is still open: nothing may reach the album before the
      // permission is given.
      expect(saved()).toBe(0);
      return answer;
    });
  open();
  await press('保存图片');
  expect(ask).toHaveBeenCalledTimes(1);
  expect(saved()).toBe(count);
});

test('a code that has not arrived can not be saved, and nothing is said', async () => {
  const toast = jest.spyOn(ToastAndroid, 'show').mockReset();
  open({ ewmbase64: '' });
  await press('保存图片');
  expect([saved(), toast.mock.calls]).toEqual([0, []]);
});
