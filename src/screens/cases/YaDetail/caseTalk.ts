/*
 * Maps what people do in a comment thread to requests about one case. Each function only returns a
 * pair of endpoint and fields; sending it is up to whoever uses the TalkSource.
 */
import { askApi } from '@/services/endpoints';

import type { Id } from '@/services/routeTypes';
import type { TalkSource } from '@/shared/comments/talk';

/** The tab with what an auditor has to judge. */
export const WAITING = 3;

/** How people talk about a case. */
export const caseTalk = (askId: Id): TalkSource => ({
  comments: (tab, page) => [
    tab === WAITING ? askApi.autidList : askApi.askCommentList,
    { askId, ...page, comment_type: tab },
  ],
  replies: (comment, tab, page) => [
    askApi.askReplyList,
    { ...page, commentid: comment.id, newsId: '', comment_type: tab },
  ],
  write: content => [askApi.askComment, { askId, content }],
  // `reply ?? comment` picks the entry being answered: an answer to reply 8 under comment 5 sends
  // commentId 8 and type 2, one to the comment itself sends 5 and type 1.
  answer: (content, { comment, reply }) => [
    askApi.askRreply,
    { askid: askId, content, commentId: (reply ?? comment).id, type: reply ? 2 : 1 },
  ],
  firstAnswerOnTop: true,
  like: ({ comment, reply }, operation) => [
    askApi.askLike,
    { id: (reply ?? comment).id, type: reply ? 3 : 2, operation },
  ],
  pin: ({ comment, reply }) => [askApi.setAskComment, { commentid: (reply ?? comment).id, operate: 2 }],
  audit: ({ comment }, auditStatus) => [
    askApi.askSetComment,
    { operate: 1, type: comment.type, commentid: comment.id, auditStatus, ...(auditStatus === 2 && { reason: '' }) },
  ],
  reportType: 5,
});
