import { art } from './art';
import { asked } from './asked';
import { courses } from './courses';
import { type Collected, day, rowTime, time } from './dates';
import { Discussion } from './discussion';
import { isAssistant, professors, someone } from './people';
import { makeWaiting, type Waiting } from './waiting';

export const labels = [...new Set(asked.map(([, , label]) => label))];

/** Questions belong to a chapter of a course; a few courses have none to choose from. */
export const askCourses = courses.map(({ name, chapters }, place) => ({
  id: 101 + place,
  name: `《${name}》`,
  children: place % 4 === 3 ? [] : chapters.slice(0, 4).map((chapter, i) => ({ id: i + 1, name: chapter })),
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

/** Many read a few questions, and a few read many. */
export const viewsOf = (index: number) => 86 + ((index * 41) % 97) + Math.round(4800 * (((index * 23) % 62) / 62) ** 3);

/** Entry ids of the library begin here. */
const FIRST = 9001;

export const makeEntry = (index: number) => {
  const [question, answer, label] = asked[index % asked.length];
  const professor = professors[index % professors.length];
  const spoken = index % 5 === 1;
  const charged = index % 7 === 3 || index % 7 === 5;
  return {
    id: FIRST + index,
    question,
    label,
    labels: [label, ...labels.filter((_, i) => i % 4 === index % 4 && labels[i] !== label)].slice(0, 2),
    photos: index % 4 === 2 ? [art('lotus', { width: 900, height: 600 })] : [],
    nickname: someone(index).nickname,
    asker: someone(index),
    added: rowTime(index),
    add_time: rowTime(index),
    is_charge: charged ? 1 : 0,
    price: charged ? '9.90' : 0,
    is_public: 1,
    reward_switch: index % 3 === 0 ? 1 : 0,
    reward_num: (index * 5) % 23,
    reward_moneys: [1, 5, 10, 20, 50, 100],
    is_evaluate: 1,
    /** How the learner who asked rated the answer, and why. */
    stars: (index * 7 + 1) % 6,
    suggestion: index % 4 ? '' : '讲得很细，如果能再举一个生活里的例子就更好了。',
    viewnums: viewsOf(index),
    likenums: (index * 7) % 60,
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
      askuserid: professor.id,
      cid: professor.id,
      head: `oss://${professor.head}`,
      name: professor.nickname,
      desc: professor.introduction,
      user_type: isAssistant(professor) ? 1 : 2,
      is_subscribe: 0,
      answer,
      answer_time: rowTime(index),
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

/** What a learner pays for: reading an answer (2), asking a question (3), or thanking somebody (a reward). */
type Order = {
  oid: number;
  order_type: number;
  isReward: boolean;
  askId: number;
  content: string;
  paymoney: number | string;
  paytime: string;
  /** 0 cancelled, 1 unpaid, 2 paid. */
  orderstatus: number;
};

/** The library of questions with their answers, newest first. */
export class Questions {
  readonly list: Entry[] = Array.from({ length: asked.length }, (_, index) => makeEntry(index));
  readonly waiting: Waiting[] = Array.from({ length: 60 }, (_, index) => makeWaiting(index));
  /** What people say about the entries. */
  readonly comments = new Discussion(200_000, 0, id => rowTime((Number(id) - 1) % 100));
  /** Newest first. */
  readonly orders: Order[] = [];

  /** How many questions a professor takes on a day, where that was set. */
  readonly quotas = new Map<string, number>();
  quotaOf(date: string): number {
    const weekday = new Date(`${date}T12:00`).getDay();
    // They rest on Sundays.
    return this.quotas.get(date) ?? (weekday && 3 + (weekday % 3));
  }

  hottest = () => this.list.toSorted((a, b) => b.viewnums - a.viewnums);

  find = (id: unknown) => this.list.find(entry => entry.id === Number(id));

  findOrder = (oid: unknown) => this.orders.find(order => order.oid === Number(oid));

  /** An order waits for its payment; most belong to an entry. */
  order(id: unknown, order: Partial<Order> = {}): number {
    const entry = this.find(id);
    const oid = 70001 + this.orders.length;
    this.orders.unshift({
      oid,
      order_type: 2,
      isReward: false,
      askId: entry?.id ?? 0,
      content: entry?.question ?? '向老师提问',
      paymoney: entry?.price || 30,
      paytime: '未支付',
      orderstatus: 1,
      ...order,
    });
    return oid;
  }

  /** Who asks for the payment of an order is taken to pay it: the stand-in for WeChat can't tell us. */
  pay(oid: unknown) {
    const order = this.findOrder(oid);
    if (order) Object.assign(order, { orderstatus: 2, paytime: time() });
    const entry = order && this.find(order.askId);
    if (entry && order.isReward) entry.reward_num++;
    else if (entry) entry.is_charge = 0;
    return {
      partnerid: '1900000109',
      prepayid: `wx${oid}`,
      noncestr: day(),
      timestamp: Date.now(),
      package: 'Sign=WXPay',
      sign: 'sample',
    };
  }
}
