/*
 * Fills the circles with posts and keeps them, together with what is said about them. A post of a
 * classmate or the learner follows wholly from its index: author, text, circle, photos and extras
 * are picked by remainders. `Posts` builds the list once from these, the news and the cases; later
 * posts are put in front. On its way to the app, `showPost` adds what depends on the viewer, such
 * as following and the heads of those who like it.
 */
import { art, storedArt } from './art';
import { courseNames, findCourse } from './courses';
import { rowTime, time } from './dates';
import { Discussion } from './discussion';
import { author, classmates, findPerson, type Person } from './people';
import type { Learner } from './learner';
import type { Subject } from './pictures/herbs';
import { caseAt, newsAt } from './teachers';

export const circles: { tid: number; title: string; subtitle: string; picture: Subject; description: string }[] = [
  {
    tid: 1,
    title: '学友圈',
    subtitle: '学习交流',
    picture: 'books',
    description:
      '同学们每天在这里说说学到了什么。不求写得好，只求写得真；看到不懂的，就大大方方地问一句。欢迎分享笔记、错题和小小的进步。',
  },
  { tid: 2, title: '药膳厨房', subtitle: '生活分享', picture: 'bowl', description: '一节气，一道家常药膳。' },
  {
    tid: 3,
    title: '经典共读',
    subtitle: '晨读打卡',
    picture: 'lotus',
    description: '每天清晨，一起读一段《黄帝内经》。',
  },
  { tid: 4, title: '草木笔记', subtitle: '识药认草', picture: 'goji', description: '认草药，先从身边的一棵草开始。' },
  { tid: 5, title: '课程讨论', subtitle: '同窗夜话', picture: 'teapot', description: '听完一节课，来聊一聊。' },
  { tid: 6, title: '八段锦', subtitle: '一起练功', picture: 'bamboo', description: '站到那里，就已经赢了。' },
];

/**
 * The order matters: `common` numbers these by place plus one, which must agree with the ids that
 * `postLabels` hands out.
 */
const labels = ['学习心得', '四季养生', '药膳', '舌诊', '方歌', '打卡', '识草药'];
/**
 * As the second group these get ids from 101 on, clear of the first group.
 */
const moreLabels = ['家庭常备', '节气', '经络穴位', '古籍共读', '跟诊见闻', '给新同学的学习建议'];

/** What can be put to a post. */
export const postLabels = [labels, moreLabels].map((names, group) => ({
  name: ['热门话题', '更多话题'][group],
  labels: names.map((name, place) => ({ id: group * 100 + place + 1, name: `#${name}` })),
}));

/**
 * The last number says how many photos `postAt` draws for the text; 0 leaves the post without any.
 */
const texts: [content: string, picture: Subject, photos: number][] = [
  [
    '今天把“十问歌”背下来了！一问寒热二问汗，三问头身四问便……回家路上给先生念了一遍，他说比我背购物清单还顺。',
    'books',
    1,
  ],
  [
    '周末和同学们上山认草药，一上午认了十一味。最开心的是终于分清了艾叶和青蒿：叶背有没有白绒毛，一看就知道。老师说认药要五官并用，看一看、揉一揉、闻一闻，比看书牢靠多了。大家采集时记得只拍照、不乱挖。',
    'goji',
    3,
  ],
  ['秋燥来了，煮了一锅雪梨百合银耳羹。小火慢炖一个小时，出胶特别好，晚饭后温温地喝一碗。', 'bowl', 2],
  ['坚持八段锦第六十天，肩膀松了，睡眠也踏实了。想说的是：不用每次都做到完美，站到那里就已经赢了。', 'bamboo', 0],
  ['学完脾胃这一章，忽然明白了为什么奶奶总说“早饭要吃热的”。原来生活里处处都是中医。', 'teapot', 1],
  ['分享一张自己画的“四气五味”思维导图，考试前看一遍很管用。有需要的同学可以保存。', 'books', 1],
  ['舌诊练习第三周：每天早晨拍一张，光线要固定。今天对比了一下，发现熬夜那几天舌尖明显更红。', 'lotus', 4],
  ['四君子汤：人参、白术、茯苓、甘草。一张方子四味药，君臣佐使各安其位，越读越有味道。', 'mortar', 0],
  ['阳台的薄荷和紫苏长疯了，今天摘了一把，一半泡茶，一半煎蛋。种草药真的很治愈。', 'gourd', 6],
  ['晨读《四气调神大论》：“春三月，此谓发陈。天地俱生，万物以荣。”读完推开窗，正好有风。', 'bamboo', 1],
  ['冬天手脚冰凉的同学可以试试睡前泡脚，水没过脚踝，微微出汗就好，别贪久。我坚持了两周，入睡快了不少。', 'bowl', 0],
  ['第一次模拟考八十六分，错在把“里寒”和“里虚寒”混了。错题本更新，下次再战！', 'chrysanthemum', 2],
];

