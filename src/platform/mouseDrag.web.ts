import { useEffect, useEffectEvent, type RefObject } from 'react';
import type { ScrollView } from 'react-native';

/** Pixels: less is a press. */
const SLIP = 6;
/** Of a page: what has to be pulled in for it to be turned. */
const ENOUGH = 0.2;
/** Milliseconds, a little more than a browser takes to bring a page into place. */
const SETTLING = 600;

export function useMouseDrag(pages: RefObject<ScrollView | null>, onHold?: (isHeld: boolean) => void): void {
  const tell = useEffectEvent((isHeld: boolean) => onHold?.(isHeld));
  useEffect(() => {
    return pages.current ? watchDrags(pages.current, isHeld => tell(isHeld)) : undefined;
  }, [pages]);
}

function watchDrags(pages: ScrollView, hold: (isHeld: boolean) => void) {
  const area: HTMLElement = pages.getScrollableNode();
  let start: { x: number; left: number } | undefined;
  let isDragged = false;
  let settling: ReturnType<typeof setTimeout>;

  const press = (event: MouseEvent) => {
    if (event.button !== 0) return;
    start = { x: event.clientX, left: area.scrollLeft };
    hold(true);
  };
  const move = (event: MouseEvent) => {
    if (!start) return;
    const way = start.x - event.clientX;
    if (!isDragged && Math.abs(way) < SLIP) return;
    isDragged = true;
    clearTimeout(settling);
    // Between two pages the browser would at once go to the nearer one.
    area.style.scrollSnapType = 'none';
    area.scrollLeft = start.left + way;
  };
  const release = (event: MouseEvent) => {
    if (!start) return;
    if (isDragged) {
      const width = area.clientWidth;
      const pulled = (start.x - event.clientX) / width;
      const page = Math.round(start.left / width) + (Math.abs(pulled) > ENOUGH ? Math.sign(pulled) : 0);
      pages.scrollTo({ x: page * width, animated: true });
      settling = setTimeout(() => (area.style.scrollSnapType = ''), SETTLING);
      // The press that ends here is none on what lies below the mouse.
      window.addEventListener('click', drop, true);
      setTimeout(() => window.removeEventListener('click', drop, true));
    }
    start = undefined;
    isDragged = false;
    hold(false);
  };

  const listeners: [EventTarget, string, (event: any) => void][] = [
    [area, 'mousedown', press],
    [window, 'mousemove', move],
    [window, 'mouseup', release],
    // A picture would be taken out of the page.
    [area, 'dragstart', event => event.preventDefault()],
  ];
  for (const [target, type, listener] of listeners) target.addEventListener(type, listener);
  return () => {
    clearTimeout(settling);
    for (const [target, type, listener] of listeners) target.removeEventListener(type, listener);
  };
}

const drop = (event: Event) => {
  event.preventDefault();
  event.stopPropagation();
};
