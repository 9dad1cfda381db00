import { type Academy, type Call, fail } from '../shared/academy';
import { art, storedPhotos } from '../shared/art';
import { findCourse } from '../shared/courses';
import { rowTime, time, timeSince } from '../shared/dates';
import { Discussion } from '../shared/discussion';
import { Learner } from '../shared/learner';
import { type Collected, echoOf } from '../shared/marks';
import { AUDITOR, author, classmates, findPerson, type Person } from '../shared/people';
import type { Subject } from '../shared/pictures/herbs';
import { type Extra, notes } from './notes';
import { teachersCases, teachersNews } from './teachers';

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
  { tid: 7, title: '四时起居', subtitle: '跟着节气过', picture: 'chrysanthemum', description: '早睡一点，慢走一段。' },
  { tid: 8, title: '经络穴位', subtitle: '找得准按得对', picture: 'gourd', description: '量一量，按一按，记在身上。' },
];

const labels = ['学习心得', '四季养生', '药膳', '舌诊', '方歌', '打卡', '识草药'];
const moreLabels = ['家庭常备', '节气', '经络穴位', '古籍共读', '跟诊见闻', '给新同学的学习建议'];

/** What can be put to a post. */
export const postLabels = [labels, moreLabels].map((names, group) => ({
  name: ['热门话题', '更多话题'][group],
  labels: names.map((name, place) => ({ id: group * 100 + place + 1, name: `#${name}` })),
}));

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
const media: Record<Extra, Media> = {
  voice: { note_type: 2, photos: [], audiourl: 'oss://Uploads/files/voice/post.mp3' },
  film: {
    note_type: 3,
    photos: [],
    video_url: 'oss://Uploads/files/video/post.mp4',
    video_img: art('bamboo', { width: 960, height: 540, title: '学习日记' }),
  },
  notes: { file: { url: 'oss://Uploads/files/notes.PDF', name: '学习笔记.pdf' } },
  handout: { file: { url: 'oss://Uploads/files/notes.docx', name: '本周课堂讲义.docx' } },
  link: {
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
  label_list: [] as { lable_id: number; lable_name: string }[],
  audit_status: 1,
  reason: '',
  ispublish: 1,
  is_top: 0,
  is_choice: index % 5 === 0 ? 1 : 0,
  is_like: 0,
  is_collect: index % 8 === 2 ? 1 : 0,
});

/** How often a post was read, liked and shared since it was written. */
export const received = (id: number, since: string) => {
  const { viewnums, likenums } = echoOf(id, since);
  return {
    viewnums,
    likenums: Math.min(likenums, classmates.length - 2 - ((id * 5) % 17)),
    sharenums: Math.floor(viewnums / 200),
  };
};

/** Posts that an auditor has not let pass: nobody else can have read them. */
const unseen = { viewnums: 0, likenums: 0, sharenums: 0 };
const waits = { ...unseen, audit_status: 0 };
const refused = { ...unseen, audit_status: 2, reason: '图片里有二维码，请删除后再发布。' };
const verdicts: Record<number, object> = { 4: waits, 16: refused, 104: refused, 109: refused };
/** The latest posts. All but the two refused ones above wait for an auditor. */
const isNew = (index: number) => index > 100 && index < 112;

export const labelled = (name: string) =>
  postLabels
    .flatMap(({ labels }) => labels)
    .filter(label => label.name === `#${name}`)
    .map(({ id }) => ({ lable_id: id, lable_name: name }));

function postAt(index: number, learner: Learner) {
  const person = index % 12 === 4 ? learner : classmates[(index * 7) % classmates.length];
  const { tid, label, content, picture, photos, extra, course = '' } = notes[index];
  const { title, subtitle } = circles[tid - 1];
  const id = 5001 + index;
  const add_time = rowTime(isNew(index) ? index - 101 : index);
  return {
    ...common(index),
    ...received(id, add_time),
    id,
    tid,
    title,
    subtitle,
    writer: person as Person,
    content,
    add_time,
    note_type: 1,
    photos: storedPhotos(picture, photos, String(index)),
    course,
    label_list: labelled(label),
    ...(extra && media[extra]),
    ...(verdicts[index] ?? (isNew(index) && waits)),
    ...(verdicts[index] === refused && { audit_time: timeSince(add_time, 0.1) }),
  };
}

