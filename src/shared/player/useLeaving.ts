import { useEffect, useEffectEvent, type RefObject } from 'react';
import type { View } from 'react-native';

import { screenSize } from '@/platform/screen';
import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';

const LOOK_EVERY = 500;
const BAR = scaleSize(88);

/**
 * Tells when a view has left the window, whatever list or page moves it there. Looking now and then needs
 * nothing of the host, and only what plays is looked after.
 */
export function useLeaving(view: RefObject<View | null>, isWatched: boolean, onLeave: () => void) {
  const look = useEffectEvent(() =>
    view.current?.measureInWindow((_, top, width, height) => {
      const isBelow = top > screenSize().height - BAR;
      const isAbove = top + height < CONST.statusheight + BAR;
      // A hidden page has no size, and its players rest by themselves.
      if (width > 0 && (isBelow || isAbove)) onLeave();
    }),
  );
  useEffect(() => {
    if (!isWatched) return;
    const timer = setInterval(() => look(), LOOK_EVERY);
    return () => clearInterval(timer);
  }, [isWatched]);
}
