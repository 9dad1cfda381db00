import { pictureUrl, replaceLegacyDomain, toVideoHost } from '@/base/mediaUrl';
import { settings } from '@/base/settings';
import { textOf } from '@/base/text';

import type { Id } from '@/services/routeTypes';

export type ShortVideo = {
  id: Id;
  name?: string;
  add_time?: string;
  /** The cover. */
  img?: string;
  videourl?: string;
  /** Of the course's teacher. */
  head?: string;
  course_id?: Id;
  course_name?: string;
  chapter_name?: string;
  is_like?: Id;
  likenums?: Id;
  is_collect?: Id;
  collectnums?: Id;
  commentnums?: Id;
  viewed?: Id;
};

/** A video as it arrives, with its addresses on today's hosts. */
export const readShortVideo = (sent: object): ShortVideo => {
  const video = sent as ShortVideo;
  return {
    ...video,
    img: replaceLegacyDomain(textOf(video.img)),
    videourl: replaceLegacyDomain(toVideoHost(textOf(video.videourl), 'word')),
  };
};

/** Where a player finds it. */
export const sourceOf = ({ videourl }: ShortVideo) => (videourl ? { uri: toVideoHost(videourl, 'host') } : undefined);

/** In place of a cover, on cards. */
export const stockCover = () => pictureUrl(settings.defaultCover);

/** What is seen of it until it plays. */
export const coverOf = ({ img }: ShortVideo) => (img ? pictureUrl(img, 'shortVideoCover') : undefined);
