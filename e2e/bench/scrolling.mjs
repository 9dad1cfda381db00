import { held, lateShare, withRows } from './page.mjs';

/** Long lists, by the names of their parts; see `withRows`. */
export const LISTS = {
  // The posts on somebody's home page.
  posts: { path: '/MainCenter?customerId=1005', url: 'api/Topic/topicList?customerId=1005', text: '学友动态' },
  // Long texts, photos, videos, documents, links, and who likes them.
  feed: { path: '/Teacher', url: 'api/Topic/teacherCircleNew?type=0', text: '查看全部' },
  // Every note has all its comments with it.
  notes: {
    path: '/CampIndex?traincampid=1',
    presses: ['学习', '学习心得'],
    url: 'api/Trainingnews/gainedList?plan_id=104',
    change: note => ({
      ...note,
      comments: Array.from({ length: 20 }, (_, id) => ({
        id,
        comment_type: Number(id % 3 === 2),
        name: note.nickname,
        level_img: note.level_img,
        rename: '半夏微凉',
        re_level_img: note.level_img,
        content: note.content.slice(id, id + 30),
      })),
    }),
    text: '评论',
  },
};

/** Points a frame: a list that a thumb has flung. */
const SPEED = 60;
const STRETCH = 40_000;

/** Runs in the page: scrolls at a speed until a distance or the list is over, and yields how long every frame took. */
const scroll = ([distance, speed]) =>
  new Promise(done => {
    const scrolls = [...document.querySelectorAll('div')].filter(box => box.scrollHeight > box.clientHeight + 1);
    const list = scrolls.toSorted((a, b) => b.scrollHeight - a.scrollHeight)[0];
    const frames = [];
    let before;
    let way = 0;
    let stood = 0;
    const step = now => {
      if (before) frames.push(now - before);
      before = now;
      const from = list.scrollTop;
      list.scrollTop = from + speed;
      way += Math.abs(list.scrollTop - from);
      // Rows that are still being drawn are not the end.
      stood = list.scrollTop === from ? stood + 1 : 0;
      if (way >= distance || stood > 60) done(frames.slice(0, frames.length - stood));
      else requestAnimationFrame(step);
    };
    requestAnimationFrame(step);
  });

/** Scrolls down as a thumb does, rushes to the end, and scrolls up again from there. */
export const measureScrolling = (list, browser, build) =>
  withRows(list, browser, build, async (page, devtools) => {
    const down = await page.evaluate(scroll, [STRETCH, SPEED]);
    const early = await held(devtools);
    await page.evaluate(scroll, [Infinity, 20 * SPEED]);
    const up = await page.evaluate(scroll, [STRETCH, -SPEED]);
    const late = await held(devtools);
    return [
      `Down from the first row: ${lateShare(down)}`,
      `Up from the last: ${lateShare(up)}`,
      `Held near the start: ${early}; near the end: ${late}`,
    ];
  });
