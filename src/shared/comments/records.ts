import type { Id } from '@/services/routeTypes';

/** What somebody said under something, with the thumbs that it got. */
export type Said = {
  id: Id;
  customerid?: Id;
  head?: string;
  nickname?: string;
  level_img?: string;
  content?: string;
  add_time?: string;
  is_like?: Id;
  likenums?: Id;
};

export type CommentRecord = Said & { reply_num?: Id };

export type ReplyRecord = Said & {
  replied_cid?: Id;
  replied_name?: string;
  replied_level_img?: string;
  is_top?: Id;
};

/** The thumb's fields after a like, or after taking it back. */
export const withLike = ({ likenums }: Said, liked: boolean) => ({
  is_like: liked ? 1 : 0,
  likenums: Math.max(Number(likenums ?? 0) + (liked ? 1 : -1), 0),
});
