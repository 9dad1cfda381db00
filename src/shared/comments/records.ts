import type { Id } from '@/services/routeTypes';

/** What somebody said under something, with the thumbs that it got. */
type Said = {
  id: Id;
  customerid?: Id;
  head?: string;
  nickname?: string;
  level_img?: string;
  /** The academy writes it either way. */
  isflower?: Id;
  is_flower?: Id;
  content?: string;
  add_time?: string;
  is_like?: Id;
  likenums?: Id;
  is_top?: Id;
  /** 1 where everybody sees it. */
  ispublish?: Id;
};

export type ReplyRecord = Said & {
  replied_cid?: Id;
  replied_name?: string;
  replied_level_img?: string;
  replied_head?: string;
};

/** A comment with its first replies. */
export type CommentRecord = Said & {
  reply_num?: Id;
  replies?: ReplyRecord[];
  /** What waiting comments are, for who lets them pass. */
  type?: Id;
};
