import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type GestureResponderEvent } from 'react-native';

type Touch = Pick<GestureResponderEvent['nativeEvent'], 'pageX' | 'pageY' | 'target' | 'timestamp'>;

/** Milliseconds between the two taps of one finger, and how far it moves meanwhile. */
const QUICK = 400;
const NEAR = 30;

/**
 * Tells which touches are the second tap of a finger that met something else with its first: what lies there now has
 * come by that one, and nobody has chosen it.
 */
export function strayTaps(): (touch: Touch) => boolean {
  let first: Touch | undefined;
  return touch => {
    const { pageX, pageY, target, timestamp } = first ?? touch;
    const isSecond = touch.timestamp - timestamp < QUICK && Math.hypot(touch.pageX - pageX, touch.pageY - pageY) < NEAR;
    if (isSecond && touch.target !== target) return true;
    first = touch;
    return false;
  };
}

/** Stands around the whole app and keeps such taps to itself. */
export function TapGuard({ children }: { children: ReactNode }) {
  const [isStray] = useState(strayTaps);
  return (
    <View
      style={styles.app}
      // Of two fingers none is tapping.
      onStartShouldSetResponderCapture={({ nativeEvent }) => nativeEvent.touches.length === 1 && isStray(nativeEvent)}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ app: { flex: 1 } });
