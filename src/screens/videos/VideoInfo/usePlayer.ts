import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useIsFocused } from '@react-navigation/native';

import { CONST } from '@/base/CONST';
import { appState, onAppState } from '@/platform/appLife';

import type { InlinePlayer, NaturalSize } from '@/shared/player/InlineVideoPlayer';
import type { PlayState } from '../parts/PlayLayer';

/** What a player has told. A neighbour's tells it, too, before its video is turned to. `tries` counts the players. */
const unknown = { isLoading: false, hasFailed: false, duration: 0, tries: 1 };

/** How the current video plays. It begins anew each time. */
const opening = { isPaused: false, seconds: 0, taps: 0, hidesSign: false };

const SIGN_TIME = 3000;
/** Shorter waits are not worth a spinner. */
const PATIENCE = 350;

type Options = {
  hasPlayer: boolean;
  /** It fills the screen. */
  isCurrent: boolean;
  onSize: (size: NaturalSize) => void;
  /** It has played for a second. */
  onSeen: () => void;
};

/** The player of a short video that is, or may soon be, the current one. */
export function usePlayer({ hasPlayer, isCurrent, onSize, onSeen }: Options) {
  const player = useRef<InlinePlayer>(null);
  const isInFront = useIsFocused();
  const [told, setTold] = useState(unknown);
  const [playback, setPlayback] = useState(opening);
  const [wasCurrent, setWasCurrent] = useState(isCurrent);
  if (!hasPlayer && told !== unknown) setTold(unknown);
  if (wasCurrent !== isCurrent) {
    setWasCurrent(isCurrent);
    setPlayback(opening);
    // Whoever turns to a broken one sees it tried anew.
    if (told.hasFailed) setTold({ ...unknown, tries: told.tries + 1 });
  }
  const tell = (next: Partial<typeof unknown>) => setTold(last => ({ ...last, ...next }));
  const change = (next: Partial<typeof opening>) => isCurrent && setPlayback(last => ({ ...last, ...next }));
  const halt = () => change({ isPaused: true, hidesSign: false });

  const isSlow = useLasting(isCurrent && told.isLoading, PATIENCE);

  // Whoever comes back from another screen goes on watching; from another app only after a tap.
  const goOn = useEffectEvent(() => change({ isPaused: false }));
  useEffect(() => {
    if (isInFront) goOn();
  }, [isInFront]);
  const rest = useEffectEvent(() => {
    halt();
    player.current?.pauseFullScreen();
  });
  useEffect(() => (isCurrent ? onAppState(state => state !== 'active' && rest()) : undefined), [isCurrent]);

  // An iPhone's player that has been waiting may miss its first call.
  useEffect(() => {
    if (!isCurrent || !CONST.isIOS) return;
    const frame = requestAnimationFrame(() => player.current?.play());
    return () => cancelAnimationFrame(frame);
  }, [isCurrent]);

  useEffect(() => {
    if (!playback.taps) return;
    const timer = setTimeout(() => setPlayback(last => ({ ...last, hidesSign: true })), SIGN_TIME);
    return () => clearTimeout(timer);
  }, [playback.taps]);

  const state = told.hasFailed ? 'failed' : isSlow ? 'loads' : playback.isPaused ? 'paused' : 'plays';
  return {
    ...playback,
    duration: told.duration,
    tries: told.tries,
    state: (isCurrent ? state : 'rests') as PlayState,
    player,
    toggle: () => change({ isPaused: !playback.isPaused, taps: playback.taps + 1, hidesSign: false }),
    seek: (seconds: number) => {
      player.current?.seek(seconds);
      change({ seconds: Math.trunc(seconds), isPaused: false });
    },
    events: {
      onLoadStart: () => tell({ isLoading: true, hasFailed: false, duration: 0 }),
      onReadyForDisplay: () => tell({ isLoading: false }),
      onBuffer: ({ isBuffering }: { isBuffering: boolean }) => tell({ isLoading: isBuffering }),
      onLoad: ({ duration, naturalSize }: { duration: number; naturalSize: NaturalSize }) => {
        onSize(naturalSize);
        tell({ duration: Math.trunc(duration) });
        change({ isPaused: appState() === 'background' });
      },
      onProgress: ({ currentTime }: { currentTime: number }) => {
        if (!isCurrent) return;
        const seconds = Math.trunc(currentTime);
        if (seconds !== playback.seconds) change({ seconds });
        if (seconds >= 1) onSeen();
      },
      onEnd: () => {
        halt();
        change({ seconds: 0 });
      },
      onError: () => tell({ hasFailed: true }),
      // A browser waits for a first press.
      onStartRefused: halt,
      onLeaveFullScreen: (isPlaying: boolean) => change({ isPaused: !isPlaying, hidesSign: false }),
    },
  };
}

/** Whether something has been so for a while. */
function useLasting(isSo: boolean, time: number): boolean {
  const [lasts, setLasts] = useState(false);
  useEffect(() => {
    if (!isSo) return;
    const timer = setTimeout(() => setLasts(true), time);
    return () => {
      clearTimeout(timer);
      setLasts(false);
    };
  }, [isSo, time]);
  return lasts;
}
