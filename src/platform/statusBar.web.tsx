import { useLayoutEffect, useRef, type RefObject } from 'react';
import { useIsFocused } from '@react-navigation/native';

type Props = { hidden?: boolean; light?: boolean; busy?: boolean };

/** What the bars on the page ask for; those of covered screens ask for nothing. */
const bars: RefObject<Props | undefined>[] = [];

/** The newest bar decides, as on a phone. */
function draw() {
  const bar = document.querySelector<HTMLElement>('.status-bar');
  const look = bars.findLast(({ current }) => current)?.current;
  if (!bar) return;
  bar.style.display = look?.hidden ? 'none' : '';
  bar.style.color = look?.light ? '#fff' : '';
}

export function StatusBar({ hidden = false, light = false }: Props) {
  const asked = useRef<Props>(undefined);
  const isInFront = useIsFocused();
  useLayoutEffect(() => {
    bars.push(asked);
    return () => {
      bars.splice(bars.indexOf(asked), 1);
      draw();
    };
  }, []);
  useLayoutEffect(() => {
    asked.current = isInFront ? { hidden, light } : undefined;
    draw();
  }, [isInFront, hidden, light]);
  return null;
}
