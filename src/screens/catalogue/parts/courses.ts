import type { Id } from '@/services/routeTypes';

/** A course in the catalogue. */
export type CourseCard = {
  id: Id;
  name?: string;
  /** An upright cover, and one that is twice as wide as high. */
  img?: string;
  app_img?: string;
  /** Plays in units of ten thousand. */
  view_num?: Id;
  is_buy?: Id;
  /** What it is about, in a line. */
  mem?: string;
};

export type CourseGroup = { name?: string; courses?: CourseCard[] };

/** "播放量2.5万+次" */
export const playCount = (plays: Id | undefined): string =>
  `播放量${Number(plays) > 0 ? `${Number(plays)}万+` : '0'}次`;
