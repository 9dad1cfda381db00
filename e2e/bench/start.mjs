import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { gzipSync } from 'node:zlib';
import { buildWeb, PLAIN } from '../../scripts/buildWeb.mjs';
import { serveAcademy } from '../academy.mjs';
import { newPhone, SIGNED_IN } from '../browser.mjs';
import { serveBuild } from '../serveBuild.mjs';
import { kB, LOOKING, median } from './page.mjs';

const PAIRS = 9;
const SLOWER = 4;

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

/** The app has only started when a tab can be pressed. */
async function pressTab(page) {
  await page.getByRole('tab').last().click({ timeout: 10_000 });
  await page.locator('[role=tab][aria-selected=true]:last-child').waitFor({ timeout: 10_000 });
}

/**
 * How long the app takes to start, measured against an empty Expo page in the same run, so that the figure means the
 * same on every machine.
 */
export async function measureStart(browser, build) {
  const folder = mkdtempSync(join(tmpdir(), 'empty-'));
  const opened = [];
  try {
    // As Expo makes it by itself, so that the yardstick stays the same whatever the app's build learns.
    await buildWeb(folder, {
      project: fileURLToPath(new URL('../empty-page/', import.meta.url)),
      env: { ...process.env, ...PLAIN },
    });
    const academy = await serveAcademy();
    const app = await serveBuild(build, { academy: academy.address });
    const empty = await serveBuild(folder);
    opened.push(academy, app, empty);

    const runs = [];
    // The first pair warms up the browser and the servers.
    for (let i = 0; i <= PAIRS; i++) {
      const least = await timeToSee(browser, empty.origin, '#root [dir=auto]');
      const own = await timeToSee(browser, app.origin, '[role=tablist] [role=tab]', pressTab);
      if (i > 0) runs.push({ least, own, ratio: own / least });
    }
    const [ratio, own, least] = ['ratio', 'own', 'least'].map(figure => median(runs.map(run => run[figure])));
    return [
      `${ratio.toFixed(2)} × an empty page (${Math.round(own)} ms to ${Math.round(least)} ms)`,
      firstScript(build),
    ];
  } finally {
    for (const each of opened) each.close();
    rmSync(folder, { recursive: true, force: true });
  }
}

/** What the page runs before anything is seen. */
function firstScript(build) {
  const page = readFileSync(join(build, 'index.html'), 'utf8');
  const scripts = [...page.matchAll(/<script src="([^"]+)"/g)].map(([, path]) => readFileSync(join(build, path)));
  const size = parts => parts.reduce((sum, part) => sum + part.length, 0);
  return `First script: ${kB(size(scripts))}, ${kB(size(scripts.map(script => gzipSync(script))))} packed`;
}

/** Milliseconds from a press on an entry until the next screen stands: the first press, and the second. */
export async function measurePress(browser, build) {
  const academy = await serveAcademy();
  const app = await serveBuild(build, { academy: academy.address });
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
    return [
      `A press opens a screen after ${Math.round(first)} ms, the second time after ${Math.round(await press())} ms`,
    ];
  } finally {
    await context.close();
    app.close();
    academy.close();
  }
}
