import type { Academy } from '../shared/academy';
import { art } from '../shared/art';
import { courses } from '../shared/courses';
import { day, rowTime, time } from '../shared/dates';
import { Discussion } from '../shared/discussion';
import { type Collected, echoOf } from '../shared/marks';
import { payInfo } from '../shared/payInfo';
import { isAssistant, type Person, professors, someone } from '../shared/people';
import { akin, asked } from './asked';
import { askerOf, OlderQuestions } from './older';
import { makeWaiting, type Waiting } from './waiting';

export const labels = [...new Set(asked.map(([, , label]) => label))];

/** Questions belong to a chapter of a course. */
export const askCourses = courses.map(({ name, chapters }, place) => ({
  id: 101 + place,
  name: `《${name}》`,
  children: chapters.map((chapter, i) => ({ id: i + 1, name: chapter })),
}));

/** Which courses questions with a label are about. */
const about: Record<string, number[]> = {
  睡眠: [8, 2],
  小儿调护: [2],
  舌诊: [3, 4],
  脉诊: [4, 3],
  方剂: [6],
  学习方法: [1],
  四季养生: [9],
  经络穴位: [10],
  经典条文: [11, 12],
  药食同源: [5, 7],
};
const courseOf = (label: string, index: number) => {
  const ids = about[label] ?? [1];
  return 101 + courses.findIndex(({ id }) => id === ids[index % ids.length]);
};

/** Entry ids of the library begin here. */
const FIRST = 9001;

/** Who answered, as an answer shows them. */
const answererOf = (person: Person) => ({
  askuserid: person.id,
  cid: person.id,
  head: `oss://${person.head}`,
  name: person.nickname,
  desc: person.introduction,
  user_type: isAssistant(person) ? 1 : 2,
});

/** How learners rate answers, and why; not everybody does. */
const ratings = [
  { stars: 5, suggestion: '讲得很细，照着做心里有底了。' },
  { stars: 0, suggestion: '' },
  { stars: 4, suggestion: '很清楚，如果能再举一个生活里的例子就更好了。' },
  { stars: 5, suggestion: '' },
  { stars: 3, suggestion: '术语有点多，看了两遍才明白。' },
  { stars: 5, suggestion: '' },
  { stars: 4, suggestion: '' },
  { stars: 0, suggestion: '' },
  { stars: 2, suggestion: '想知道的是怎么记，答案里没有说到。' },
  { stars: 5, suggestion: '' },
  { stars: 4, suggestion: '' },
];

const makeEntry = (index: number) => {
  const [question, answer, label] = asked[index % asked.length];
  const { viewnums, likenums } = echoOf(FIRST + index, rowTime(index));
  const professor = professors[index % professors.length];
  const spoken = index % 5 === 1;
  const charged = index % 7 === 3 || index % 7 === 5;
  return {
    id: FIRST + index,
    question,
    label,
    labels: index % 3 ? [label] : [label, akin[label]],
    photos: index % 4 === 2 ? [art('lotus', { width: 900, height: 600 })] : [],
    asker: someone(index),
    is_anonymous: 0,
    add_time: rowTime(index),
    is_charge: charged ? 1 : 0,
    price: charged ? '9.90' : 0,
    is_public: 1,
    reward_switch: index % 3 === 0 ? 1 : 0,
    reward_num: (index * 5) % 23,
    reward_moneys: [1, 5, 10, 20, 50, 100],
    is_evaluate: 1,
    /** How the learner who asked rated the answer, and why. */
    ...ratings[index % ratings.length],
    viewnums,
    likenums,
    is_like: 0,
    is_collect: 0,
    /** The course and the chapter that it belongs to. */
    ptid: courseOf(label, index),
    stid: 1 + (index % 4),
    video:
      index % 6 === 4
        ? { url: 'oss://Uploads/files/video/answer.mp4', img: art('bamboo', { width: 960, height: 540 }) }
        : undefined,
    news:
      index % 6 === 2
        ? {
            img: art('teapot', { width: 232, height: 232 }),
            url: 'web://static/user.html',
            title: '换季护脾胃，从一碗热粥开始',
            content: '三种家常食材，搭出一周的早餐。',
          }
        : undefined,
    banner:
      index % 6 === 5
        ? {
            img: art('books', { width: 614, height: 220, title: '跟着老师学方剂' }),
            url: '{"path":"Study","arg":{"type":3}}',
          }
        : undefined,
    share_ewm: 'oss://Uploads/files/qr/question.png',
    answer: {
      ...answererOf(professor),
      is_subscribe: 0,
      answer,
      // Twenty minutes after the question.
      answer_time: rowTime(index - 0.02),
      answer_type: spoken ? 1 : 0,
      answer_voices: spoken
        ? [
            { url: 'oss://Uploads/files/voice/answer.mp3', duration: 12 },
            { url: 'oss://Uploads/files/voice/answer-2.mp3', duration: 12 },
          ]
        : [],
      answer_photos:
        index % 4 === 1 ? ['goji', 'mortar', 'bowl'].map(name => art(name as 'goji', { width: 600, height: 600 })) : [],
    },
  };
};

export type Entry = ReturnType<typeof makeEntry> & Collected;

/** What staff write, and where they put it. */
type Answer = Pick<Entry, 'ptid' | 'stid' | 'labels'> &
  Pick<Entry['answer'], 'answer' | 'answer_type' | 'answer_photos' | 'answer_voices'>;

/** The `order_type` of questions. */
export const ASKING = 3;

/** The `order_type` of answers to older questions, which have a page of their own. */
const OLDER = 4;

