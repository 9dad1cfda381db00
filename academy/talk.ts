import type { Discussion } from './discussion';
import type { Learner } from './learner';
import { fail, type Router } from './router';

type Paths = {
  /** Reads a page of comments, each with its first two replies. */
  list: string;
  /** Reads a page of the replies to one comment. */
  replies: string;
  /** Adds a comment, or a reply when a comment or reply is named. */
  comment: string;
};

/** Registers the calls by which people talk about something; `thing` is the field that names it. */
export function talkAbout(router: Router, learner: Learner, discussion: Discussion, thing: string, paths: Paths) {
  router.get(paths.list, ({ fields, page }) => {
    const comments = discussion.of(fields[thing]);
    const own = comments.filter(({ customerid }) => customerid === learner.id).length;
    return {
      comments: page(comments).map(comment => ({ ...comment, replies: comment.replies.slice(0, 2) })),
      comments_num: comments.length,
      count: {
        comments_cn: comments.length,
        replies_count: comments.reduce((sum, { reply_num }) => sum + reply_num, 0),
        all_num: comments.length,
        jx_num: comments.length,
        my_num: own,
        yc_num: 0,
      },
    };
  });

  router.get(paths.replies, ({ fields, page }) => ({
    replies: page(discussion.comment(fields.commentid ?? fields.commentId)?.replies ?? []),
  }));

  router.post(paths.comment, ({ fields }) => {
    const answered = fields.commentid ?? fields.commentId;
    if (!fields.content?.trim()) fail(400, answered ? '请输入回复内容！' : '请输入评论内容！');
    const comment = answered
      ? (discussion.reply(answered, learner, fields.content) ?? fail(404, '这条评论已被删除'))
      : discussion.add(fields[thing], learner, fields.content);
    return { comment };
  });
}
