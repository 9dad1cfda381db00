/*
 * Two ways of sharing: a web page that asks the app by messages, and a medal that is saved as a
 * file. The web page is made up here and served by a route, so nothing is fetched from outside.
 */
import assert from 'node:assert/strict';
import { readFile } from 'node:fs/promises';
import { appTest, SIGNED_IN } from './app.mjs';

/**
 * Buttons and messages go by the same index: the first button shares, the second goes home.
 */
const PAGE = `<meta name="viewport" content="width=device-width"><h1>茶</h1><button>分享</button><button>回家</button><script>
  const messages = [
    { type: 'share', arg: { shareTitle: '一杯茶', sharePic: 'https://a.example/cover.png', shareLink: 'https://a.example/tea' } },
    { type: 'gohome' },
  ];
  document.querySelectorAll('button').forEach((button, i) => {
    button.onclick = () => parent.postMessage(JSON.stringify(messages[i]), '*');
  });
</script>`;

appTest('a page of the web shares itself and leads home', { keys: SIGNED_IN }, async app => {
  const { page } = app;
  // Set before the page is opened. It answers whatever is asked of that host, the cover picture
  // included, with the same HTML, and the header lets the app read it from another origin.
  await page.route('https://a.example/**', route =>
    route.fulfill({
      body: PAGE,
      contentType: 'text/html; charset=utf-8',
      headers: { 'Access-Control-Allow-Origin': '*' },
    }),
  );
  // The address is resolved against the current one, which supplies the app's host and port.
  await page.goto(new URL('/ws?url=https://a.example/tea', page.url()).href);
  const frame = page.frameLocator('iframe');
  await frame.getByText('分享').click();
  await app.press('朋友圈');
  await page.waitForFunction(() => globalThis.nativeCalls.some(({ module }) => module === 'jShare'));
  const { args } = (await app.nativeCalls()).find(({ module }) => module === 'jShare');
  assert.deepEqual([args[0].type, args[0].title], ['link', '一杯茶']);
  await app.press('取消');
  await frame.getByText('回家').click();
  await page.getByRole('tab', { name: '首页', selected: true }).waitFor();
});

/**
 * Stands in for the academy's answer, so the test does not depend on the sample learner's
 * progress.
 */
const study = { code: 200, data: { nickname: '禾苗', isflower: 1, totalflower: 3, totalStudyDay: 32 } };

appTest(
  'a medal is saved as a picture',
  { keys: SIGNED_IN, answers: { 'api/Index/getStudyCourse': study } },
  async app => {
    await app.press('今日已戴上小红花');
    await app.press('分享一下');
    const download = app.page.waitForEvent('download');
    await app.press('保存到相册');
    const picture = await readFile(await (await download).path());
    // A PNG file starts with a byte that is no letter, followed by these three at positions 1 to
    // 3.
    assert.equal(picture.toString('latin1', 1, 4), 'PNG');
    // An empty card would be a small file.
    assert.ok(picture.length > 30_000, `${picture.length} bytes`);
    await app.see('保存成功，请在相册中查看');
  },
);
