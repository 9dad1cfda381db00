import { useEffect, useImperativeHandle, useRef } from 'react';

import type { PlainVideoProps } from './plainVideo';

export type { PlainVideoHandle, PlainVideoProps } from './plainVideo';

export function PlainVideo({ ref, uri, playing, muted = false, onLoad, onProgress, onEnd }: PlainVideoProps) {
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
    if (playing) video.current?.play().catch(() => {});
    else video.current?.pause();
  }, [playing]);
  return (
    <video
      ref={video}
      src={uri}
      muted={muted}
      playsInline
      preload="metadata"
      onLoadedMetadata={event => onLoad(event.currentTarget.duration)}
      onTimeUpdate={event => onProgress(event.currentTarget.currentTime)}
      onEnded={onEnd}
      style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: 'contain' }}
    />
  );
}
