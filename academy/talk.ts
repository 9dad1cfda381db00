import { type Discussion, like } from './discussion';
import type { Learner } from './learner';
import { fail, type Router } from './router';

type Paths = {
  /** Reads a page of comments, each with its first two replies. `comment_type` 2 are one's own, 3 the hidden ones. */
  list: string;
  /** Reads a page of the replies to one comment. */
  replies: string;
  /** Adds a comment, or a reply when a comment or reply is named. */
  comment: string;
  /** Adds a reply, where that is a call of its own. */
  reply?: string;
  /** Pins (`operate` 2), hides and shows (1), lets pass or refuses (`auditStatus` 1 and 2). */
  moderate?: string;
  /** Reads the comments that wait, where that is a call of its own. */
  waiting?: string;
  /** Reads those that everybody sees, where that is a call of its own; `comment_type` 3 are then the ones that wait. */
  featured?: string;
};

/** Registers the calls by which people talk about something; `thing` is the field that names it. */
export function talkAbout(router: Router, learner: Learner, discussion: Discussion, thing: string, paths: Paths) {
  const pageOf =
    (tab?: number) =>
    ({ fields, number, page, signedIn }: Parameters<Parameters<Router['get']>[1]>[0]) => {
      const all = discussion.of(fields[thing]);
      const shown = discussion.shown(fields[thing]);
      const own = all.filter(({ customerid }) => signedIn && customerid === learner.id);
      const hidden =
        paths.waiting || paths.featured ? discussion.waiting(fields[thing]) : all.filter(({ ispublish }) => !ispublish);
      const comments = [shown, own, hidden][(tab ?? (number('comment_type') || 1)) - 1] ?? shown;
      return {
        comments: page(comments).map(comment => ({ ...comment, replies: comment.replies.slice(0, 2) })),
        comments_num: shown.length,
        count: {
          comments_cn: shown.length,
          replies_count: shown.reduce((sum, { reply_num }) => sum + reply_num, 0),
          all_num: shown.length,
          jx_num: shown.length,
          my_num: own.length,
          yc_num: hidden.length,
        },
      };
    };
  router.get(paths.list, pageOf());
  if (paths.waiting) router.get(paths.waiting, pageOf(3));
  if (paths.featured) router.get(paths.featured, pageOf(1));

  router.get(paths.replies, ({ fields, page }) => ({
    replies: page(discussion.comment(fields.commentid ?? fields.commentId)?.replies ?? []),
  }));

  const write = ({ fields }: { fields: Record<string, any> }) => {
    const answered = fields.commentid ?? fields.commentId;
    if (!fields.content?.trim()) fail(400, answered ? '请输入回复内容！' : '请输入评论内容！');
    if (!answered && !discussion.known(fields[thing])) fail(404, '内容已被删除');
    const comment = answered
      ? (discussion.reply(answered, learner, fields.content) ?? fail(404, '这条评论已被删除'))
      : discussion.add(fields[thing], learner, fields.content);
    return { comment };
  };
  router.post(paths.comment, write);
  if (paths.reply) router.post(paths.reply, write);

  if (!paths.moderate) return;
  router.post(paths.moderate, ({ fields, number }) => {
    const entry = discussion.find(fields.commentid ?? fields.commentId) ?? fail(404, '这条评论已被删除');
    const { waits } = entry;
    entry.waits = false;
    if (waits) entry.ispublish = Number(number('auditStatus') === 1);
    else if (number('operate') === 2) entry.is_top = entry.is_top ? 0 : 1;
    else if (number('operate') === 4) entry.ispublish = Number(number('auditStatus') === 1);
    else entry.ispublish = number('auditStatus') === 1 || !entry.ispublish ? 1 : 0;
    return null;
  });
}

/** Likes a comment or a reply (`operation` 1), or takes that back (2). */
export const likeSaid = (discussion: Discussion, { id, operation }: Record<string, any>) =>
  like(discussion.find(id), Number(operation) === 1);
