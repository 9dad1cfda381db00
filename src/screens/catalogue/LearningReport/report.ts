import { colors } from '@/base/colors';
import { isRecord, same } from '@/base/text';
import { FIGURE_COLORS, STAGE_COLORS } from '@/shared/studyPath/palette';
import {
  firstPresent,
  listOf,
  progressOf,
  readCourse,
  type Fields,
  type Progress,
  type ReportCourse,
} from '../parts/courseFigures';

import type { Id } from '@/services/routeTypes';
import type { IconName } from '@/ui/Icon';

/** Totals, rank and what is being learned, as the academy counts them. */
export type ReportOverview = Fields;
/** The courses of the learning path in five lists, `data1` to `data5`, and the days of study. */
export type StudyReportData = Fields;

type Stage = keyof typeof STAGE_COLORS;

/** Videos, tests and exercises have these colours everywhere in the report. */
export const WAYS = { study: '#38664C', test: '#F5A31A', practice: '#A5B24D' } as const;

export const learnerName = (overview: ReportOverview): string =>
  String(firstPresent(overview, ['nickname', 'nickName', 'userName'], '同学'));

export const learnerPicture = (overview: ReportOverview): string =>
  String(firstPresent(overview, ['avatar', 'head', 'headimg'], ''));

type ReportStat = { label: string; num: Id; unit: string; icon: IconName; color: string };

export const getReportStats = (overview: ReportOverview): ReportStat[] => [
  {
    label: '学习时长',
    num: firstPresent(overview, ['totalStudyHours']),
    unit: '小时',
    icon: 'time',
    color: FIGURE_COLORS.hours,
  },
  {
    label: '学习视频',
    num: firstPresent(overview, ['totalStudyChapterCounts']),
    unit: '节',
    icon: 'play-circle',
    color: FIGURE_COLORS.study,
  },
  {
    label: '做测试题',
    num: firstPresent(overview, ['totalExams']),
    unit: '次',
    icon: 'document-text',
    color: FIGURE_COLORS.tests,
  },
  {
    label: '场景练习',
    num: firstPresent(overview, ['totalScene']),
    unit: '个',
    icon: 'leaf',
    color: FIGURE_COLORS.practice,
  },
];

const lastPart = (text: unknown) => Number(String(text).split('-').at(-1));

/** Which day of the month an entry names, and whether it was studied on. */
function readDay(entry: unknown): [day: number, studied: boolean] | undefined {
  if (typeof entry === 'number') return [entry, true];
  if (typeof entry === 'string') return [lastPart(entry), true];
  if (!isRecord(entry)) return undefined;
  const { day, dateDay, study_date, date } = entry;
  const flag = [entry.isStudy, entry.is_study, entry.study, entry.value].find(Boolean);
  return [Number(day || dateDay || lastPart(study_date || date)), !!study_date || Number(flag) === 1];
}

/** The days of this month on which the learner has studied. */
export function getMonthStudyCalendar(study: StudyReportData, overview: ReportOverview): Set<number> {
  const { monthStudyDays, studyDaysMonth, currentMonthStudyDays } = overview;
  const days = [study.studyDays, monthStudyDays, studyDaysMonth, currentMonthStudyDays].find(Boolean);
  const marks = new Map<number, boolean>();
  for (const entry of Array.isArray(days) ? days : []) {
    const mark = readDay(entry);
    if (mark) marks.set(...mark);
  }
  return new Set([...marks.keys()].filter(day => marks.get(day)));
}

type Pill = { text: string; color: string; ground: string };

/** How the rank has changed; 0 and what is no number are no change. */
function changeOf(value: Id): Pill {
  const places = Number(value);
  if (value === '') return { text: '↗ 本期已重新开始', color: '#B27500', ground: '#FFF4D8' };
  if (places > 0) return { text: `↑ 较上期上升 ${places} 名`, color: '#198F4D', ground: '#EEF8F1' };
  if (places < 0) return { text: `↓ 较上期下降 ${-places} 名`, color: '#E86B3C', ground: '#FFF1E9' };
  return { text: '- 较上期持平', color: colors.muted, ground: '#F5F5F5' };
}

