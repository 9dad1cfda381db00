/*
 * Punches in once, saves the poster and checks that a single request did it.
 */
import assert from 'node:assert/strict';
import { readFile } from 'node:fs/promises';
import { appTest, SIGNED_IN } from './app.mjs';

appTest('a morning punch brings a poster for friends', { path: '/Clock', keys: SIGNED_IN }, async app => {
  const { page } = app;
  await app.press('立即早起打卡');
  await page.getByAltText('分享图片').waitFor();
  // Listening starts before the press, so a quick download is not missed.
  const download = page.waitForEvent('download');
  await app.press('保存图片');
  const picture = await readFile(await (await download).path());
  // Without its background it would be a small file.
  assert.ok(picture.length > 50_000, `${picture.length} bytes`);
  await app.press('取消');
  await app.see('已打卡');
  // Making and saving the poster must not punch again.
  assert.equal(app.requests.filter(({ path }) => path.endsWith('Punch/punch')).length, 1);
});
