/*
 * Renders `WebFrame` and judges it by the props it gives to `WebView`: the tests read its source
 * and call its callbacks themselves, in the order a loading page would. A spy on `Linking` records
 * what is handed to other apps, and `onLink` collects the links that the frame passes on.
 */
import { Linking } from 'react-native';
import { render, screen } from '@testing-library/react-native';
import { WebView } from 'react-native-webview';

import { originOf } from './webAddress';
import { WebFrame } from './webFrame';

/**
 * Looked up at each use, because a render makes new callbacks that know only that render's `uri`.
 */
const view = () => screen.UNSAFE_getByType(WebView).props;

test.each([
  ['https://a.cn/茶', 'https://a.cn/茶'],
  ['  HTTP://a.cn ', 'HTTP://a.cn'],
  ['javascript:alert(1)//https://a.cn', undefined],
  ['data:text/html,https://a.cn', undefined],
  ['file:///data/keys', undefined],
  ['www.a.cn', undefined],
  [undefined, undefined],
])('%p opens %p', (uri, opened) => {
  render(<WebFrame uri={uri} />);
  expect(view().source).toEqual(opened ? expect.objectContaining({ uri: opened }) : { html: '' });
});

test.each([
  ['http://A.cn:80/x', 'http://a.cn'],
  ['http://127.1:8081/x', 'http://127.0.0.1:8081'],
  ['http://a.cn\\x.html', 'http://a.cn'],
  ['about:blank', ''],
  ['http://[', ''],
])('%s lies on "%s"', (address, origin) => expect(originOf(address)).toBe(origin));

test('links in a page lead to other pages and to other apps, never to a script', () => {
  const outside = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  render(<WebFrame uri="https://a.cn" />);
  const follow = (url: string, isTopFrame = true) => view().onShouldStartLoadWithRequest({ url, isTopFrame });
  expect(['https://b.cn', 'about:srcdoc'].map(url => follow(url))).toEqual([true, true]);
  expect(['tel:123', 'JavaScript:alert(1)', 'data:text/html,x'].map(url => follow(url))).toEqual([false, false, false]);
  // Refused like the one above, but as it comes from an inner frame it isn't handed on: `tel:456`
  // is missing from the calls below.
  expect(follow('tel:456', false)).toBe(false);
  expect(outside.mock.calls).toEqual([['tel:123']]);
});

test('a frame that keeps its page hands its links on, once the page has found its place', () => {
  const outside = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(true);
  const links: string[] = [];
  const frame = (uri: string) => <WebFrame uri={uri} onLink={address => links.push(address)} />;
  const { rerender } = render(frame('https://a.cn/1'));
  // Android doesn't say whether the whole page is meant; it asks for nothing else.
  const follow = (url: string, isTopFrame?: boolean) => view().onShouldStartLoadWithRequest({ url, isTopFrame });
  // The order matters: the first call notes the address now shown, the second marks the page as
  // loaded, after which a different address counts as a link.
  const arrive = (url: string) => {
    view().onNavigationStateChange({ url, canGoBack: false });
    view().onLoadEnd();
  };
  expect(follow('https://a.cn/moved')).toBe(true);
  arrive('https://a.cn/moved');
  // The first differs only after the `#`, the second is for an inner frame; only the third leaves
  // the page.
  expect([follow('https://a.cn/moved#part'), follow('https://ads.cn', false), follow('https://b.cn')]).toEqual([
    true,
    true,
    false,
  ]);
  expect(follow('tel:123')).toBe(false);
  // What was loaded is still page 1, so page 2 may open without being reported as a link.
  rerender(frame('https://a.cn/2'));
  expect(follow('https://a.cn/2')).toBe(true);
  expect([links, outside.mock.calls]).toEqual([['https://b.cn'], [['tel:123']]]);
});
