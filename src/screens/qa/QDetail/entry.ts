import { isOne, plainSum, textOf } from '@/base/text';
import { askApi } from '@/services/endpoints';

import type { Id } from '@/services/routeTypes';
import type { TalkSource } from '@/shared/comments/talk';
import type { Answered } from '@/shared/questions/answered';

export type QaEntry = Answered & {
  id: Id;
  is_charge?: Id;
  price?: Id;
  reward_switch?: Id;
  reward_num?: Id;
  reward_moneys?: Id[];
  /** A QR code that leads to the question. */
  share_ewm?: string;
  is_evaluate?: Id;
  viewnums?: Id;
  likenums?: Id;
  is_like?: Id;
  is_collect?: Id;
  /** `url` is what a press opens. */
  news?: { img?: string; url?: string; title?: string; content?: string };
  banner?: { img?: string; url?: string };
};

export type Banner = { img_path?: string; ad_target?: string };

/** What the academy says of a question, with what stands around it. */
export type EntryReply = {
  banner?: Banner[];
  info?: QaEntry;
  userInfo?: { user_type?: Id };
  relate_asks?: { labels?: string[]; questions?: { id: Id; question?: string }[] };
};

/** Whether the answer is shown in full or as a teaser; nothing before the academy has said. */
export function answerLayout({ is_charge, price }: QaEntry): 'free' | 'charged' | undefined {
  if (is_charge !== undefined && Number(is_charge) === 0) return 'free';
  if (price !== undefined && Number(plainSum(price)) <= 0) return 'free';
  return isOne(is_charge) && Number(plainSum(price)) > 0 ? 'charged' : undefined;
}

/** The first third of an answer that is still to be paid for. */
export function teaserOf(answer?: string): string {
  const text = textOf(answer);
  return `${text.slice(0, Math.floor((3 * text.length) / 10))}......`;
}

/** How people talk about a question. */
export const entryTalk = (askid: Id): TalkSource => ({
  comments: (tab, page) => [askApi.commentList, { askid, ...page, comment_type: tab }],
  replies: (comment, tab, page) => [
    askApi.repliesList,
    { ...page, commentid: comment.id, newsId: '', comment_type: tab },
  ],
  write: content => [askApi.comment, { askid, content }],
  answer: (content, { comment, reply }) => [askApi.comment, { askid, content, commentid: (reply ?? comment).id }],
  firstAnswerOnTop: true,
  like: ({ comment, reply }, operation) => [askApi.like, { id: (reply ?? comment).id, type: 1, operation }],
  pin: ({ comment, reply }) => [askApi.setAskComment, { commentid: (reply ?? comment).id, operate: 2 }],
  hide: ({ comment, reply }) => [
    askApi.setAskComment,
    { commentid: (reply ?? comment).id, operate: 1, auditStatus: 2 },
  ],
  reportType: 4,
});
