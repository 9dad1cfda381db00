/*
 * Feeds the app a notice made to overflow, then presses its last link and measures the frame from
 * inside and outside.
 */
import assert from 'node:assert/strict';
import { appTest } from './app.mjs';

/**
 * The address holds 160 letters without a break, nine cells refuse to wrap, and the script posts a
 * number that must not stretch the frame, which has to stay below 500.
 */
const content = `<p>https://a.example/${'long'.repeat(40)}</p>
  <table><tr>${'<td nowrap>六经辨证要点</td>'.repeat(9)}</tr></table>
  <p><a href="https://a.example/tea">一杯茶</a></p>
  <script>ReactNativeWebView.postMessage('5000000')</script>`;
const answers = { 'api/Msg/notice_info': { code: 200, data: { info: { title: '通知', time: '今天', content } } } };

appTest(
  'a notice shows all of itself, and opens its links outside',
  { path: '/MsgDetail?id=1', answers },
  async app => {
    const { page } = app;
    const link = page.frameLocator('iframe').getByText('一杯茶');
    // Only a frame of the right height lets itself be pressed at its end.
    await link.click();
    await page.waitForFunction(() => globalThis.nativeCalls.some(({ module }) => module === 'Links'));
    assert.deepEqual((await app.nativeCalls()).at(-1).args, ['https://a.example/tea']);
    // The link is still there, so the frame itself has not followed it.
    await link.waitFor();

    // Evaluating on the link runs in the frame, so document and innerWidth are the frame's own.
    const width = await link.evaluate(() => document.querySelector('p').scrollWidth - innerWidth);
    const [table, frame] = await link.evaluate(() => {
      const element = document.querySelector('table');
      return [element.offsetWidth, element.parentElement.clientWidth];
    });
    assert.ok(width <= 0, 'a long word goes past the edge');
    assert.ok(table > frame && frame <= 390, 'a wide table does not scroll by itself');
    const { height } = await page.locator('iframe').boundingBox();
    assert.ok(height > 100 && height < 500, `the page is ${height} high`);
  },
);
