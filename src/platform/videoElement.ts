import { onAppState } from './appLife';

/** Plays, after a failure from the address anew. `refused` hears of a browser that waits for a press first. */
export function startVideo(element: HTMLMediaElement, refused?: () => void): void {
  if (element.error) element.load();
  element.play().catch(({ name }: DOMException) => {
    if (name === 'NotAllowedError') refused?.();
  });
}

/** A phone silences a video while its app is in the background, and lets it go on afterwards. */
export function restInBackground(element: HTMLMediaElement, mayGoOn = () => false): () => void {
  let rests = false;
  return onAppState(state => {
    if (state === 'active') {
      if (rests) startVideo(element);
      rests = false;
    } else if (!element.paused && !mayGoOn()) {
      rests = true;
      element.pause();
    }
  });
}