/** The learner's place among all in the last seven days; "none" for who has not studied, nothing for who has no place. */
export function rankOf(overview: ReportOverview): 'none' | { rank: Id; beaten: Id; change: Pill } | undefined {
  const rank = firstPresent(overview, ['ranknums'], '');
  if (rank === '') return undefined;
  if (Number(rank) === 0) return 'none';
  return {
    rank,
    beaten: firstPresent(overview, ['percentAll'], '--'),
    change: changeOf(firstPresent(overview, ['changerank'], '')),
  };
}

export type CourseGroup = { key: string; title: string; desc: string; color: string; courses: ReportCourse[] };

const MAIN: Omit<CourseGroup, 'courses'>[] = [
  {
    key: '理',
    title: '理：建立中医底层框架',
    desc: '先把阴阳五行、藏象经络这些底层逻辑学明白。',
    color: STAGE_COLORS.理,
  },
  {
    key: '法',
    title: '法：形成辨证和治法',
    desc: '中医辨证，把所学理论转成判断问题、分析问题的方法。',
    color: STAGE_COLORS.法,
  },
  {
    key: '方',
    title: '方：理解方剂组合',
    desc: '配伍精析，看懂方从哪里来，也看懂为什么这样配伍。',
    color: STAGE_COLORS.方,
  },
  {
    key: '药',
    title: '药：识药性懂配伍',
    desc: '本草精析上、下，从药性、归经、功效到临床配伍慢慢连起来。',
    color: STAGE_COLORS.药,
  },
  {
    key: '经',
    title: '经典提升：回到中医源头',
    desc: '黄帝内经帮助你在理法方药之后，提升中医世界观和整体思维。',
    color: '#5F6F3C',
  },
];

/** Words of a course's name, and the group to which they bring it. The first that fits decides. */
const WORDS: [word: string, group: number][] = [
  ['辨证', 1],
  ['方剂', 2],
  ['中药', 3],
  ['内经', 4],
  ['基础', 0],
];

export function getMainCourseGroups(study: StudyReportData): CourseGroup[] {
  const groups = MAIN.map(group => ({ ...group, courses: [] as ReportCourse[] }));
  const entries = listOf(study.data1);
  if (!entries.length) return groups;
  entries.forEach((entry, place) => {
    const course = readCourse(entry, place);
    const [, named] = WORDS.find(([word]) => course.name.includes(word)) ?? [];
    groups[named ?? Math.min(place, groups.length - 1)].courses.push(course);
  });
  return groups.filter(group => group.courses.length > 0);
}

/** Two groups with a list each. Heads without courses stand only where both lists are empty. */
function pairOf(groups: Omit<CourseGroup, 'courses'>[], lists: unknown[]): CourseGroup[] {
  const filled = groups.map((group, i) => ({ ...group, courses: listOf(lists[i]).map(readCourse) }));
  const withCourses = filled.filter(group => group.courses.length > 0);
  return withCourses.length ? withCourses : filled;
}

export type PathSection = {
  title: string;
  desc: string;
  pill: string;
  color: string;
  bar: string;
  groups: CourseGroup[];
};

export const pathOf = (study: StudyReportData): PathSection[] => [
  {
    title: '核心主干课',
    desc: '围绕理、法、方、药建立中医学习主线。',
    pill: '重点',
    color: '#38664C',
    bar: '#38664C',
    groups: getMainCourseGroups(study),
  },
  {
    title: '应用训练课',
    desc: '把理法方药放到具体病里，训练完整辨治思路。',
    pill: '应用',
    color: '#8B6A2E',
    bar: '#8B6A2E',
    groups: pairOf(
      [
        { key: '病', title: '百症细说 / 百症细答', desc: '用一个病串起一个完整学习闭环。', color: '#7A5A44' },
        {
          key: '病',
          title: '临证详解内科常见病',
          desc: '呼吸、心系、脾胃、肝胆、肾系、气血津液、肢体经络等系统病证。',
          color: '#7A5A44',
        },
      ],
      [study.data2, study.data3],
    ),
  },
  {
    title: '专题拓展课',
    desc: '养生、外治和专题技能，作为主干学习之外的延展。',
    pill: '拓展',
    color: '#7B8550',
    bar: '#B7C08A',
    groups: pairOf(
      [
        {
          key: '拓',
          title: '节气与养生智慧',
          desc: '二十四节气、养生文化，帮助把中医思维用到日常调养。',
          color: '#6B7D3A',
        },
        {
          key: '术',
          title: '外治与家庭保健',
          desc: '小儿推拿、艾灸、经络腧穴，偏向可操作的专题能力。',
          color: '#8A6F40',
        },
      ],
      [study.data4, study.data5],
    ),
  },
];

