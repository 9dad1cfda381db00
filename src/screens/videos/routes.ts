import type { Id, Routes } from '@/services/routeTypes';

/** The video `id`, which is on page `page` of the list; `type` is the label it was found by. */
type Pager = { id: Id; page?: number; type?: Id };

export type VideosParams = {
  /** Short videos, one above the other. */
  Video: Pager;
  /** The same, newer. */
  VideoInfo: Pager;
  VideoList: undefined;
  /** One video on an ordinary page. */
  VideoDetail: { videoId: Id };
  /** Short videos by label. */
  VideoStudy: undefined;
  Search: { titId?: 1 } | undefined; // not read
  SearchResult: { val?: string } | undefined;
  /** Morning news as pictures. */
  morning: { name?: string } | undefined;
  /** Morning news with search and labels. */
  Newspaper: undefined;
  NewsDetail: { id: Id };
};

export const videosRoutes: Routes<VideosParams> = {
  Video: { screen: () => import('./Video/Video') },
  VideoInfo: { screen: () => import('./VideoInfo/VideoInfo') },
  VideoList: { screen: () => import('./VideoList') },
  VideoDetail: { screen: () => import('./VideoDetail/VideoDetail') },
  VideoStudy: { screen: () => import('./VideoStudy') },
  Search: { screen: () => import('./Search'), slide: true },
  SearchResult: { screen: () => import('./SearchResult'), slide: true },
  morning: { screen: () => import('./morning'), header: 'shared', slide: true },
  Newspaper: { screen: () => import('./Newspaper') },
  NewsDetail: { screen: () => import('./NewsDetail/NewsDetail'), slide: true },
};
