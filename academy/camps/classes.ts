import { fail } from '../shared/academy';
import { art, type Picture } from '../shared/art';
import { dayBefore } from '../shared/dates';
import { classmates, type Person } from '../shared/people';

/** Kinds of classes. */
export const REFINED = 0;
export const INTENSIVE = 1;
export const RESEARCH = 2;

/** One week of a class; the last one is its graduation. */
export type Plan = {
  id: number;
  name: string;
  /** What the week is about. */
  theme: string;
  start_time: string;
  is_lock: number;
  is_select: number;
};

/** An exam of a week. Those of the last week are the graduation exams. */
export type Exam = {
  id: number;
  name: string;
  is_lock: number;
  is_answer: number;
  is_read: number;
  score: number;
  exam_start: string;
};

export type CampClass = {
  id: number;
  name: string;
  kind: number;
  subject: Picture;
  /** 1 studying, 2 open for enrolment, 3 over. */
  state: number;
  /** What the learner is to it: 0 nobody, 1 enrolled, 2 studying, 3 through. */
  study: number;
  /** The day on which the learner got the certificate; none before. */
  graduated: string;
  start_time: string;
  end_time: string;
  plans: Plan[];
  members: Person[];
};

type Start = Pick<CampClass, 'kind' | 'name' | 'subject' | 'study'> & {
  /** Days since its first one, below 0 before it. */
  since: number;
  themes: string;
  graduated?: boolean;
};

const FOUNDATIONS = '阴阳 五行 藏象 气血 经络 体质 四时';
const FORMULAS = '解表 和解 清热 温里 补益';

const starts: Start[] = [
  { kind: REFINED, name: '中医基础精修班 第12期', subject: 'gourd', study: 2, since: 24, themes: FOUNDATIONS },
  {
    kind: INTENSIVE,
    name: '方剂配伍强化班 第5期',
    subject: 'mortar',
    study: 3,
    since: 68,
    themes: FORMULAS,
    graduated: true,
  },
  {
    kind: RESEARCH,
    name: '伤寒论研修课 第3期',
    subject: 'books',
    study: 3,
    since: 90,
    themes: '太阳病 阳明病 少阳病 三阴病',
    graduated: true,
  },
  {
    kind: REFINED,
    name: '四时养生与家庭药膳精修班 第13期（周末晚间直播，适合零基础的上班族与全家人一起学习）',
    subject: 'teapot',
    study: 1,
    since: -16,
    themes: FOUNDATIONS,
  },
  {
    kind: INTENSIVE,
    name: '舌诊脉诊强化班 第6期',
    subject: 'bamboo',
    study: 2,
    since: 30,
    themes: '望舌 舌苔 浮脉 沉脉',
  },
  { kind: RESEARCH, name: '黄帝内经研修课 第4期', subject: 'books-6', study: 2, since: 12, themes: '上古 四气 生气' },
  ...Array.from({ length: 7 }, (_, index): Start => ({
    kind: index % 2,
    name: index % 2 ? `本草精析强化班 第${4 - (index >> 1)}期` : `中医基础精修班 第${11 - (index >> 1)}期`,
    subject: index % 2 ? 'goji' : `gourd-${index}`,
    study: 0,
    since: 110 + index * 30,
    themes: index % 2 ? FORMULAS : FOUNDATIONS,
  })),
  {
    kind: REFINED,
    name: '春季研习营 二十四节气养生',
    subject: 'chrysanthemum',
    study: 0,
    since: -30,
    themes: '立春 雨水 惊蛰 春分 清明 谷雨',
  },
];

const NUMBERS = '一二三四五六七八九十';
const WEEK = 7;

function found({ themes, since, graduated = false, ...start }: Start, index: number): CampClass {
  const id = index + 1;
  const weeks = [...themes.split(' '), '总结'];
  const current = Math.min(Math.floor(since / WEEK), weeks.length - 1);
  const end_time = dayBefore(since - weeks.length * WEEK + 1);
  return {
    ...start,
    id,
    graduated: graduated ? end_time : '',
    state: since < 0 ? 2 : since < weeks.length * WEEK ? 1 : 3,
    start_time: dayBefore(since),
    end_time,
    plans: weeks.map((theme, place) => ({
      id: id * 100 + place + 1,
      name: `${place < weeks.length - 1 ? `第${NUMBERS[place]}周` : '结业周'}~${theme}`,
      theme,
      start_time: `${dayBefore(since - place * WEEK)} 08:00:00`,
      is_lock: Number(place > current),
      is_select: Number(place === current),
    })),
    members: classmates.slice(id, 30 - ((id * 5) % 13)),
  };
}

