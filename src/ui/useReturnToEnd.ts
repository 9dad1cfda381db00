import { useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

import { scaleSize } from '@/base/scale';

/** So far from the end somebody has left it. */
const AWAY = scaleSize(100);

/** What did not come at the end of a page is asked for again by whoever scrolls away from there and back. */
export function useReturnToEnd(onEnd?: () => void) {
  const place = useRef(0);
  const hasLeft = useRef(false);
  const reachEnd = () => {
    hasLeft.current = false;
    onEnd?.();
  };
  return {
    /** How far down the page is. */
    place,
    /** The end is near for the first time. */
    reachEnd,
    /** Hears every movement. */
    watchEnd: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
      const rest = contentSize.height - layoutMeasurement.height - contentOffset.y;
      if (rest > AWAY && contentOffset.y < place.current) hasLeft.current = true;
      else if (rest <= AWAY && hasLeft.current) reachEnd();
      place.current = contentOffset.y;
    },
  };
}
