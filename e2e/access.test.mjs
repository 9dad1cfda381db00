import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { appTest, SIGNED_IN } from './app.mjs';
import { settle, watchTraffic } from './browser.mjs';

const rules = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8');

/** What most others are made of, too: lists, cards, tabs, forms, an article, a video, a test. */
const SCREENS =
  `/Index /Queans /Teacher /topicitem2 /Me /Login /MainCenter?customerId=1005 /CourseDetailAli?id=1&tabs_id=2
  /TestIndex?typeId=101&pattern=0 /QDetail?id=9002 /quiz?taid=2001&taname=老师 /SocialDetail?id=5008 /topicnotes?id=1
  /YaDetail?id=6001 /wikipediamylist?type=1`.split(/\s+/);

/** What weak eyes can't read and screen readers can't tell, as lines: the rule, the element, the fault. */
async function faultsOf(page) {
  await page.evaluate(rules);
  const { violations } = await page.evaluate(() => globalThis.axe.run(document, { iframes: false }));
  return violations
    .filter(({ impact }) => ['critical', 'serious'].includes(impact))
    .flatMap(({ id, nodes }) => nodes.map(({ html, failureSummary }) => `${id}: ${html}\n${failureSummary}`));
}

appTest('weak eyes and screen readers get along with the main screens', { keys: SIGNED_IN }, async app => {
  const { origin } = new URL(app.page.url());
  const faults = {};
  const waiting = [...SCREENS];
  const look = async () => {
    const page = await app.page.context().newPage();
    const traffic = watchTraffic(page);
    for (let path = waiting.shift(); path; path = waiting.shift()) {
      await page.goto(origin + path);
      await settle(page, traffic);
      const found = await faultsOf(page);
      if (found.length) faults[path] = found;
    }
  };
  await Promise.all([look(), look(), look()]);
  assert.deepEqual(faults, {});
});
