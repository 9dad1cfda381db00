import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { appState } from '@/platform/appLife';

import type { InlinePlayer, NaturalSize } from '@/shared/player/InlineVideoPlayer';
import type { PlayState } from '../parts/PlayLayer';

const opening = {
  /** Until it moves. */
  state: 'loads' as PlayState,
  isPaused: true,
  /** Its first picture is there. */
  hasFrame: false,
  showsSign: true,
  seconds: 0,
  duration: 0,
};

const SIGN_TIME = 3000;
/** After a finger has let go: until the sign's time begins, and that time. */
const [SETTLING, SETTLED_SIGN_TIME] = [800, 1000];

type Options = {
  /** It fills the screen. */
  isCurrent: boolean;
  /** How often a finger has turned the videos, or tried to. */
  releases: number;
  onSize: (size: NaturalSize) => void;
  /** It has played for a second. */
  onSeen: () => void;
};

/** How a short video plays while it fills the screen. It begins anew each time. */
export function usePlayback({ isCurrent, releases, onSize, onSeen }: Options) {
  const player = useRef<InlinePlayer>(null);
  const [playback, setPlayback] = useState(opening);
  const change = (next: Partial<typeof opening>) => setPlayback(last => ({ ...last, ...next }));
  if (!isCurrent && playback !== opening) setPlayback(opening);

  const isPlaying = isCurrent && !playback.isPaused;
  const hideSign = (time: number) => setTimeout(() => change({ showsSign: false }), time);
  const startPlaying = useEffectEvent(() => hideSign(SIGN_TIME));
  useEffect(() => {
    if (!isPlaying) return;
    const timer = startPlaying();
    return () => clearTimeout(timer);
  }, [isPlaying]);
  const settle = useEffectEvent(() => (isPlaying ? hideSign(SETTLED_SIGN_TIME) : undefined));
  useEffect(() => {
    if (!releases) return;
    let hiding: ReturnType<typeof settle>;
    const settling = setTimeout(() => {
      hiding = settle();
    }, SETTLING);
    return () => {
      clearTimeout(settling);
      clearTimeout(hiding);
    };
  }, [releases]);

  const pause = (isPaused: boolean) => change({ isPaused, showsSign: true, state: isPaused ? 'paused' : 'plays' });
  return {
    ...playback,
    player,
    toggle: () => pause(!playback.isPaused),
    seek: (seconds: number) => {
      change({ seconds });
      player.current?.seek(seconds);
    },
    events: {
      onLoad: ({ duration, naturalSize }: { duration: number; naturalSize: NaturalSize }) => {
        onSize(naturalSize);
        change({ duration: Math.trunc(duration), seconds: 0, isPaused: false, showsSign: true });
        // Whoever comes back from another app finds it waiting for a press.
        if (appState() === 'background') pause(true);
      },
      onReadyForDisplay: () => change({ hasFrame: true }),
      onProgress: ({ currentTime }: { currentTime: number }) => {
        setPlayback(last => ({ ...last, seconds: currentTime, state: last.isPaused ? 'paused' : 'plays' }));
        if (currentTime >= 1) onSeen();
      },
      onError: () => change({ state: 'failed', isPaused: true }),
      // A browser waits for a first press.
      onStartRefused: () => pause(true),
    },
  };
}
