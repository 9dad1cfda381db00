import { mediaApi } from '@/services/endpoints';
import { recordOf, type TalkSource, type Target } from '@/shared/comments/talk';

import type { Id } from '@/services/routeTypes';

const COMMENT = 1;
const REPLY = 2;
const [REMOVE, PIN] = [1, 2];

/** The only order in which a pager shows them. */
const ORDER = 1;

const kindOf = ({ reply }: Target) => (reply ? REPLY : COMMENT);

/** How people talk about a short video in the pagers. */
export const videoTalk = (videoId: Id): TalkSource => ({
  comments: (_, page) => [mediaApi.commentListx, { ...page, videoId, order: ORDER }],
  replies: (comment, _, page) => [mediaApi.repliesList, { ...page, commentid: comment.id }],
  write: content => [mediaApi.comment, { videoId, content, type: COMMENT }],
  answer: (content, to) => [mediaApi.replyx, { content, type: kindOf(to), commentId: recordOf(to).id }],
  answerField: 'reply',
  // 1 is the video itself.
  like: (to, operation) => [mediaApi.like, { id: recordOf(to).id, type: kindOf(to) + 1, operation }],
  pin: to => [mediaApi.setCommentx, { commentId: recordOf(to).id, operate: PIN, type: kindOf(to) }],
  remove: to => [mediaApi.setCommentx, { commentId: recordOf(to).id, operate: REMOVE, type: kindOf(to) }],
  reportType: 1,
});
