import { firstSet, same } from '@/base/text';
import { STAGE_COLORS } from './palette';

import type { Id } from '@/services/routeTypes';

/** A course of the study path. */
export type CourseRow = Record<string, any> & { id: Id; is_buy?: Id };

/** Names of a picture's field in older records. */
export const OLD_PICTURES = ['image', 'cover_img', 'cover', 'pic', 'picture'];

export const coursePicture = (course: CourseRow | undefined): string =>
  firstSet(course, ['app_img', 'course_img', 'img', ...OLD_PICTURES]) ?? '';

export const courseTitle = (course: CourseRow | undefined, otherwise: string): string =>
  firstSet(course, ['name', 'course_name']) ?? otherwise;

// `ids` are the academy's own courses, `course` what the stage shows until one is there.
const STAGES = [
  { key: '理', ids: [1], course: '岐黄入门', color: STAGE_COLORS.理 },
  { key: '法', ids: [3], course: '中医辨证', color: STAGE_COLORS.法 },
  { key: '方', ids: [6], course: '配伍精析', color: STAGE_COLORS.方 },
  { key: '药', ids: [5, 7], course: '本草精析', color: STAGE_COLORS.药 },
] as const;

type Stage = (typeof STAGES)[number];

export type StageTexts = Record<Stage['key'], [title: string, text: string]>;

/** `joined` goes on with the stage of the line before. */
type Line = { stage: Stage; step: number; courses: CourseRow[]; joined: boolean };

export const findCourse = (courses: CourseRow[], id: number) => courses.find(course => same(Number(course.id), id));

/** One line for each stage that has a course, or for each one; the herbs have one for each of their two courses. */
export const pathLines = (courses: CourseRow[], whole = false): Line[] =>
  STAGES.flatMap((stage, i) => {
    const found = stage.ids.flatMap(id => findCourse(courses, id) ?? []);
    if (found.length === 0 && !whole) return [];
    if (found.length < 2) return [{ stage, step: i + 1, courses: found, joined: false }];
    return found.map((course, j) => ({ stage, step: i + 1, courses: [course], joined: j > 0 }));
  });
