import assert from 'node:assert/strict';
import { readFile } from 'node:fs/promises';
import { appTest, SIGNED_IN } from './app.mjs';

appTest('a self-test leads from the catalogue to a poster', { keys: SIGNED_IN }, async app => {
  const { page } = app;
  const shown = locator => locator.filter({ visible: true });
  await app.press('课程');
  await app.see('上次学习到');
  await app.press('课后题库');
  await app.see('走进中医 · 随堂测试');
  await app.press('中医辨证');
  await app.see('辨证是什么 · 随堂测试');
  // The last test of the bank stands on its third page.
  const end = shown(page.getByText('以上已加载完所有数据'));
  await page.mouse.move(270, 500);
  for (let turn = 0; turn < 50 && !(await end.count()); turn++) {
    await page.mouse.wheel(0, 800);
    await page.waitForTimeout(100);
  }
  const row = shown(page.getByText('辨证综合练习 · 随堂测试')).locator('..');
  await row.getByText('未测试').waitFor();
  await row.getByText('进入测试').click();

  for (let question = 1; question <= 5; question++) {
    await app.see(`${question}/5`);
    await shown(page.getByRole('radio').or(page.getByRole('checkbox')))
      .first()
      .click();
    await app.press('确定');
    await app.press(question < 5 ? '下一题' : '提交');
  }

  await app.see('中医学习成绩单');
  // A score that is too low for a certificate has 分享 in its menu.
  if (!(await shown(page.getByText('分享', { exact: true })).count())) await app.press('更多操作');
  await app.press('分享');
  const download = page.waitForEvent('download');
  await app.press('保存图片');
  const picture = await readFile(await (await download).path());
  // Without its ground and its QR code it would be a small file.
  assert.ok(picture.length > 50_000, `${picture.length} bytes`);
  await app.press('取消');

  await app.press('更多操作');
  await app.press('历史答题记录');
  await app.press('答案解析');
  await app.press('错题集');
  await app.see('01 第一题');

  // Back to the bank, which knows of it.
  await app.press('他题测试');
  await row.getByText('自测 1 次').waitFor();
  await app.waitForAddress('/Study?type=3');
  assert.equal(app.requests.filter(({ path }) => path.endsWith('Exam/answer')).length, 1);
});
