import { pictureUrl, replaceLegacyDomain, type PictureKind } from '@/base/mediaUrl';
import { settings } from '@/base/settings';
import { same } from '@/base/text';
import { CASE, type TopicRecord } from './post';

/** How the image service prepares a post's photos; nothing leaves them as they are. */
export type PhotoKind = (post: TopicRecord) => PictureKind | undefined;

/** The pictures of a case are shown whole. */
export const usualPhotos: PhotoKind = post => (same(post.note_type, CASE) ? undefined : 'gridPhoto');

/** The whole addresses of a post's photos. */
export const photosOf = ({ photos = [] }: TopicRecord, kind?: PictureKind): string[] =>
  photos.map(photo => replaceLegacyDomain(photo ? pictureUrl(photo, kind) : pictureUrl(settings.defaultCover)));
