import { type Academy, type Call, fail } from './academy';
import { type Comment, type Discussion, isShown, repliesFor, showComment, showReply } from './discussion';
import { like } from './marks';
import { ASSISTANT, AUDITOR, PROFESSOR } from './people';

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
  /** Reads the comments that wait or were refused, where that is a call of its own. */
  waiting?: string;
  /** Reads those that everybody sees, where that is a call of its own; `comment_type` 3 are then the ones that wait. */
  featured?: string;
  /** Ends a call about a thing that its viewer may not read. */
  guard?: (thing: number, call: Call) => void;
};

/**
 * Registers the calls by which people talk about something; `thing` is the field that names it. A comment or reply that
 * is answered or judged is named by `commentid`, in older calls by `commentId`.
 */
export function talkAbout(academy: Academy, discussion: Discussion, thing: string, paths: Paths) {
  const named = ({ number }: Call) => number('commentid') || number('commentId');
  const guard = (call: Call) => paths.guard?.(discussion.about(named(call)) ?? call.number(thing), call);

  const pageOf = (tab?: number) => (call: Call) => {
    guard(call);
    const all = discussion.of(call.number(thing));
    const shown = all.filter(isShown);
    const own = all.filter(({ writer }) => call.signedIn && writer.id === call.viewer.id);
    const isHidden = (comment: Comment) =>
      paths.waiting ? !isShown(comment) : paths.featured ? comment.waits : !comment.ispublish;
    // Those that wait come first.
    const hidden = call.role
      ? all.filter(isHidden).sort((a, b) => Number(Boolean(b.waits)) - Number(Boolean(a.waits)))
      : [];
    const comments = [shown, own, hidden][(tab ?? (call.number('comment_type') || 1)) - 1] ?? shown;
    // The first order has pinned comments on top, the second one goes by time alone.
    const isByTime = call.number('sort') === 2;
    const sorted = isByTime ? comments.toSorted((a, b) => b.add_time.localeCompare(a.add_time)) : comments;
    return {
      comments: call.page(sorted).map(comment => showComment(call, comment)),
      comments_num: shown.length,
      count: {
        comments_cn: shown.length,
        replies_count: shown.reduce((sum, { replies }) => sum + replies.filter(isShown).length, 0),
        all_num: shown.length,
        jx_num: shown.length,
        my_num: own.length,
        yc_num: hidden.length,
      },
      // What the reader may do, where the page itself doesn't tell.
      data: { user_type: call.role },
    };
  };
  academy.get(paths.list, pageOf());
  if (paths.waiting) academy.get(paths.waiting, pageOf(3));
  if (paths.featured) academy.get(paths.featured, pageOf(1));

  academy.get(paths.replies, call => {
    guard(call);
    return { replies: call.page(repliesFor(call, discussion.comment(named(call))?.replies)).map(showReply) };
  });

  const write = (call: Call) => {
    guard(call);
    const answered = named(call);
    const content = call.text('content', answered ? '请输入回复内容！' : '请输入评论内容！');
    if (answered) {
      const reply = discussion.reply(answered, call.viewer, content) ?? fail(404, '这条评论已被删除');
      const shown = showReply(reply);
      return { comment: shown, reply: shown };
    }
    if (!discussion.known(call.number(thing))) fail(404, '内容已被删除');
    return { comment: showComment(call, discussion.add(call.number(thing), call.viewer, content)) };
  };
  academy.post(paths.comment, write);
  if (paths.reply) academy.post(paths.reply, write);

  if (!paths.moderate) return;
  academy.only(ASSISTANT, AUDITOR, PROFESSOR).post(paths.moderate, call => {
    const said = discussion.find(named(call)) ?? fail(404, '这条评论已被删除');
    const passes = call.number('auditStatus') === 1;
    const pins = call.number('operate') === 2;
    // Where there is a list of what is hidden, each of it can be judged once more.
    if (said.waits || call.number('operate') === 4 || (paths.waiting && !pins))
      discussion.judge(said, passes, call.text('reason'));
    else if (pins) said.is_top = said.is_top ? 0 : 1;
    else said.ispublish = Number(passes || !said.ispublish);
    return null;
  });
}

/** Likes a comment or a reply (`operation` 1), or takes that back (2). */
export const likeSaid = (discussion: Discussion, call: Call) => like(discussion.find(call.number('id')), call);
