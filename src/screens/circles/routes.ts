import type { Id, LoadScreen, Routes, TabParams } from '@/services/routeTypes';

export type CirclesParams = {
  /** The posts of one circle. */
  topicitem: { id: Id };
  /** The posts of all circles: a tab, and a screen of its own. */
  topicitem2: TabParams;
  /** The posts with one label, in one circle when `tid` is given. */
  qlabelitem: { id: Id; tid?: Id };
};

export const circlesRoutes: Routes<CirclesParams> = {
  topicitem: {},
  topicitem2: {},
  qlabelitem: {},
};

export const circlesTabs: { Teacher?: LoadScreen; topicitem2?: LoadScreen } = {};