/**
 * All optional, because a post carries at most a few of these. They are laid over the plain post,
 * so a field given here replaces the one it had.
 */
export type Media = {
  note_type?: number;
  show_type?: number;
  photos?: string[];
  audiourl?: string;
  video_url?: string;
  video_img?: string;
  file?: { url: string; name: string };
  link?: { url: string; title: string; desc: string; img: string };
  /** A case, explained. */
  interpret_url?: string;
  interpret_img?: string;
  interpret_desc?: string;
  ya_img?: string;
};

/** Some posts are spoken or filmed, and some carry a document. */
const media: Record<number, Media> = {
  3: { note_type: 2, photos: [], audiourl: 'oss://Uploads/files/voice/post.mp3' },
  6: {
    note_type: 3,
    photos: [],
    video_url: 'oss://Uploads/files/video/post.mp4',
    video_img: art('bamboo', { width: 960, height: 540, title: '我的学习日记' }),
  },
  9: { file: { url: 'oss://Uploads/files/notes.PDF', name: '四气五味学习笔记.pdf' } },
  2: { file: { url: 'oss://Uploads/files/notes.docx', name: '本周课堂讲义.docx' } },
  5: {
    link: {
      url: 'web://essay',
      title: '顺应四时，从一杯茶开始',
      desc: '青禾早读',
      img: art('teapot', { width: 400, height: 400 }),
    },
  },
};

/** What every post has, whoever wrote it. */
const common = (index: number) => ({
  show_type: 1,
  course: '',
  label_list: [index % labels.length].map(label => ({ lable_id: label + 1, lable_name: labels[label] })),
  audit_status: 1,
  reason: '',
  ispublish: 1,
  is_top: 0,
  is_choice: index % 5 === 0 ? 1 : 0,
  likenums: (index * 17) % 88,
  is_like: 0,
  is_collect: index % 8 === 2 ? 1 : 0,
  coment_count: 26,
  commentnums: 26,
  sharenums: index % 9,
});

/** The learner's newest posts have not all been let through. */
const verdicts: Record<number, object> = {
  4: { audit_status: 0 },
  16: { audit_status: 2, reason: '图片里有二维码，请删除后再发布。' },
};

/**
 * The order of the spreads decides: `media` comes after the plain fields, so a spoken post such as
 * index 3 loses its photos and gets `note_type` 2. `verdicts` comes last and replaces the audit
 * status from `common`.
 */
