import type { Id, Routes } from '@/services/routeTypes';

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

export const courseRoutes: Routes<CourseParams> = {
  CourseDetailAli: { screen: () => import('./CourseDetailAli/CourseDetailAli') },
  CourseDetail: { screen: () => import('./CourseDetailAli/CourseDetailAli') },
  CourseCommentAudit: {},
  AIPage: { slide: true },
};
