import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from 'playwright-core';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome', 'msedge'];

/** The machine's own Chromium: what CHROME_PATH names, else the first one on PATH. */
export function findChromium() {
  if (process.env.CHROME_PATH) return process.env.CHROME_PATH;
  const endings = process.platform === 'win32' ? ['.exe'] : [''];
  const folders = (process.env.PATH ?? '').split(delimiter);
  const files = folders.flatMap(folder => NAMES.flatMap(name => endings.map(ending => join(folder, name + ending))));
  return files.find(file => {
    try {
      accessSync(file, constants.X_OK);
      return true;
    } catch {
      return false;
    }
  });
}

export const launch = () => chromium.launch({ executablePath: findChromium() });

/** Keys of a device that has been used before, and of the sample academy's learner. */
const USED = { isFirst: 'false', protocol: 'agreenment' };
export const SIGNED_IN = { userToken: 'sample-user-token', userOpenid: 'sample-openid' };

/**
 * A phone of its own: nothing stored but `keys`. `fresh` is a first launch; `native` holds what
 * native modules answer there.
 */
export async function newPhone(
  browser,
  origin,
  { keys = {}, fresh, native, width = 390, height = 844, scale = 2 } = {},
) {
  const stored = Object.entries({ ...(fresh ? {} : USED), ...keys });
  const context = await browser.newContext({
    viewport: { width, height },
    deviceScaleFactor: scale,
    hasTouch: true,
    locale: 'zh-CN',
    timezoneId: 'Asia/Shanghai',
    storageState: {
      cookies: [],
      origins: [{ origin: new URL(origin).origin, localStorage: stored.map(([name, value]) => ({ name, value })) }],
    },
  });
  if (native) await context.addInitScript(answers => (globalThis.nativeAnswers = answers), native);
  return context;
}

/** The address of a screen, on an Android phone or an iPhone. */
export function addressOf(origin, path, os) {
  const url = new URL(path, origin);
  if (os) url.searchParams.set('os', os);
  return url.href;
}

/** What a person sees by that text or label, in front of everything else. */
export const find = (page, text) =>
  page
    .getByText(text, { exact: true })
    .or(page.getByLabel(text, { exact: true }))
    .or(page.getByPlaceholder(text, { exact: true }))
    .filter({ visible: true })
    .last();

/** Taps into a field and types on the keyboard, over what stands there. */
export async function typeInto(field, text) {
  await field.tap();
  if (await field.inputValue()) await field.press('ControlOrMeta+A');
  await field.page().keyboard.type(text);
}

/** Notes what is under way on a page, so that `settle` can wait for its end. */
export function watchTraffic(page) {
  const open = new Set();
  let last = Date.now();
  const ended = request => {
    open.delete(request);
    last = Date.now();
  };
  page.on('request', request => {
    last = Date.now();
    // A video goes on loading while it plays.
    if (request.resourceType() !== 'media') open.add(request);
  });
  page.on('requestfinished', ended);
  page.on('requestfailed', ended);
  return { quietFor: () => (open.size ? 0 : Date.now() - last) };
}

/** Waits until nothing loads or moves any more, or until the time is over. */
export async function settle(page, traffic, limit = 20_000) {
  const start = Date.now();
  const end = start + limit;
  const stillMoves = () =>
    page.evaluate(
      () =>
        document.fonts.status === 'loading' ||
        // Pictures outside the window wait until somebody scrolls there.
        [...document.images].some(image => {
          const { top, bottom } = image.getBoundingClientRect();
          return !image.complete && image.checkVisibility() && top < innerHeight && bottom > 0;
        }) ||
        document.getAnimations().some(({ playState, effect }) => {
          return playState === 'running' && effect?.getComputedTiming().endTime !== Infinity;
        }),
    );
  while (Date.now() < end) {
    // What a press starts takes a moment to begin.
    const quiet = Math.min(traffic.quietFor(), Date.now() - start);
    if (quiet >= 400 && !(await stillMoves())) return true;
    await page.waitForTimeout(50);
  }
  return false;
}
