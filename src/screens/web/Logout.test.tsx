/*
 * Checks the address that is built for giving up an account, and then the whole exchange between
 * that page and the app. The messages are handed straight to the props of the rendered `WebView`,
 * and the effects are read from the route, its parameters and the storage.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { WebView } from 'react-native-webview';

import { settings } from '@/base/settings';
import { getItem } from '@/platform/storage';
import { openApp, signedIn } from '@/testing/app';
import { cancellationPage } from './Logout';

const page = `${settings.wapserver}static/logout.html?pt=app`;

const view = async () => (await waitFor(() => screen.UNSAFE_getAllByType(WebView)))[0].props;

/** A message of the shown page, which may have been left for another one. */
const post = async (message: unknown, url = page) => {
  const { onMessage, onNavigationStateChange } = await view();
  await act(async () => {
    onNavigationStateChange({ url, canGoBack: false });
    onMessage({ nativeEvent: { data: typeof message === 'string' ? message : JSON.stringify(message), url } });
  });
};

// The query follows the order step, phone, xtime, however the object is written. Empty values and
// 0 are left out.
test.each([
  [{}, ''],
  [{ phone: 13800138000 }, '&phone=13800138000'],
  [{ xtime: 1, phone: '138', step: 2 }, '&step=2&phone=138&xtime=1'],
  [{ phone: '', step: 0 }, ''],
])('the page for %j', (asked, query) => expect(cancellationPage(asked)).toBe(page + query));

test('the page has the device wiped, first for its next step, then for good', async () => {
  const app = await openApp('accountx', undefined, { keys: { ...signedIn, searchHistory: '[]' } });
  await screen.findByText('138*****000');
  fireEvent.press(screen.getByText('注销账号'));
  expect((await view()).source.uri).toBe(`${page}&phone=13800138000`);

  // `null` parses but has no type, `{` does not parse, and `share` is a type that is not handled
  // here.
  for (const noise of ['null', '{', { type: 'share' }]) await post(noise);
  // The message itself is a valid one; only its origin makes it void.
  await post({ type: 'xlogout', step: 2 }, 'https://elsewhere.cn/static/logout.html');
  expect([app.currentParams(), await getItem('userOpenid')]).toEqual([{ phone: '13800138000' }, signedIn.userOpenid]);

  await post({ type: 'xlogout', phone: '13800138000', step: 2 });
  // The message had no `xtime`; the app adds the 1 itself.
  await waitFor(async () => expect((await view()).source.uri).toBe(`${page}&step=2&phone=13800138000&xtime=1`));
  await waitFor(async () =>
    expect([await getItem('userOpenid'), await getItem('searchHistory')]).toEqual([null, null]),
  );
  // The screen was replaced, not stacked on the old one.
  expect(screen.UNSAFE_getAllByType(WebView)).toHaveLength(1);

  await post({ type: 'gologout' });
  await waitFor(() => expect(app.currentRoute()).toBe('Index'));
  expect([await getItem('protocol'), await getItem('isFirst')]).toEqual(['agreenment', 'false']);
});
