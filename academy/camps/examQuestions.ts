/**
 * Builds the six questions of an exam from two fixed pools, and holds sample essay answers and
 * remarks for papers that are made up. The exam's id picks a starting place in each pool, and the
 * questions follow from there, wrapping round at the end. Nothing is stored: calling `questionsOf`
 * again with the same id gives equal questions with equal ids, and the answers and marks kept in
 * exams.ts rely on that.
 */
export const SINGLE = 0;
export const MULTIPLE = 1;
export const ESSAY = 2;

/** Full marks of a choice and of an essay; a paper has 100. */
const POINTS = [10, 10, 30];

export type ExamQuestion = {
  id: number;
  type: number;
  title: string;
  options: { id: number; text: string; right: boolean }[];
  score: number;
  analysis: string;
};

/**
 * Options are split at spaces, so no option may hold one. The letters in `right` name them by
 * place: 'ACD' means the first, third and fourth.
 */
const choices: [title: string, options: string, right: string, analysis: string][] = [
  ['五味之中，入肝的是哪一味？', '酸 苦 甘 辛', 'A', '酸入肝，苦入心，甘入脾，辛入肺，咸入肾。'],
  ['下列哪些属于六腑？', '胃 脾 胆 膀胱', 'ACD', '脾属于五脏。六腑是胆、胃、小肠、大肠、膀胱、三焦。'],
  ['“卫气”的主要作用是什么？', '防御外邪 化生血液 推动呼吸', 'A', ''],
  [
    '一位朋友淋雨后怕冷明显、无汗、头身疼痛，舌苔薄白，脉浮紧。按照课堂上讲的辨证思路，首先应该考虑哪一类证候？',
    '风寒表实 风热犯肺 阴虚内热 肝阳上亢',
    'A',
    '怕冷、无汗、脉浮紧，是寒邪束表的样子。先看有汗无汗，再看口渴不渴。',
  ],
  ['下列哪些做法符合“春生”之气？', '夜卧早起 大汗淋漓 散步舒展 情志舒畅', 'ACD', '春天宜舒展，不宜过度出汗。'],
  ['手太阴肺经起于哪里？', '中焦 足趾 头顶 手指', 'A', '“肺手太阴之脉，起于中焦，下络大肠。”'],
  ['气虚体质的人，下列哪些表现常见？', '容易疲倦 说话声低 面红目赤 动则汗出', 'ABD', ''],
  ['“君臣佐使”说的是什么？', '方剂的组成 药材的产地 煎药的火候', 'A', '一首方子里，每味药各有分工。'],
];

const essays: [title: string, analysis: string][] = [
  [
    '请用自己的话，把“阴阳互根”讲给一位没有学过中医的家人听，并举一个生活里的例子。',
    '能说出“互相依存”，例子贴切即可，例如白天的精神来自夜里的睡眠。',
  ],
  [
    '王阿姨，五十八岁，近两周入睡困难，心慌，手脚心热，口干，舌红少苔，脉细数。请写出您的辨证思路。',
    '从“热”与“干”看阴虚，从心慌、失眠看病位在心，再用舌脉互相印证。',
  ],
  ['本周的内容里，哪一处最打动您？您打算怎样用到生活里？', ''],
  ['同样是咳嗽，怎样区分偏寒与偏热？至少写出三点。', '可以从痰的颜色、口渴与否、舌苔三个方面比较。'],
];

export const letterOf = (place: number) => 'ABCD'[place];

/**
 * Exam 1042 takes the choices at places 1042 % 8 = 2 to 5, with ids 3 to 6, and the essays at 1042
 * % 4 = 2 and 3, with ids 103 and 104.
 */
const from = <Row>(rows: Row[], place: number) => ({ row: rows[place % rows.length], number: place % rows.length });

/** The questions of an exam: four choices and two essays. */
export const questionsOf = (exam: number): ExamQuestion[] => [
  ...[0, 1, 2, 3].map(place => {
    const { row, number } = from(choices, exam + place);
    const [title, options, right, analysis] = row;
    const type = right.length > 1 ? MULTIPLE : SINGLE;
    return {
      id: number + 1,
      type,
      title,
      options: options.split(' ').map((text, index) => ({
        id: (number + 1) * 10 + index,
        text: `${letterOf(index)}. ${text}`,
        right: right.includes(letterOf(index)),
      })),
      score: POINTS[type],
      analysis,
    };
  }),
  ...[0, 1].map(place => {
    // Essay ids start at 101 to stay clear of the choices, which count from 1.
    const { row, number } = from(essays, exam + place);
    return { id: 101 + number, type: ESSAY, title: row[0], options: [], score: POINTS[ESSAY], analysis: row[1] };
  }),
];

/** What people write. */
export const writings = [
  '我会这样讲：白天和黑夜谁也离不开谁。睡得好，白天才有精神；白天动一动，夜里才睡得香。阴和阳也是这样，互相支持。',
  '先看寒热：手脚心热、口干、舌红，偏热。再看虚实：脉细、舌苔少，是阴液不足，不是实火。最后看病位：心慌、睡不着，落在心。\n所以我的判断是心阴不足，虚火扰神。平时少熬夜，少吃辛辣。',
  '最打动我的是“治未病”。以前总是等到不舒服才想起身体，现在每天十点半就放下手机，泡脚，读两页书。',
  '一看痰：白而稀偏寒，黄而稠偏热。二看口渴：不渴偏寒，想喝凉水偏热。三看舌苔：白苔偏寒，黄苔偏热。',
];

/**
 * Picked by question id modulo 4, so question 101 gets the second.
 */
export const remarks = [
  '思路清楚，例子也贴近生活。',
  '辨证的次序很好，下次可以把舌脉写得更完整。',
  '',
  '能联系自己的生活，很难得。继续加油！',
];
