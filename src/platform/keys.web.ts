/*
 * Turns key presses and wheel movements into callbacks. `onKeys` serves a focused view, and
 * `useArrowKeys` builds on it for a column of choices; `useTurnKeys` listens on the window
 * instead, and leaves alone what a view has already handled. Presses with Alt, Ctrl or Meta stay
 * with the browser.
 */
import { useEffect, useEffectEvent, useRef, type KeyboardEvent } from 'react';

import { isCovered } from './backButton.web';
import { isField } from './focus.web';

const hasModifier = ({ altKey, ctrlKey, metaKey }: { altKey: boolean; ctrlKey: boolean; metaKey: boolean }) =>
  altKey || ctrlKey || metaKey;

export const onKeys = (keys: Record<string, () => void>) => ({
  tabIndex: 0,
  onKeyDown: (event: KeyboardEvent) => {
    if (!Object.hasOwn(keys, event.key) || hasModifier(event)) return;
    event.preventDefault();
    event.stopPropagation();
    keys[event.key]();
  },
});

export function useArrowKeys(chosen: number, choose: (place: number) => void) {
  const column = useRef<HTMLElement>(null);
  useEffect(() => {
    const { current } = column;
    // The focus follows the choice only if it is in the column already; a choice changed from
    // elsewhere must not pull it in.
    if (!current?.contains(document.activeElement)) return;
    current.querySelector<HTMLElement>('[tabindex="0"]')?.focus({ preventScroll: true });
  }, [chosen]);
  // `choose` also gets places outside the column, such as -1 from place 0, so the caller has to
  // mind the ends.
  const { onKeyDown } = onKeys({ ArrowUp: () => choose(chosen - 1), ArrowDown: () => choose(chosen + 1) });
  return {
    column: { ref: column, onKeyDown },
    choice: (place: number) => ({ tabIndex: place === chosen ? 0 : -1 }),
  };
}

const TURNS: Record<string, -1 | 1 | undefined> = { ArrowUp: -1, PageUp: -1, ArrowDown: 1, PageDown: 1 };
/** Milliseconds without a movement that end one gesture: a touch pad goes on for a while by itself. */
const PAUSE = 200;
/** Pixels: less is a finger that only lies there. */
const SLIP = 4;

export function useTurnKeys(turn: (by: -1 | 1) => void, byWheel = true): void {
  const tell = useEffectEvent(turn);
  useEffect(() => {
    // Makes the very first movement start a new gesture.
    let last = -Infinity;
    let hasTurned = false;
    const roll = (event: WheelEvent) => {
      if (hasModifier(event) || isCovered()) return;
      if (event.timeStamp - last > PAUSE) hasTurned = false;
      // Noted even for movements that turn nothing, so a long run-out stays one gesture.
      last = event.timeStamp;
      // Sideways movement is ignored: with deltaY 5 and deltaX 8, 5 < max(4, 8) returns.
      if (hasTurned || Math.abs(event.deltaY) < Math.max(SLIP, Math.abs(event.deltaX))) return;
      hasTurned = true;
      tell(event.deltaY < 0 ? -1 : 1);
    };
    const press = (event: globalThis.KeyboardEvent) => {
      const by = TURNS[event.key];
      if (!by || hasModifier(event) || isCovered()) return;
      if (event.defaultPrevented || isField(event.target as Element)) return;
      event.preventDefault();
      tell(by);
    };
    if (byWheel) window.addEventListener('wheel', roll, { passive: true });
    window.addEventListener('keydown', press);
    return () => {
      window.removeEventListener('wheel', roll);
      window.removeEventListener('keydown', press);
    };
  }, [byWheel]);
}