function postAt(index: number, learner: Learner) {
  // The learner writes the posts at 4, 16, 28 and so on. The keys of `verdicts`, 4 and 16, lie on
  // this row; they must stay there if the remainder changes, or a classmate's post gets the
  // verdict.
  const person = index % 12 === 4 ? learner : classmates[(index * 7) % classmates.length];
  // Shifted by five each time round, so that nobody writes the same thing twice in a row.
  const round = Math.floor(index / texts.length);
  // There are twelve texts and the learner comes up every twelfth time, so without the shift they
  // would repeat one text forever. Index 4 takes text 4, index 16 takes (16 + 5) % 12 = 9.
  const [content, picture, photos] = texts[(index + round * 5) % texts.length];
  // Adding the round moves the circle on as well: six circles divide twelve evenly, and the
  // learner would otherwise stay in one. Index 4 gives circle 4, index 16 gives 17 % 6 = 5.
  const { tid, title, subtitle } = circles[(index + round) % circles.length];
  return {
    ...common(index),
    id: 5001 + index,
    tid,
    title,
    subtitle,
    writer: person as Person,
    content,
    add_time: rowTime(index),
    note_type: 1,
    photos: Array.from({ length: photos }, (_, place) =>
      storedArt(`${picture}-${index}.${place}`, { width: 800, height: 800 }),
    ),
    course: index % 3 ? '' : courseNames[index % courseNames.length],
    ...media[(index + round) % 10],
    ...verdicts[index],
  };
}

/**
 * The intersection lets the list hold extras such as a video or a document, which only some posts
 * have.
 */
export type Post = ReturnType<typeof postAt> & Media;

/** Posts of the circles, newest first: everybody has written some, and behind them stands what teachers wrote. */
export class Posts {
  readonly list: Post[];
  /** Sent in, and not let through yet. */
  readonly waiting: Post[] = [];
  /** What is said about them. Under each some comments wait for an auditor. */
  readonly discussion = new Discussion(100_000, 3);

  /**
   * The posts from `postAt` get ids 5001 to 5340. News and cases start from the same `common`
   * fields but may replace them with their own.
   */
  constructor(private readonly learner: Learner) {
    this.list = [
      ...Array.from({ length: 340 }, (_, index) => postAt(index, learner)),
      ...Array.from({ length: 60 }, (_, index) => ({ ...common(index), ...newsAt(index) })),
      ...Array.from({ length: 24 }, (_, index) => ({ ...common(index), ...caseAt(index) })),
    ];
  }

  /**
   * An unknown course gives undefined, which no course name equals, so the result is empty.
   */
  about = (courseId: unknown) => this.list.filter(post => post.course === findCourse(courseId)?.name);

  of = (personId: unknown) => this.list.filter(post => post.writer.id === Number(personId));

  /**
   * Searches the waiting posts too, so one that is not let through yet can still be reached by its
   * id.
   */
  find = (id: unknown) => [...this.list, ...this.waiting].find(post => post.id === Number(id));

  /** Puts what the learner has just written into a circle. Nobody has said anything about it yet. */
  add(tid: number, written: Partial<Post>) {
    // The names of the circle are borrowed from a post already in it; an unknown circle leaves
    // both empty.
    const { title, subtitle } = this.list.find(post => post.tid === tid) ?? { title: '', subtitle: '' };
    // Read before the post is put in. The list starts with 340 + 60 + 24 = 424 posts, so the first
    // new one gets 20425, and each addition raises the next id by one.
    const id = 20_001 + this.list.length;
    const silence = { is_choice: 0, coment_count: 0, commentnums: 0 };
    const post = { id, tid, title, subtitle, writer: this.learner, content: '', add_time: time(), note_type: 1 };
    // `common(0)` would make the post a choice one with 26 comments, so `silence` must come after
    // it. `written` comes last and may replace anything, the empty photos and labels included.
    this.list.unshift({ ...common(0), ...silence, ...post, photos: [], label_list: [], ...written });
    // Opens the discussion under the same id that the post has just been given.
    this.discussion.open(id);
  }
}

/** Who likes a post: the viewer first. */
const likeHeads = ({ id, likenums, is_like }: Post, learner: Learner) =>
  [...(is_like ? [learner] : []), ...classmates.slice(id % 5, (id % 5) + Math.min(likenums - is_like, 24))].map(
    ({ id: customerid, head }) => ({ customerid, head }),
  );

/** A post as the app gets it. */
export const showPost = ({ writer, ...post }: Post, learner: Learner) => ({
  ...post,
  teacherHead: likeHeads({ writer, ...post }, learner),
  ...author(findPerson(writer.id) ?? learner),
  subscribe: Number(learner.following.has(writer.id)),
});
