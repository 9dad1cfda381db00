/*
 * Writes a post with two pictures, lets its first upload fail, and sends it again from the same
 * form.
 */
import assert from 'node:assert/strict';
import { appTest, SIGNED_IN } from './app.mjs';

const PNG = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';

appTest('a post and its pictures reach the circle', { path: '/topicitem?id=1', keys: SIGNED_IN }, async app => {
  const { page } = app;
  await app.press('发表动态');
  await app.type('写下您的内容...', '山上的两味药');
  // The wait begins before the press, or the chooser could open before anything listens for it.
  const chooser = page.waitForEvent('filechooser');
  await app.press('添加图片');
  const picture = { mimeType: 'image/png', buffer: Buffer.from(PNG, 'base64') };
  await (await chooser).setFiles(['a.png', 'b.png'].map(name => ({ name, ...picture })));
  await app.press('#识草药');
  await app.see('图片2');

  // The storage can't be reached at first.
  await page.route('**/oss/', route => route.abort(), { times: 1 });
  await app.press('发表');
  await app.see('上传失败，请重试');
  // The blocked route was good for one request, so this second try gets through with the text and
  // pictures still in the form.
  await app.press('发表');
  await app.press('确定');
  await app.see('发表成功！');
  await app.see('山上的两味药');
  const stored = page.locator('img[src*="oss/Uploads/"][src*="head.jpg"]');
  // Counting starts at 0, so this waits for the second picture.
  await stored.nth(1).waitFor();
  // What comes back is what was sent, not a picture that the academy has drawn.
  assert.deepEqual(
    await stored.evaluateAll(all => Promise.all(all.map(each => each.decode().then(() => each.naturalWidth)))),
    [1, 1],
  );
});
