import { isOne, isRecord } from '@/base/text';

import type { Id } from '@/services/routeTypes';

/** A record of the academy's in which one thing may stand under several names. */
export type Fields = Record<string, unknown>;

export const listOf = (value: unknown): Fields[] => (Array.isArray(value) ? value.filter(isRecord) : []);

const isThere = (value: unknown) => value !== undefined && value !== null && value !== '';

/** The first of the named fields that is there; 0 is. */
export function firstPresent(record: Fields | undefined, names: string[], otherwise: string | number = 0) {
  const value = names.map(name => record?.[name]).find(isThere);
  return typeof value === 'string' || typeof value === 'number' ? value : otherwise;
}

const COUNTS = {
  chapters: ['chapterTotal', 'chapterNums', 'chapter_nums'],
  learned: ['learNums', 'learnNums', 'studyNums', 'lear_nums'],
  tests: ['examTotal', 'exam_total'],
  tested: ['examNums', 'exam_nums'],
  scenes: ['scenTotal', 'scenTotalNums', 'scen_total_nums'],
  practised: ['scendoNums', 'sceneDoNums', 'scenDoNums', 'scendo_nums'],
};

/** What was done of what there is, "3/12", for the three ways to learn. */
export type Progress = { study: string; test: string; practice: string };

/** The academy counts a course's chapters under one name in the path, and under another everywhere else. */
export function progressOf(record: Fields, inPath = false) {
  const names = inPath
    ? { ...COUNTS, chapters: ['chapterNums', 'chapter_nums', 'chapterTotal'], scenes: COUNTS.scenes.slice(1) }
    : COUNTS;
  const count = (name: keyof typeof COUNTS) => firstPresent(record, names[name]);
  const totals = { chapterTotal: count('chapters'), examTotal: count('tests'), scenTotal: count('scenes') };
  return {
    ...totals,
    study: `${count('learned')}/${totals.chapterTotal}`,
    test: `${count('tested')}/${totals.examTotal}`,
    practice: `${count('practised')}/${totals.scenTotal}`,
  };
}

export function parseMetaValue(text: string | undefined): { done: number; total: number } {
  const [done, total] = (text || '0/0').split('/').map(part => Number(part) || 0);
  return { done, total: total ?? 0 };
}

/** How much of it is done, from 0 to 1. */
export function fractionOf(text: string | undefined): number {
  const { done, total } = parseMetaValue(text);
  return total > 0 ? Math.min(Math.max(done / total, 0), 1) : 0;
}

export type ReportCourse = Progress & {
  id: Id;
  name: string;
  /** Whether it was bought, in the academy's words or ours. */
  status: string;
  examTotal: Id;
  isbuy: Id;
};

/** "已购买", "未购买", or what the academy says in words of its own. */
export function getBuyStatus(flag: Id | undefined): string {
  if (!isThere(flag)) return '未购买';
  if (typeof flag === 'string' && Number.isNaN(Number(flag))) return flag;
  return isOne(Number(flag)) ? '已购买' : '未购买';
}

/** A course of the learning path, at its place in the list. */
export function readCourse(entry: Fields, place: number): ReportCourse {
  const isbuy = firstPresent(entry, ['isbuy', 'is_buy', 'isBuy']);
  const { study, test, practice, examTotal } = progressOf(entry, true);
  return {
    id: firstPresent(entry, ['course_id', 'courseId', 'id'], ''),
    name: String(firstPresent(entry, ['title', 'course_name', 'courseName', 'name'], `课程${place + 1}`)),
    status: getBuyStatus(isbuy),
    study,
    test,
    practice,
    examTotal,
    isbuy,
  };
}

/** Whether a course has any of something: the academy sends a 0 where there is none. */
export const hasAny = (total: Id): boolean => Number(total) !== 0;
