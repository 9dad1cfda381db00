/*
 * Opens web pages in the whole app and plays the page's part by calling the props of the rendered
 * `WebView`. The tests cover what a page may ask for by message, how the hardware back button is
 * shared between page and app, what is added to an address, and when the view scrolls up.
 */
import { DeviceEventEmitter, Linking, ScrollView } from 'react-native';
import { act, screen, waitFor } from '@testing-library/react-native';
import { WebView } from 'react-native-webview';

import { goBack, push } from '@/services/navigation';
import { settings } from '@/base/settings';
import { openApp, signedIn } from '@/testing/app';

const address = 'https://a.cn/tea';
/**
 * Gives the whole element, as some tests need its `instance` besides its props.
 */
const view = async () => (await waitFor(() => screen.UNSAFE_getAllByType(WebView)))[0];
const post = async (message: unknown) => {
  const { props } = await view();
  await act(async () => props.onMessage({ nativeEvent: { data: JSON.stringify(message), url: address } }));
};
const hardwareBack = () => act(async () => void DeviceEventEmitter.emit('hardwareBackPress'));

const share = (shareTitle: string) => ({
  type: 'share',
  arg: { shareTitle, shareDesc: '', sharePic: '', shareLink: '' },
});

// The button `取消` stands for the open share sheet. Neither an unknown type nor a title of blanks
// may bring it up.
test('a page shares itself, when it has a title', async () => {
  await openApp('ws', { url: address, name: '茶' });
  await post({ type: 'logout' });
  await post(share('  '));
  expect(screen.queryByText('取消')).toBeNull();
  await post(share('一杯茶'));
  expect(screen.getByText('取消')).toBeTruthy();
});

// The same message is sent to both screens: `WsIndex` stays where it is, `ws` goes to `Index`.
test('a page leads home and to the invitation poster; the plain one does not', async () => {
  const app = await openApp('WsIndex', { url: address });
  await post({ type: 'gohome' });
  expect(app.currentRoute()).toBe('WsIndex');
  await act(async () => goBack());
  await act(async () => push('ws', { url: address }));
  await post({ type: 'gohome' });
  expect(app.currentRoute()).toBe('Index');
});

// A phone that can dial opens `tel:123` without a word. One that can't shows the number in an
// alert, and an error while asking ends in a toast.
test.each([
  ['a phone', async () => true, undefined, []],
  ['no telephony', async () => false, '您的设备不支持该功能，请手动拨打 123', []],
  ['an error', () => Promise.reject(new Error('坏了')), undefined, ['出错了：坏了']],
])('dialling with %s', async (_, canOpen, message, toasts) => {
  jest.spyOn(Linking, 'canOpenURL').mockImplementation(canOpen);
  const open = jest.spyOn(Linking, 'openURL').mockClear().mockResolvedValue(true);
  const app = await openApp('ws', { url: address });
  await post({ type: 'callup', phone: 123 });
  expect(app.alert()).toEqual(message ? { title: '提示', message, buttons: ['确定'] } : {});
  // The number is dialled only in the case with neither an alert nor a toast.
  expect([app.toasts(), open.mock.calls]).toEqual([toasts, message || toasts.length ? [] : [['tel:123']]]);
});

test('the back button goes back in the page first, but not in a page under another screen', async () => {
  const app = await openApp('ws', { url: address });
  const { props, instance } = await view();
  const visit = (canGoBack: boolean) => act(async () => props.onNavigationStateChange({ url: address, canGoBack }));
  await visit(true);
  // The page could go back, but another screen now lies on top of it. The first press must close
  // that screen and leave the page's history alone.
  await act(async () => push('NoNet'));
  await hardwareBack();
  expect([app.currentRoute(), instance.goBack.mock.calls.length]).toEqual(['ws', 0]);
  // With the page in front again, the press goes to the page and the route stays.
  await hardwareBack();
  expect([app.currentRoute(), instance.goBack.mock.calls.length]).toEqual(['ws', 1]);
  // Without history in the page, the same button leaves the screen.
  await visit(false);
  await hardwareBack();
  expect(app.currentRoute()).toBe('Index');
});

// The stored `userOpenid` is added as `token`, with its slash escaped as `%2F`. The route's
// parameters keep the address without it.
test('a page made for its reader learns who comes, and no parameter does', async () => {
  const url = `${settings.wapserver}feedback?pt=app&isapp=1`;
  const app = await openApp('ws', { url }, { keys: { ...signedIn, userOpenid: 'o/1' } });
  expect((await view()).props.source.uri).toBe(`${url}&token=o%2F1`);
  expect(app.currentParams()).toEqual({ url });
});

test('another page is read from its top', async () => {
  await openApp('ws', { url: address });
  await view();
  // The last `ScrollView` in the tree is the one expected to move.
  const { scrollTo } = screen.UNSAFE_getAllByType(ScrollView).at(-1)!.instance;
  const load = (progress: number) =>
    act(async () => (await view()).props.onLoadProgress({ nativeEvent: { progress } }));
  // The first load reaches 1 without any scrolling, as the page is at its top anyway.
  for (const progress of [0.4, 1]) await load(progress);
  expect(scrollTo).not.toHaveBeenCalled();
  // The progress falls back from 1 to 0.2, which marks a new load. It may scroll up just once, not
  // at every step.
  for (const progress of [0.2, 0.6, 1]) await load(progress);
  expect(scrollTo.mock.calls).toEqual([[{ y: 0, animated: false }]]);
});
