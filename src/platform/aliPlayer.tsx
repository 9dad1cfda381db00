/*
 * Wraps the native video view as a React component. Sources go down as props, events come back
 * through callbacks freed of their native wrapping, and commands go through the ref to the mounted
 * view. Where the build has no such view, an empty one is drawn and commands do nothing.
 */
import { useImperativeHandle, useRef, type ComponentType, type Ref } from 'react';
import { findNodeHandle, NativeModules, requireNativeComponent, StyleSheet, UIManager, View } from 'react-native';

import { phone } from './os';

export type Track = { index: number; definition?: string; description?: string; height?: number };

export type QualityStats = {
  firstFrameCostMs?: number;
  loadingCount?: number;
  loadingDurationMs?: number;
  /** Bytes in a second. */
  netSpeed?: number;
  playedDuration?: number;
  buffered?: number;
};

export type PlayerFailure = { code?: number | string; message?: string };

/** What the cloud player tells. Times are milliseconds. */
export type PlayerEvents = {
  onPrepared?: (event: { duration: number; width?: number; height?: number }) => void;
  onFirstFrame?: () => void;
  onLoadingBegin?: () => void;
  onLoadingEnd?: () => void;
  onProgress?: (event: { position: number; duration?: number; buffered?: number }) => void;
  onQualityStats?: (event: QualityStats) => void;
  onTrackReady?: (event: { tracks?: Track[] }) => void;
  onTrackChanged?: (event: { success?: boolean; index?: number; message?: string }) => void;
  onPlayerSettingsChanged?: (event: object) => void;
  onSnapshot?: (event: { message?: string }) => void;
  onCompletion?: () => void;
  onError?: (event: PlayerFailure) => void;
  /** Only a browser refuses to start a video before anybody has pressed anything. */
  onStartRefused?: () => void;
};

/**
 * Plain values, handed to the native view as they are; only functions among the props get wrapped.
 */
export type PlayerSource = {
  sourceUrl?: string;
  sourceVid?: string;
  playAuth?: string;
  sourceRegion?: string;
  autoPlay?: boolean;
  playInBackground?: boolean;
  playerBackgroundColor?: string;
};

/** What the cloud player does when it is told to. None of it answers. */
export type PlayerCommands = {
  prepare(): void;
  start(): void;
  pause(): void;
  reload(): void;
  seekTo(milliseconds: number): void;
  setSpeed(rate: number): void;
  setMuted(on: boolean): void;
  snapshot(): void;
  setScaleMode(mode: 'fit' | 'fill' | 'stretch'): void;
  setRotateMode(degrees: number): void;
  setMirrorMode(mode: 'none' | 'horizontal' | 'vertical'): void;
  setPlayInBackground(on: boolean): void;
  selectTrack(index: number): void;
};

type Props = PlayerSource & PlayerEvents & { ref?: Ref<PlayerCommands> };

/**
 * Names the view, and on iOS also the native module that takes its commands, so both must be
 * registered under it.
 */
const NAME = 'RNAliPlayerView';

/**
 * The ref's methods are made from this list. The cast in `PlayerView` hides a missing name from
 * the type check, so a new command must be added here as well as to `PlayerCommands`.
 */
const COMMANDS: (keyof PlayerCommands)[] = [
  'prepare',
  'start',
  'pause',
  'reload',
  'seekTo',
  'setSpeed',
  'setMuted',
  'snapshot',
  'setScaleMode',
  'setRotateMode',
  'setMirrorMode',
  'setPlayInBackground',
  'selectTrack',
];

/** The phone build's own video view; an empty box where the build lacks it. */
const NativeView: ComponentType<any> = UIManager.hasViewManagerConfig(NAME) ? requireNativeComponent(NAME) : View;

function send(view: View | null, command: string, args: unknown[]) {
  const handle = view && findNodeHandle(view);
  // A command sent before mounting or after unmounting has no handle and is dropped, not kept for
  // later.
  if (!handle || NativeView === View) return;
  // Android dispatches by the command's name to the view; elsewhere a module method gets the
  // handle as its first argument, and one that the module lacks is skipped.
  if (phone.os === 'android') UIManager.dispatchViewManagerCommand(handle, command, args);
  else NativeModules[NAME]?.[command]?.(handle, ...args);
}

export function PlayerView({ ref, ...props }: Props) {
  const view = useRef<View>(null);
  // Made once, hence the empty list: `view.current` is read at each call, so the methods find the
  // view that is mounted then.
  useImperativeHandle(
    ref,
    () =>
      Object.fromEntries(
        COMMANDS.map(command => [command, (...args: unknown[]) => send(view.current, command, args)]),
      ) as PlayerCommands,
    [],
  );
  // Events arrive wrapped; whoever listens wants what they say.
  const unwrapped = Object.entries(props).map(([name, value]) => [
    name,
    typeof value === 'function' ? (event: any) => (value as (payload: any) => void)(event?.nativeEvent ?? {}) : value,
  ]);
  // `{}` stands in for an event without content, so listeners can take fields from it without a
  // check.
  return <NativeView ref={view} style={StyleSheet.absoluteFill} {...Object.fromEntries(unwrapped)} />;
}
