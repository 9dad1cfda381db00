import { useLayoutEffect } from 'react';

type Props = { hidden?: boolean; light?: boolean; busy?: boolean };

const mounted: { current: Props }[] = [];

/** The newest bar on the page decides, as on a phone. */
function draw() {
  const bar = document.querySelector<HTMLElement>('.status-bar');
  const look = mounted[mounted.length - 1]?.current ?? {};
  if (!bar) return;
  bar.style.display = look.hidden ? 'none' : '';
  bar.style.color = look.light ? '#fff' : '';
}

export function StatusBar({ hidden = false, light = false }: Props) {
  useLayoutEffect(() => {
    const entry = { current: { hidden, light } };
    mounted.push(entry);
    draw();
    return () => {
      mounted.splice(mounted.indexOf(entry), 1);
      draw();
    };
  }, [hidden, light]);
  return null;
}
