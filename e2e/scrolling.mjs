import { serveAcademy } from './academy.mjs';
import { addressOf, newPhone, SIGNED_IN } from './browser.mjs';
import { serveBuild } from './serveBuild.mjs';

const ROWS = 1000;
/** Points a frame: a list that a thumb has flung. */
const SPEED = 60;
/** Two frames after another; less is the clock's own trembling. */
const LATE = 1.5 * (1000 / 60);

const LIST = 'api/Topic/topicList';
const SOMEBODY = 1005;

/** What somebody posted, over and over: texts, photos, labels. */
async function manyPosts(academy) {
  const reply = await fetch(`${academy.address}app/${LIST}?customerId=${SOMEBODY}&pageNo=1&pageSize=10`);
  const { list } = (await reply.json()).data;
  return {
    code: 200,
    data: { list: Array.from({ length: ROWS }, (_, id) => ({ ...list[id % list.length], id: id + 1 })) },
  };
}

/** Runs in the page: scrolls by so many points, and yields the milliseconds that every frame took. */
const scrollBy = ([distance, speed]) =>
  new Promise(done => {
    const scrolls = [...document.querySelectorAll('div')].filter(box => box.scrollHeight > box.clientHeight + 1);
    const list = scrolls.toSorted((a, b) => b.scrollHeight - a.scrollHeight)[0];
    const end = list.scrollTop + distance;
    const frames = [];
    let before;
    const step = now => {
      if (before) frames.push(now - before);
      before = now;
      const from = list.scrollTop;
      list.scrollTop = from + speed;
      if (list.scrollTop >= end || list.scrollTop === from) done(frames);
      else requestAnimationFrame(step);
    };
    requestAnimationFrame(step);
  });

/** What the page holds once it has tidied up. */
async function held(devtools) {
  await devtools.send('HeapProfiler.collectGarbage');
  const { metrics } = await devtools.send('Performance.getMetrics');
  const of = name => metrics.find(metric => metric.name === name).value;
  return { heap: of('JSHeapUsedSize'), elements: of('Nodes') };
}

/** Scrolls through a long list. Yields the share of late frames, and what is held near its start and at its end. */
export async function measureScrolling(browser, folder) {
  const answers = {};
  const academy = await serveAcademy({ answers });
  answers[LIST] = await manyPosts(academy);
  const site = await serveBuild(folder, { academy: academy.address });
  const context = await newPhone(browser, site.origin, { keys: SIGNED_IN });
  try {
    const page = await context.newPage();
    await page.goto(addressOf(site.origin, `/MainCenter?customerId=${SOMEBODY}`));
    await page.getByText('学友动态').waitFor();
    const devtools = await context.newCDPSession(page);
    await devtools.send('Performance.enable');
    const first = await page.evaluate(scrollBy, [20_000, SPEED]);
    const early = await held(devtools);
    const rest = await page.evaluate(scrollBy, [Infinity, SPEED]);
    const late = await held(devtools);
    const frames = [...first, ...rest];
    return { rows: ROWS, late: frames.filter(time => time > LATE).length / frames.length, held: [early, late] };
  } finally {
    await context.close();
    site.close();
    academy.close();
  }
}
