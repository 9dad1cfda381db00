import { circleApi } from '@/services/endpoints';
import { postTalk } from '@/shared/comments/postTalk';
import { circleStaff } from '@/shared/people/roles';

import type { Id } from '@/services/routeTypes';
import type { TalkSource } from '@/shared/comments/talk';
import type { TalkRights } from '@/shared/comments/useTalk';

/** Comments that everybody sees, before one's own (2) and those that wait for an auditor (3). */
export const FEATURED = 1;
const WAITING = 3;

/** How people talk about a post on its own page. Without a `reportType` nothing can be reported. */
export const pageTalk = (topicid: Id, reportType?: number): TalkSource => ({
  ...postTalk(topicid, reportType),
  comments: (tab, page) =>
    tab === FEATURED
      ? [circleApi.commentListN, { ...page, topicid, comment_type: tab, order: 1 }]
      : [circleApi.commentList, { ...page, topicid, comment_type: tab }],
});

/** What somebody with this role in the circle may do to what is said, by tab. */
export const pageRights =
  (user_type?: Id) =>
  (tab: number): TalkRights => ({
    pin: tab === FEATURED && circleStaff(user_type).pins,
    hide: tab === FEATURED && circleStaff(user_type).administers ? 'all' : undefined,
    audit: tab === WAITING,
  });
