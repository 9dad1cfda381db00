import assert from 'node:assert/strict';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after, test } from 'node:test';
import { serveAcademy } from './academy.mjs';
import { addressOf, find, launch, newPhone, typeInto } from './browser.mjs';
import { serveBuild } from './serveBuild.mjs';

export { SIGNED_IN, typeInto } from './browser.mjs';

let browser;
after(() => browser?.close());

/**
 * Opens the app on a phone of its own, with an academy of its own.
 *
 * `path` is the address of a screen, `keys` what is stored on the device; `fresh` is a first launch.
 * `answers` holds replies that differ from the sample academy's, by path ("api/User/userCenter"),
 * `native` what native modules answer.
 */
export async function openApp({ path = '/', os, answers = {}, ...phone } = {}) {
  browser ??= await launch();
  const errors = [];
  const academy = await serveAcademy({ answers });
  const site = await serveBuild(process.env.E2E_BUILD, { academy: academy.address });
  const context = await newPhone(browser, site.origin, { scale: 1, ...phone });
  const page = await context.newPage();
  page.setDefaultTimeout(20_000);
  page.on('pageerror', error => errors.push(error));
  await page.goto(addressOf(site.origin, path, os));
  const findReady = text => find(page, text).and(page.locator(':not([aria-busy=true], [aria-busy=true] *)'));
  return {
    page,
    /** What went to the academy: `{ method, path }`. */
    requests: academy.requests,
    /** Errors that nobody caught. */
    errors,
    /** Waits until a text or label is on the screen. */
    see: text => find(page, text).waitFor(),
    /** A button that rests for a moment takes no press yet. */
    press: text => findReady(text).click(),
    /** As a finger does that taps once too often. */
    async tapTwice(text) {
      await findReady(text).click({ trial: true });
      const { x, y, width, height } = await findReady(text).boundingBox();
      await page.touchscreen.tap(x + width / 2, y + height / 2);
      await page.waitForTimeout(200);
      await page.touchscreen.tap(x + width / 2, y + height / 2);
    },
    /** Taps into the field with that label or placeholder, and types. */
    type: (field, text) => typeInto(find(page, field), text),
    /** The address of the open screen, without the host. */
    address: () => page.url().slice(site.origin.length - 1),
    waitForAddress: address => page.waitForURL(new URL(address, site.origin).href),
    /** Calls of native modules: `{ module, method, args }`. */
    nativeCalls: () => page.evaluate(() => globalThis.nativeCalls),
    close: async () => {
      await context.close();
      site.close();
      academy.close();
    },
  };
}

/** A road through the app. When it fails, a picture of the screen is kept. */
export const appTest = (name, options, walk) =>
  test(name, async () => {
    const app = await openApp(options);
    try {
      await walk(app);
      assert.deepEqual(app.errors, []);
    } catch (error) {
      const picture = join(tmpdir(), `${name.replace(/[^\p{L}\d]+/gu, '-')}.png`);
      await app.page.screenshot({ path: picture }).then(
        () => console.log(`The screen then: ${picture}`),
        () => {},
      );
      throw error;
    } finally {
      await app.close();
    }
  });
