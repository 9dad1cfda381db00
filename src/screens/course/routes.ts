import type { Id, Route, Routes } from '@/services/routeTypes';

/** `tabs_id` is the tab shown first: 2 chapters, 6 trial booking. `cid` is for the server; `is_buy` is not read. */
type Course = { id: Id; cid?: Id; chapter_id?: Id; tabs_id?: Id; is_buy?: Id };

export type CourseParams = {
  CourseDetailAli: Course;
  /** The same screen under its older name. */
  CourseDetail: Course;
  CourseCommentAudit: undefined;
  /** A practice scene with the adviser. */
  AIPage: { unit_id?: Id } | undefined;
};

const course: Route<Course> = {
  screen: () => import('./CourseDetailAli/CourseDetailAli'),
  of: ['id', 'chapter_id', 'tabs_id'],
};

export const courseRoutes: Routes<CourseParams> = {
  CourseDetailAli: course,
  CourseDetail: course,
  CourseCommentAudit: { screen: () => import('./CourseCommentAudit/CourseCommentAudit') },
  AIPage: { screen: () => import('./AIPage/AIPage'), slide: true },
};
