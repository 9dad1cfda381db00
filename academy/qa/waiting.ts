import { art } from '../shared/art';
import { rowTime } from '../shared/dates';
import { type Person, someone, staffOf } from '../shared/people';
import { akin } from './asked';

const texts: [question: string, label: string][] = [
  ['老师您好，《岐黄入门》里说“春夏养阳，秋冬养阴”，夏天已经很热了，为什么还要养阳？', '四季养生'],
  ['练习脉诊时，左手和右手的脉力度差别很大，是手法的问题，还是本来就可以不一样？', '脉诊'],
  [
    '学到桂枝汤，方后注写“啜热稀粥一升余，以助药力”。请问老师：\n一、粥在这里起什么作用？\n二、现在用配方颗粒，还需要喝粥吗？\n三、如果服药后没有出汗，应该怎么理解？\n这几句我反复看了好几遍，还是没有完全想明白，希望老师能结合营卫的关系讲一讲，也想知道初学的人读这类方后注的时候，应该抓住哪些重点。谢谢老师！',
    '方剂',
  ],
  ['舌边有齿痕，一定是脾虚吗？我自己对着镜子看了一个月，时有时无。', '舌诊'],
  ['背穴位总是记混，手太阴和手阳明有没有好记的办法？', '经络穴位'],
  ['酸枣仁和柏子仁都能安神，讲义里说的“养肝血”和“养心气”怎么区分？', '睡眠'],
  ['孩子积食，课程里讲的摩腹要按什么方向，一次多久合适？', '小儿调护'],
  ['工作以后只有晚上一小时可以学习，应该先看课程，还是先背方歌？', '学习方法'],
];

/** A question that nobody has answered yet. */
export type Waiting = {
  id: number;
  question: string;
  labels: string[];
  photos: string[];
  /** The course and the chapter that it belongs to, 0 for none. */
  ptid: number;
  stid: number;
  asker: Person;
  /** 1 when the asker's name and picture stay hidden. */
  is_anonymous: number;
  is_public: number;
  add_time: string;
  /** Who is to answer it. */
  to: number;
  /** An auditor has not yet let it pass. */
  is_new: boolean;
  /** Refused, with a reason. */
  is_del: number;
  delreason?: string;
};

/** A question as staff get it. */
export const showWaiting = ({ asker, ...question }: Waiting) => ({
  ...question,
  ...(!question.is_anonymous && { head: `oss://${asker.head}`, nickname: asker.nickname }),
});

export const makeWaiting = (index: number): Waiting => {
  const [question, label] = texts[index % texts.length];
  return {
    id: 9501 + index,
    question,
    labels: index % 5 === 4 ? [] : [`#${label}`, akin[label]],
    photos: Array.from({ length: [0, 1, 4, 0][index % 4] }, (_, place) =>
      art(`goji-${place}`, { width: 600, height: 600 }),
    ),
    ptid: index % 3 === 2 ? 0 : 101 + (index % 3),
    stid: 1 + (index % 4),
    asker: someone(index + 5),
    is_anonymous: Number(index % 4 === 3),
    is_public: 1,
    add_time: rowTime(index),
    to: staffOf(index % 2 ? 1 : 4).id,
    is_new: index >= 46,
    is_del: Number(index > 40 && index < 46),
    delreason: index > 40 && index < 46 ? '这个问题与课程无关，请到医院面诊。' : undefined,
  };
};