/** All classes of the academy with their weeks and exams. */
export class Classes {
  readonly all = starts.map(found);
  private readonly exams = new Map<number, Exam[]>();

  constructor() {
    for (const camp of this.all)
      camp.plans.forEach((plan, place) => this.exams.set(plan.id, examsOf(camp, plan, place)));
  }

  find = (id: unknown): CampClass => this.all.find(camp => camp.id === Number(id)) ?? fail(404, '没有找到这个班级');

  /** The class that a plan belongs to, and that plan. */
  plan(id: unknown): { camp: CampClass; plan: Plan } {
    const camp = this.find(Math.floor(Number(id) / 100));
    return { camp, plan: camp.plans.find(plan => plan.id === Number(id)) ?? fail(404, '没有找到这个学习计划') };
  }

  examsOf = (plan: Plan): Exam[] => this.exams.get(plan.id) ?? [];

  /** The exam with its class and week. */
  exam(id: unknown): { camp: CampClass; plan: Plan; exam: Exam } {
    const place = this.plan(Math.floor(Number(id) / 1000) * 100 + Math.floor((Number(id) % 1000) / 10));
    return {
      ...place,
      exam: this.examsOf(place.plan).find(exam => exam.id === Number(id)) ?? fail(404, '没有找到这场考试'),
    };
  }
}

/** What the learner has done of a week's exams: answered, graded, the score. */
const OPEN = [0, 0, 0];
const WAITS = [1, 0, 0];

function examsOf(camp: CampClass, plan: Plan, place: number): Exam[] {
  const exam = (number: number, name: string, [is_answer, is_read, score]: number[], start?: string): Exam => ({
    id: camp.id * 1000 + (place + 1) * 10 + number,
    name,
    is_answer,
    is_read,
    score,
    // Opens some days after the week has begun.
    is_lock: Number(start !== undefined || Boolean(plan.is_lock)),
    exam_start: start ?? plan.start_time,
  });
  if (place === camp.plans.length - 1) {
    const [theory, practice] = camp.graduated ? [[1, 1, 88], [1, 1, 82]] : [OPEN, OPEN]; // prettier-ignore
    return [exam(1, '结业考试：理论', theory), exam(2, '结业考试：辨证案例', practice)];
  }
  // The second week of a class is for revision.
  if (place === 1) return [];
  const isCurrent = Boolean(plan.is_select);
  const done = camp.study > 1 && !plan.is_lock;
  return [
    exam(1, `${plan.theme}：基础练习`, done ? [1, 1, 78 + place * 4] : OPEN),
    exam(2, `${plan.theme}：案例分析`, !done || isCurrent ? OPEN : camp.graduated ? [1, 1, 84] : WAITS),
    ...(isCurrent
      ? [
          exam(3, `${plan.theme}：补考`, WAITS, dayBefore(2)),
          exam(4, `${plan.theme}：上周回顾`, [1, 1, 91], dayBefore(5)),
          exam(5, `${plan.theme}：综合测试`, OPEN, `${dayBefore(-3)} 20:00:00`),
        ]
      : []),
  ];
}

/** What every list of classes shows of one. */
export const classRow = (camp: CampClass) => ({
  id: camp.id,
  name: camp.name,
  type: camp.kind,
  img: art(camp.subject, { width: 480, height: 270 }),
  app_img: art(camp.subject, { width: 400, height: 400 }).replace('oss://', ''),
  time: `${camp.start_time.replace(/-/g, '.')}~${camp.end_time.replace(/-/g, '.')}`,
  usercount: camp.members.length + 1,
  active_state: camp.state,
  train_status: ['', '开班中', '报名中', '已结束'][camp.state],
  study_status: camp.study,
  study_num: camp.state === 2 ? 0 : 126 + camp.id * 37,
});
