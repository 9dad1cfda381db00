/*
 * Holds the shape of an older question and the rules for showing and discussing it, apart from any
 * component. `answerLayout`, `teaserOf` and `scoreText` turn raw fields into what is drawn, and
 * `legacyTalk` maps the actions of the shared comment code to requests of the older service.
 */
import { isOne, same, textOf } from '@/base/text';
import { askApi } from '@/services/endpoints';

import type { Id } from '@/services/routeTypes';
import type { TalkSource } from '@/shared/comments/talk';

export type LegacyReply = {
  reply_head?: string;
  reply_name?: string;
  reply_desc?: string;
  asklieknums?: Id;
  content?: string;
  reply_img_paths?: string[];
};

/** A question of the older service. Only an assistant's answer is shown here, though a professor may have answered, too. */
export type LegacyQuestion = {
  id: Id;
  head?: string;
  nickname?: string;
  level_img?: string;
  /** The day, with dots. */
  time?: string;
  course?: string;
  content?: string;
  img_path?: string;
  labels?: string[];
  /**
   * Flags such as this one may be numbers or texts, so they are compared through `isOne` and
   * `same`, not with ===.
   */
  is_zj?: Id;
  zj_reply?: LegacyReply;
  is_professor?: Id;
  is_charge?: Id;
  price?: Id;
  videourl?: string;
  videoimg?: string;
  issatisfied?: Id;
  score?: Id;
  viewnums?: Id;
  likenums?: Id;
  is_like?: Id;
  is_collect?: Id;
};

/** Whether the assistant's answer is shown whole, or as a teaser. */
export function answerLayout({ is_zj, is_charge, is_professor }: LegacyQuestion): 'free' | 'charged' | undefined {
  if (!isOne(is_zj)) return undefined;
  // Being free is checked before the professor is looked at: a free answer is shown beside a
  // professor's, a charged one is not.
  if (same(is_charge, 0)) return 'free';
  return isOne(is_charge) && same(is_professor, 0) ? 'charged' : undefined;
}

/**
 * Keeps three tenths of the text, rounded down: 13 characters give 3. Texts of up to three
 * characters, and missing ones, leave the dots alone.
 */
export function teaserOf(content?: string): string {
  const text = textOf(content);
  return `${text.slice(0, Math.floor((3 * text.length) / 10))}...`;
}

/**
 * A missing or unreadable score becomes '0.0', and 4 becomes '4.0'.
 */
export const scoreText = (score: Id | undefined): string => (Number(score) || 0).toFixed(1);

/** How people talk about an older question. */
export const legacyTalk = (askId: Id): TalkSource => ({
  comments: (tab, page) => [askApi.oldCommentList, { askId, ...page, comment_type: tab }],
  replies: (comment, tab, page) => [
    askApi.repliesList,
    { ...page, commentid: comment.id, newsId: '', comment_type: tab },
  ],
  write: content => [askApi.askComment, { askId, content }],
  // Answering a reply sends the reply's own id, otherwise that of the comment. The question's
  // field is spelled `askid` here, unlike `askId` in the other requests.
  answer: (content, { comment, reply }) => [
    askApi.comment,
    { askid: askId, content, commentid: (reply ?? comment).id },
  ],
  firstAnswerOnTop: true,
  // Type 2 marks a comment or reply; a like for the question itself is sent with type 1.
  like: ({ comment, reply }, operation) => [askApi.askLike, { id: (reply ?? comment).id, type: 2, operation }],
  pin: ({ comment, reply }) => [askApi.setAskComment, { commentid: (reply ?? comment).id, operate: 2 }],
});
