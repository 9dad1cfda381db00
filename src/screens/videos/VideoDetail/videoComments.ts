import { mediaApi } from '@/services/endpoints';
import { recordOf, type TalkSource, type Target } from '@/shared/comments/talk';

import type { Id } from '@/services/routeTypes';

const COMMENT = 1;
const REPLY = 2;
const PIN = 2;

const kindOf = ({ reply }: Target) => (reply ? REPLY : COMMENT);

/** How people talk about a video on its own page. The tabs are the orders of the comments. */
export const videoComments = (videoId: Id): TalkSource => ({
  comments: (sort, page) => [mediaApi.commentList, { videoId, ...page, sort }],
  replies: (comment, _, page) => [
    mediaApi.replyList_video,
    { ...page, commentid: comment.id, newsId: '', comment_type: 1 },
  ],
  write: content => [mediaApi.comment, { videoId, content }],
  answer: (content, to) => [mediaApi.reply, { videoId, content, commentId: recordOf(to).id, type: kindOf(to) }],
  firstAnswerOnTop: true,
  // 1 is the video itself.
  like: (to, operation) => [mediaApi.like, { id: recordOf(to).id, type: kindOf(to) + 1, operation }],
  pin: to => [mediaApi.setComment, { commentid: recordOf(to).id, operate: PIN, type: kindOf(to) }],
});