/** What a learner pays for: reading an answer (2), asking a question (3), or thanking somebody (a reward). */
type Order = {
  oid: number;
  order_type: number;
  isReward: boolean;
  /** 1 for an older question. */
  askType: number;
  askId: number;
  content: string;
  paymoney: number | string;
  paytime: string;
  /** 0 cancelled, 1 unpaid, 2 paid. */
  orderstatus: number;
};

/** A question as the app gets it, without a name where the asker hides theirs. */
export const showEntry = ({ asker, is_anonymous, ...entry }: Entry) => ({
  ...entry,
  nickname: is_anonymous ? '' : asker.nickname,
});

/** The library of questions with their answers, newest first. */
export class Questions {
  readonly list: Entry[] = Array.from({ length: asked.length }, (_, index) => makeEntry(index));
  /** Not answered yet, or refused. */
  readonly waiting = makeWaiting();
  /** What people say about these, about older questions and about cases. Some of it waits for an auditor. */
  readonly comments = new Discussion(200_000, {
    begun: id => rowTime((id - 1) % 100),
    by: id => this.find(id)?.asker ?? askerOf(id),
    unjudged: id => (id < FIRST ? 3 : Number(id < FIRST + 17)),
  });
  /** Newest first. */
  readonly orders: Order[] = [];

  private readonly older: OlderQuestions;

  constructor(academy: Academy) {
    this.older = academy.record(OlderQuestions);
  }

  /** How many questions somebody takes on a day, where that was set, and how many have come. */
  private readonly quotas = new Map<string, number>();
  private readonly taken = new Map<string, number>();

  setQuota = (teacher: number, date: string, num: number) => this.quotas.set(`${teacher} ${date}`, num);

  takePlace(teacher: number) {
    const key = `${teacher} ${day()}`;
    this.taken.set(key, (this.taken.get(key) ?? 0) + 1);
  }

  private quotaOf(teacher: number, date: string): number {
    const weekday = new Date(`${date}T12:00`).getDay();
    // They rest on Sundays.
    const usual = weekday && 3 + (weekday % 3) - (professors.findIndex(({ id }) => id === teacher) % 3);
    return this.quotas.get(`${teacher} ${date}`) ?? usual;
  }

  /** How many more questions somebody takes on a day. */
  placesOf = (teacher: number, date: string): number =>
    Math.max(this.quotaOf(teacher, date) - (this.taken.get(`${teacher} ${date}`) ?? 0), 0);

  /** Whether all of today's places are taken. What comes on a day of rest waits for the next. */
  isFull = (teacher: number): boolean => this.quotaOf(teacher, day()) > 0 && !this.placesOf(teacher, day());

  private lastId = 9700;
  nextId = () => ++this.lastId;

  /** What everybody may read. */
  open = () => this.list.filter(({ is_public }) => is_public);

  hottest = () => this.open().toSorted((a, b) => b.viewnums - a.viewnums);

  /** What somebody asked and has been answered. */
  answered = ({ id }: Person) => this.list.filter(({ asker }) => asker.id === id);

  /** Puts a question to somebody. An auditor sees it first. Yields its id. */
  ask(asker: Person, to: number, question: string, more: Partial<Waiting> = {}): number {
    const id = this.nextId();
    const labels: string[] = [];
    const plain = { photos: [], labels, ptid: 0, stid: 0, is_public: 1, is_anonymous: 0, is_new: true, is_del: 0 };
    this.waiting.unshift({ id, asker, to, question, add_time: time(), ...plain, ...more });
    return id;
  }

  /** Answers a question, which goes to the library and to who asked it. */
  answer(question: Waiting, by: Person, { ptid, stid, labels, ...answer }: Answer) {
    const { id, add_time, asker, photos, is_public, is_anonymous } = question;
    const example = makeEntry(0);
    this.list.unshift({
      ...example,
      ...{ id, add_time, asker, photos, is_public, is_anonymous, ptid, stid, labels },
      question: question.question,
      label: labels[0] ?? example.label,
      reward_num: 0,
      viewnums: 0,
      likenums: 0,
      is_evaluate: 0,
      stars: 0,
      suggestion: '',
      answer: { ...example.answer, ...answererOf(by), ...answer, answer_time: time() },
    });
    this.comments.open(id);
    this.waiting.splice(this.waiting.indexOf(question), 1);
  }

  find = (id: number) => this.list.find(entry => entry.id === id);

  findOrder = (oid: number) => this.orders.find(order => order.oid === oid);

  /** An order waits for its payment. Without an id it is for a question that is still to be asked. */
  order(id: number, order: Partial<Order> = {}): number {
    const entry = this.find(id);
    const older = id && !entry ? this.older.find(id) : undefined;
    const oid = 70001 + this.orders.length;
    this.orders.unshift({
      oid,
      order_type: 2,
      isReward: false,
      askType: 0,
      askId: id,
      content: entry?.question ?? older?.content ?? '向老师提问',
      paymoney: (entry ?? older)?.price || 30,
      paytime: '未支付',
      orderstatus: 1,
      ...order,
      ...(older && { askType: 1, order_type: OLDER }),
    });
    return oid;
  }

  /** What the app has an order paid with. WeChat tells of the payment by the address in it. */
  payment = (oid: number) => ({ payInfo: payInfo(`web://oss/Wxapppay/notifyAsk?oid=${oid}`) });

  /** Yields the order that is paid by this. Told twice, a payment counts once. */
  pay(oid: number): Order | undefined {
    const order = this.findOrder(oid);
    if (!order || order.orderstatus === 2) return undefined;
    Object.assign(order, { orderstatus: 2, paytime: time() });
    const entry = this.find(order.askId);
    if (entry && order.isReward) entry.reward_num++;
    else if (entry) entry.is_charge = 0;
    else if (order.askType) this.older.find(order.askId).is_charge = 0;
    return order;
  }
}
