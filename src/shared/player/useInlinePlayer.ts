import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { useIsFocused } from '@react-navigation/native';

import { tell } from './tell';
import { giveTurn, takeTurn } from './turn';
import { usePlayerTools } from './usePlayerTools';

import type { PlayerCommands, PlayerEvents, PlayerFailure } from '@/platform/aliPlayer';
import type { Moment, PlayerHandle } from './useVodPlayer';

export type NaturalSize = { width: number; height: number; orientation: 'portrait' | 'landscape' };

/** Seconds everywhere. */
export type InlinePlayerProps = {
  source?: { uri: string };
  /** The host's switch: the video starts only while it is false. */
  paused?: boolean;
  /** Begins again at its end. */
  repeat?: boolean;
  /** Another video is loaded, the first one included. */
  onLoadStart?: () => void;
  onLoad?: (event: { duration: number; naturalSize: NaturalSize }) => void;
  onReadyForDisplay?: () => void;
  onBuffer?: (event: { isBuffering: boolean }) => void;
  onProgress?: (event: { currentTime: number; duration: number; playableDuration: number }) => void;
  onEnd?: () => void;
  onError?: (failure: PlayerFailure) => void;
  /** A browser waits for a first press before it plays anything. */
  onStartRefused?: () => void;
  /** Hears whether the video in full screen went on until then, for a host that lets this one do the same. */
  onLeaveFullScreen?: (isPlaying: boolean) => void;
};

const RELOAD_TIME = 100;
/** A view that has just come may miss the first call. */
const SECOND_START = 180;

const inSeconds = (milliseconds = 0) => milliseconds / 1000;

function naturalSize(width = 0, height = 0): NaturalSize {
  return { width, height, orientation: width > 0 && height > width ? 'portrait' : 'landscape' };
}

/** A video that plays when its host says so, and rests while another screen lies above. */
export function useInlinePlayer(props: InlinePlayerProps) {
  const uri = props.source?.uri ?? '';
  const isInFront = useIsFocused();
  const commands = useRef<PlayerCommands>(null);
  const { tools, on: toolControls, change: changeTools } = usePlayerTools(commands, { playInBackground: false });
  const [view, setView] = useState({ uri, isPrepared: false, hasFrame: false });
  if (view.uri !== uri) setView({ uri, isPrepared: false, hasFrame: false });
  const { isPrepared, hasFrame } = view;
  const [isFullScreen, setIsFullScreen] = useState(false);
  const fullPlayer = useRef<PlayerHandle>(null);
  const currentTime = useRef(0);
  const hasEnded = useRef(false);
  const hasSource = useRef(false);

  const load = useEffectEvent(() => {
    props.onLoadStart?.();
    currentTime.current = 0;
    hasEnded.current = false;
    if (!hasSource.current) {
      const frame = requestAnimationFrame(() => commands.current?.prepare());
      hasSource.current = true;
      return () => cancelAnimationFrame(frame);
    }
    const timer = setTimeout(() => commands.current?.reload(), RELOAD_TIME);
    return () => clearTimeout(timer);
  });
  useEffect(() => (uri ? load() : undefined), [uri]);

  const plays = isPrepared && !props.paused && !isFullScreen && isInFront;
  // Its end comes before the view has gone: later nobody could silence it.
  useLayoutEffect(() => {
    const player = commands.current;
    if (!plays || !player) return;
    const start = () => {
      takeTurn(commands, () => player.pause());
      if (hasEnded.current) player.seekTo(0);
      hasEnded.current = false;
      player.start();
    };
    const frame = requestAnimationFrame(start);
    const timer = setTimeout(start, SECOND_START);
    return () => {
      cancelAnimationFrame(frame);
      clearTimeout(timer);
      giveTurn(commands);
      player.pause();
    };
  }, [plays]);

  const events: PlayerEvents = {
    onPrepared: ({ duration, width, height }) => {
      setView(last => ({ ...last, isPrepared: true }));
      props.onLoad?.({ duration: inSeconds(duration), naturalSize: naturalSize(width, height) });
    },
    onFirstFrame: () => {
      setView(last => ({ ...last, hasFrame: true }));
      props.onReadyForDisplay?.();
    },
    onLoadingBegin: () => props.onBuffer?.({ isBuffering: true }),
    onLoadingEnd: () => props.onBuffer?.({ isBuffering: false }),
    onProgress: ({ position, duration, buffered }) => {
      // In full screen another player tells.
      if (isFullScreen) return;
      currentTime.current = inSeconds(position);
      props.onProgress?.({
        currentTime: inSeconds(position),
        duration: inSeconds(duration),
        playableDuration: inSeconds(buffered),
      });
    },
    onCompletion: () => {
      props.onEnd?.();
      hasEnded.current = !props.repeat;
      if (!props.repeat) return;
      commands.current?.seekTo(0);
      if (plays) commands.current?.start();
    },
    onError: props.onError,
    onStartRefused: props.onStartRefused,
    onSnapshot: ({ message }) => tell(message),
  };

  const seek = (seconds: number) => {
    currentTime.current = Math.max(Number(seconds) || 0, 0);
    hasEnded.current = false;
    commands.current?.seekTo(currentTime.current * 1000);
  };
  const fullEvents = {
    onLoad: () => fullPlayer.current?.seek(currentTime.current),
    onProgress: (moment: Moment) => {
      currentTime.current = moment.currentTime;
      props.onProgress?.({ ...moment, playableDuration: moment.seekableDuration });
    },
  };
  const leaveFullScreen = () => {
    const full = fullPlayer.current?.getPlaybackSnapshot();
    if (full) changeTools(full.tools);
    // One that is still loading has not come to its place.
    const reached = full?.currentTime || currentTime.current;
    setIsFullScreen(false);
    if (full) props.onLeaveFullScreen?.(full.isPlaying);
    requestAnimationFrame(() => seek(reached));
  };

  return {
    commands,
    events,
    tools,
    toolControls,
    hasFrame,
    isFullScreen,
    fullPlayer,
    fullEvents,
    leaveFullScreen,
    enterFullScreen: () => setIsFullScreen(true),
    pauseFullScreen: () => fullPlayer.current?.pause(),
    play: () => plays && commands.current?.start(),
    seek,
  };
}
