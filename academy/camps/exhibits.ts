/*
 * Serves the items that assistants publish for a class, with the comments under them. `Exhibits`
 * makes up the starting items of all classes at once and keeps them in one list, newest first
 * within a class. The comments live apart in `discussion` and are joined to an item by its id.
 * Rows for the app draw on both, as an item is shown with the number of its visible comments. The
 * assistant's calls change the same objects, so the next listing shows what was published, pinned
 * or hidden.
 */
import type { Academy, Area } from '../shared/academy';
import { fail } from '../shared/academy';
import { art, type Picture, storedPhotos } from '../shared/art';
import { hoursSince, time, timeSince } from '../shared/dates';
import { type Comment, Discussion, isShown, showReply } from '../shared/discussion';
import { echoOf, type Marked } from '../shared/marks';
import { ASSISTANT, author, isAssistant, type Person, professors } from '../shared/people';
import type { Subject } from '../shared/pictures/herbs';
import { type CampClass, Classes } from './classes';

/** What an assistant shows the class. */
type Exhibit = Marked & {
  id: number;
  camp: CampClass;
  writer: Person;
  title: string;
  content: string;
  img_paths: string[];
  add_time: string;
  likenums: number;
  viewnums: number;
};

const photo = (name: Picture, width = 960, height = 720) => art(name, { width, height });
const photos = (about: Subject, count: number) => storedPhotos(about, count, 'wall').map(path => `oss://${path}`);

const starts: [title: string, content: string, img_paths: string[]][] = [
  [
    '本周优秀笔记展示',
    '这一周收到了十几份笔记，挑出四份和大家一起学习：有的画成了树，有的写成了给妈妈的信，有的只有三行，却行行说到点子上。\n\n看的时候想一想：如果是您，会怎么把这一讲说给家里人听？把答案写在评论里，周五我们一起评选“最会讲的同学”。\n\n没有入选的同学也别着急，每一份我都看了，批注写在了各自的心得里。坚持写下去，三周以后回头看，您会吓一跳。',
    photos('books', 4),
  ],
  ['站桩打卡，一天没落的同学合影', '三位同学一天也没有落下。她们说，头三天最难，后来舍不得停。', [photo('lotus-camp')]],
  ['一碗好粥的标准', '米开花、汤不稀、喝完胃里是暖的。照着做的同学，把您家的粥晒出来。', photos('bowl', 6)],
  ['本周答疑安排', '周六晚上八点，请提前把问题写在“问题反馈”里。', []],
  [
    '经络长卷',
    '第三小组用了两个星期，把十二经脉画在了一张长卷上。点开可以放大看。',
    [photo('bamboo-scroll', 1600, 300)],
  ],
  ['给新同学的一封信', '慢慢来，比较快。', [photo('gourd-letter', 480, 1440)]],
  [
    '认草药：枸杞的一家',
    '红的、黑的、黄的，都在这里了。',
    [photo('goji-red'), photo('goji-black'), photo('goji-yellow')],
  ],
  ['读书角开张啦', '共读书目已经选好，本周从第一章读起。', [photo('books-corner'), photo('books-list')]],
  ['课间八段锦', '十二分钟，办公室里也能做。', [photo('bamboo-break')]],
  ['入冬的第一杯茶', '陈皮、桂花、一点点冰糖。', photos('teapot', 3)],
  [
    '小组作业展示：我家的药箱',
    '有外婆留下的刮痧板，也翻出了十年前的止咳糖浆：过期的药，这次都清掉了。',
    photos('mortar', 2),
  ],
  ['开班第一天', '欢迎大家！先从认识彼此开始吧。', [photo('lotus-first')]],
];

/** When the one at this place of a class's list was published: from its first day to its last one, or until now. */
function publishedAt({ start_time, plans }: CampClass, index: number, count: number): string {
  const begun = `${start_time} 09:00`;
  // Spreads the items evenly, the first of the list being the latest: among three they fall at
  // 0.7, 0.37 and 0.03 of the span.
  const part = (count - index - 0.9) / count;
  // The span ends with the course, at seven days for each plan, or now if that is earlier. With 4
  // plans begun 1344 hours ago it is 672 / 1344 = 0.5 of the time since, so the first of three
  // lands at 0.35.
  return timeSince(begun, part * Math.min((plans.length * 7 * 24) / hoursSince(begun), 1));
}

/** The exhibits of all classes, and what people say about them. */
export class Exhibits {
  private all: Exhibit[];
  /**
   * Published items get ids from 500001 on; the starting ones have the class's id times 100 plus a
   * place.
   */
  private lastId = 500_000;
  /**
   * `begun` has to be a function that looks the item up when called, because `all` and `known` are
   * not set yet while this field is built. An unknown id gives undefined.
   */
  readonly discussion = new Discussion(700_000, { begun: id => this.known(id)?.add_time, unjudged: () => 2 });

