import { rowsOf, same } from '@/base/text';
import { withLike } from '@/services/records';

import type { RequestParams } from '@/services/request';
import type { Id } from '@/services/routeTypes';
import type { PageRequest } from '@/services/usePagedList';
import type { CommentRecord, ReplyRecord } from './records';

/** A comment, or a reply below it. Comments and replies may count their ids apart, so a reply is known by both. */
export type Target = { comment: CommentRecord; reply?: ReplyRecord };

export const recordOf = ({ comment, reply }: Target): CommentRecord | ReplyRecord => reply ?? comment;

/** Tells it from every other one of its talk. */
export const nameOf = ({ comment, reply }: Target): string => JSON.stringify([comment.id, reply?.id]);

/** Address and fields of a request, the fields in their order. */
export type Call = [url: string, fields: RequestParams];

/** What a comment area knows of the place under which it stands: a plain record of calls and options. */
export type TalkSource = {
  /** Which comments are shown; the first tab is 1. */
  comments: (tab: number, page: PageRequest) => Call;
  replies: (comment: CommentRecord, tab: number, page: PageRequest) => Call;
  write: (content: string) => Call;
  /** A new comment goes on top; elsewhere the list is read anew. */
  newOnTop?: boolean;
  answer: (content: string, to: Target) => Call;
  /** Where the academy puts the new reply: `comment`, if not `reply`. */
  answerField?: 'comment' | 'reply';
  /** In the sheet an answer to the first reply counts as one to the comment. */
  firstAnswerOnTop?: boolean;
  /** 1 to like, 2 to take it back. */
  like: (to: Target, operation: 1 | 2) => Call;
  pin?: (to: Target) => Call;
  hide?: (to: Target) => Call;
  remove?: (to: Target) => Call;
  /** Lets a waiting comment pass, or refuses it for a reason. */
  audit?: (to: Target, auditStatus: 1 | 2, reason?: string) => Call;
  /** What a report says of its target; without it nothing can be reported. */
  reportType?: number;
  /** Also from the sheet of all replies. */
  reportsInSheet?: boolean;
};

/** Something that happened to a talk, and that every list which shows it has to follow. */
export type TalkChange =
  | { kind: 'like'; to: Target; liked: boolean }
  | { kind: 'reply'; to: Target; reply: ReplyRecord }
  | { kind: 'comment'; comment: CommentRecord };

const isAmong = (rows: { id: Id }[], { id }: { id: Id }) => rows.some(row => same(row.id, id));

/** Replies after a change: a like counts, an answer stands behind what it answers, else on top. */
export function changeReplies(replies: ReplyRecord[], change: TalkChange): ReplyRecord[] {
  if (change.kind === 'comment' || (change.kind === 'reply' && isAmong(replies, change.reply))) return replies;
  const { reply: target } = change.to;
  const at = replies.findIndex(reply => same(reply.id, target?.id));
  if (change.kind === 'like') return replies.map((reply, i) => (i === at ? withLike(reply, change.liked) : reply));
  return [...replies.slice(0, at + 1), change.reply, ...replies.slice(at + 1)];
}

/** Comments after a change, with the replies that they carry. One that is not among them changes nothing. */
export function changeComments(comments: CommentRecord[], change: TalkChange): CommentRecord[] {
  if (change.kind === 'comment') return isAmong(comments, change.comment) ? comments : [change.comment, ...comments];
  return comments.map(comment => (same(comment.id, change.to.comment.id) ? changeComment(comment, change) : comment));
}

export function changeComment(comment: CommentRecord, change: Exclude<TalkChange, { kind: 'comment' }>): CommentRecord {
  if (change.kind === 'like' && !change.to.reply) return withLike(comment, change.liked);
  const known = rowsOf(comment.replies);
  const replies = changeReplies(known, change);
  if (change.kind === 'like') return { ...comment, replies };
  return replies === known ? comment : { ...comment, replies, reply_num: Number(comment.reply_num ?? 0) + 1 };
}
