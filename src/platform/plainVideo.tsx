/*
 * Wraps an expo-video player as a component steered by props. `playing` starts and pauses it
 * through an effect, the player's events come back through the callbacks, and `seek` on the ref
 * moves the position.
 */
import { useEffect, useEffectEvent, useImperativeHandle, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import { useVideoPlayer, VideoView } from 'expo-video';

export type PlainVideoHandle = { seek(seconds: number): void };

export type PlainVideoProps = {
  ref?: Ref<PlainVideoHandle>;
  uri: string;
  playing: boolean;
  muted?: boolean;
  /** Seconds. */
  onLoad: (duration: number) => void;
  onProgress: (position: number) => void;
  onEnd: () => void;
  onError: () => void;
};

const REPORT_EVERY = 0.25;

/** The phone's own video player for a plain address. The picture fits its box; who wants controls draws them. */
export function PlainVideo({ ref, uri, playing, muted = false, onLoad, onProgress, onEnd, onError }: PlainVideoProps) {
  const player = useVideoPlayer(uri, created => {
    // Without an interval the player sends no `timeUpdate`, and `onProgress` would stay silent.
    created.timeUpdateEventInterval = REPORT_EVERY;
    created.muted = muted;
  });
  useImperativeHandle(
    ref,
    () => ({
      seek: seconds => {
        player.currentTime = seconds;
      },
    }),
    [player],
  );
  // These four call the callbacks of the latest render, so the listeners below depend on the
  // player alone and aren't renewed when a parent passes new functions.
  const loaded = useEffectEvent(onLoad);
  const moved = useEffectEvent(onProgress);
  const ended = useEffectEvent(onEnd);
  const failed = useEffectEvent(onError);
  useEffect(() => {
    const subscriptions = [
      player.addListener('sourceLoad', ({ duration }) => loaded(duration)),
      player.addListener('timeUpdate', ({ currentTime }) => moved(currentTime)),
      player.addListener('playToEnd', () => ended()),
      player.addListener('statusChange', ({ status }) => status === 'error' && failed()),
    ];
    return () => subscriptions.forEach(subscription => subscription.remove());
  }, [player]);
  // Reads the current `uri` without making it a reason for the effect below to run again.
  const play = useEffectEvent(async () => {
    // After a failure only the address helps.
    if (player.status === 'error') await player.replaceAsync(uri);
    player.play();
  });
  // After an error, `playing` has to go to false and back to true for another try, since the
  // effect runs only on a change.
  useEffect(() => {
    if (playing) play();
    else player.pause();
  }, [player, playing]);
  return <VideoView player={player} style={StyleSheet.absoluteFill} contentFit="contain" nativeControls={false} />;
}
