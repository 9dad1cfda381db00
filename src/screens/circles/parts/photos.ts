import { pictureUrl, replaceLegacyDomain, type PictureKind } from '@/base/mediaUrl';
import { settings } from '@/base/settings';
import { same } from '@/base/text';
import { CASE, type TopicRecord } from './records';

/** How the image service prepares a post's photos. `isTopic`: the post is shown for a comment below it. */
export type PhotoKind = (post: TopicRecord, isTopic: boolean) => PictureKind | undefined;

/** The pictures of a case are shown whole. */
export const usualPhotos: PhotoKind = post => (same(post.note_type, CASE) ? undefined : 'gridPhoto');

const readPhotos = (post: TopicRecord, kindOf: PhotoKind, isTopic: boolean): TopicRecord => {
  const kind = kindOf(post, isTopic);
  const read = (photo: string) =>
    replaceLegacyDomain(photo ? pictureUrl(photo, kind) : pictureUrl(settings.defaultCover));
  // Without any, the academy may send an empty text.
  return { ...post, photos: Array.isArray(post.photos) ? post.photos.map(read) : undefined };
};

/** A post as it arrives, with the whole addresses of its photos. */
export const readPost = (post: TopicRecord, kindOf: PhotoKind): TopicRecord => ({
  ...readPhotos(post, kindOf, false),
  ...(post.topic && { topic: readPhotos(post.topic, kindOf, true) }),
});
