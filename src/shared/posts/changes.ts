import { isNull, same, wholeNumber } from '@/base/text';
import { commentFigure, isZero, VIDEO, type LikeHead, type TopicRecord } from './post';

import type { PostChange } from '@/services/events';

/** Who likes a post after the viewer, known by a picture, has joined or left them. */
function likeHeads(heads: LikeHead[] = [], liked: boolean, head?: string): LikeHead[] {
  if (liked) return [{ head }, ...heads];
  const own = heads.findIndex(each => each.head === head);
  return heads.filter((_, place) => place !== own);
}

const photosIn = (json: string): string[] | undefined => {
  try {
    const photos: unknown = JSON.parse(json);
    return Array.isArray(photos) ? photos : undefined;
  } catch {
    return undefined;
  }
};

const isFigure = (value: unknown): boolean => !isNull(value) && Number(value) >= 0;

/** A post's fields after it has changed. What the notice does not tell stays. */
function changesTo(post: TopicRecord, change: PostChange): Partial<TopicRecord> {
  const { type, comments, labels, content, subscribe, is_like, likenums, is_collect, head, file } = change;
  const photos = change.photos ? photosIn(change.photos) : undefined;
  // A list that was read meanwhile shows who likes the post already.
  const isNews = isZero(post.is_like) !== isZero(is_like);
  return {
    ...(labels && { label_list: labels }),
    ...(content && { content }),
    ...(photos && { photos }),
    ...(type === 'share' && { sharenums: wholeNumber(post.sharenums) + 1 }),
    ...(type === 'comment' && {
      coment_count: commentFigure(post) + 1,
      commentnums: (isNull(post.commentnums) ? commentFigure(post) : wholeNumber(post.commentnums)) + 1,
    }),
    // Replies are in it, so it is only for posts whose comments are counted that way, too.
    ...(isFigure(comments) && { comment_num: comments, replies_count: 0 }),
    ...(isFigure(subscribe) && { subscribe }),
    ...(isFigure(likenums) && {
      is_like,
      likenums,
      teacherHead: isNews ? likeHeads(post.teacherHead, type === 'link', head) : post.teacherHead,
    }),
    ...(isFigure(is_collect) && { is_collect }),
    ...(file && { file }),
    ...(wholeNumber(change.choosed) > 0 && { note_type: change.choosed }),
    ...(same(change.choosed, VIDEO) && { show_type: 1 }),
    ...(change.videoId && { videoId: change.videoId }),
    ...(change.videourl && { video_url: change.videourl }),
    ...(change.coverurl && { video_img: change.coverurl }),
  };
}

/**
 * A post after a notice: what became of it, or that its author is followed now, or not any more. Where the
 * auditors work a post's `id` is not its own.
 */
export function afterChange<Post extends TopicRecord>(post: Post, change: PostChange, id: unknown = post.id): Post {
  if (same(id, change.topicid)) return { ...post, ...changesTo(post, change) };
  const { subscribe, cid } = change;
  return isFigure(subscribe) && same(post.cid, cid) ? { ...post, subscribe } : post;
}
