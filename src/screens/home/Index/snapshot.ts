import { firstSet, isNull, isRecord, plainFields, plainRows, textOf } from '@/base/text';
import { OLD_PICTURES } from '@/shared/studyPath/path';

import type { Id } from '@/services/routeTypes';
import type { CourseRow } from '@/shared/studyPath/path';

type Fields = Record<string, any>;

/** An entry that the academy puts on the landing tab: an icon, a banner or an advertisement. */
export type HomeAdItem = { ad_title?: string; img_path?: string; ad_type?: Id; ad_target?: string; sort?: Id };

/** The course that the learner studied last. */
export type StudyInfo = Fields & {
  course_id?: Id;
  course_name?: string;
  chapter_name?: string;
  course_img?: string;
  chapter_id?: Id;
  study_chapter_id?: Id;
  ischeck?: Id;
};

/** Where the learner stands; everything on the landing tab's cards comes from it. */
export type Study = {
  snapshot: Fields;
  info?: StudyInfo;
  courses: CourseRow[];
  ads: HomeAdItem[];
  studyDays: unknown[];
  /** A line for the time of day at which all this was loaded. */
  greeting: string;
};

export const noStudy: Study = { snapshot: {}, courses: [], ads: [], studyDays: [], greeting: '' };

const infoPicture = (info: Fields): string => firstSet(info, ['course_img', 'img', 'app_img', ...OLD_PICTURES]) ?? '';

/** The entries of a list; their fields are texts, whatever they came as. */
export const toEntries = (list: unknown): HomeAdItem[] =>
  plainRows(list).map(row => Object.fromEntries(Object.entries(row).map(([name, value]) => [name, textOf(value)])));

export function toStudy(data: unknown): Study {
  const snapshot = isRecord(data) ? data : {};
  const last = isRecord(snapshot.study) ? snapshot.study : snapshot;
  const info = plainFields(last);
  const listOf = (name: string) => [snapshot[name], last[name]].find(Array.isArray) ?? [];
  return {
    snapshot: plainFields(snapshot),
    info: { ...info, course_img: infoPicture(info) },
    courses: plainRows(listOf('course_list')) as CourseRow[],
    ads: toEntries(snapshot.adinfo).filter(ad => ad.img_path && [1, 2].includes(Number(ad.sort))),
    studyDays: listOf('studyDays'),
    greeting: greetingLine(new Date().getHours(), Math.random()),
  };
}

const isPresent = (value: unknown) => value !== undefined && value !== null && value !== '';

/** A figure of the snapshot's, else of the last course's record. 0 is a figure. */
export const figure = <T>({ snapshot, info }: Study, name: string, otherwise: T): T =>
  [snapshot[name], info?.[name]].find(isPresent) ?? otherwise;

/** The same as a number; what is none counts as 0. */
export const amount = (study: Study, name: string): number => Number(figure(study, name, 0)) || 0;

/** Days studied in all. */
export const totalDays = (study: Study): number =>
  Number(figure(study, 'totalStudyDay', figure(study, 'study_days', 0))) || 0;

const dayOf = (date: unknown): number => (isNull(date) ? 0 : Number(String(date).split('-').pop()) || 0);

/** The days of this month on which the learner studied, out of numbers, dates and records. */
export function parseStudyDays(entries: unknown): Set<number> {
  const days = new Map<number, boolean>();
  for (const entry of Array.isArray(entries) ? entries : []) {
    if (entry && typeof entry === 'object') {
      const day = Number(entry.day) || Number(entry.dateDay) || dayOf(entry.study_date) || dayOf(entry.date);
      const mark = firstSet(entry, ['isStudy', 'is_study', 'study', 'value']);
      days.set(day, isPresent(entry.study_date) || Number(mark) === 1);
    } else {
      days.set(dayOf(entry), true);
    }
  }
  return new Set([...days].filter(([, studied]) => studied).map(([day]) => day));
}

