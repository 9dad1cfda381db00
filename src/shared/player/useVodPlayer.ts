import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';

import { lockOrientation } from '@/platform/orientation';
import { following, MIRRORS, SCALES } from './playerText';
import { tell } from './tell';

import type { PlayerCommands, PlayerEvents, PlayerFailure, QualityStats, Track } from '@/platform/aliPlayer';

/** Seconds everywhere. */
type Moment = { currentTime: number; duration: number; seekableDuration: number };

export type VodPlayerProps = {
  video?: { uri?: string };
  /** A video in the cloud, with the leave to play it. */
  vid?: string;
  playAuth?: string;
  regionId?: string;
  autoplay?: boolean;
  repeat?: boolean;
  playInBackground?: boolean;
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
  getPlaybackSnapshot(): { currentTime: number; isPlaying: boolean };
};

export type Menu = 'rates' | 'qualities' | 'tools';

const RETRIES = 2;
const RETRY_TIME = 1500;
const RELOAD_TIME = 100;
const CONTROLS_TIME = 3000;

const ofSource = (autoplay: boolean) => ({
  isPlaying: autoplay,
  hasStarted: autoplay,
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

/** The state of a cloud player: what it plays, how, and what its controls show. */
export function useVodPlayer(props: VodPlayerProps) {
  const { video, vid = '', playAuth = '', autoplay = false, controlsTimeout = CONTROLS_TIME } = props;
  const commands = useRef<PlayerCommands>(null);
  const [state, setState] = useState(() => ({
    ...ofSource(autoplay),
    isFullScreen: props.isFullScreen ?? false,
    showControls: !props.hideControlsOnStart,
    menu: undefined as Menu | undefined,
    rate: 1,
    scaleMode: 'fit' as (typeof SCALES)[number]['mode'],
    rotation: 0,
    mirrorMode: 'none' as (typeof MIRRORS)[number]['mode'],
    playInBackground: props.playInBackground !== false,
  }));
  // Events and timers come between two drawings: they need what is true now.
  const now = useRef(state);
  const timers = useRef<Partial<Record<'hide' | 'retry' | 'reload', ReturnType<typeof setTimeout>>>>({});
  // Where a broken video goes on, whatever its host asks for when it is loaded again.
  const brokeOffAt = useRef<number>(undefined);

  const change = (next: Partial<typeof state>) => {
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
  const holdControls = (next: Partial<typeof state>) => {
    clearTimeout(timers.current.hide);
    change({ ...next, showControls: true });
  };

  const play = () => {
    commands.current?.start();
    change({ isPlaying: true, hasStarted: true, hasFailed: false });
    scheduleHideControls();
  };
  const pause = () => {
    commands.current?.pause();
    change({ isPlaying: false, showControls: true });
  };
  const seek = (seconds: number | string) => {
    const currentTime = Math.max(Number(seconds) || 0, 0);
    if (brokeOffAt.current !== undefined) brokeOffAt.current = currentTime;
    commands.current?.seekTo(currentTime * 1000);
    change({ currentTime });
    props.onSeek?.({ currentTime });
  };

  const handleError = (failure: PlayerFailure) => {
    const { retryAttempt, currentTime } = now.current;
    if (retryAttempt < RETRIES) {
      brokeOffAt.current ??= currentTime;
      change({ retryAttempt: retryAttempt + 1, isLoading: true });
      later('retry', RETRY_TIME * (retryAttempt + 1), () => commands.current?.reload());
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
      recover(() => props.onLoad?.({ duration }));
      if (now.current.isPlaying) play();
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
      if (brokeOffAt.current !== undefined) return;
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

  const appear = useEffectEvent(() => {
    props.onLoadStart?.();
    scheduleHideControls();
    return requestAnimationFrame(() => commands.current?.prepare());
  });
  const leave = useEffectEvent(() => {
    Object.values(timers.current).forEach(clearTimeout);
    if (now.current.isFullScreen) lockOrientation('portrait');
  });
  useEffect(() => {
    const frame = appear();
    return () => {
      cancelAnimationFrame(frame);
      leave();
    };
  }, []);
  useLayoutEffect(() => {
    const player = commands.current;
    // Any later the view is gone, and nobody can silence it.
    return () => player?.pause();
  }, []);

  const source = [video?.uri ?? '', vid, playAuth].join('\n');
  const played = useRef(source);
  const startSource = useEffectEvent(() => {
    props.onLoadStart?.();
    brokeOffAt.current = undefined;
    clearTimeout(timers.current.retry);
    change({ ...ofSource(autoplay), menu: now.current.menu === 'qualities' ? undefined : now.current.menu });
    later('reload', RELOAD_TIME, () => commands.current?.reload());
  });
  useEffect(() => {
    if (played.current === source) return;
    played.current = source;
    startSource();
  }, [source]);

  const follow = useEffectEvent((isFullScreen: boolean) => change({ isFullScreen }));
  useEffect(() => {
    if (typeof props.isFullScreen === 'boolean') follow(props.isFullScreen);
  }, [props.isFullScreen]);

  const toggleFullScreen = () => {
    const isFullScreen = !(props.isFullScreen ?? now.current.isFullScreen);
    lockOrientation(isFullScreen ? 'landscape' : 'portrait');
    change({ isFullScreen });
    props.onToggleFullScreen?.(isFullScreen);
  };

  const toggleMenu = (menu: Menu) => {
    const open = now.current.menu === menu ? undefined : menu;
    holdControls({ menu: open });
    if (!open) scheduleHideControls();
  };

  const controls = {
    showControls: () => {
      change({ showControls: true });
      if (!now.current.menu) scheduleHideControls();
    },
    togglePlay: () => (now.current.isPlaying ? pause() : play()),
    toggleMenu,
    selectRate: (rate: number) => {
      change({ rate, menu: undefined });
      commands.current?.setSpeed(rate);
      props.onPlaybackRateChange?.(rate);
      scheduleHideControls();
    },
    selectQuality: (track: Track) => {
      commands.current?.selectTrack(track.index);
      change({ menu: undefined });
      scheduleHideControls();
    },
    snapshot: () => commands.current?.snapshot(),
    cycleScaleMode: () => {
      const { mode } = following(SCALES, now.current.scaleMode);
      commands.current?.setScaleMode(mode);
      change({ scaleMode: mode });
    },
    rotateVideo: () => {
      const rotation = (now.current.rotation + 90) % 360;
      commands.current?.setRotateMode(rotation);
      change({ rotation });
    },
    cycleMirrorMode: () => {
      const { mode } = following(MIRRORS, now.current.mirrorMode);
      commands.current?.setMirrorMode(mode);
      change({ mirrorMode: mode });
    },
    toggleBackgroundAudio: () => {
      const on = !now.current.playInBackground;
      commands.current?.setPlayInBackground(on);
      change({ playInBackground: on });
    },
    toggleQualityDetails: () => holdControls({ showQualityDetails: !now.current.showQualityDetails }),
    toggleFullScreen,
    seek,
    play,
  };

  const handle: PlayerHandle = {
    play,
    resume: play,
    pause,
    seek,
    getPlaybackSnapshot: () => ({ currentTime: now.current.currentTime, isPlaying: now.current.isPlaying }),
  };

  return { state, commands, events, controls, handle };
}

export type PlayerState = ReturnType<typeof useVodPlayer>['state'];
export type PlayerControls = ReturnType<typeof useVodPlayer>['controls'];
