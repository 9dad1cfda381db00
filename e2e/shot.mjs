/*
 * Takes a picture of one screen from the command line. The arguments are sorted first into places,
 * options for the phone, and steps that are played in order. The picture is then taken in a fresh
 * browser, against an app that already runs or one started for this purpose. Troubles on the page
 * are printed along the way and do not stop it, but a step that fails does.
 */
import { format, stripVTControlCharacters } from 'node:util';
import { runningApp, startServers } from '../scripts/servers.mjs';
import {
  addressOf,
  find,
  findChromium,
  launch,
  newPhone,
  settle,
  SIGNED_IN,
  typeInto,
  watchTraffic,
} from './browser.mjs';

const HELP = `A phone-sized picture of any screen:  npm run shot -- '/MsgDetail?id=37' picture.png [options]

  --os=ios            an iPhone; else an Android phone
  --signed-in         the sample learner is signed in
  --key=name=value    another stored key
  --native=name=json  what a native module answers: --native=WxModule.isWXAppInstalled=false
  --fresh             a first launch: nothing stored, no consent given
  --width=320 --height=568

What to do before the picture, in the order given:
  --click=text        press what has that text or label
  --type=label=text   type into the field with that label or placeholder
  --scroll=px         scroll the list in the middle of the screen; negative is up
  --key-press=Escape  press a key (Escape is the back button)
  --wait=ms`;

/**
 * Only the first equals sign divides, so the rest of the value may contain more. Without one the
 * second part is empty.
 */
const split = text => {
  const at = text.indexOf('=');
  return at < 0 ? [text, ''] : [text.slice(0, at), text.slice(at + 1)];
};

/**
 * Text that is no JSON is taken as it is: false becomes a boolean, while hello stays a string.
 */
const fromJson = text => {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
};

const places = [];
const steps = [];
const options = { keys: {}, native: {} };
for (const argument of process.argv.slice(2)) {
  if (!argument.startsWith('--')) {
    places.push(argument);
    continue;
  }
  // For --type=Name=Ann the name is type and the value Name=Ann, which the next line splits into
  // Name and Ann.
  const [name, value] = split(argument.slice(2));
  const [first, second] = split(value);
  if (name === 'os') options.os = value;
  else if (name === 'fresh') options.fresh = true;
  else if (name === 'signed-in') Object.assign(options.keys, SIGNED_IN);
  else if (name === 'key') options.keys[first] = second;
  else if (name === 'native') options.native[first] = fromJson(second);
  else if (name === 'width' || name === 'height') options[name] = Number(value);
  else if (['click', 'type', 'scroll', 'key-press', 'wait'].includes(name)) steps.push({ name, value, first, second });
  else stop(`Unknown option --${name}\n\n${HELP}`);
}

/**
 * Ends the process at once, so callers need no return after it. Use it only while no browser or
 * server of this run is open, since finally blocks are skipped.
 */
function stop(message) {
  console.error(message);
  process.exit(1);
}

/** Prints what goes wrong on the page. Things said twice are printed once. */
function reportTroubles(page) {
  const told = new Set();
  const tell = said => {
    // Colour codes are removed and the text is cut before comparing, so the same message counts as
    // one however it was coloured.
    const text = stripVTControlCharacters(said).slice(0, 1500);
    if (!told.has(text)) console.log(text);
    told.add(text);
  };
  page.on('pageerror', error => tell(`error: ${error.message}`));
  page.on('console', async message => {
    // Failed requests are told below, with their addresses.
    if (message.type() !== 'error' || /^(Failed to load|Refused to exec)/.test(message.text())) return;
    // A value that can't be carried over from the page becomes a dot sign instead of losing the
    // whole message. format then fills in placeholders such as %s.
    const values = await Promise.all(message.args().map(value => value.jsonValue().catch(() => '…')));
    tell(`console: ${format(...values)}`);
  });
  page.on('requestfailed', request => {
    const reason = request.failure()?.errorText;
    // Requests that were broken off, for instance by leaving a page, are no trouble.
    if (reason !== 'net::ERR_ABORTED') tell(`failed: ${request.url()} (${reason})`);
  });
  page.on('response', async response => {
    const { pathname } = new URL(response.url());
    const type = response.headers()['content-type'] ?? '';
    if (pathname.endsWith('.bundle') && response.status() >= 400) {
      // The browser hides what is in a script that it refuses.
      const { message } = await (await fetch(response.url())).json();
      tell(`error: ${message}`);
      return;
    }
    // A body that can't be read or parsed counts as no reply, so the status is still looked at.
    const reply = type.includes('json') ? await response.json().catch(() => undefined) : undefined;
    if (response.status() >= 400) tell(`failed: ${response.url()} (${response.status()})`);
    else if (response.request().resourceType() === 'image' && !type.startsWith('image/')) {
      tell(`failed: ${response.url()} (no picture, but ${type})`);
    } else if (reply?.code && String(reply.code) !== '200') {
      tell(`academy: ${pathname} answered ${reply.code} ${reply.message ?? ''}`);
    }
  });
}