const GREETINGS: [until: number, lines: string[]][] = [
  [
    5,
    [
      '夜深了，轻轻看一点就好。',
      '慢慢收心，不给自己太多压力。',
      '深夜适合安静回顾，把思路放慢一点。',
      '如果还想学，就学得轻一点、柔一点。',
      '给自己一点安静，也给身体一点照顾。',
      '夜里不赶进度，能理解一点就很好。',
      '把今天的内容温柔收个尾。',
      '此刻适合简单复盘，不必学得太重。',
      '愿这一点学习，成为安稳的陪伴。',
      '学一点就好，也记得早点休息。',
    ],
  ],
  [
    12,
    [
      '新的一天，从一点点清楚开始。',
      '早起学一点，今天的思路会更顺。',
      '先不用着急，跟着节奏慢慢进入状态。',
      '把今天的第一点理解，稳稳放进心里。',
      '清晨适合打基础，学一点就很好。',
      '用一小段时间，唤醒今天的学习感觉。',
      '今天也从轻松的一步开始。',
      '慢慢读、慢慢想，中医思路会更清楚。',
      '早上的一点积累，会让今天更踏实。',
      '给自己一个安静开始，学一点就有收获。',
    ],
  ],
  [
    14,
    [
      '午间慢下来，也可以轻松学一点。',
      '不用学太久，一小节也能接上节奏。',
      '吃饭前后看一点，理解会慢慢连起来。',
      '中午给自己留一点学习的安静时间。',
      '短短几分钟，也是在给思路加一点底气。',
      '放松一下，再把知识轻轻接回来。',
      '不赶进度，能学懂一点就很好。',
      '午间适合温习，把刚学过的再捋一捋。',
      '今天的学习，可以从一个小问题开始。',
      '慢慢来，每一次回到课程里都算数。',
    ],
  ],
  [
    18,
    [
      '保持自己的节奏，理解会慢慢长出来。',
      '下午适合推进一点，把思路再往前走一步。',
      '学到这里已经不容易，继续稳稳来。',
      '给自己一点耐心，知识会慢慢变清楚。',
      '把今天的注意力留给一个重点就够了。',
      '不需要一口气学很多，关键是持续回来。',
      '下午学一段，晚上回想会更有抓手。',
      '跟着课程走，判断力会一点点练出来。',
      '今天再往前一步，已经很好。',
      '保持手感，学习会越来越顺。',
    ],
  ],
  [
    24,
    [
      '今天辛苦了，安静学一会儿也很好。',
      '晚上适合复盘，把白天的理解收一收。',
      '不用给自己压力，轻轻学一点就可以。',
      '一天快结束了，也可以给自己一点成长感。',
      '慢慢回看一节，把思路安稳下来。',
      '今晚学一点，明天理解会更有底。',
      '把今天的收获整理一下，会更踏实。',
      '不用追赶别人，跟住自己的节奏就好。',
      '睡前看一点，给今天一个温和的收尾。',
      '您愿意继续学，本身就很值得肯定。',
    ],
  ],
];

/** A line that suits the time of day; `dice` is a random number below 1. */
export function greetingLine(hour: number, dice: number): string {
  const [, lines] = GREETINGS.find(([until]) => hour < until) ?? GREETINGS[0];
  return lines[Math.floor(dice * lines.length)];
}

/** A name of up to eight characters; a longer one says that it goes on. */
export function shortName(name: string): string {
  const characters = [...name];
  return characters.length > 8 ? `${characters.slice(0, 8).join('')}...` : name;
}

/** Days of study after which each medal is lit. */
export const MEDAL_DAYS = [1, 5, 10, 20, 30, 50, 100, 365, 666, 888];

/** The last medal that is lit; the first where none is. */
export const lastLitMedal = (days: number): number =>
  Math.max(MEDAL_DAYS.filter(threshold => threshold <= days).length - 1, 0);