const RINGS: { key: Stage; shortTitle: string; field: string; courseId: Id }[] = [
  { key: '理', shortTitle: '《岐黄入门》', field: 'zjPercent', courseId: 1 },
  { key: '法', shortTitle: '《中医辨证》', field: 'bzPercent', courseId: 4 },
  { key: '方', shortTitle: '《配伍精析》', field: 'fjPercent', courseId: 6 },
  { key: '药', shortTitle: '《本草精析》', field: 'zyPercent', courseId: 5 },
];

export type PowerRing = Progress & { key: Stage; shortTitle: string; value: Id; color: string; courseId: Id };

const ID = ['course_id', 'courseId', 'id'];

/** The figures of one course, else those that stand at the ring's place. */
function powerOf(overview: ReportOverview, courseId: Id, place: number): Progress & { courseId: Id } {
  const all = Array.isArray(overview.dataInfo) ? overview.dataInfo : [];
  const entry = all.find(each => isRecord(each) && same(firstPresent(each, ID, ''), courseId)) ?? all[place];
  if (!isRecord(entry)) return { courseId, study: '0/0', test: '0/0', practice: '0/0' };
  const { study, test, practice } = progressOf(entry);
  return { courseId: firstPresent(entry, ID, courseId), study, test, practice };
}

/** The four stages of the main path. With the path they follow its first courses; the poster has its own, fixed ones. */
export const powerRings = (overview: ReportOverview, study?: StudyReportData): PowerRing[] => {
  const groups = study ? getMainCourseGroups(study) : [];
  return RINGS.map(({ key, shortTitle, field, courseId }, place) => ({
    key,
    shortTitle,
    color: STAGE_COLORS[key],
    value: firstPresent(overview, [field], '未开始'),
    ...powerOf(overview, groups.find(group => group.key === key)?.courses[0]?.id || courseId, place),
  }));
};

/** The number in a percentage; 0 where none has been reached. */
export const getPercentNumber = (value: Id): number =>
  typeof value === 'number' ? value : Number(/\d+/.exec(value)?.[0] ?? 0);

export type StudyingCourse = Progress & {
  id: Id;
  name: string;
  chapterId: Id;
  lastChapter: string;
  chapterTotal: Id;
  examTotal: Id;
  scenTotal: Id;
};

/** Where the academy keeps the courses in progress: a list, a record with one, or the only one itself. */
function getStudyingSource({ studying }: ReportOverview): Fields[] {
  if (Array.isArray(studying)) return listOf(studying);
  if (!isRecord(studying)) return [];
  if (Array.isArray(studying.list)) return listOf(studying.list);
  if (Array.isArray(studying.data) && !studying.course_id && !studying.id) return listOf(studying.data);
  return Object.keys(studying).length ? [studying] : [];
}

function formatStudyingCourse(entry: Fields, place: number): StudyingCourse {
  const held = Array.isArray(entry.data) ? (entry.data[0] ?? {}) : entry.data || entry;
  const inner = isRecord(held) ? held : {};
  const name = firstPresent(inner, ['title', 'course_name', 'courseName', 'name'], `课程${place + 1}`);
  return {
    id: firstPresent(entry, ['id', 'course_id', 'courseId'], firstPresent(inner, ID, '')),
    name: String(firstPresent(entry, ['course_name', 'courseName', 'title', 'name'], name)),
    chapterId: firstPresent(entry, ['chapter_id', 'chapterId'], ''),
    lastChapter: String(firstPresent(entry, ['chapter_name', 'chapterName', 'lastChapter', 'last_chapter'], '')),
    ...progressOf(inner),
  };
}

/** The courses to go on with. One without an id leads nowhere and is left out. */
export const getStudyingCourses = (overview: ReportOverview): StudyingCourse[] =>
  getStudyingSource(overview)
    .map(formatStudyingCourse)
    .filter(({ id }) => id !== '');
