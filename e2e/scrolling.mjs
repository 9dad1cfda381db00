import { serveAcademy } from './academy.mjs';
import { addressOf, newPhone, SIGNED_IN } from './browser.mjs';
import { serveBuild } from './serveBuild.mjs';

const ROWS = 1000;
/** Points a frame: a list that a thumb has flung. */
const SPEED = 60;
/** Two frames after another; less is the clock's own trembling. */
const LATE = 1.5 * (1000 / 60);

/** Long lists: where they are, where their rows come from, and what is read there once they can be scrolled. */
const LISTS = [
  {
    name: "somebody's posts",
    path: '/MainCenter?customerId=1005',
    url: 'api/Topic/topicList?customerId=1005',
    text: '学友动态',
  },
  // Long texts, photos, videos, documents, links, and who likes them.
  { name: 'a feed', path: '/Teacher', url: 'api/Topic/teacherCircleNew?type=0', text: '位学友关注' },
];

/** A page of the academy's, over and over. */
async function manyRows(academy, url) {
  const reply = await fetch(`${academy.address}app/${url}&pageNo=1&pageSize=10&token=sample`);
  const { data } = await reply.json();
  const list = Array.from({ length: ROWS }, (_, id) => ({ ...data.list[id % data.list.length], id: id + 1 }));
  return { code: 200, data: { ...data, list } };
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
async function measure(browser, folder, { name, path, url, text }) {
  const answers = {};
  const academy = await serveAcademy({ answers });
  answers[url.split('?')[0]] = await manyRows(academy, url);
  const site = await serveBuild(folder, { academy: academy.address });
  const context = await newPhone(browser, site.origin, { keys: SIGNED_IN });
  try {
    const page = await context.newPage();
    await page.goto(addressOf(site.origin, path));
    await page.getByText(text).waitFor();
    const devtools = await context.newCDPSession(page);
    await devtools.send('Performance.enable');
    const first = await page.evaluate(scrollBy, [20_000, SPEED]);
    const early = await held(devtools);
    const rest = await page.evaluate(scrollBy, [Infinity, SPEED]);
    const late = await held(devtools);
    const frames = [...first, ...rest];
    const share = frames.filter(time => time > LATE).length / frames.length;
    return { name, rows: ROWS, late: share, held: [early, late] };
  } finally {
    await context.close();
    site.close();
    academy.close();
  }
}

export async function measureScrolling(browser, folder) {
  const measured = [];
  for (const list of LISTS) measured.push(await measure(browser, folder, list));
  return measured;
}
