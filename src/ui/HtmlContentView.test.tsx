/*
 * Plays the page inside `HtmlContentView` by handing messages to the `WebView`, and checks which
 * heights reach the host.
 */
import { act, render, screen } from '@testing-library/react-native';
import { WebView } from 'react-native-webview';

import { HtmlContentView } from './HtmlContentView';

/**
 * Looked up anew for each message, since the handler compares with the height of the latest
 * render.
 */
const view = () => screen.UNSAFE_getByType(WebView);
const post = (data: string, url = 'about:blank') =>
  act(async () => view().props.onMessage({ nativeEvent: { data, url } }));

test('a fragment grows and shrinks with its page, and frames inside it have no say', async () => {
  const heights: number[] = [];
  render(<HtmlContentView content="<p>茶</p>" uri="https://a.cn" handleSetHeight={height => heights.push(height)} />);
  expect(view().props.source.html).toContain('<body><p>茶</p></body>');
  for (const height of ['812.4', '813.6', '815', '300']) await post(height);
  await post('9999', 'https://ads.example');
  // 812.4 arrives as 813; 813.6 is too close to that to count.
  expect(heights).toEqual([813, 815, 300]);
});
