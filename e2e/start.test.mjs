/*
 * Checks in a browser how the app is entered and left: by the guide of a first launch, by the
 * address of a screen, and by going back. The tests compare the address and the selected tab with
 * what each step should lead to.
 */
import assert from 'node:assert/strict';
import { appTest, SIGNED_IN } from './app.mjs';

appTest('a first launch shows the guide, which leads to the five tabs', { fresh: true }, async app => {
  await app.press('立即体验');
  await app.see('岚舟问答');
  assert.deepEqual(await app.page.getByRole('tab').allInnerTexts(), ['首页', '岚舟问答', '岚舟圈', '学友圈', '我的']);

  await app.press('我的');
  await app.waitForAddress('/Me');
  // After a reload the selected tab has to be found again from what outlasts the page.
  await app.page.reload();
  await app.page.getByRole('tab', { name: '我的', selected: true }).waitFor();
  assert.equal(app.address(), '/Me');
});

appTest(
  'a screen opens by its address, above the tabs, where the back button leaves the app',
  { path: '/NoNet' },
  async app => {
    await app.press('点击重试');
    await app.page.getByRole('tab', { name: '首页', selected: true }).waitFor();

    // Nothing is left to go back to.
    await app.page.keyboard.press('Escape');
    await app.see('再按一次退出应用');
    await app.page.keyboard.press('Escape');
    await app.see('应用已退出，刷新页面可重新打开');
  },
);

appTest('a finger that taps twice goes back once', { path: '/settings', keys: SIGNED_IN }, async app => {
  await app.press('账户安全');
  await app.waitForAddress('/accountx');
  await app.tapTwice('返回');
  // A second step back would show only after a moment; without the pause the address could be read
  // too early and the test pass wrongly.
  await app.page.waitForTimeout(300);
  assert.equal(app.address(), '/settings');
  await app.press('返回');
  await app.waitForAddress('/Index');
});
