import { isNull, isOne, plainRows, same } from '@/base/text';

import { isSet, type CourseRecord } from './records';

import type { CourseRow } from '@/shared/studyPath/path';

/** What the academy says of the learner's way through a course; numbers may arrive as text. */
export type SummaryRecord = Record<string, unknown>;

/** The steps of the way, each from a share of the course on, in per cent. */
export const STAGES = [
  {
    from: 0,
    title: '启程学习者',
    text: (course: string) =>
      `您已经开启《${course}》的学习。刚开始不用追求快，先把节奏建立起来，每完成一节，都是在为后面的理解铺路。`,
  },
  {
    from: 30,
    title: '认真打基础',
    text: (course: string) =>
      `您已经在《${course}》里打下了基础。这个阶段最容易感觉内容变多，但只要继续推进，后面的理解会越来越顺。`,
  },
  {
    from: 60,
    title: '稳步进阶者',
    text: (course: string) =>
      `您在《${course}》里已经建立起比较清晰的学习脉络。接下来适合边学边练，把前面学到的知识慢慢串起来。`,
  },
  {
    from: 90,
    title: '即将通关',
    text: (course: string) =>
      `您已经走到《${course}》的最后冲刺阶段了。现在最重要的是稳住节奏，把剩下的内容补齐，给这段学习一个完整的收尾。`,
  },
  {
    from: 100,
    title: '课程完成者',
    text: (course: string) =>
      `恭喜您完成《${course}》的学习。能把一套课程坚持走完，本身就是很了不起的积累，接下来可以通过复习和练习，把知识真正沉淀成自己的判断力。`,
  },
];

/** The highest step that a rate reaches. */
export const stageOf = (rate: number): number =>
  Math.max(
    STAGES.findLastIndex(({ from }) => rate >= from),
    0,
  );

type Fields = Record<string, unknown>;

/** The first field that says something; 0 does. */
const first = (record: Fields, names: string[]) => names.map(name => record[name]).find(value => !isNull(value));

/** The learner's figures, each from the summary where that tells it, else from the course itself. */
export function summaryOf(course: CourseRecord, summary: SummaryRecord = {}) {
  const told = (name: string, ...ofCourse: string[]) =>
    Math.max(Number(first(summary, [name]) ?? first(course, ofCourse)) || 0, 0);
  const { chapter_list = [], study_chapter_id } = course;

  const chapterTotal =
    told('zjChapter', 'chapter_total', 'chapterTotal', 'chapter_nums', 'chapterNums', 'categorie_num') ||
    chapter_list.length;
  // Who has left off at a chapter has come at least so far.
  const hasBegun = isSet(study_chapter_id) && chapter_list.length > 0;
  const reached = hasBegun ? Math.max(chapter_list.findIndex(({ id }) => same(id, study_chapter_id)) + 1, 1) : 0;
  const learned =
    told('zjLearNums', 'chapter_learned', 'chapterLearned', 'learNums', 'learnNums', 'studyNums', 'lear_nums') ||
    reached;
  const chapterLearned = chapterTotal > 0 ? Math.min(learned, chapterTotal) : learned;
  const share = chapterTotal > 0 ? Math.floor((chapterLearned / chapterTotal) * 100) : 0;
  const completionRate = Math.min(told('completionRate', 'completion_rate', 'completionRate') || share, 100);

  const sceneTotal = told('scenTotalNums', 'scene_total', 'sceneTotal', 'scenTotalNums', 'scen_total_nums');
  const sceneFinished = told(
    'scenNums',
    'scene_finished',
    'sceneFinished',
    'scendoNums',
    'sceneDoNums',
    'scenDoNums',
    'scendo_nums',
  );
  const courseName = String(
    first(summary, ['course_name', 'courseName']) ?? first(course, ['name', 'title']) ?? '这套课程',
  );
  return {
    chapterTotal,
    chapterLearned,
    examTotal: told('examTotalNums', 'exam_total', 'examTotal'),
    examFinished: told('examNums', 'exam_finished', 'examFinished', 'examNums', 'exam_nums'),
    sceneTotal,
    sceneFinished,
    hasScenes: sceneTotal > 0 || sceneFinished > 0 || isOne(course.txtchuck),
    studyHours: told('totalStudyHours'),
    completionRate,
    title: STAGES[stageOf(completionRate)].title,
    /** The academy's own words, else some that suit the rate. */
    text: String(first(summary, ['mem']) ?? STAGES[stageOf(completionRate)].text(courseName)),
    courses: plainRows(summary.course_list) as CourseRow[],
  };
}

export type Summary = ReturnType<typeof summaryOf>;
