import { isNull, wholeNumber } from '@/base/text';

import type { PostChange } from '@/services/events';
import type { LikeHead, TopicRecord } from './records';

/** Who likes a post after the viewer, known by a picture, has joined or left them. */
function likeHeads(heads: LikeHead[] = [], liked: boolean, head?: string): LikeHead[] {
  if (liked) return [{ head }, ...heads];
  const own = heads.findIndex(each => each.head === head);
  return heads.filter((_, place) => place !== own);
}

/** A post's fields after the viewer has liked it or taken that back. */
export const withLike = (post: TopicRecord, liked: boolean, head?: string) => ({
  is_like: liked ? 1 : 0,
  likenums: Math.max(wholeNumber(post.likenums) + (liked ? 1 : -1), 0),
  teacherHead: likeHeads(post.teacherHead, liked, head),
});

const photosIn = (json: string): string[] | undefined => {
  try {
    const photos: unknown = JSON.parse(json);
    return Array.isArray(photos) ? photos : undefined;
  } catch {
    return undefined;
  }
};

const isFigure = (value: unknown): boolean => !isNull(value) && Number(value) >= 0;

/** A post's fields after a notice of another screen. What the notice does not tell stays. */
export function changesTo(post: TopicRecord, change: PostChange): Partial<TopicRecord> {
  const { type, labels, content, subscribe, is_like, likenums, head, file } = change;
  const photos = change.photos ? photosIn(change.photos) : undefined;
  return {
    ...(labels && { label_list: labels }),
    ...(content && { content }),
    ...(photos && { photos }),
    ...(type === 'share' && { sharenums: wholeNumber(post.sharenums) + 1 }),
    ...(isFigure(subscribe) && { subscribe }),
    ...(isFigure(likenums) && {
      is_like,
      likenums,
      teacherHead: likeHeads(post.teacherHead, type === 'link', head),
    }),
    ...(file && { file }),
    ...(wholeNumber(change.choosed) > 0 && { note_type: change.choosed }),
    ...(change.videoId && { videoId: change.videoId }),
    ...(change.videourl && { video_url: change.videourl }),
    ...(change.coverurl && { video_img: change.coverurl }),
  };
}
