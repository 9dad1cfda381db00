import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { gzipSync } from 'node:zlib';
import { buildSample, buildWeb, UNSHAKEN } from '../scripts/buildWeb.mjs';
import { serveAcademy } from './academy.mjs';
import { launch, newPhone, SIGNED_IN } from './browser.mjs';
import { measureScrolling } from './scrolling.mjs';
import { serveBuild } from './serveBuild.mjs';

// `npm run bench`: how long the app takes to start, measured against an empty Expo page in the same
// run, so that the figure means the same on every machine; how long a press takes
// to open a screen, and how smoothly a long list scrolls.

const PAIRS = 11;
const SLOWER = 4;
const LOOKING = 8000;

const median = numbers => numbers.toSorted((a, b) => a - b)[Math.floor(numbers.length / 2)];

/** Opens a page on a slow phone. Yields the milliseconds until it shows what `selector` names. */
async function timeToSee(browser, origin, selector, press = async () => {}) {
  const context = await newPhone(browser, origin);
  try {
    const page = await context.newPage();
    const devtools = await context.newCDPSession(page);
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
    // The page looks at its own clock: asking it from outside would slow it down.
    await page.addInitScript(selector => {
      const look = () => {
        if (document.querySelector(selector)) globalThis.seenAt = performance.now();
        else requestAnimationFrame(look);
      };
      requestAnimationFrame(look);
    }, selector);
    await page.goto(origin, { waitUntil: 'commit' });
    const seenAt = await page.waitForFunction(() => globalThis.seenAt, null, { polling: 100 });
    await press(page);
    return await seenAt.jsonValue();
  } finally {
    await context.close();
  }
}

/** A tab bar that does not react yet is none. */
async function pressTab(page) {
  await page.getByRole('tab').last().click({ timeout: 10_000 });
  await page.locator('[role=tab][aria-selected=true]:last-child').waitFor({ timeout: 10_000 });
}

async function measureStart(browser, app, empty) {
  const runs = [];
  // The first pair warms up the browser and the servers.
  for (let i = 0; i <= PAIRS; i++) {
    const least = await timeToSee(browser, empty.origin, '#root [dir=auto]');
    const own = await timeToSee(browser, app.origin, '[role=tablist] [role=tab]', pressTab);
    if (i > 0) runs.push({ least, own, ratio: own / least });
  }
  return {
    ratio: median(runs.map(run => run.ratio)),
    own: median(runs.map(run => run.own)),
    least: median(runs.map(run => run.least)),
  };
}

/** Milliseconds from a press on an entry until the next screen stands: the first press, and the second. */
async function measurePresses(browser, app) {
  const context = await newPhone(browser, app.origin, { keys: SIGNED_IN });
  try {
    const page = await context.newPage();
    const devtools = await context.newCDPSession(page);
    await page.goto(app.origin);
    await page.getByRole('tab').last().click();
    const entry = page.getByText('设置', { exact: true });
    await entry.waitFor();
    // A person looks around first.
    await page.waitForTimeout(LOOKING);
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
    const press = () =>
      entry.evaluate(async element => {
        const pressed = performance.now();
        element.click();
        while (!document.querySelector('[aria-label="返回"]')) await new Promise(requestAnimationFrame);
        return performance.now() - pressed;
      });
    const first = await press();
    await page.getByLabel('返回').click();
    await page.getByLabel('返回').waitFor({ state: 'detached' });
    return { first, second: await press() };
  } finally {
    await context.close();
  }
}

/** What the page runs before anything is seen. */
function firstScript(folder) {
  const page = readFileSync(join(folder, 'index.html'), 'utf8');
  const scripts = [...page.matchAll(/<script src="([^"]+)"/g)].map(([, path]) => readFileSync(join(folder, path)));
  const size = parts => parts.reduce((sum, part) => sum + part.length, 0);
  return { size: size(scripts), packed: size(scripts.map(script => gzipSync(script))) };
}

const kB = bytes => `${Math.round(bytes / 1000)} kB`;

const folder = mkdtempSync(join(tmpdir(), 'bench-'));
const builds = { app: join(folder, 'app'), empty: join(folder, 'empty') };
const opened = [];
try {
  await buildSample(builds.app);
  // As Expo makes it by itself, so that the yardstick stays the same whatever the app's build learns.
  await buildWeb(builds.empty, {
    project: fileURLToPath(new URL('empty-page/', import.meta.url)),
    env: { ...process.env, ...UNSHAKEN },
  });

  const academy = await serveAcademy();
  const app = await serveBuild(builds.app, { academy: academy.address });
  const empty = await serveBuild(builds.empty);
  const browser = await launch();
  opened.push(academy, app, empty, browser);

  const { ratio, own, least } = await measureStart(browser, app, empty);
  const { size, packed } = firstScript(builds.app);
  console.log(`Start: ${ratio.toFixed(2)} × an empty page (${Math.round(own)} ms to ${Math.round(least)} ms)`);
  const { first, second } = await measurePresses(browser, app);
  console.log(`A press opens a screen after ${Math.round(first)} ms, the second time after ${Math.round(second)} ms`);
  console.log(`First script: ${kB(size)}, ${kB(packed)} packed`);

  for (const { name, rows, late, held } of await measureScrolling(browser, builds.app)) {
    const [early, end] = held.map(({ heap, elements }) => `${kB(heap)} and ${elements} elements`);
    console.log(`Scrolling ${rows} rows, ${name}: ${(100 * late).toFixed(1)} % of the frames took longer than 1/60 s`);
    console.log(`Held near the start: ${early}; at the end: ${end}`);
  }
} finally {
  for (const each of opened) await each.close();
  rmSync(folder, { recursive: true, force: true });
}
