/*
 * Turns loosely typed answers of the academy into questions and recommended courses. Questions
 * without a usable id, dimension or options are left out, while course rows are kept even where
 * numbers are missing.
 */
import { isRecord, plainRows, textOf, wholeNumber } from '@/base/text';
import { getDimensionName } from './dimensions';

export type AssessOption = {
  /** "A" */
  label: string;
  content: string;
  score: number;
};

export type AssessQuestion = {
  id: number;
  /** From 1 to 5. */
  dimensionType: number;
  dimensionName: string;
  dimensionDescription: string;
  content: string;
  explanation: string;
  options: AssessOption[];
};

/**
 * "20" gives 20; undefined, null or text that is no number gives 0, which the last filter of
 * readQuestions rejects for an id or a dimension. A score of 0 is let through.
 */
const figure = (value: unknown): number => Number(value) || 0;

/** The questions that can be asked. */
export const readQuestions = (rows: unknown[]): AssessQuestion[] =>
  rows
    .filter(isRecord)
    .map(row => ({
      id: figure(row.id),
      dimensionType: figure(row.dimension_type),
      dimensionName: getDimensionName(row),
      dimensionDescription: textOf(row.dimension_description),
      content: textOf(row.content),
      explanation: textOf(row.explanation),
      options: plainRows(row.options).map(({ label, content, score }) => ({
        label: textOf(label),
        content: textOf(content),
        score: figure(score),
      })),
    }))
    .filter(({ id, dimensionType, options }) => id > 0 && dimensionType > 0 && options.length > 0);

export type DimensionCourse = {
  name: string;
  percent: number;
  learnedChapters: number;
  totalChapters: number;
  /** 1 必学, 2 进阶, 3 选修; anything else says nothing. */
  recommendLevel: number;
};

/**
 * Keyed by dimension number; a dimension without courses has no entry, so a lookup can yield
 * undefined despite the type.
 */
export type Courses = Record<number, DimensionCourse[]>;

/** The courses that the academy recommends for each dimension. */
export function readCourses(data: unknown): Courses {
  const courses: Courses = {};
  for (const row of plainRows(data)) {
    // The first row of a dimension creates its list. A row with no readable dim_type is filed
    // under 0 rather than dropped.
    (courses[figure(row.dim_type)] ??= []).push({
      name: textOf(row.course_name),
      percent: figure(row.percent),
      learnedChapters: wholeNumber(row.learned_chapters),
      totalChapters: wholeNumber(row.total_chapters),
      recommendLevel: figure(row.recommend_level),
    });
  }
  return courses;
}
