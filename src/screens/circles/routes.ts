import type { PostChange } from '@/services/events';
import type { Id, Label, LoadScreen, Routes, TabParams } from '@/services/routeTypes';

export type CirclesParams = {
  /** The posts of one circle. */
  topicitem: { id: Id };
  /** The posts of all circles: a tab, and a screen of its own. */
  topicitem2: TabParams;
  /** The posts with one label, in one circle when `tid` is given. */
  qlabelitem: { id: Id; tid?: Id };
  /** A circle post. */
  SocialDetail: { id: Id; name?: string };
  /** A post's case, an article at `url`. */
  ConsiliaWeb: { id: Id; url?: string };
  /** Writing a post for the circle `id`, or changing the post `topicid`. */
  topicnotes: { id: Id; is_note?: 0 | 1; topicid?: Id; refresh?: (change: PostChange) => void };
  /** The same for a teacher's post. */
  tosay: { topicid?: Id; refresh?: (change: PostChange) => void } | undefined;
  /** Choosing a post's labels. */
  addlabel: { topicid?: Id; label_list?: Label[]; refresh?: (change: PostChange) => void };
  /** The message board. */
  Leavemsg: undefined;
  /** Writing on the message board, which is the circle `id`. */
  AddLiuyanban: { id: Id; is_note?: 0 | 1; refresh?: () => void };
};

export const circlesRoutes: Routes<CirclesParams> = {
  topicitem: { screen: () => import('./topicitem/topicitem') },
  topicitem2: { screen: () => import('./topicitem2/topicitem2'), of: [] },
  qlabelitem: { screen: () => import('./qlabelitem/qlabelitem') },
  SocialDetail: { screen: () => import('./SocialDetail/SocialDetail'), slide: true },
  ConsiliaWeb: { screen: () => import('./ConsiliaWeb') },
  topicnotes: { screen: () => import('./topicnotes/topicnotes') },
  tosay: { screen: () => import('./tosay/tosay') },
  addlabel: { screen: () => import('./addlabel') },
  Leavemsg: { screen: () => import('./Leavemsg/Leavemsg') },
  AddLiuyanban: { screen: () => import('./AddLiuyanban') },
};

export const circlesTabs: { Teacher: LoadScreen; topicitem2: LoadScreen } = {
  Teacher: () => import('./Teacher/Teacher'),
  topicitem2: () => import('./topicitem2/topicitem2'),
};
