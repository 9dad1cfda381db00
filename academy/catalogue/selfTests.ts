import type { Academy } from '../shared/academy';
import { rowTime, time } from '../shared/dates';
import { LEARNER_ID } from '../shared/people';
import { Progress } from '../shared/progress';

/** A question, its options, and the letters of the right ones. The very first test, 101, has every third of the first ones. */
const questions: [title: string, options: string, right: string][] = [
  ['五行之中，与“肝”相应的是哪一行？', '木 火 土 金', 'A'],
  ['合谷穴属于哪条经脉？', '手太阴肺经 手阳明大肠经 足阳明胃经 足太阴脾经', 'B'],
  ['五味之中，入心的是哪一味？', '酸 苦 甘 咸', 'B'],
  ['下列哪些属于“六淫”？', '风 思 湿 燥', 'ACD'],
  ['脾开窍于哪里？', '目 舌 口 耳', 'C'],
  ['薄白苔一般见于哪种情况？', '正常人或表证初起 里热炽盛 食积日久 阴液大伤', 'A'],
  ['下列哪些属于五脏？', '心 胆 肺 肾', 'ACD'],
  ['“春夏养阳，秋冬养阴”出自哪部典籍？', '《伤寒论》 《黄帝内经》 《本草纲目》 《千金要方》', 'B'],
  ['四君子汤的组成包含哪些药物？', '人参 白术 当归 甘草', 'ABD'],
  ['肾在体合什么？', '皮 脉 筋 骨', 'D'],
  [
    '李女士，四十二岁，近一个月来饭后腹胀，大便偏稀，一天两三次，人容易疲倦，说话声音低，舌淡、边有齿痕，苔白，脉弱。她平时爱喝冰饮，工作忙时常常不吃早饭，家人说她近来脸色发黄，晚饭后总想躺下。按照八纲与脏腑辨证，最合适的判断是哪一项？',
    '脾气虚弱，运化无力，水湿停在中焦 肝火犯胃，胃失和降，气往上逆 肺阴不足，津液不能上承于咽喉 膀胱湿热，气化不利，小便短涩',
    'A',
  ],
  ['药性中的“四气”指什么？', '升降浮沉 寒热温凉 酸苦甘辛 君臣佐使', 'B'],
  ['“四诊”指的是哪四种诊察方法？', '望闻问切 寒热虚实 表里阴阳 气血津液', 'A'],
  ['下列哪些表现提示偏热？', '面红 喜冷饮 舌淡 小便黄', 'ABD'],
  ['麻黄汤与桂枝汤的区别，关键看什么？', '有汗与无汗 年龄大小 病程长短 体重轻重', 'A'],
  ['与秋季相应的脏是哪一个？', '心 肺 脾 肾', 'B'],
  ['养成良好睡眠，下列哪些做法合适？', '固定作息 睡前饱餐 温水泡脚 睡前少看手机', 'ACD'],
];

const PAPER = 5;
export const letter = (index: number) => 'ABCD'[index];

/** A filled-in paper and who filled it in, 0 for a guest: for each question the letters that were ticked. */
type Sheet = { id: number; by: number; test: number; pattern: number; time: string; picked: string[] };

/** The questions of a test; the advanced one takes other questions. */
export const paperOf = (test: number, pattern: number) =>
  Array.from({ length: PAPER }, (_, index) => {
    const number = ((test - 101) * 3 + index * 3 + pattern * 7) % questions.length;
    const [title, options, right] = questions[number];
    return { id: number + 1, title, options: options.split(' '), right };
  });

export const marksOf = ({ test, pattern, picked }: Sheet) =>
  paperOf(test, pattern).map(({ right }, index) => right === picked[index]);

export const scoreOf = (sheet: Sheet) => (marksOf(sheet).filter(Boolean).length * 100) / PAPER;

/** Everybody's answer sheets, the newest first. */
export class SelfTests {
  private readonly sheets: Sheet[] = [];

  private readonly progress: Progress;

  constructor(academy: Academy) {
    this.progress = academy.record(Progress);
    // Chapters that were studied have been tested too, with a few wrong answers.
    const taken = [
      [101, 3],
      [102, 1],
      [103, 2],
      [301, 0],
      [302, 1],
      [101, 1],
      [104, 1],
    ];
    taken.forEach(([test, mistakes], place) => {
      const answers = paperOf(test, 0).map(({ right }, index) =>
        index < mistakes ? (right === 'D' ? 'A' : 'D') : right,
      );
      this.submit(LEARNER_ID, test, 0, answers, rowTime(taken.length - place));
    });
  }

  submit(by: number, test: number, pattern: number, picked: string[], at = time()): Sheet {
    const sheet = { id: 60001 + this.sheets.length, by, test, pattern, time: at, picked };
    this.sheets.unshift(sheet);
    if (by === LEARNER_ID) this.progress.tested.add(test);
    return sheet;
  }

  find = (id: number) => this.sheets.find(sheet => sheet.id === id);

  /** Somebody's of one test. */
  of = (by: number, test: number) => this.sheets.filter(sheet => sheet.by === by && sheet.test === test);
}
