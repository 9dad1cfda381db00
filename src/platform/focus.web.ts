/*
 * Tracks keyboard focus in the browser and puts it back after a cover goes away. While a view is
 * open, `useCover` records in a ref which elements had the focus; once it is uncovered, its effect
 * hands that record to `returnTo`, which tries the newest first. `useKeyFocus` stands apart and
 * follows the document's focus events.
 */
import { useEffect, useRef, useState, type FocusEvent, type RefObject } from 'react';

export function focusOn(view: unknown): void {
  const element = view as HTMLElement;
  if (!element.contains(document.activeElement)) element.focus({ preventScroll: true });
}

/** So many places are remembered: the last one may be gone. */
const STEPS = 10;

export const isField = (element: Element) => element.matches('input, textarea');

/** Back to the last of some elements that is still there, unless somebody is elsewhere already. */
export function returnTo(elements: Element[]): void {
  const now = document.activeElement;
  // Focus on the body, or inside something inert, counts as lost; anywhere else it is left alone.
  if (now && now !== document.body && !now.closest('[inert]')) return;
  for (const element of elements.toReversed()) {
    // A field would open the keyboard.
    if (isField(element)) continue;
    (element as HTMLElement).focus({ preventScroll: true });
    // `focus()` fails silently on an element that is hidden or can't take it, so the result is
    // checked before the search ends.
    if (document.activeElement === element) return;
  }
}

export const covered = (isCovered: boolean) => ({ 'aria-hidden': isCovered, inert: isCovered });

export function useCover(isCovered: boolean) {
  const visited = useRef<Element[]>([]);
  useEffect(() => {
    // The cleanup runs after the uncovered state is rendered, when `inert` no longer keeps the
    // focus out.
    if (isCovered) return () => returnTo(visited.current);
  }, [isCovered]);
  return {
    ...covered(isCovered),
    onFocus: ({ target }: FocusEvent) => {
      // An element visited again moves to the end: a, b, a leaves [b, a].
      const before = visited.current.filter(element => element !== target && element.isConnected);
      visited.current = [...before, target].slice(-STEPS);
    },
  };
}

export const placeName = (name?: string) => ({ 'aria-label': name });

export function useKeyFocus(place: RefObject<unknown>): boolean {
  const [isThere, setIsThere] = useState(false);
  useEffect(() => {
    const follow = ({ type, target, relatedTarget }: globalThis.FocusEvent) => {
      // It only moves on.
      if (type === 'focusout' && relatedTarget) return;
      const [view, element] = [place.current as Element | null, target as Element];
      setIsThere(type === 'focusin' && !!view?.contains(element) && element.matches(':focus-visible'));
    };
    document.addEventListener('focusin', follow);
    document.addEventListener('focusout', follow);
    return () => {
      document.removeEventListener('focusin', follow);
      document.removeEventListener('focusout', follow);
    };
  }, [place]);
  return isThere;
}
