/*
 * Takes one camp exam from a half-done draft to its hand-in, all on one page. The steps build on
 * each other: the saved draft is what the second opening must bring back, and the hand-in must
 * then show on the paper and on the list.
 */
import assert from 'node:assert/strict';
import { appTest, SIGNED_IN, typeInto } from './app.mjs';

const CLASS = { path: '/CampIndex?traincampid=1', keys: SIGNED_IN };

appTest('an exam of a camp goes on from its draft until it is handed in', CLASS, async app => {
  const { page } = app;
  const shown = locator => locator.filter({ visible: true });
  const essays = shown(page.getByPlaceholder('请填写...'));
  const begin = async () => {
    await shown(page.getByText('开始答题')).first().click();
    await essays.last().waitFor();
  };
  await app.press('学习');
  await app.press('章节考试');
  await begin();
  // Matches a question ending in （单选） or （多选）, then goes up two elements to the box that also
  // holds its choices.
  const choices = shown(page.getByText(/（[单多]选）$/)).locator('../..');
  for (const choice of await choices.all())
    await choice.getByRole('radio').or(choice.getByRole('checkbox')).first().click();
  await typeInto(essays.first(), '白天的精神，来自夜里的睡眠。');
  await app.press('保存草稿');
  await app.see('保存成功！');

  // The paper has no title bar: the phone's own way back leaves it.
  await page.keyboard.press('Escape');
  await begin();
  // The field is read once without retrying, so begin must have waited for the essays.
  assert.equal(await essays.first().inputValue(), '白天的精神，来自夜里的睡眠。');
  await typeInto(essays.last(), '先看寒热，再看虚实。');
  await app.press('提交');
  await app.press('确定');
  await app.see('您的答案已提交，请等待老师批阅');
  await app.see('先看寒热，再看虚实。');

  await app.press('返回');
  await page.keyboard.press('Escape');
  await app.see('已作答等待老师批改');
});
