import { CONST } from '@/base/CONST';
import { same } from '@/base/text';
import { webAddress } from '@/platform/webAddress';

import type { Id, RouteParams } from '@/services/routeTypes';

/** A course that a card opens. Its ids go by several names. */
export type CardCourse = { id?: Id; name?: string; img?: string; exchange_url?: string };

const COURSE_IDS = ['course_id', 'courseId', 'course_no', 'courseNo', 'courseid', 'id'];
const CHAPTER_IDS = ['chapter_id', 'chapterId', 'chapter_no', 'chapterNo', 'chapterid', 'cid'];

/** The first name that is there decides, also with 0 or an empty text. */
const idOf = (course: Record<string, unknown>, names: string[]): Id =>
  (names.map(name => course[name]).find(id => id != null) as Id | undefined) ?? '';

export const getCourseId = (course: CardCourse) => idOf(course, COURSE_IDS);
export const getChapterId = (course: CardCourse) => idOf(course, CHAPTER_IDS);

/** A web page of the academy's may go by its path alone. */
export function normalizeUrl(address?: string): string {
  const trimmed = String(address ?? '').trim();
  return trimmed && (webAddress(trimmed) ?? CONST.global.wapurl + trimmed);
}

type Way =
  | { to: 'course'; params: RouteParams['CourseDetailAli'] }
  | { to: 'page'; params: RouteParams['ws'] }
  /** The consultant has to confirm it. */
  | { to: 'consultant' }
  | undefined;

const CHAPTERS_TAB = 2;

/** Where a course is studied; nowhere when the academy names no place. */
export function wayTo(course: CardCourse): Way {
  const id = getCourseId(course);
  if (id !== '') {
    if (Number(id) === 0) return { to: 'consultant' };
    const chapter = getChapterId(course);
    const cid = chapter === '' || same(chapter, 0) ? {} : { cid: chapter };
    return { to: 'course', params: { id, tabs_id: CHAPTERS_TAB, is_buy: 1, ...cid } };
  }
  const url = normalizeUrl(course.exchange_url);
  return url ? { to: 'page', params: { url, name: course.name || '课程学习' } } : undefined;
}