export type Post = ReturnType<typeof postAt> & Media & Collected;

/** Everybody who likes a post, the learner first. */
export const admirersOf = ({ id, writer, likenums, is_like, by_staff }: Post, learner: Learner) => {
  const known = [...(is_like ? [learner] : []), ...(by_staff?.is_like ?? []).flatMap(staff => findPerson(staff) ?? [])];
  const others = [...classmates.slice(id % 5), ...classmates.slice(0, id % 5)]
    .filter(person => person !== writer)
    .slice(0, likenums - known.length);
  return [...known, ...others].map(({ id: customerid, head }) => ({ customerid, head }));
};
/** How many of them are sent with the post. */
export const FIRST_ADMIRERS = 24;

export const isPublic = ({ audit_status, ispublish }: Post) => audit_status === 1 && ispublish === 1;

const isBy = ({ writer }: Post, { signedIn, viewer }: Call) => signedIn && writer.id === viewer.id;

/** Auditors read everything; authors see their own posts also while they wait, when they were refused, and hidden. */
export const mayRead = (post: Post, call: Call) => isPublic(post) || call.role === AUDITOR || isBy(post, call);

/** Whether it stands among the posts of all: with those that passed, authors see what they have just written. */
export const isListed = (post: Post, call: Call) => post.audit_status === 1 || (!post.audit_status && isBy(post, call));

/** Posts of the circles, newest first: everybody has written some, and the teachers have circles of their own. */
export class Posts {
  readonly list: Post[];
  /** What is said about them. Under some a comment waits for an auditor. */
  readonly discussion = new Discussion(100_000, {
    begun: id => this.find(id)?.add_time,
    by: id => this.find(id)?.writer,
    unjudged: id => Number(id % 7 === 4),
  });
  private readonly learner: Learner;

  constructor(academy: Academy) {
    const learner = (this.learner = academy.record(Learner));
    const written = [teachersNews, teachersCases].flatMap(posts =>
      posts.map((post, index) => ({ ...common(index), ...received(post.id, post.add_time), ...post })),
    );
    this.list = [...notes.map((_, index) => postAt(index, learner)), ...written].sort((a, b) =>
      b.add_time.localeCompare(a.add_time),
    );
    for (const { id, audit_status } of this.list) if (audit_status !== 1) this.discussion.open(id);
  }

  about = (courseId: number) => this.list.filter(post => post.course === findCourse(courseId)?.name);

  of = (personId: number) => this.list.filter(post => post.writer.id === personId);

  in = (tid: number) => this.list.filter(post => post.tid === tid);

  /** How much a circle holds, and how often that was read. */
  figuresOf(tid: number) {
    const rows = this.in(tid).filter(isPublic);
    return { topic_num: rows.length, view_num: rows.reduce((sum, { viewnums }) => sum + viewnums, 0) };
  }

  find = (id: number) => this.list.find(post => post.id === id);

  /** A post for somebody who asks for it. */
  read = (id: number, call: Call): Post => {
    const post = this.find(id) ?? fail(404, '这条动态已被删除');
    return mayRead(post, call) ? post : fail(404, '这条动态还没有公开');
  };

  /** What is written while the academy runs counts on from here. */
  private lastId = 20_000;

  /** Puts what somebody has just written into a circle. Nobody has said anything about it yet. */
  add(tid: number, writer: Person, written: Partial<Post>) {
    const { title, subtitle } = this.list.find(post => post.tid === tid) ?? { title: '', subtitle: '' };
    const id = ++this.lastId;
    const post = { id, tid, title, subtitle, writer, content: '', add_time: time(), note_type: 1 };
    this.list.unshift({
      ...common(0),
      ...unseen,
      is_choice: 0,
      is_collect: 0,
      ...post,
      photos: [],
      label_list: [],
      ...written,
    });
    this.discussion.open(id);
  }

  /** A post as the app gets it. */
  show({ writer, viewnums, ...post }: Post, { contacts }: Call) {
    return {
      ...post,
      coment_count: this.discussion.shown(post.id).length,
      teacherHead: admirersOf({ writer, viewnums, ...post }, this.learner).slice(0, FIRST_ADMIRERS),
      ...author(writer),
      subscribe: Number(contacts.following.has(writer.id)),
    };
  }
}
