/*
 * Opens the camp page in the whole app with prepared answers and follows it as a learner would.
 * One test goes through the tabs and on to the consultant, the other through a failed load and a
 * retry. The page holds its content back for a second, so the first wait for the camp's name is
 * given three.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { WebView } from 'react-native-webview';

import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';
import { HtmlContentView } from '@/ui/HtmlContentView';

const CAMP = 'api/Training/getTraincampById';
const info = { name: '甲班', product_point: '<p>亮点</p>', learning_plan: '', problem: '<p>问题</p>' };
/**
 * The HTML between the body tags of each web view on the screen; an empty list means that no
 * section is drawn.
 */
const shown = () =>
  screen.UNSAFE_queryAllByType(WebView).map(({ props }) => /<body>(.*)<\/body>/.exec(props.source.html)?.[1]);

test('a camp shows its sections, each as high as it was, and leads to the consultant', async () => {
  const app = await openApp('CDetail', { id: 7 }, { keys: signedIn, answers: { [CAMP]: { code: 200, info } } });
  expect(app.sent('api/User/getEwmInfo')).toHaveLength(1);
  await screen.findByText('甲班', {}, { timeout: 3000 });
  expect(shown()).toEqual(['<p>亮点</p>']);
  const page = screen.UNSAFE_getByType(WebView);
  // Plays the part of the page inside the web view, which reports its height as text.
  await act(async () => page.props.onMessage({ nativeEvent: { data: '2345', url: 'about:blank' } }));
  await press('学习计划');
  // The learning plan is an empty string, for which no web view is made.
  expect(shown()).toEqual([]);
  await press('常见问题');
  expect(shown()).toEqual(['<p>问题</p>']);
  await press('产品亮点');
  // The section was removed in between, so this height can only come from what the page
  // remembered.
  expect(screen.UNSAFE_getByType(HtmlContentView).props.startHeight).toBe(2345);
  await press('立即咨询');
  await screen.findByText('扫码添加学习顾问');
});

test('who can’t read about the camp still reaches the consultant, and tries again', async () => {
  let isThere = false;
  // A function, so that the answer depends on `isThere` at the time of the request, and the retry
  // gets the camp.
  const answer = () => (isThere ? { code: 200, info } : { code: 400, message: '稍等' });
  await openApp('CDetail', { id: 7 }, { keys: signedIn, answers: { [CAMP]: answer } });
  await screen.findByText('点击重试');
  expect(screen.getByText('立即咨询')).toBeOnTheScreen();
  isThere = true;
  await press('点击重试');
  await waitFor(() => expect(screen.getByText('甲班')).toBeOnTheScreen(), { timeout: 3000 });
});
