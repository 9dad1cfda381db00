/*
 * Shows a video that fills its parent, driven by props: a change of `playing` starts or pauses the
 * element after rendering, while `seek` on the handle sets the position directly. The element's
 * own events report back through the callbacks, and a length that isn't finite is reported as 0.
 */
import { useEffect, useImperativeHandle, useRef } from 'react';

import { restInBackground, startVideo } from './videoElement';

import type { PlainVideoProps } from './plainVideo';

export type { PlainVideoHandle, PlainVideoProps } from './plainVideo';

export function PlainVideo({ ref, uri, playing, muted = false, onLoad, onProgress, onEnd, onError }: PlainVideoProps) {
  const video = useRef<HTMLVideoElement>(null);
  useImperativeHandle(
    ref,
    () => ({
      seek: seconds => {
        video.current!.currentTime = seconds;
      },
    }),
    [],
  );
  useEffect(() => {
    if (playing) startVideo(video.current!);
    else video.current!.pause();
  }, [playing]);
  // Once per mount; what `restInBackground` returns is the effect's cleanup.
  useEffect(() => restInBackground(video.current!), []);
  return (
    <video
      ref={video}
      src={uri}
      muted={muted}
      playsInline
      preload="metadata"
      onLoadedMetadata={({ currentTarget: { duration } }) => onLoad(Number.isFinite(duration) ? duration : 0)}
      onTimeUpdate={event => onProgress(event.currentTarget.currentTime)}
      onEnded={onEnd}
      onError={onError}
      style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: 'contain' }}
    />
  );
}
