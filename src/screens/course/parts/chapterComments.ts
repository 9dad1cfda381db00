import { coreApi } from '@/services/endpoints';
import { send } from '@/services/request';

import type { Id } from '@/services/routeTypes';

/** What comments and replies have in common. */
type Said = {
  id: Id;
  content?: string;
  add_time?: string;
  /** See `Audit`. */
  is_audit?: Id;
  /** The academy's own word for it. */
  audit_text?: string;
  isflower?: Id;
  is_flower?: Id;
  /** In the lists of what waits for its audit. */
  course_name?: string;
  chapter_name?: string;
};

export type ChapterCommentReply = Said & {
  reply_name?: string;
  reply_head?: string;
  admin_name?: string;
  admin_head?: string;
  /** What is replied to, in the list of what waits. */
  comment_content?: string;
};

export type ChapterComment = Said & { nickname?: string; head?: string; replies?: ChapterCommentReply[] };

/** Where a comment stands; any other number waits, too. */
export const Audit = { pending: 10, passed: 20, refused: 30 } as const;

export type Decision = typeof Audit.passed | typeof Audit.refused;

/** Who has no name yet. */
export const NAMELESS = '学员';

export type Kind = 'comment' | 'reply';

const AUDITS: Record<Kind, string> = {
  comment: coreApi.courseChapterCommentAudit,
  reply: coreApi.courseChapterCommentAuditReply,
};

/** Lets something pass or refuses it. Yields whether the academy agreed. */
export const sendDecision = async (kind: Kind, id: Id, is_audit: Decision): Promise<boolean> =>
  !!(await send(AUDITS[kind], { id, is_audit }));

export const decisionText = (decision: Decision) => (decision === Audit.passed ? '已通过' : '已设为不通过');

/** Stands in a missing picture's place. Many are called 某某同学, which says nothing of them. */
export const getCommentAvatarText = (name: string): string => [...String(name).replace('同学', '')][0] ?? '学';