  constructor(academy: Academy) {
    this.all = academy.record(Classes).all.flatMap(camp =>
      // A class that has not begun has nothing to show.
      starts.slice(0, camp.state === 2 ? 0 : camp.id === 1 ? starts.length : 3).map((start, index, all): Exhibit => {
        const [title, content, img_paths] = start;
        const id = camp.id * 100 + index + 1;
        // `all` is here the list already cut for this class, not the field, so its length fits the
        // spread.
        const add_time = publishedAt(camp, index, all.length);
        const { likenums, viewnums } = echoOf(id, add_time);
        const writer = professors[5 + (index % 2)];
        return { id, camp, writer, title, content, img_paths, add_time, is_like: 0, likenums, viewnums };
      }),
    );
    // Starts the first item with its fifth comment hidden. This has to come after `all` is filled,
    // and it needs at least five comments there.
    this.discussion.of(this.all[0].id)[4].ispublish = 0;
  }

  /** Those of a class, the newest first. */
  of = (camp: CampClass) => this.all.filter(exhibit => exhibit.camp === camp);

  /**
   * Gives undefined for an unknown id, for callers that can do without the item; `find` turns that
   * into a 404.
   */
  known = (id: number) => this.all.find(exhibit => exhibit.id === id);

  find = (id: number): Exhibit => this.known(id) ?? fail(404, '这条内容已被删除');

  publish(camp: CampClass, writer: Person, fields: Pick<Exhibit, 'title' | 'content' | 'img_paths'>) {
    const id = (this.lastId += 1);
    this.discussion.open(id);
    // Putting the new item in front is what keeps `of` newest first, as nothing sorts the list
    // later.
    this.all = [{ id, camp, writer, ...fields, add_time: time(), is_like: 0, likenums: 0, viewnums: 0 }, ...this.all];
  }

  /** Comments and replies in one list, pinned ones first. */
  said = (id: number) =>
    this.discussion
      .of(id)
      .flatMap(comment => [comment, ...comment.replies])
      .toSorted((a, b) => b.is_top - a.is_top);
}

/**
 * A reply is told from a comment by its `to`. In a comment, `writer` and `replies` are set to
 * undefined so that JSON leaves them out: the person is shown through `author`, and the replies
 * are rows of their own.
 */
const saidRow = (said: Comment | Comment['replies'][number]) => ({
  ...('to' in said ? showReply(said) : { ...author(said.writer), ...said, writer: undefined, replies: undefined, replied_cid: 0 }), // prettier-ignore
  user_type: Number(isAssistant(said.writer)),
});

/** 展示区: what assistants publish for their class. */
export const exhibits: Area = academy => {
  const classes = academy.record(Classes);
  const records = academy.record(Exhibits);

  // The class and the raw writer stay out of the row. Where `author` and the item share a field
  // name the item's wins, as it is spread later.
  const exhibitRow = ({ camp: _, writer, ...exhibit }: Exhibit) => ({
    ...author(writer),
    ...exhibit,
    viewnums: `${exhibit.viewnums}浏览`,
    commentnums: records.said(exhibit.id).filter(isShown).length,
  });

  academy.get('api/Trainingnews/displayList', ({ number, page }) => ({
    list: page(records.of(classes.find(number('traincampid')))).map(exhibitRow),
  }));

  academy.get('api/Trainingnews/displayInfo', ({ number, role }) => {
    const exhibit = records.find(number('id'));
    // Counted before the row is made, so the number shown includes this visit.
    exhibit.viewnums += 1;
    return { info: exhibitRow(exhibit), is_admin: Number(role === ASSISTANT) };
  });

  academy.only(ASSISTANT).post('api/Trainingnews/add_display', ({ number, text, list, viewer }) => {
    const title = text('title', '写下您需要展示发布的标题！');
    const content = text('content', '写下您需要展示发布的内容！');
    records.publish(classes.find(number('traincampid')), viewer, { title, content, img_paths: list('images') });
    return null;
  });

  academy.get('api/Trainingnews/commentList', ({ number, page, viewer, signedIn, role }) => {
    const all = records.said(number('newsId'));
    const shown = all.filter(isShown);
    // Without signing in this list is empty, whatever `viewer` holds. People find their own
    // comments here even while these are hidden or waiting.
    const own = all.filter(({ writer }) => signedIn && writer.id === viewer.id);
    // The assistant also sees what is hidden, to show it again.
    const featured = role === ASSISTANT ? all.filter(({ waits }) => !waits) : shown;
    return {
      comments: page(number('comment_type') === 2 ? own : featured).map(saidRow),
      count: { jx_num: shown.length, my_num: own.length, yc_num: all.filter(({ waits }) => waits).length },
    };
  });

  // Both actions are switches: `operate` 2 turns pinning over, and any other value turns
  // visibility over. Sending the same call twice therefore undoes it.
  academy.only(ASSISTANT).post('api/Trainingnews/setComment', ({ number }) => {
    const said = records.discussion.find(number('commentid')) ?? fail(404, '这条评论已被删除');
    // Hiding and showing send the same.
    if (number('operate') === 2) said.is_top = said.is_top ? 0 : 1;
    else said.ispublish = said.ispublish ? 0 : 1;
    return null;
  });
};
