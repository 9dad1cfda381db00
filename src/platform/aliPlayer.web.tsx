import { useEffect, useImperativeHandle, useLayoutEffect, useRef, useState, type Ref } from 'react';

import { settings } from '@/net/settings';
import { called } from './standIns';
import { restInBackground, startVideo } from './videoElement';

import type { PlayerCommands, PlayerEvents, PlayerSource } from './aliPlayer';

export type * from './aliPlayer';

type Props = PlayerSource & PlayerEvents & { ref?: Ref<PlayerCommands> };

const MILLISECONDS = 1000;
const FITS = { fit: 'contain', fill: 'cover', stretch: 'fill' } as const;
const CENTRED = 'translate(-50%, -50%)';
const MIRRORS = { none: '', horizontal: 'scaleX(-1)', vertical: 'scaleY(-1)' };

/** A browser knows no cloud ids: without an address it plays what the image host has under the id. */
const addressOf = ({ sourceUrl, sourceVid }: PlayerSource): string =>
  sourceUrl || (sourceVid ? `${settings.imageHost}Uploads/files/video/${sourceVid}.mp4` : '');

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
  const given = useRef<PlayerSource & PlayerEvents>(props);
  useLayoutEffect(() => {
    given.current = props;
  });
  const [tell] = useState(() => (name: keyof PlayerEvents, payload: object = {}) => {
    (given.current[name] as ((payload: object) => void) | undefined)?.(payload);
  });

  useImperativeHandle(ref, () => {
    const element = () => video.current!;
    const turn = () => {
      const { rotation, mirror } = look.current;
      const onItsSide = rotation % 180 !== 0;
      Object.assign(element().style, {
        width: onItsSide ? '100cqh' : '100%',
        height: onItsSide ? '100cqw' : '100%',
        transform: `${CENTRED} rotate(${rotation}deg) ${mirror}`,
      });
    };
    // Like the phone's player it takes what it is given when it is told to, not before.
    const load = () => {
      element().crossOrigin = 'anonymous';
      element().src = addressOf(given.current);
    };
    return {
      prepare: load,
      start: () => startVideo(element(), () => tell('onStartRefused')),
      pause: () => video.current?.pause(),
      reload: load,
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
      error: () => {
        const { code, message } = element.error!;
        if (code === MediaError.MEDIA_ERR_SRC_NOT_SUPPORTED && element.crossOrigin) {
          // Some hosts give a video away to look at, but not to take pictures of.
          element.crossOrigin = null;
          element.load();
        } else {
          tell('onError', { code, message });
        }
      },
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
    const wakes = restInBackground(element, () => given.current.playInBackground === true);
    return () => {
      wakes();
      for (const [name, listener] of Object.entries(listeners)) element.removeEventListener(name, listener);
      clearInterval(timer);
    };
  }, [tell]);

  return (
    <div
      style={{
        position: 'absolute',
        inset: 0,
        overflow: 'hidden',
        containerType: 'size',
        background: props.playerBackgroundColor ?? '#000',
      }}
    >
      <video
        ref={video}
        playsInline
        preload="auto"
        style={{
          position: 'absolute',
          top: '50%',
          left: '50%',
          width: '100%',
          height: '100%',
          objectFit: 'contain',
          transform: CENTRED,
        }}
      />
    </div>
  );
}
