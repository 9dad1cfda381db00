/*
 * Plays a web address through a video player without a view. `openSound` creates the player,
 * passes its events to the callbacks and returns the controls; the caller owns the sound and has
 * to close it, as a player made this way isn't released by itself.
 */
import { createVideoPlayer } from 'expo-video';

export type SoundEvents = {
  /** Seconds. */
  onLoad: (duration: number) => void;
  onProgress: (position: number) => void;
  onEnd: () => void;
  onError: () => void;
};

export type Sound = { play(): void; pause(): void; seek(seconds: number): void; close(): void };

const REPORT_EVERY = 0.25;

/** A sound from the web. The phone's video player needs no picture for it. */
export function openSound(url: string, { onLoad, onProgress, onEnd, onError }: SoundEvents): Sound {
  const player = createVideoPlayer(url);
  player.timeUpdateEventInterval = REPORT_EVERY;
  const listeners = [
    player.addListener('sourceLoad', ({ duration }) => onLoad(duration)),
    player.addListener('timeUpdate', ({ currentTime }) => onProgress(currentTime)),
    player.addListener('playToEnd', onEnd),
    player.addListener('statusChange', ({ status }) => status === 'error' && onError()),
  ];
  return {
    play: () => player.play(),
    pause: () => player.pause(),
    seek: seconds => {
      player.currentTime = seconds;
    },
    close: () => {
      // The listeners go first, so the release can't set off a callback; the sound is of no use
      // afterwards.
      listeners.forEach(listener => listener.remove());
      player.release();
    },
  };
}
