import { useSyncExternalStore } from 'react';

import { phone } from './os';

export type Size = { width: number; height: number };

// On a wide window the page's body is a phone-sized frame, so the window itself tells nothing.
let size = measure();

function measure(): Size {
  return { width: document.body.clientWidth, height: document.body.clientHeight };
}

function subscribe(changed: () => void) {
  const update = () => {
    const next = measure();
    if (next.width !== size.width || next.height !== size.height) size = next;
    // Whoever else listens has perhaps measured it already.
    changed();
  };
  window.addEventListener('resize', update);
  return () => window.removeEventListener('resize', update);
}

export const screenSize = measure;

export const useScreenSize = (): Size => useSyncExternalStore(subscribe, () => size);

export const pixelRatio = () => window.devicePixelRatio;

export const statusBarHeight = (): number | undefined => (phone.os === 'android' ? 28 : undefined);

/** The page ends above whatever the browser shows there. */
export const useBottomBarHeight = (): number => 0;
