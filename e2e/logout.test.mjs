/*
 * Cancels an account in the framed page, then looks at what is left in the browser's storage.
 */
import assert from 'node:assert/strict';
import { appTest, SIGNED_IN } from './app.mjs';

appTest(
  "the academy's page cancels the account and wipes the device",
  { path: '/accountx', keys: SIGNED_IN },
  async app => {
    await app.see('138*****000');
    await app.press('注销账号');
    const inPage = role => app.page.frameLocator('iframe').getByRole(role);
    await inPage('checkbox').check();
    await inPage('button').click();
    // The next step, in a page of its own.
    await inPage('button').filter({ hasText: '返回首页' }).click();
    // The storage is read once, so the home tab has to be there first.
    await app.page.getByRole('tab', { name: '首页', selected: true }).waitFor();
    const { userToken, userOpenid } = await app.page.evaluate(() => ({ ...localStorage }));
    // Another token may stand there, but no openid.
    assert.notEqual(userToken, SIGNED_IN.userToken);
    assert.equal(userOpenid, undefined);
  },
);
