import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { useIsFocused } from '@react-navigation/native';

import { appState } from '@/platform/appLife';
import { lockOrientation } from '@/platform/orientation';
import { tell } from './tell';
import { giveTurn, takeTurn } from './turn';
import { usePlayerTools, type Tools } from './usePlayerTools';

import type { PlayerCommands, PlayerEvents, PlayerFailure, QualityStats, Track } from '@/platform/aliPlayer';

/** Seconds everywhere. */
export type Moment = { currentTime: number; duration: number; seekableDuration: number };

export type VodPlayerProps = {
  /** With neither an address nor an id the player waits for one of them. */
  video?: { uri?: string };
  /** A video in the cloud, with the leave to play it. */
  vid?: string;
  playAuth?: string;
  regionId?: string;
  autoplay?: boolean;
  repeat?: boolean;
  muted?: boolean;
  playInBackground?: boolean;
  /** How the video was shown and heard in the player before this one. */
  tools?: Tools;
  /** Where the host gives it, the host decides. */
  isFullScreen?: boolean;
  hideControlsOnStart?: boolean;
  controlsTimeout?: number;
  onLoadStart?: () => void;
  onLoad?: (event: { duration: number }) => void;
  onProgress?: (event: Moment) => void;
  onBuffer?: (event: { isBuffering: boolean }) => void;
  onEnd?: (event: Moment) => void;
  /** Only when the player has given up. */
  onError?: (event: PlayerFailure) => void;
  onSeek?: (event: { currentTime: number }) => void;
  onToggleFullScreen?: (on: boolean) => void;
  onPlaybackRateChange?: (rate: number) => void;
  onQualityStats?: (stats: QualityStats) => void;
  onPlayerSettingsChanged?: (event: object) => void;
};

export type PlayerHandle = {
  play(): void;
  resume(): void;
  pause(): void;
  seek(seconds: number | string): void;
  getPlaybackSnapshot(): { currentTime: number; isPlaying: boolean; tools: Tools };
};

const RETRIES = 2;
const RETRY_TIME = 1500;
const RELOAD_TIME = 100;
const CONTROLS_TIME = 3000;

const ofSource = (autoplay: boolean) => ({
  isPlaying: autoplay,
  isPrepared: false,
  isLoading: true,
  /** All attempts failed: only another press helps. */
  hasFailed: false,
  currentTime: 0,
  duration: 0,
  retryAttempt: 0,
  qualityStats: {} as QualityStats,
  showQualityDetails: false,
  videoTracks: [] as Track[],
  selectedTrackIndex: undefined as number | undefined,
});

type Menu = 'rates' | 'qualities' | 'tools';
type OwnState = ReturnType<typeof ofSource> & { isFullScreen: boolean; showControls: boolean; menu?: Menu };

export type PlayerState = OwnState & Tools;

/**
 * The state of a cloud player: what it plays, how, and what its controls show. It rests while another
 * screen lies over its own, and waits for a press when that has gone.
 */
