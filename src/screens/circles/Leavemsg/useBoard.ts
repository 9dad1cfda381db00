/*
 * Keeps the message board's data: the paged messages, the comments of each, the viewer, and the
 * actions that change them. Messages arrive by page without their comments, which are then read
 * message by message and patched into the rows. Until that is done a message has `waits` set, and
 * `inTurn` holds back those behind it. Changes go through `list.patch` by message id, so they find
 * their row even when the list has moved on meanwhile.
 */
import { useState } from 'react';

import { CONST } from '@/base/CONST';
import { rowsOf, same, wholeNumber } from '@/base/text';
import { circleApi } from '@/services/endpoints';
import { useAppEvent } from '@/services/events';
import { gate, getFetch, isOk } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { usePagedList } from '@/services/usePagedList';
import { postTalk } from '@/shared/comments/postTalk';
import { changeComments, type TalkChange } from '@/shared/comments/talk';
import { useCommentBox } from '@/shared/comments/useCommentBox';
import { likePost } from '@/shared/posts/actions';
import { afterChange } from '@/shared/posts/changes';
import { readPost } from '@/shared/posts/post';
import { useModeration } from '../parts/moderation/useModeration';

import type { Id } from '@/services/routeTypes';
import type { CommentRecord } from '@/shared/comments/records';
import type { LikeHead, TopicRecord } from '@/shared/posts/post';

/** What somebody wrote to the professors. */
export type Message = TopicRecord & {
  /** The first comments, each with its first replies. */
  commentslist: CommentRecord[];
  /** All who like it have been asked for. */
  allhead: boolean;
  /** Its comments are still on their way. */
  waits: boolean;
};

/** The viewer, as every page tells. */
type User = { type?: Id; is_white?: Id; head?: string };
/**
 * Both fields may be missing, and are then taken as no messages and an empty viewer.
 */
type Page = { list?: TopicRecord[]; user?: User };
type Comments = { comments?: CommentRecord[]; count?: { comments_cn?: Id; replies_count?: Id } };

/** What was said to it before stays until it is read anew. */
const asArrived = (post: TopicRecord, before?: Message): Message => ({
  ...readPost(post),
  isshow: false,
  allhead: false,
  showPopover: false,
  waits: before?.waits ?? true,
  commentslist: before?.commentslist ?? [],
  comment_num: before?.comment_num ?? 0,
  replies_count: before?.replies_count ?? 0,
});

/** The comments of one message would push the next one away, which therefore waits for them. */
function inTurn(rows: Message[]): Message[] {
  // For example, with `waits` of false, true, true the index is 1 and the first two rows are
  // shown: the waiting message itself is seen, those behind it are not. With nobody waiting the
  // index is -1 and all rows pass.
  const waiting = rows.findIndex(({ waits }) => waits);
  return waiting < 0 ? rows : rows.slice(0, waiting + 1);
}

/** The page number that stands for everybody who likes a post. */
const EVERYBODY = 28;

/** The messages to the professors, and what people do to them. */
export function useBoard() {
  // Empty until the first page has come, so its fields must be read as possibly missing.
  const [user, setUser] = useState<User>({});
  // Guards liking and asking for heads. The keys carry the action and the message id, so that one
  // message does not hold up another.
  const once = useBusy();

  // Reads the first ten comments of a message. `waits` is cleared after the reply's check and
  // apart from it, so a reply that is not ok still lets the next message appear.
  const readComments = (id: Id) => {
    const [url, fields] = postTalk(id).comments(1, { pageNo: 1, pageSize: 10 });
    getFetch<Comments>(url, fields, reply => {
      if (!isOk(reply)) return;
      const { comments = [], count = {} } = reply.data ?? {};
      list.patch(id, now => ({
        comment_num: wholeNumber(count.comments_cn),
        replies_count: wholeNumber(count.replies_count),
        commentslist: comments.length ? comments : now.commentslist,
      }));
    }).then(() => list.patch(id, { waits: false }));
  };

  const known = (postId: Id): Message | undefined => list.rows.find(({ id }) => same(id, postId));
  const list = usePagedList<Message>({
    url: circleApi.getTeacherWords,
    // A message that is already on the board keeps its comments, counts and `waits`. Without this
    // a reload would set it waiting again, and the board would shrink to its first row until the
    // comments were back.
    toRow: post => asArrived(post, known(post.id)),
    pageSize: CONST.global.pagesize1,
    keepsRows: true,
    // Runs for each page and starts one request for comments per message on it.
    onPage: (page: Page) => {
      setUser(page.user ?? {});
      rowsOf(page.list).forEach(({ id }) => readComments(id));
    },
  });
  const reload = () => list.refresh();
  // Nothing here shows who is followed.
  useAppEvent('changeCkSocial', ({ subscribe }) => {
    if (subscribe === undefined) void reload();
  });

  // Works on the comments as they are when the patch runs, not on those of an earlier drawing.
  const change = (id: Id, what: TalkChange) =>
    list.patch(id, now => ({ commentslist: changeComments(now.commentslist, what) }));
  const commentBox = useCommentBox<Message>({
    write: (text, { id }) => postTalk(id).write(text),
    // The server may answer without the new comment; then there is nothing to add to the row.
    onSent: ({ id }, comment) => comment && change(id, { kind: 'comment', comment }),
  });
  const moderation = useModeration({ reload, refresh: reload });

  // Where `likePost` gives no change, the row stays as it is and its menu stays open.
  const like = async (message: Message) => {
    const change = await likePost(message, user.head);
    if (change) list.patch(message.id, now => ({ ...afterChange(now, change), showPopover: false }));
  };

  const showHeads = async ({ id, allhead, likenums, teacherHead = [] }: Message) => {
    // No request is needed to fold the heads, or to unfold them when enough are there: with 5
    // likes and 5 heads only the flag turns, with 30 likes and 20 heads the others are fetched. If
    // that fails `allhead` stays false, so the next press asks again.
    if (allhead || wholeNumber(likenums) <= teacherHead.length) return list.patch(id, { allhead: !allhead });
    const page = { pageNo: EVERYBODY, pageSize: likenums, topicId: id };
    const reply = await getFetch<{ heads?: LikeHead[] }>(circleApi.likeHeadsNew, page, () => {});
    if (!isOk(reply)) return;
    const others = reply.data?.heads ?? [];
    list.patch(id, now => ({ allhead: true, teacherHead: [...(now.teacherHead ?? []), ...others] }));
  };

  // While rows are held back, the list gets its own `showFoot`. The spread has to come after
  // `list.view`, or the value from there would win.
  const shown = inTurn(list.rows);
  return {
    view: { ...list.view, dataArray: shown, ...(shown.length < list.rows.length && { showFoot: 2 as const }) },
    user,
    reload,
    readComments,
    change,
    commentBox: commentBox.box,
    on: {
      handleShowHide: ({ id }: Message) => list.patch(id, now => ({ isshow: !now.isshow })),
      handleVisibleChange: ({ id }: Message) => list.patch(id, now => ({ showPopover: !now.showPopover })),
      handleInfoLink: (message: Message) => once(() => like(message), { of: `like ${message.id}` }),
      handleAllHead: (message: Message) => void once(() => showHeads(message), { of: `heads ${message.id}` }),
      // The menu closes before the gate is asked, so it does not stay open when the gate stops the
      // viewer.
      handleComment: (message: Message) => {
        list.patch(message.id, { showPopover: false });
        void gate(() => commentBox.open(message));
      },
      handleDel: moderation.on.handleDel,
    },
  };
}
