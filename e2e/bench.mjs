import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { buildSample } from '../scripts/buildWeb.mjs';
import { launch } from './browser.mjs';
import { LISTS, measureScrolling } from './bench/scrolling.mjs';
import { measurePress, measureStart } from './bench/start.mjs';
import { measureTurning, PAGERS } from './bench/turning.mjs';

// `npm run bench`: how long the app takes to start and to open a screen, how smoothly long lists scroll and videos
// turn, and what they hold. Or only some parts: `npm run bench -- start feed`

const each = (table, measure) =>
  Object.fromEntries(Object.entries(table).map(([name, what]) => [name, (...to) => measure(what, ...to)]));

/** Each takes a browser and the folder of the app's build, and yields what is to be told, line by line. */
const PARTS = {
  start: measureStart,
  press: measurePress,
  ...each(LISTS, measureScrolling),
  ...each(PAGERS, measureTurning),
};

const asked = process.argv.slice(2);
const unknown = asked.filter(name => !(name in PARTS));

async function run(names) {
  const build = mkdtempSync(join(tmpdir(), 'bench-'));
  let browser;
  try {
    await buildSample(build);
    browser = await launch();
    for (const name of names) {
      const begun = Date.now();
      const lines = await PARTS[name](browser, build);
      console.log([`${name} (${Math.round((Date.now() - begun) / 1000)} s)`, ...lines].join('\n  '));
    }
  } finally {
    await browser?.close();
    rmSync(build, { recursive: true, force: true });
  }
}

if (unknown.length) {
  console.error(`There is no ${unknown.join(', ')}. The parts are ${Object.keys(PARTS).join(', ')}.`);
  process.exitCode = 1;
} else {
  await run(asked.length ? asked : Object.keys(PARTS));
}
