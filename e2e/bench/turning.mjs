import { held, lateShare, LOOKING, median, withRows } from './page.mjs';

/** Videos that fill the screen and are turned by a finger, by the names of their parts; see `withRows`. */
export const PAGERS = {
  video: { path: '/Video?id=1&page=1', url: 'api/Index/indexVideoUrlList?id=0', text: '预约试学' },
  videoInfo: { path: '/VideoInfo?page=1', url: 'api/Index/indexVideoUrlList?id=0', text: '预约试学' },
};

const TURNS = 100;

/**
 * Runs in the page: notes how long frames take, how many players there are at most, and how long it takes from letting go
 * until another video moves in the middle.
 */
const watch = () => {
  const seen = (globalThis.turning = { frames: [], waits: [], players: 0 });
  const inTheMiddle = () =>
    [...document.querySelectorAll('video')].find(video => {
      const { top, bottom } = video.getBoundingClientRect();
      return top < innerHeight / 2 && bottom > innerHeight / 2;
    });
  let before;
  let old;
  let letGo;
  let time;
  addEventListener('touchstart', () => (old = inTheMiddle()?.currentSrc), true);
  addEventListener('touchend', () => ([letGo, time] = [performance.now()]), true);
  const step = now => {
    if (before) seen.frames.push(now - before);
    seen.players = Math.max(seen.players, document.querySelectorAll('video').length);
    before = now;
    const video = inTheMiddle();
    if (letGo && video && video.currentSrc !== old) {
      if (video.currentTime > time) {
        seen.waits.push(now - letGo);
        letGo = undefined;
      }
      time = video.currentTime;
    }
    requestAnimationFrame(step);
  };
  requestAnimationFrame(step);
};

/** A finger moves over two thirds of the screen, up for the next video, and the next one starts. */
async function turn(page, devtools, up, count) {
  const { width, height } = page.viewportSize();
  const touch = (type, at) =>
    devtools.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: at === undefined ? [] : [{ x: width / 2, y: height * (up ? 1 - at : at) }],
    });
  await touch('touchStart', 0.15);
  for (let at = 0.2; at < 0.85; at += 0.05) await touch('touchMove', at);
  await touch('touchEnd');
  await page.waitForFunction(count => globalThis.turning.waits.length === count, count);
}

/** Turns a hundred videos, there and back. */
export const measureTurning = (pager, browser, build) =>
  withRows(pager, browser, build, async (page, devtools) => {
    await page.evaluate(watch);
    let turns = 0;
    await turn(page, devtools, true, ++turns);
    // By then the app has loaded its other screens.
    await page.waitForTimeout(LOOKING);
    const early = await held(devtools);
    await page.evaluate(() => (globalThis.turning.frames = []));
    while (turns < TURNS) await turn(page, devtools, true, ++turns);
    while (turns < 2 * TURNS) await turn(page, devtools, false, ++turns);
    const late = await held(devtools);
    const { frames, waits, players } = await page.evaluate(() => globalThis.turning);
    return [
      `Turning ${TURNS} videos, there and back: ${lateShare(frames)}`,
      `The next one moves ${Math.round(median(waits))} ms after letting go, at worst ${Math.round(Math.max(...waits))} ms`,
      `Held at the start: ${early}; at the end: ${late}; players at once: ${players}`,
    ];
  });
