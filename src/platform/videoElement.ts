import { onAppState } from './appLife';

/** Plays, after a failure from the address anew. `refused` hears of a browser that waits for a press first. */
export function startVideo(element: HTMLMediaElement, refused?: () => void): void {
  if (element.error) element.load();
  element.play().catch(({ name }: DOMException) => {
    if (name === 'NotAllowedError') refused?.();
  });
}

/** Those that go on by themselves when the page is seen again. */
const resting = new WeakSet<HTMLMediaElement>();

/** A phone silences a video while its app is in the background, and lets it go on afterwards. */
export const restInBackground = (element: HTMLMediaElement, mayGoOn = () => false): (() => void) =>
  onAppState(state => {
    if (state === 'active') {
      if (resting.delete(element)) startVideo(element);
    } else if (!element.paused && !mayGoOn()) {
      resting.add(element);
      element.pause();
    }
  });

/** Also one that is resting: it waits until somebody starts it. */
export function pauseVideo(element: HTMLMediaElement): void {
  resting.delete(element);
  element.pause();
}
