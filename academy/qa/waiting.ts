import { art } from '../shared/art';
import { rowTime } from '../shared/dates';
import { ASSISTANT, type Person, PROFESSOR, someone, staffOf } from '../shared/people';
import { akin } from './asked';

/** A question with its label, the number of its course, and the chapter, 0 where none was chosen. */
type Text = [question: string, label: string, course: number, chapter: number];

// Professors and assistants are asked in turn.
const toAnswer: Text[] = [
  ['老师您好，《岐黄入门》里说“春夏养阳，秋冬养阴”，夏天已经很热了，为什么还要养阳？', '四季养生', 101, 2],
  ['练习脉诊时，左手和右手的脉力度差别很大，是手法的问题，还是本来就可以不一样？', '脉诊', 102, 1],
  [
    '学到桂枝汤，方后注写“啜热稀粥一升余，以助药力”。请问老师：\n一、粥在这里起什么作用？\n二、现在用配方颗粒，还需要喝粥吗？\n三、如果服药后没有出汗，应该怎么理解？\n这几句我反复看了好几遍，还是没有完全想明白，希望老师能结合营卫的关系讲一讲，也想知道初学的人读这类方后注的时候，应该抓住哪些重点。谢谢老师！',
    '方剂',
    103,
    3,
  ],
  ['舌边有齿痕，一定是脾虚吗？我自己对着镜子看了一个月，时有时无。', '舌诊', 102, 3],
  ['四物汤里熟地滋腻、川芎走窜，一静一动放在一起，是不是每张补血的方子都要这样配？', '方剂', 103, 2],
  ['背穴位总是记混，手太阴和手阳明有没有好记的办法？', '经络穴位', 101, 0],
  ['“阳化气，阴成形”这句话，放到脾胃的运化上应该怎么理解？', '经典条文', 101, 2],
  ['酸枣仁和柏子仁都能安神，讲义里说的“养肝血”和“养心气”怎么区分？', '睡眠', 103, 2],
  ['五行里说“虚则补其母”，肺气虚为什么要从脾入手？有没有不适用的时候？', '经典条文', 101, 3],
  ['工作以后只有晚上一小时可以学习，应该先看课程，还是先背方歌？', '学习方法', 103, 0],
  ['银翘散是辛凉解表的方子，里面却有荆芥和淡豆豉两味偏温的药，为什么？', '方剂', 103, 2],
  ['晚上躺下就想白天的事。课程里讲的“心肾相交”，平时可以怎么帮助自己入静？', '睡眠', 101, 4],
  ['《伤寒论》先讲太阳病，可是有人感冒一开始就口苦、没胃口，这算从少阳起病吗？', '经典条文', 102, 1],
  ['望神的时候，怎样区分只是没睡好，还是真的神气不足？', '学习方法', 102, 2],
  ['老师讲“见肝之病，知肝传脾”，那是先疏肝还是先健脾，先后有没有依据？', '经典条文', 101, 4],
  ['我每天刷牙都会顺手刷舌头，这样看到的舌苔还准吗？', '舌诊', 102, 3],
  ['同样是补气，黄芪和党参在方子里什么时候不能互换？', '方剂', 103, 2],
  ['泡脚泡到微微出汗就可以了吗？我手脚容易凉，总想多泡一会儿。', '四季养生', 101, 1],
  ['麻黄汤里的甘草能“缓”，它缓的是哪一味药？去掉会怎么样？', '方剂', 103, 4],
  ['八段锦“调理脾胃须单举”，举手时肩膀总是耸起来，是力气用错了吗？', '四季养生', 101, 0],
  ['脉象和症状对不上的时候，有“舍脉从症”，也有“舍症从脉”，初学的人该先信哪一个？', '脉诊', 102, 1],
  ['陈皮、茯苓和白术都说能祛湿，平时煮粥放哪一味更平和？', '药食同源', 103, 0],
];
const refused: Text[] = [
  ['我爸爸血压高，可以把西药停了，只吃中药吗？', '学习方法', 101, 0],
  ['最近胃疼得厉害，能不能直接给我开个方子？', '方剂', 103, 0],
  ['皮肤上起了一片红疹，请老师帮我看看是什么病。', '学习方法', 102, 0],
  ['表姐体检查出一个小结节，吃什么药可以消掉？', '方剂', 103, 0],
  ['孩子烧到三十九度，家里有小柴胡颗粒，可以先喝吗？', '小儿调护', 101, 0],
];
const toJudge: Text[] = [
  ['阳台上种的这盆枸杞结果了，可以直接晒干泡水喝吗？', '药食同源', 101, 1],
  ['孩子积食，课程里讲的摩腹要按什么方向，一次多久合适？', '小儿调护', 101, 1],
  ['冬天早上总是起不来，这是顺应“早卧晚起”，还是我太懒了？', '四季养生', 101, 2],
  ['“寒者热之”和“热因热用”听起来正好相反，应该怎么分？', '经典条文', 102, 1],
  ['背方歌时总把四君子汤和六君子汤弄混，有没有一句话的区别？', '方剂', 103, 1],
  ['我常跑步，脉搏每分钟不到六十下，这也算迟脉吗？', '脉诊', 102, 1],
  ['晚上拍舌头的照片发给老师，可以开手机的闪光灯吗？', '舌诊', 102, 3],
  ['课上说“脾开窍于口”，吃什么都没味道，是不是就要从脾来想？', '学习方法', 101, 4],
  ['给一岁多的宝宝做推拿，要不要用滑石粉或者油？', '小儿调护', 101, 0],
  ['足三里和三阴交都说能调脾胃，练习取穴时先学哪一个？', '经络穴位', 101, 0],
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

const make = ([question, label, ptid, stid]: Text, place: number, id: number) => ({
  id,
  question,
  labels: [`#${label}`, akin[label]],
  photos: Array.from({ length: question.includes('枸杞') ? 4 : 0 }, (_, photo) =>
    art(`goji-${photo}`, { width: 600, height: 600 }),
  ),
  ptid,
  stid,
  asker: someone(id + 4),
  is_anonymous: Number(place % 5 === 3),
  is_public: 1,
  to: staffOf(place % 2 ? ASSISTANT : PROFESSOR).id,
  is_new: false,
  is_del: 0,
});

/** What waits at the start: questions are answered within a day, and judged sooner. */
export const makeWaiting = (): Waiting[] => [
  ...toAnswer.map((text, place) => ({ ...make(text, place, 9501 + place), add_time: rowTime(place / 16) })),
  ...refused.map((text, place) => ({
    ...make(text, place, 9541 + place),
    add_time: rowTime(2 + place),
    to: staffOf(ASSISTANT).id,
    is_del: 1,
    delreason: '这个问题与课程无关，请到医院面诊。',
  })),
  ...toJudge.map((text, place) => ({
    ...make(text, place, 9547 + place),
    add_time: rowTime(place / 20),
    is_new: true,
  })),
];
