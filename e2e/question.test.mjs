/*
 * Follows one question through a comment, a reply to somebody else's comment, an approval and a
 * share. The counts shown on the way are checked against the number before the reply, not against
 * fixed sample data.
 */
import assert from 'node:assert/strict';
import { appTest, SIGNED_IN } from './app.mjs';

appTest('a learner talks about a question and hands it to a friend', { keys: SIGNED_IN }, async app => {
  const { page } = app;
  await app.press('岚舟问答');
  await page.getByText('查看答案').first().click();
  await app.see('0条我的评论');

  await app.press('评论');
  await app.type('点赞是喜欢，评论是真爱', '照着做了一周，好多了');
  await app.press('发布');
  await app.press('1条我的评论');
  await app.see('照着做了一周，好多了');

  await page.getByRole('tab', { name: /条精选评论$/ }).click();
  await page
    .getByText(/^查看全部\d+条回复/)
    .first()
    .click();
  const title = page.getByText(/^回复\(\d+\)$/);
  // A title of 回复(3) gives 3, so after sending both the title and the list behind it must say 4.
  const replies = Number((await title.textContent()).match(/\d+/)[0]);
  await page.getByText(/^回复 {2}.+：$/).click();
  await app.type(/^回复 .+:$/, '我也试试');
  await app.press('发布');
  await app.see(`回复(${replies + 1})`);
  await app.see('我也试试');
  await app.press('关闭');
  await app.see(`查看全部${replies + 1}条回复`);

  await app.press('赞同');
  await app.see('赞同成功！');
  await app.press('分享给好友');
  await page.getByAltText('分享图片').waitFor();
  await app.press('微信好友');
  await page.waitForFunction(() => globalThis.nativeCalls.some(({ module }) => module === 'jShare'));
  // Takes the first share call; its first argument tells what is shared and where to.
  const { args } = (await app.nativeCalls()).find(({ module }) => module === 'jShare');
  assert.deepEqual([args[0].type, args[0].platform], ['image', 'wechat_session']);
});
