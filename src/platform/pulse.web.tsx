/*
 * Hands the pulse to the browser's Web Animations: an effect starts it while `isOn` holds and
 * cancels it when that ends or a setting changes, which leaves the resting opacity of the style.
 */
import { useEffect, useRef } from 'react';
import { View } from 'react-native';

import type { PulseProps } from './pulse';

/** The browser moves it by itself: a script would redraw the page sixty times a second. */
export function Pulse({ isOn, time, opacity, scale = 1, eases = false, style, children }: PulseProps) {
  const view = useRef<View>(null);
  // As two numbers they compare by value in the effect's dependencies; a fresh `opacity` array at
  // each render would restart the beat.
  const [rest, far] = opacity;
  useEffect(() => {
    if (!isOn) return;
    const looks = { opacity: [rest, far], ...(scale !== 1 && { transform: ['none', `scale(${scale})`] }) };
    const beat = (view.current as unknown as HTMLElement).animate(looks, {
      duration: time,
      easing: eases ? 'ease-in-out' : 'linear',
      direction: 'alternate',
      iterations: Infinity,
    });
    return () => beat.cancel();
  }, [isOn, time, rest, far, scale, eases]);
  return (
    <View ref={view} style={[style, { opacity: rest }]}>
      {children}
    </View>
  );
}
