import { same } from '@/base/text';
import { CASES, TEACHERS } from '@/shared/posts/post';

import type { Id } from '@/services/routeTypes';

/** The academy's numbers for what is reported: a post of the circle `tid`, or what was said about it. */
export function reportTypes(tid?: Id): { post: number; comment: number } {
  if (same(tid, TEACHERS)) return { post: 7, comment: 2 };
  if (same(tid, CASES)) return { post: 8, comment: 6 };
  return { post: 9, comment: 3 };
}
