/*
 * Turns the server's answer into the shape that the card and the rows draw. `readThread` takes
 * each comment and its replies through `entryOf`, which fills the gaps, so the components need not
 * deal with a missing name, text or status.
 */
import { rowsOf } from '@/base/text';
import { hasFlower } from '@/shared/people/PersonName';
import { Audit, NAMELESS, type ChapterComment, type ChapterCommentReply } from '../../parts/chapterComments';

import type { Id } from '@/services/routeTypes';

/** A comment or a reply as it is shown. */
export type Entry = {
  id: Id;
  nickname: string;
  head: string;
  isflower: 0 | 1;
  content: string;
  time: string;
  auditStatus: number;
  auditText: string;
};

export type Comment = Entry & { replies: Entry[] };

/** `count` is how many there are, also where not all of them came; `publicCount` how many of them everybody sees. */
export type Thread = { comments: Comment[]; count: number; publicCount: number };

export type ThreadData = { list?: ChapterComment[]; count?: Id; public_count?: Id };

/** Down to the minute. */
export const formatChapterCommentTime = (time = ''): string => time.slice(0, 16);

const LABELS: Record<number, string> = { [Audit.passed]: '已通过', [Audit.refused]: '未通过' };

/**
 * Empty names and labels count as missing too, hence `||`. The label is the server's text, else
 * the one for passed or refused, else `waiting`, which differs between comments and replies.
 */
function entryOf(said: ChapterComment | ChapterCommentReply, name: string, head: string, waiting: string): Entry {
  // A text such as "2" becomes 2; a missing or unreadable status gives NaN and so ends as 0.
  const auditStatus = Number(said.is_audit) || 0;
  return {
    id: said.id,
    nickname: name || NAMELESS,
    head,
    isflower: hasFlower(said) ? 1 : 0,
    content: said.content ?? '',
    time: formatChapterCommentTime(said.add_time),
    auditStatus,
    auditText: said.audit_text || LABELS[auditStatus] || waiting,
  };
}

const normalizeReply = (reply: ChapterCommentReply): Entry =>
  entryOf(reply, reply.reply_name || reply.admin_name || '', reply.reply_head || reply.admin_head || '', '审核中');

export const normalizeChapterComment = (comment: ChapterComment): Comment => ({
  ...entryOf(comment, comment.nickname ?? '', comment.head ?? '', '待审核'),
  replies: rowsOf(comment.replies).map(normalizeReply),
});

export const hasPassed = ({ auditStatus }: Entry): boolean => auditStatus === Audit.passed;

/**
 * Both counts fall back to the rows that came: 50 rows with a count of "73" give 73, without a
 * count 50. A count of 0 falls back as well. The substitute for the public count takes in passed
 * comments, not their replies.
 */
export function readThread({ list, count, public_count }: ThreadData): Thread {
  const comments = rowsOf(list).map(normalizeChapterComment);
  return {
    comments,
    count: Number(count) || comments.length,
    publicCount: Number(public_count) || comments.filter(hasPassed).length,
  };
}
