import { listOf, parseMetaValue, readCourse, type Fields, type ReportCourse } from '../parts/courseFigures';

import type { Id } from '@/services/routeTypes';

export type CourseState = '学习中' | '未购买';

/** The academy says it with a number, or in words of its own. */
export function isCourseBought(flag: Id): boolean {
  if (typeof flag === 'string' && flag !== '' && Number.isNaN(Number(flag))) {
    return !flag.includes('未购') && /已|购买|主修|进行/.test(flag);
  }
  return Number(flag) === 1;
}

/** Bought, and something of it was done. */
export function getCourseState({ isbuy, study, test, practice }: ReportCourse): CourseState {
  const done = [study, test, practice].reduce((sum, text) => sum + parseMetaValue(text).done, 0);
  return isCourseBought(isbuy) && done > 0 ? '学习中' : '未购买';
}

type Group = { title: string; desc: string; courses: ReportCourse[] };

const GROUPS = [
  ['系统主线', '理法方药，建立完整中医学习主线', 'data1'],
  ['专题应用', '百症细说与百症细答，训练辨治闭环', 'data2'],
  ['常见病专题', '临证详解内科常见病，强化应用能力', 'data3'],
  ['经典与拓展', '经典、节气与养生智慧，拓宽中医视野', 'data4'],
  ['外治应用', '小儿推拿、艾灸、经络腧穴等实用技能', 'data5'],
] as const;

const sample = (id: number, name: string, isbuy: number, study: string, test = '0/12', practice = '0/6') => ({
  id,
  name,
  status: isbuy ? '已购买' : '未购买',
  study,
  test,
  practice,
  examTotal: 12,
  isbuy,
});

/** What the page looks like with courses, for who has none yet. */
const SAMPLES: Group[] = [
  {
    title: '系统主线',
    desc: GROUPS[0][1],
    courses: [
      sample(1, '岐黄入门', 1, '8/24', '3/12', '2/6'),
      sample(2, '中医辨证', 1, '0/21'),
      sample(3, '配伍精析', 0, '0/18'),
    ],
  },
  { title: '经典基础', desc: '经典课程，提升中医整体思维', courses: [sample(4, '黄帝内经选读', 1, '5/20', '1/12')] },
  { title: '专题应用', desc: '节气养生、日常调理与应用', courses: [sample(5, '四季药膳', 1, '6/16', '2/12')] },
  { title: '常见病专题', desc: '把理法方药放到具体病里学习', courses: [sample(6, '睡个好觉', 1, '3/10', '1/12')] },
  { title: '外治应用', desc: '穴位、艾灸、推拿等实用技能', courses: [sample(7, '经络与穴位', 1, '4/15', '2/12')] },
];

/** The courses as the academy has sorted them; samples where it has sent none. */
export function getGroups(study: Fields): Group[] {
  const groups = GROUPS.map(([title, desc, list]) => ({ title, desc, courses: listOf(study[list]).map(readCourse) }));
  const filled = groups.filter(({ courses }) => courses.length > 0);
  return filled.length ? filled : SAMPLES;
}
