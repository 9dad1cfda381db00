import { startVideo } from './videoElement';

import type { Sound, SoundEvents } from './sound';

export type * from './sound';

export function openSound(url: string, { onLoad, onProgress, onEnd, onError }: SoundEvents): Sound {
  const element = new Audio(url);
  element.onloadedmetadata = () => onLoad(element.duration);
  element.ontimeupdate = () => onProgress(element.currentTime);
  element.onended = onEnd;
  element.onerror = onError;
  return {
    play: () => startVideo(element),
    pause: () => element.pause(),
    seek: seconds => {
      element.currentTime = seconds;
    },
    close: () => {
      element.onerror = null;
      element.src = '';
    },
  };
}
