import { useEffect, useImperativeHandle, useLayoutEffect, useRef, useState, type Ref } from 'react';

import { settings } from '@/net/settings';
import { called } from './standIns';

import type { PlayerCommands, PlayerEvents, PlayerSource } from './aliPlayer';

export type * from './aliPlayer';

type Props = PlayerSource & PlayerEvents & { ref?: Ref<PlayerCommands> };

const MILLISECONDS = 1000;
const FITS = { fit: 'contain', fill: 'cover', stretch: 'fill' } as const;
const MIRRORS = { none: '', horizontal: 'scaleX(-1)', vertical: 'scaleY(-1)' };

/** A browser knows no cloud ids: without an address it plays what the image host has under the id. */
const addressOf = ({ sourceUrl, sourceVid }: PlayerSource) =>
  sourceUrl || (sourceVid ? `${settings.imageHost}Uploads/files/video/${sourceVid}.mp4` : undefined);

/** Puts what is shown into the album; a picture of somebody else's is not given away. */
function keepPicture(element: HTMLVideoElement): boolean {
  try {
    const canvas = document.createElement('canvas');
    Object.assign(canvas, { width: element.videoWidth, height: element.videoHeight });
    canvas.getContext('2d')!.drawImage(element, 0, 0);
    return called('Album', 'save', [canvas.toDataURL('image/png').length], true) === true;
  } catch {
    return false;
  }
}

/** The phone's cloud player, played by a video element. */
export function PlayerView({ ref, ...props }: Props) {
  const video = useRef<HTMLVideoElement>(null);
  const begun = useRef(0);
  const stalls = useRef({ count: 0, time: 0, since: 0 });
  const look = useRef({ rotation: 0, mirror: '' });
  const heard = useRef<PlayerEvents>(props);
  useLayoutEffect(() => {
    heard.current = props;
  });
  const [tell] = useState(() => (name: keyof PlayerEvents, payload: object = {}) => {
    (heard.current[name] as ((payload: object) => void) | undefined)?.(payload);
  });

  useImperativeHandle(ref, () => {
    const element = () => video.current!;
    const turn = () => {
      element().style.transform = `rotate(${look.current.rotation}deg) ${look.current.mirror}`;
    };
    return {
      prepare: () => element().load(),
      // A browser may refuse to start by itself; the controls then show a video that waits.
      start: () => void element().play().catch(() => {}),
      pause: () => video.current?.pause(),
      reload: () => element().load(),
      seekTo: milliseconds => {
        element().currentTime = milliseconds / MILLISECONDS;
      },
      setSpeed: rate => {
        element().playbackRate = element().defaultPlaybackRate = rate;
      },
      snapshot: () => tell('onSnapshot', { message: keepPicture(element()) ? '截图已保存到相册' : '截图失败' }),
      setScaleMode: mode => {
        element().style.objectFit = FITS[mode];
      },
      setRotateMode: degrees => {
        look.current.rotation = degrees;
        turn();
      },
      setMirrorMode: mode => {
        look.current.mirror = MIRRORS[mode];
        turn();
      },
      setPlayInBackground: () => {},
      selectTrack: index => tell('onTrackChanged', { success: false, index, message: '清晰度切换失败' }),
    };
  }, [tell]);

  useEffect(() => {
    const element = video.current!;
    const buffered = () => (element.buffered.length ? element.buffered.end(element.buffered.length - 1) : 0);
    const duration = () => (Number.isFinite(element.duration) ? element.duration * MILLISECONDS : 0);
    const loadingEnds = () => {
      if (!stalls.current.since) return;
      stalls.current.time += Date.now() - stalls.current.since;
      stalls.current.since = 0;
      tell('onLoadingEnd');
    };
    const listeners: Record<string, () => void> = {
      loadstart: () => {
        begun.current = Date.now();
      },
      loadedmetadata: () =>
        tell('onPrepared', { duration: duration(), width: element.videoWidth, height: element.videoHeight }),
      loadeddata: () => {
        tell('onTrackReady', { tracks: [{ index: 0, height: element.videoHeight }] });
        tell('onFirstFrame');
        stats(Date.now() - begun.current);
      },
      waiting: () => {
        stalls.current = { ...stalls.current, count: stalls.current.count + 1, since: Date.now() };
        tell('onLoadingBegin');
      },
      playing: loadingEnds,
      canplay: loadingEnds,
      timeupdate: () => {
        tell('onProgress', {
          position: element.currentTime * MILLISECONDS,
          duration: duration(),
          buffered: buffered() * MILLISECONDS,
        });
      },
      ended: () => tell('onCompletion'),
      error: () => tell('onError', { code: element.error?.code, message: element.error?.message }),
    };
    let firstFrameCostMs = 0;
    const stats = (cost = firstFrameCostMs) => {
      firstFrameCostMs = cost;
      tell('onQualityStats', {
        firstFrameCostMs,
        loadingCount: stalls.current.count,
        loadingDurationMs: stalls.current.time,
        netSpeed: 0,
        playedDuration: element.currentTime * MILLISECONDS,
        buffered: buffered() * MILLISECONDS,
      });
    };
    for (const [name, listener] of Object.entries(listeners)) element.addEventListener(name, listener);
    const timer = setInterval(() => !element.paused && stats(), 2000);
    return () => {
      for (const [name, listener] of Object.entries(listeners)) element.removeEventListener(name, listener);
      clearInterval(timer);
    };
  }, [tell]);

  return (
    <video
      ref={video}
      src={addressOf(props)}
      crossOrigin="anonymous"
      playsInline
      preload="auto"
      style={{
        position: 'absolute',
        inset: 0,
        width: '100%',
        height: '100%',
        objectFit: 'contain',
        background: props.playerBackgroundColor ?? '#000',
      }}
    />
  );
}
