/*
 * Builds a fixed stock of 34 practice cases from five written texts and keeps them in memory.
 * makeCase turns a running index into a full record, so id, time, assistant and counters follow
 * from that one number. Cases fills its list with these records, looks them up by case id or by
 * answer id, and puts additions in front.
 */
import { art } from './art';
import { rowTime, time } from './dates';
import { professors } from './people';

const written: [title: string, content: string, answer: string, labels: string[]][] = [
  [
    '咳嗽三周，夜间尤甚，痰少而黏',
    '患者，女，42岁。三周前受凉后发热，热退而咳嗽不止，夜间较重，痰少而黏，不易咳出，咽干口渴，大便偏干。舌红少苔，脉细数。请写下您的辨证思路、治法和方药。',
    '本案病在肺，燥热伤津是关键。热退之后余邪未清，津液已伤，所以痰少而黏、咽干便干。治以清燥润肺，可从桑杏汤入手，根据大便情况酌加瓜蒌仁。',
    ['#咳嗽', '#肺系病'],
  ],
  [
    '反复胃脘胀满，进食后加重，喜温喜按，劳累后更明显',
    '患者，男，55岁。胃脘胀满两年，进食后加重，喜温喜按，倦怠乏力，大便溏薄，每日两次。舌淡胖有齿痕，苔白，脉弱。',
    '喜温喜按、劳累加重，都指向虚寒。治以温中健脾、行气除满，方用理中汤合枳术丸之意。',
    ['脾胃', '#虚证'],
  ],
  [
    '入睡困难半年',
    '患者，女，36岁。工作压力大，入睡困难，多梦易醒，心烦，口苦，胁肋不舒，月经前加重。舌边红，苔薄黄，脉弦数。',
    '肝郁化火，上扰心神。治以疏肝清热、安神定志。',
    ['失眠', '#肝胆'],
  ],
  [
    '产后汗多、怕风，稍一活动就大汗淋漓，换季时容易反复感冒，应当怎样分清营卫与气血的先后',
    '患者，女，29岁。产后两月，自汗怕风，动则尤甚，面色少华，纳可，二便调。舌淡苔薄白，脉浮缓无力。',
    '营卫不和兼气虚不固，先调和营卫，再益气固表。',
    ['#自汗', '#产后', '#营卫'],
  ],
  ['腰膝酸软伴耳鸣', '', '以补肾为主，兼顾脾胃。', []],
];

/**
 * The index wraps around the five texts. Index 7 gives id 6008, the text at place 2, the second of
 * the two assistants and, as 7 % 3 is 1, a published answer with id 7008. Where index % 3 is 0 the
 * answer id stays 0.
 */
const makeCase = (index: number) => {
  const [title, content, answer, labels] = written[index % written.length];
  const assistant = professors[5 + (index % 2)] ?? professors[0];
  const isOut = index % 3 !== 0;
  return {
    id: 6001 + index,
    head: index % 4 === 2 ? '' : `oss://${assistant.head}`,
    nickname: assistant.nickname,
    customerid: assistant.id,
    time: rowTime(index),
    title,
    content,
    answer,
    labels,
    img_paths: index % 2 ? [art('mortar', { width: 900, height: 1200 })] : [],
    is_answer: Number(isOut),
    ask_answer_id: isOut ? 7001 + index : 0,
    viewnums: 86 + ((index * 37) % 700),
    commentnums: 26,
    likenums: (index * 5) % 40,
    share_ewm: 'oss://Uploads/files/qr/case.png',
    is_like: 0,
    is_collect: 0,
  };
};

export type Case = ReturnType<typeof makeCase>;

/** Cases to think through, newest first, and the group that reads them. */
export class Cases {
  readonly list: Case[] = Array.from({ length: 34 }, (_, index) => makeCase(index));
  hasJoined = false;

  /**
   * Number() lets an id that arrives as a string match too.
   */
  find = (id: unknown) => this.list.find(topic => topic.id === Number(id));

  answered = (answerId: unknown) => this.list.find(topic => topic.ask_answer_id === Number(answerId));

  add(topic: Partial<Case>) {
    const added = {
      ...makeCase(0),
      likenums: 0,
      viewnums: 0,
      commentnums: 0,
      time: time(),
      is_answer: 0,
      ask_answer_id: 0,
    };
    // The id counts on from the list, 6035 for the first addition. Fields given in `topic` are
    // spread last and win.
    this.list.unshift({ ...added, id: 6001 + this.list.length, ...topic });
  }
}
