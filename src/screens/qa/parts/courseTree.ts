import { rowsOf, same } from '@/base/text';

import type { Id } from '@/services/routeTypes';

/** The courses that questions belong to, each with its chapters. */
export type CourseTree = { id: Id; name?: string; children?: { id: Id; name?: string }[] }[];

/** A course and one of its chapters in one line; nothing when the tree does not hold them. */
export function chapterTitle(tree: CourseTree, courseId: unknown, chapterId: unknown): string {
  const course = tree.find(({ id }) => same(id, courseId));
  const chapter = rowsOf(course?.children).find(({ id }) => same(id, chapterId));
  return course && chapter ? `${course.name ?? ''}-${chapter.name ?? ''}` : '';
}
