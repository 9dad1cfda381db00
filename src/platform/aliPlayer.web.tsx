import { useEffect, useImperativeHandle, useLayoutEffect, useRef, useState, type Ref } from 'react';

import { settings } from '@/base/settings';
import { called } from './standIns';
import { pauseVideo, restInBackground, startVideo } from './videoElement';

import type { PlayerCommands, PlayerEvents, PlayerSource } from './aliPlayer';

export type * from './aliPlayer';

type Props = PlayerSource & PlayerEvents & { ref?: Ref<PlayerCommands> };

type Tell = (name: keyof PlayerEvents, payload?: object) => void;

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

/** Tells what a video element does in the words of the phone's player, until the yielded function ends it. */
function reportPlayback(element: HTMLVideoElement, tell: Tell): () => void {
  let begun = 0;
  let firstFrameCostMs = 0;
  let loadingCount = 0;
  let loadingDurationMs = 0;
  let stalledSince = 0;
  const buffered = () =>
    element.buffered.length ? element.buffered.end(element.buffered.length - 1) * MILLISECONDS : 0;
  const duration = () => (Number.isFinite(element.duration) ? element.duration * MILLISECONDS : 0);
  const position = () => element.currentTime * MILLISECONDS;
  const reportQuality = () =>
    tell('onQualityStats', {
      firstFrameCostMs,
      loadingCount,
      loadingDurationMs,
      netSpeed: 0,
      playedDuration: position(),
      buffered: buffered(),
    });
  const loadingEnds = () => {
    if (!stalledSince) return;
    loadingDurationMs += Date.now() - stalledSince;
    stalledSince = 0;
    tell('onLoadingEnd');
  };
  const listeners: Record<string, () => void> = {
    loadstart: () => {
      begun = Date.now();
    },
    loadedmetadata: () =>
      tell('onPrepared', { duration: duration(), width: element.videoWidth, height: element.videoHeight }),
    loadeddata: () => {
      tell('onTrackReady', { tracks: [{ index: 0, height: element.videoHeight }] });
      tell('onFirstFrame');
      firstFrameCostMs = Date.now() - begun;
      reportQuality();
    },
    waiting: () => {
      // Whoever drags along the line waits for another place, not for a bad connection.
      if (element.seeking) return;
      loadingCount += 1;
      stalledSince = Date.now();
      tell('onLoadingBegin');
    },
    playing: loadingEnds,
    canplay: loadingEnds,
    timeupdate: () => tell('onProgress', { position: position(), duration: duration(), buffered: buffered() }),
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
  for (const [name, listener] of Object.entries(listeners)) element.addEventListener(name, listener);
  const timer = setInterval(() => !element.paused && reportQuality(), 2000);
  return () => {
    for (const [name, listener] of Object.entries(listeners)) element.removeEventListener(name, listener);
    clearInterval(timer);
  };
}

/** The phone's cloud player, played by a video element. */
export function PlayerView({ ref, ...props }: Props) {
  const video = useRef<HTMLVideoElement>(null);
  const given = useRef<PlayerSource & PlayerEvents>(props);
  useLayoutEffect(() => {
    given.current = props;
  });
  const [tell] = useState(() => (name: keyof PlayerEvents, payload: object = {}) => {
    (given.current[name] as ((payload: object) => void) | undefined)?.(payload);
  });

  useImperativeHandle(ref, () => {
    const element = () => video.current!;
    let rotation = 0;
    let mirror = '';
    const turn = () => {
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
      pause: () => video.current && pauseVideo(video.current),
      reload: load,
      seekTo: milliseconds => {
        element().currentTime = milliseconds / MILLISECONDS;
      },
      setSpeed: rate => {
        element().playbackRate = element().defaultPlaybackRate = rate;
      },
      setMuted: on => {
        element().muted = on;
      },
      snapshot: () => tell('onSnapshot', { message: keepPicture(element()) ? '截图已保存到相册' : '截图失败' }),
      setScaleMode: mode => {
        element().style.objectFit = FITS[mode];
      },
      setRotateMode: degrees => {
        rotation = degrees;
        turn();
      },
      setMirrorMode: mode => {
        mirror = MIRRORS[mode];
        turn();
      },
      setPlayInBackground: () => {},
      selectTrack: index => tell('onTrackChanged', { success: false, index, message: '清晰度切换失败' }),
    };
  }, [tell]);

  useEffect(() => {
    const element = video.current!;
    const silent = reportPlayback(element, tell);
    const wakes = restInBackground(element, () => given.current.playInBackground === true);
    return () => {
      wakes();
      silent();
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
