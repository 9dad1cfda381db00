/**
 * Holds the practice questions in the order in which they are asked, each with its options and the
 * explanation for a right or wrong choice.
 */
type PracticeQuestion = {
  type: string;
  title: string;
  caseText: string;
  /**
   * The texts must differ within a question, as they serve as React keys.
   */
  options: string[];
  /** The position of the right option. */
  answerIndex: number;
  rightTip: string;
  /**
   * One text for every wrong option, so it has to suit them all.
   */
  wrongTip: string;
};

/**
 * The progress steps follow from the length: three entries give 33, 67 and 100.
 */
export const PRACTICE_QUESTIONS: PracticeQuestion[] = [
  {
    type: '判断线索',
    title: '小周的病位，更像在哪里？',
    caseText: '小周昨晚淋了雨，今早怕冷、微微发热，头痛鼻塞，脉浮。',
    options: ['在表', '在里', '在半表半里', '表里同病'],
    answerIndex: 0,
    rightTip: '刚刚起病，怕冷与发热一起出现，脉又浮，说明邪气还在肌表。',
    wrongTip: '先看起病和寒热：淋雨后刚起病，怕冷又发热，脉浮，都指向表。',
  },
  {
    type: '选择关键点',
    title: '判断她病位在表，最要紧的是哪条线索？',
    caseText: '林阿姨受凉第一天，怕冷又发热，身上酸痛，胃口稍差，夜里睡得不踏实。',
    options: ['怕冷与发热同时出现', '胃口稍差', '睡得不踏实', '身上酸痛'],
    answerIndex: 0,
    rightTip: '“有一分恶寒，便有一分表证。”恶寒与发热并见，是表证最可靠的线索。',
    wrongTip: '胃口、睡眠和酸痛，许多病都会有；恶寒与发热并见，才最能说明病位在表。',
  },
  {
    type: '错因纠正',
    title: '“他发热，所以是表证。”这个判断错在哪里？',
    caseText: '老陈高热三天，不怕冷反而怕热，口渴爱喝凉水，大便干结。',
    options: ['只看发热，没看是否怕冷', '没有先量准体温', '发热都属于里证', '没有先问年龄'],
    answerIndex: 0,
    rightTip: '只怕热、不怕冷，又口渴便干，是热已入里。分表里，要把寒和热合起来看。',
    wrongTip: '表证、里证都会发热。他不怕冷反怕热，又口渴便干，热已经在里了。',
  },
];
