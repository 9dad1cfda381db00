import { serveAcademy } from '../academy.mjs';
import { addressOf, find, newPhone, SIGNED_IN } from '../browser.mjs';
import { serveBuild } from '../serveBuild.mjs';

const ROWS = 1000;

/** A person looks around before going on. */
export const LOOKING = 8000;

/** Milliseconds from which a frame counts as late: half a frame more than it should take. */
const LATE = 1.5 * (1000 / 60);

/** One page of the academy's, over and over. */
async function manyRows(academy, url, change = row => row) {
  const reply = await fetch(`${academy.address}app/${url}&pageNo=1&pageSize=10&token=sample`);
  const { data } = await reply.json();
  const list = Array.from({ length: ROWS }, (_, id) => ({
    ...change(data.list[id % data.list.length]),
    id: id + 1,
  }));
  return { code: 200, data: { ...data, list } };
}

/**
 * Opens a screen with a thousand rows and hands it to `measure`, with its developer tools.
 * `path` is its address and `presses` lead on from there; `url` is where the rows come from, `change` what makes them
 * longer, and `text` is read once they are there.
 */
export async function withRows({ path, presses = [], url, change, text }, browser, build, measure) {
  const answers = {};
  const answer = url.split('?')[0];
  const academy = await serveAcademy({ answers });
  const site = await serveBuild(build, { academy: academy.address });
  const context = await newPhone(browser, site.origin, { keys: SIGNED_IN });
  try {
    answers[answer] = await manyRows(academy, url, change);
    const page = await context.newPage();
    await page.goto(addressOf(site.origin, path));
    for (const entry of presses) await find(page, entry).click();
    await page.getByText(text).first().waitFor();
    // Nothing follows these rows.
    answers[answer].data.list = [];
    const devtools = await context.newCDPSession(page);
    return await measure(page, devtools);
  } finally {
    await context.close();
    site.close();
    academy.close();
  }
}

export const lateShare = frames =>
  `${((100 * frames.filter(time => time > LATE).length) / frames.length).toFixed(1)} % of the frames took longer than 1/60 s`;

/**
 * What the page holds once it has tidied up: the app's objects and texts, without its code, which the browser compiles
 * anew as it gets warm; and its elements, with those that are no longer on the page but still held.
 */
export async function held(devtools) {
  const { nodes, strings, snapshot } = await heapOf(devtools);
  const { node_fields: fields, node_types: types } = snapshot.meta;
  const [type, name, size, detached] = ['type', 'name', 'self_size', 'detachedness'].map(field =>
    fields.indexOf(field),
  );
  const kinds = types[type];
  let bytes = 0;
  let elements = 0;
  for (let at = 0; at < nodes.length; at += fields.length) {
    const kind = kinds[nodes[at + type]];
    if (!['code', 'native', 'hidden'].includes(kind)) bytes += nodes[at + size];
    if (kind === 'native' && (nodes[at + detached] === 2 || /^<\w/.test(strings[nodes[at + name]]))) elements++;
  }
  return `${kB(bytes)} and ${elements} elements`;
}

async function heapOf(devtools) {
  const chunks = [];
  const note = ({ chunk }) => chunks.push(chunk);
  devtools.on('HeapProfiler.addHeapSnapshotChunk', note);
  await devtools.send('HeapProfiler.takeHeapSnapshot');
  devtools.off('HeapProfiler.addHeapSnapshotChunk', note);
  return JSON.parse(chunks.join(''));
}

export const kB = bytes => `${Math.round(bytes / 1000)} kB`;

export const median = numbers => numbers.toSorted((a, b) => a - b)[Math.floor(numbers.length / 2)];
