import type { Area } from '../shared/academy';
import { news } from './news';
import { shortVideos } from './shortVideos';

/** Short videos and the morning news. */
export const videos: Area = academy => {
  shortVideos(academy);
  news(academy);
};
