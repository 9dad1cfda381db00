/*
 * Both tests start without stored keys, as a guest: one signs in by phone and code, the other only
 * reads the agreement and returns.
 */
import { appTest } from './app.mjs';

appTest('a guest who wants to see the ranking signs in, and stays signed in', { path: '/Clock' }, async app => {
  await app.press('排名');
  await app.press('手机号登录');
  await app.type('请输入手机号码', '138 0013 8000');
  await app.press('获取验证码');
  await app.page.getByText(/^\d+s后重新发送$/).waitFor();
  await app.type('请输入验证码', '024680');
  await app.page.getByRole('checkbox').click();
  await app.press('登录注册');

  await app.press('我的');
  await app.see('禾苗');
  // Reloading drops what the page holds in memory, so the name must come back from what was
  // stored.
  await app.page.reload();
  await app.see('禾苗');
});

appTest('whoever follows links in the agreement comes back to the login', { path: '/Login' }, async app => {
  await app.press('《用户协议》');
  const page = app.page.frameLocator('iframe');
  // Runs inside the frame, so the frame moves on while the app stays.
  await page.getByRole('heading', { name: '用户协议' }).evaluate(() => location.assign('privacy.html'));
  await page.getByRole('heading', { name: '隐私协议' }).waitFor();
  await app.press('返回');
  await app.see('手机号登录');
  await app.waitForAddress('/Login');
});
