import { circleApi } from '@/services/endpoints';

import type { Id } from '@/services/routeTypes';
import { recordOf, type Call, type TalkSource } from './talk';

/** Lets a waiting comment on a post pass, or refuses it for a reason. */
export const auditComment = (commentid: Id, auditStatus: 1 | 2, reason?: string): Call => [
  circleApi.setTopicComment,
  { commentid, operate: 1, auditStatus, reason },
];

/**
 * How people talk about a post of a circle in the sheet of all its comments, whose tabs are orders.
 * Without a `reportType` nothing can be reported.
 */
export const postTalk = (topicid: Id, reportType?: number): TalkSource => ({
  comments: (order, page) => [circleApi.commentList, { ...page, topicid, comment_type: 1, order }],
  replies: (comment, _, page) => [circleApi.repliesList, { ...page, commentid: comment.id }],
  write: content => [circleApi.comment, { topicid, content, type: 1 }],
  newOnTop: true,
  answer: (content, to) => [circleApi.comment, { topicid, content, type: 1, commentid: recordOf(to).id }],
  like: (to, operation) => [circleApi.like, { id: recordOf(to).id, type: 1, operation }],
  pin: to => [circleApi.setTopicComment, { commentid: recordOf(to).id, operate: 2 }],
  hide: to => [circleApi.setTopicComment, { commentid: recordOf(to).id, operate: 1, auditStatus: 2 }],
  audit: (to, auditStatus, reason) => auditComment(recordOf(to).id, auditStatus, reason),
  reportType,
  reportsInSheet: true,
});