async function waitFor(page, text) {
  const found = find(page, text);
  // The short message replaces the browser library's own; what it says about the picture holds
  // because takePicture saves one when a step fails.
  await found.waitFor({ timeout: 8000 }).catch(() => {
    throw new Error(`Nothing on the screen says "${text}"; the picture shows what is there.`);
  });
  return found;
}

/**
 * The names are those of the step options, so a new step needs an entry in both places. Each
 * action returns a promise, on which takePicture hangs its catch.
 */
const actions = {
  click: async (page, { value }) => (await waitFor(page, value)).click({ timeout: 8000 }),
  type: async (page, { first, second }) => typeInto(await waitFor(page, first), second),
  scroll: async (page, { value }) => {
    const { width, height } = page.viewportSize();
    // The wheel turns whatever is under the mouse, hence the middle of the screen.
    await page.mouse.move(width / 2, height / 2);
    await page.mouse.wheel(0, Number(value));
  },
  'key-press': (page, { value }) => page.keyboard.press(value),
  wait: (page, { value }) => page.waitForTimeout(Number(value)),
};

async function takePicture(app, path, file) {
  const browser = await launch();
  try {
    const context = await newPhone(browser, app, options);
    const page = await context.newPage();
    // Somebody else's edit must not reload the page under way.
    await page.routeWebSocket(/./, () => {});
    // Listens before the page is opened, so that errors of the start are heard too.
    reportTroubles(page);
    const traffic = watchTraffic(page);
    await page.goto(addressOf(app, path, options.os), { timeout: 120_000 });
    // Waits for something under the root other than the starting sign; being in the page is
    // enough, even if it can't be seen yet.
    await page
      .locator('#root > :not(.starting)')
      .first()
      .waitFor({ state: 'attached', timeout: 10_000 })
      .catch(() => {
        throw new Error('The app did not start.');
      });
    await settle(page, traffic);
    for (const step of steps) {
      // Saves what the screen shows at the failure, then passes the error on so that later steps
      // are not played.
      await actions[step.name](page, step).catch(async error => {
        await page.screenshot({ path: file });
        throw error;
      });
      await settle(page, traffic);
    }
    await page.screenshot({ path: file });
    console.log(`${new URL(page.url()).pathname} → ${file}`);
  } finally {
    await browser.close();
  }
}

/**
 * The first place is the screen, the second the file.
 */
const [path, file] = places;
if (!path || !file) stop(HELP);
if (!findChromium()) stop('No Chromium found. Put one on PATH, or name it in CHROME_PATH.');

const running = await runningApp();
/**
 * Stays undefined if an app was already running, which is then left running at the end.
 */
const own = running ? undefined : await startServers({ appPort: 0, academyPort: 0 });
try {
  await takePicture(running ?? own.app, path, file);
} catch (error) {
  console.error(error.message);
  // Setting the code instead of exiting lets the finally block stop the servers.
  process.exitCode = 1;
} finally {
  own?.stop();
}
