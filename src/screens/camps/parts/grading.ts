import type { Id } from '@/services/routeTypes';

/** A written answer in a paper. */
export type Essay = {
  id: Id;
  question?: string;
  content?: string;
  /** Full marks. */
  question_score?: Id;
};

/** What is being given for it. The points are as they were typed. */
export type Grade = { points: string; remark: string };

/** Whether that can be given for a question of so many points. */
export const isScore = (points: string, full: Id | undefined): boolean =>
  points.trim() !== '' && Number(points) >= 0 && Number(points) <= Number(full);
