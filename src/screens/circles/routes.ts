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
  topicitem: { screen: () => import('./topicitem/topicitem') },
  topicitem2: { screen: () => import('./topicitem2/topicitem2'), of: [] },
  qlabelitem: { screen: () => import('./qlabelitem/qlabelitem') },
};

export const circlesTabs: { Teacher?: LoadScreen; topicitem2?: LoadScreen } = {
  Teacher: () => import('./Teacher/Teacher'),
  topicitem2: () => import('./topicitem2/topicitem2'),
};
