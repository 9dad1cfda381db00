import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';

/**
 * Keeps the clock readable on a page without a title bar, once that has scrolled further than `from`:
 * `scrolling` goes to the page, and `ground` stands behind it. It goes so far `below` the clock, where an arrow floats.
 */
export function useClockGround(from: number, below = 0) {
  const [isPast, setPast] = useState(false);
  const top = useRef(0);
  // What is seen above it may grow and shrink without being scrolled.
  useEffect(() => setPast(top.current > from), [from]);
  return {
    scrolling: {
      scrollEventThrottle: 32,
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        top.current = nativeEvent.contentOffset.y;
        setPast(top.current > from);
      },
    },
    ground: isPast && <View style={[styles.ground, { height: CONST.statusheight + below }]} />,
  };
}

const styles = StyleSheet.create({
  ground: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: colors.ground },
});
