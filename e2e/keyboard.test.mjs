/*
 * Works through screens by keyboard alone and checks where the focus lands. tabTo moves the focus
 * itself, while waitForFocus presses nothing and waits for the app to move it, as when a sheet
 * closes. Both compare only the beginning of a text; inUse yields the whole of it.
 */
import assert from 'node:assert/strict';
import { appTest, SIGNED_IN } from './app.mjs';

/**
 * An element without a label has null there, so its text counts instead.
 */
const inUse = page => page.evaluate(() => document.activeElement.ariaLabel ?? document.activeElement.textContent);

/** Waits until what begins with that text has the focus. */
const waitForFocus = (page, text) =>
  page.waitForFunction(begin => document.activeElement.textContent.startsWith(begin), text);

/**
 * Tab is pressed before the first look, so the element that has the focus at the start isn't
 * considered until Tab comes round to it. Forty stops without a match fail the test.
 */
async function tabTo(page, text) {
  for (let stops = 0; stops < 40; stops += 1) {
    await page.keyboard.press('Tab');
    if ((await inUse(page)).startsWith(text)) return;
  }
  assert.fail(`Tab does not lead to ${text}`);
}

appTest(
  'a date is set by keyboard alone, which then is where it was',
  { path: '/PData', keys: SIGNED_IN },
  async app => {
    const { page } = app;
    await app.see('生日');
    // Label and value are read as one text without a gap.
    await tabTo(page, '生日1992/03/05');
    await page.keyboard.press('Enter');
    await app.see('日期选择');
    await tabTo(page, '1992年');
    await page.keyboard.press('ArrowDown');
    await waitForFocus(page, '1993年');
    // The year is one stop, and nothing behind the sheet is any.
    await page.keyboard.press('Tab');
    assert.equal(await inUse(page), '3月');
    await tabTo(page, '确定');
    await page.keyboard.press('Enter');
    await waitForFocus(page, '生日1993/03/05');
  },
);

appTest(
  'Enter opens a row of a list, which has the focus again afterwards',
  { path: '/YASearchList?content=&type=1', keys: SIGNED_IN },
  async app => {
    const { page } = app;
    await app.see('#失眠');
    await tabTo(page, '入睡困难半年');
    await page.keyboard.press('Enter');
    await app.waitForAddress('/YaDetail?id=6003');
    await page.keyboard.press('Escape');
    await waitForFocus(page, '入睡困难半年');
  },
);

appTest(
  'Escape says no to a question, which then is where it was',
  { path: '/BlackList', keys: SIGNED_IN },
  async app => {
    const { page } = app;
    await app.see('苍术');
    await tabTo(page, '移除黑名单');
    await page.keyboard.press('Enter');
    await app.see('确认将对方移除黑名单？');
    await page.keyboard.press('Escape');
    await waitForFocus(page, '移除黑名单');
    await app.see('苍术');
  },
);

appTest('an answer leads on to the next question', { path: '/Plan', keys: SIGNED_IN }, async app => {
  const { page } = app;
  await app.see('普通爱好者');
  await tabTo(page, '返回');
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await app.see('确认身份');
  await tabTo(page, '确认正确');
  await page.keyboard.press('Enter');
  // The focus must reach the counter by itself. One Tab then leads to an answer beginning with A,
  // and Enter on it at 1 / 10 must bring 2 / 10.
  for (const question of ['1 / 10', '2 / 10']) {
    await waitForFocus(page, question);
    await page.keyboard.press('Tab');
    assert.match(await inUse(page), /^A/);
    await page.keyboard.press('Enter');
  }
});