export function useVodPlayer(props: VodPlayerProps) {
  const { video, vid = '', playAuth = '', autoplay = false, controlsTimeout = CONTROLS_TIME } = props;
  const isInFront = useIsFocused();
  const commands = useRef<PlayerCommands>(null);
  const {
    tools,
    on: toolControls,
    ...toolBox
  } = usePlayerTools(commands, { playInBackground: props.playInBackground !== false, ...props.tools });
  const [state, setState] = useState<OwnState>(() => ({
    ...ofSource(autoplay),
    isFullScreen: props.isFullScreen ?? false,
    showControls: !props.hideControlsOnStart,
  }));
  // Events and timers come between two drawings: they need what is true now.
  const now = useRef(state);
  const isCovered = useRef(false);
  const timers = useRef<Partial<Record<'hide' | 'retry' | 'reload', ReturnType<typeof setTimeout>>>>({});
  // Where a broken video goes on, whatever its host asks for when it is loaded again.
  const brokeOffAt = useRef<number>(undefined);
  const hasPrepared = useRef(false);

  const change = (next: Partial<OwnState>) => {
    now.current = { ...now.current, ...next };
    setState(now.current);
  };
  const later = (timer: 'hide' | 'retry' | 'reload', time: number, step: () => void) => {
    clearTimeout(timers.current[timer]);
    timers.current[timer] = setTimeout(step, time);
  };
  const moment = (): Moment => {
    const { currentTime, duration } = now.current;
    return { currentTime, duration, seekableDuration: duration };
  };

  const scheduleHideControls = () =>
    later('hide', controlsTimeout, () => {
      const { isPlaying, menu, showQualityDetails } = now.current;
      if (isPlaying && !menu && !showQualityDetails) change({ showControls: false });
    });
  const holdControls = (next: Partial<OwnState>) => {
    clearTimeout(timers.current.hide);
    change({ ...next, showControls: true });
  };

  const seek = (seconds: number | string) => {
    const currentTime = Math.max(Number(seconds) || 0, 0);
    if (brokeOffAt.current !== undefined) brokeOffAt.current = currentTime;
    commands.current?.seekTo(currentTime * 1000);
    change({ currentTime });
    props.onSeek?.({ currentTime });
  };
  const pause = () => {
    giveTurn(commands);
    commands.current?.pause();
    change({ isPlaying: false, showControls: true });
  };
  const play = () => {
    // Only a timer or a late reply can ask for this while another screen lies above.
    if (isCovered.current) return;
    const { currentTime, duration } = now.current;
    // At its end there is nothing left to play.
    if (duration > 0 && currentTime >= duration) seek(0);
    takeTurn(commands, pause);
    commands.current?.start();
    change({ isPlaying: true, hasFailed: false });
    scheduleHideControls();
  };

  const load = () => {
    if (hasPrepared.current) commands.current?.reload();
    else commands.current?.prepare();
    hasPrepared.current = true;
  };
  const handleError = (failure: PlayerFailure) => {
    const { retryAttempt, currentTime } = now.current;
    if (isCovered.current || retryAttempt < RETRIES) brokeOffAt.current ??= currentTime;
    // Whoever comes back finds it waiting for a press.
    if (isCovered.current) return change({ isLoading: false, hasFailed: true });
    if (retryAttempt < RETRIES) {
      change({ retryAttempt: retryAttempt + 1, isLoading: true });
      later('retry', RETRY_TIME * (retryAttempt + 1), load);
      return;
    }
    change({ isLoading: false, hasFailed: true });
    tell(['播放失败', failure.code ?? '', failure.message ?? ''].join(' ').trim(), { long: true });
    props.onError?.(failure);
  };
  /** `ask` is the host's turn to say where a video begins; one that broke off goes on there nevertheless. */
  const recover = (ask?: () => void) => {
    const currentTime = brokeOffAt.current;
    brokeOffAt.current = undefined;
    ask?.();
    if (!currentTime) return;
    commands.current?.seekTo(currentTime * 1000);
    change({ currentTime });
  };

  const events: PlayerEvents = {
    onPrepared: event => {
      const duration = event.duration / 1000;
      change({ duration, isPrepared: true, isLoading: false });
      if (props.muted) commands.current?.setMuted(true);
      toolBox.dress();
      recover(() => props.onLoad?.({ duration }));
      const mayPlay = appState() !== 'background' || toolBox.now().playInBackground;
      if (now.current.isPlaying && mayPlay) play();
      // Whoever comes back finds it waiting for a press.
      else if (now.current.isPlaying) pause();
      // Told to start by itself, the view would not know that somebody has paused it meanwhile.
      else if (autoplay) commands.current?.pause();
    },
    onFirstFrame: () => {
      change({ isLoading: false, isPrepared: true, retryAttempt: 0 });
      // A video that was given up may go on without being prepared anew.
      recover();
    },
    onLoadingBegin: () => {
      change({ isLoading: true });
      props.onBuffer?.({ isBuffering: true });
    },
    onLoadingEnd: () => {
      change({ isLoading: false });
      props.onBuffer?.({ isBuffering: false });
    },
    onProgress: event => {
      // A source that starts anew reports its beginning before it is where it broke off.
      if (isCovered.current || brokeOffAt.current !== undefined) return;
      const duration = event.duration ? event.duration / 1000 : now.current.duration;
      change({ currentTime: event.position / 1000, duration });
      props.onProgress?.(moment());
    },
    onQualityStats: qualityStats => {
      change({ qualityStats });
      props.onQualityStats?.(qualityStats);
    },
    onTrackReady: ({ tracks }) => change({ videoTracks: tracks ?? [], selectedTrackIndex: tracks?.[0]?.index }),
    onTrackChanged: ({ success, index, message }) => {
      if (success) change({ selectedTrackIndex: index });
      else tell(message);
    },
    onPlayerSettingsChanged: props.onPlayerSettingsChanged,
    onSnapshot: ({ message }) => tell(message),
    onCompletion: () => {
      change({ isPlaying: false, currentTime: now.current.duration });
      props.onEnd?.(moment());
      if (!props.repeat) return;
      seek(0);
      play();
    },
    onError: handleError,
    onStartRefused: pause,
  };

  const source = [video?.uri ?? '', vid, playAuth].join('\n');
  const hasSource = !!video?.uri || vid !== '';

  const appear = useEffectEvent(() => {
    props.onLoadStart?.();
    scheduleHideControls();
    return requestAnimationFrame(() => hasSource && load());
  });
  useEffect(() => {
    const frame = appear();
    const { current: all } = timers;
    return () => {
      cancelAnimationFrame(frame);
      Object.values(all).forEach(clearTimeout);
    };
  }, []);
  useLayoutEffect(() => {
    const player = commands.current;
    // Any later the view is gone, and nobody can silence it.
    return () => {
      giveTurn(commands);
      player?.pause();
    };
  }, []);

  const played = useRef(source);
  const startSource = useEffectEvent(() => {
    props.onLoadStart?.();
    brokeOffAt.current = undefined;
    clearTimeout(timers.current.retry);
    clearTimeout(timers.current.reload);
    change({
      ...ofSource(autoplay && isInFront),
      menu: now.current.menu === 'qualities' ? undefined : now.current.menu,
    });
    if (hasSource) later('reload', RELOAD_TIME, load);
    else commands.current?.pause();
  });
  useEffect(() => {
    if (played.current === source) return;
    played.current = source;
    startSource();
  }, [source]);

  const rest = useEffectEvent(() => {
    if (now.current.isPlaying) pause();
  });
  useEffect(() => {
    isCovered.current = !isInFront;
    if (!isInFront) rest();
  }, [isInFront]);

  const follow = useEffectEvent((isFullScreen: boolean) => change({ isFullScreen }));
  useEffect(() => {
    if (typeof props.isFullScreen === 'boolean') follow(props.isFullScreen);
  }, [props.isFullScreen]);
  const isTurned = state.isFullScreen && isInFront;
  useEffect(() => {
    if (!isTurned) return;
    lockOrientation('landscape');
    return () => void lockOrientation('portrait');
  }, [isTurned]);

  const controls = {
    ...toolControls,
    showControls: () => {
      change({ showControls: true });
      if (!now.current.menu) scheduleHideControls();
    },
    togglePlay: () => (now.current.isPlaying ? pause() : play()),
    toggleMenu: (menu: Menu) => {
      const open = now.current.menu === menu ? undefined : menu;
      holdControls({ menu: open });
      if (!open) scheduleHideControls();
    },
    selectRate: (rate: number) => {
      toolControls.selectRate(rate);
      change({ menu: undefined });
      props.onPlaybackRateChange?.(rate);
      scheduleHideControls();
    },
    selectQuality: (track: Track) => {
      commands.current?.selectTrack(track.index);
      change({ menu: undefined });
      scheduleHideControls();
    },
    toggleQualityDetails: () => {
      // The tools would lie over it.
      holdControls({ showQualityDetails: !now.current.showQualityDetails, menu: undefined });
      scheduleHideControls();
    },
    toggleFullScreen: () => {
      const isFullScreen = !(props.isFullScreen ?? now.current.isFullScreen);
      change({ isFullScreen });
      props.onToggleFullScreen?.(isFullScreen);
    },
    seek,
    play,
  };

  const handle: PlayerHandle = {
    play,
    resume: play,
    pause,
    seek,
    getPlaybackSnapshot: () => {
      const { currentTime, isPlaying } = now.current;
      return { currentTime, isPlaying, tools: toolBox.now() };
    },
  };

  return { state: { ...state, ...tools }, commands, events, controls, handle, isInFront };
}

export type PlayerControls = ReturnType<typeof useVodPlayer>['controls'];
