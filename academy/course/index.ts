import type { Area } from '../shared/academy';
import { chapterTalk } from './chapterTalk';
import { practice } from './practice';
import { study } from './study';

/** Courses with their chapters, and what belongs to a chapter. */
export const course: Area = academy => {
  chapterTalk(academy);
  practice(academy);
  study(academy);
};
