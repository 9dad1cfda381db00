/*
 * Drives the staff screens in a browser, signed in by a token that carries the number of a role.
 * The first test changes role halfway on the same page, so its second half answers the question
 * that its first half handed over. The second swipes a calendar to another month and sets a day
 * there.
 */
import { appTest } from './app.mjs';

/** A member of staff by the number of their role. */
const staff = role => ({ userToken: `sample-staff-${role}`, userOpenid: 'sample-openid' });

appTest('a question goes from the auditor to an assistant, and comes back answered', { keys: staff(2) }, async app => {
  const { page } = app;
  const question = page.getByText(/^孩子积食/).filter({ visible: true });
  await app.press('我的');
  await app.press('待审核');
  await question.first().click();
  await app.press('不符合');
  await app.press('叶知秋（剩余17个提问名额）');
  await app.press('确定');
  await app.see('转助教操作成功！');

  // Only the token changes; `userOpenid` stays. The full page load that follows starts the app
  // again with the new token in storage.
  await page.evaluate(token => localStorage.setItem('userToken', token), staff(1).userToken);
  await page.goto(new URL('/', page.url()).href);
  await app.press('我的');
  await app.press('待回复');
  await question.first().click();
  // The wait starts before the press, or a chooser that opened at once would be missed.
  const picker = page.waitForEvent('filechooser');
  await app.press('添加图片');
  await (await picker).setFiles('src/assets/images/leaf.png');
  await page.getByLabel('删除图片1').waitFor();
  await app.type('请描述你的回答...', '顺时针，每次五分钟。');
  await app.press('发表');
  await app.press('确定');
  await app.waitForAddress('/wikipediahaveans');
  await app.press('顺时针，每次五分钟。');
  await app.press('图片1');
});

appTest('a professor sets the places of a day of the next month', { keys: staff(4) }, async app => {
  const { page } = app;
  await app.press('我的');
  await app.press('回复名额');
  const month = page.getByText(/^\d{4}年\d\d月$/);
  const shown = await month.textContent();
  await page.getByText('0个').first().waitFor();
  const { x, y } = await month.boundingBox();
  await page.mouse.move(x + 100, y + 200);
  await page.mouse.down();
  // From x + 100 to x - 60 is 160 pixels to the left, in six moves.
  await page.mouse.move(x - 60, y + 200, { steps: 6 });
  await page.mouse.up();
  // Until the old month has gone, the press on 15 could land in it.
  await page.getByText(shown).waitFor({ state: 'detached' });
  await app.press('15');
  await app.type('请输入回复名额数', '88');
  await app.press('提交');
  await app.see('88个');
});
