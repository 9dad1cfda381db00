import { art } from './art';
import { courses } from './courses';
import { day, rowTime, time } from './dates';
import { Discussion } from './discussion';
import { isAssistant, professors, someone } from './people';
import { makeWaiting, type Waiting } from './waiting';

/** What learners ask, and what they are answered. */
export const asked: [question: string, answer: string, label: string][] = [
  [
    '老师好，我经常晚上两三点醒来，之后很难再入睡，平时饮食和作息上可以注意什么？',
    '夜间易醒常与思虑过多、晚餐过饱有关。建议晚餐七分饱，睡前一小时放下手机，可以用温水泡脚十五分钟。若持续两周以上没有改善，请到医院请医生面诊。',
    '睡眠',
  ],
  [
    '孩子一到换季就咳嗽，平时怎么照顾比较好？',
    '换季时注意保暖，尤其是背部和脚。饮食宜清淡，少吃甜腻。咳嗽超过一周或伴有发热，应及时就医。',
    '小儿调护',
  ],
  [
    '舌苔厚腻一般说明什么问题？是不是脾虚湿重？',
    '苔厚腻多见于湿浊或食积，但要结合舌质、大便和胃口一起看，单凭舌苔不能下结论。',
    '舌诊',
  ],
  [
    '桂枝汤和麻黄汤都治外感风寒，怎么区分使用？',
    '关键在有汗与无汗。桂枝汤调和营卫，用于表虚有汗；麻黄汤发汗力强，用于表实无汗。',
    '方剂',
  ],
  [
    '初学者背方歌有没有好方法？总是背了就忘。',
    '先懂方义，再背方歌。把君药和主证记牢，其余药味顺着思路推出来，比死记硬背长久得多。',
    '学习方法',
  ],
  [
    '女生手脚冰凉，可以长期喝姜枣茶吗？',
    '偏寒体质可以适量饮用，一周两三次即可。若口干舌红、容易上火，则不宜长期喝。',
    '四季养生',
  ],
  [
    '春天总是犯困，吃完午饭尤其严重，是不是身体太虚了？',
    '春困多因脾气升发不足，又遇湿气困脾。午饭不要吃得太饱，饭后慢走十分钟，少吃生冷油腻。伴有明显消瘦或心慌时，请先到医院检查。',
    '四季养生',
  ],
  [
    '四君子汤和补中益气汤，什么时候选哪一个？',
    '两方都健脾益气。四君子汤平和，重在补；补中益气汤加了升麻、柴胡，重在升提，适合气虚下陷的情形。',
    '方剂',
  ],
  [
    '脉诊入门应该先练哪几种脉？手指总是找不到感觉。',
    '先练浮沉迟数四种，分清位置与快慢。每天固定时间摸自己的脉，记下感觉，三周后再对照图谱。',
    '脉诊',
  ],
  [
    '久坐办公室，肩颈僵硬，可以自己按哪些穴位？',
    '可以按揉风池、肩井、后溪，每处一两分钟，以酸胀为度。手臂麻木或头晕时不要自行按压，请就诊。',
    '经络穴位',
  ],
];

export const labels = [...new Set(asked.map(([, , label]) => label))];

/** Questions belong to a chapter of a course; a few courses have none to choose from. */
export const askCourses = courses.map(({ name, chapters }, place) => ({
  id: 101 + place,
  name: `《${name}》`,
  children: place % 4 === 3 ? [] : chapters.slice(0, 4).map((chapter, i) => ({ id: i + 1, name: chapter })),
}));

/** Entry ids of the library begin here. */
const FIRST = 9001;
const COUNT = 189;

export const makeEntry = (index: number) => {
  const [question, answer, label] = asked[index % asked.length];
  const professor = professors[index % professors.length];
  const spoken = index % 5 === 1;
  const charged = index % 7 === 3;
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
    viewnums: 120 + ((index * 53) % 900),
    likenums: (index * 7) % 60,
    is_like: 0,
    is_collect: 0,
    /** The course and the chapter that it belongs to. */
    ptid: 101 + (index % 9),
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

export type Entry = ReturnType<typeof makeEntry>;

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
  readonly list: Entry[] = Array.from({ length: COUNT }, (_, index) => makeEntry(index));
  readonly waiting: Waiting[] = Array.from({ length: 60 }, (_, index) => makeWaiting(index));
  /** What people say about the entries. */
  readonly comments = new Discussion(200_000);
  /** Newest first. */
  readonly orders: Order[] = [];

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
    const entry = order && !order.isReward && this.find(order.askId);
    if (entry) entry.is_charge = 0;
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
