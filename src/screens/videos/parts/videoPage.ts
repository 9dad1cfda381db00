import type { Ref } from 'react';
import type { Id } from '@/services/routeTypes';
import type { PlacedVideo } from './useVideoPages';

/** What a press on a video's buttons does. */
export type VideoActions = {
  like: (video: PlacedVideo) => void;
  collect: (video: PlacedVideo) => void;
  comment: (video: PlacedVideo) => void;
  share: (video: PlacedVideo) => void;
  countView: (id: Id) => void;
};

/** What a pager tells its current video. */
export type VideoPlayer = {
  /** Halts it, or lets it go on. */
  toggle(): void;
};

/** What a pager tells each of its videos. */
export type VideoPageProps = {
  ref?: Ref<VideoPlayer>;
  video: PlacedVideo;
  /** Of the whole page. */
  height: number;
  /** It fills the screen. */
  isCurrent: boolean;
  /** Only a strip of it is left above the comments. */
  isStrip: boolean;
  /** The card to share it is on its way. */
  isSharing: boolean;
  actions: VideoActions;
};
