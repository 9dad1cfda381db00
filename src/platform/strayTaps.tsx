import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type GestureResponderEvent } from 'react-native';

/** A view, as its phone tells of it. */
type Place = { parentNode?: Place | null; contains(other: Place): boolean };

type Point = Pick<GestureResponderEvent['nativeEvent'], 'pageX' | 'pageY'>;
type Touch = Point & { timestamp: number; place: Place };

/** Milliseconds between the two taps of one finger, and how far it moves meanwhile. */
const QUICK = 400;
const NEAR = 30;

const isNear = (a: Point, b: Point) => Math.hypot(a.pageX - b.pageX, a.pageY - b.pageY) < NEAR;

/** An icon, the words beside it and the ground around them are one button. */
const isOneButton = (a: Place, b: Place) => a === b || !!a.parentNode?.contains(b) || !!b.parentNode?.contains(a);

/**
 * Tells which touches are the second tap of a finger that met something else with its first: what lies there now has
 * come by that one, and nobody has chosen it.
 */
export function strayTaps() {
  let first: Touch | undefined;
  let begun: Touch | undefined;
  return {
    isStray(touch: Touch): boolean {
      const isStray =
        !!first &&
        touch.timestamp - first.timestamp < QUICK &&
        isNear(touch, first) &&
        !isOneButton(touch.place, first.place);
      begun = isStray ? undefined : touch;
      return isStray;
    },
    /** A finger that has moved has not tapped: whoever swipes fast meets something else each time. */
    end(point: Point): void {
      if (begun) first = isNear(point, begun) ? begun : undefined;
    },
  };
}

/** Stands around the whole app, where nothing hears of such taps. */
export function TapGuard({ children }: { children: ReactNode }) {
  const [taps] = useState(strayTaps);
  const guard = (event: GestureResponderEvent) => {
    const { touches, pageX, pageY, timestamp } = event.nativeEvent;
    const place = event.target as unknown as Place;
    // Of two fingers none is tapping.
    if (touches.length === 1 && taps.isStray({ pageX, pageY, timestamp, place })) event.stopPropagation();
    // Whoever takes a touch keeps the lists below from scrolling by it.
    return false;
  };
  return (
    <View
      style={styles.app}
      onStartShouldSetResponderCapture={guard}
      onTouchEnd={({ nativeEvent }) => taps.end(nativeEvent)}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ app: { flex: 1 } });
