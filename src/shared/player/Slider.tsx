import { useRef, useState } from 'react';
import { StyleSheet, View, type GestureResponderEvent } from 'react-native';

import { colors } from '@/base/colors';
import { onKeys } from '@/platform/keys';

type Props = {
  value: number;
  max: number;
  disabled?: boolean;
  /** When the finger lifts. */
  onChoose?: (value: number) => void;
  label: string;
  /** On a light ground instead of a picture. */
  onLight?: boolean;
};

const KNOB = 14;
/** What an arrow key moves. */
const STEP = 5;

/** A line of time, in seconds, to drag along by finger or mouse. */
export function Slider({ value, max, disabled = false, onChoose, label, onLight }: Props) {
  const place = useRef({ left: 0, width: 1 });
  const [dragged, setDragged] = useState<number>();
  const shown = Math.min(dragged ?? value, max);

  const at = (event: GestureResponderEvent) => {
    const { left, width } = place.current;
    const part = (event.nativeEvent.pageX - left) / width;
    return Math.min(Math.max(part, 0), 1) * max;
  };
  const move = (event: GestureResponderEvent) => setDragged(at(event));
  const keys = {
    ArrowLeft: () => onChoose?.(Math.max(value - STEP, 0)),
    ArrowRight: () => onChoose?.(Math.min(value + STEP, max)),
    Home: () => onChoose?.(0),
    End: () => onChoose?.(max),
  };
  const part = `${max > 0 ? (shown / max) * 100 : 0}%` as const;

  return (
    <View
      style={styles.area}
      role="slider"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={Math.round(max)}
      aria-valuenow={Math.round(shown)}
      aria-disabled={disabled}
      {...(!disabled && onKeys(keys))}
      onLayout={event => {
        place.current.width = event.nativeEvent.layout.width || 1;
      }}
      onStartShouldSetResponder={() => !disabled}
      onMoveShouldSetResponder={() => !disabled}
      onResponderTerminationRequest={() => false}
      onResponderGrant={event => {
        // The line may have moved with the page or turned with the phone since it was laid out.
        place.current.left = event.nativeEvent.pageX - event.nativeEvent.locationX;
        move(event);
        // Else the list around takes the finger on Android as soon as it drifts up or down.
        return true;
      }}
      onResponderMove={move}
      onResponderRelease={event => {
        onChoose?.(at(event));
        setDragged(undefined);
      }}
      onResponderTerminate={() => setDragged(undefined)}
    >
      <View style={[styles.line, onLight && styles.lightLine]} pointerEvents="none">
        <View style={[styles.filled, { width: part }]} />
      </View>
      <View style={[styles.knob, { left: part }]} pointerEvents="none" />
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, height: 36, justifyContent: 'center', cursor: 'pointer' } as object,
  line: { height: 3, borderRadius: 2, overflow: 'hidden', backgroundColor: 'rgba(255,255,255,0.35)' },
  lightLine: { backgroundColor: colors.edge },
  filled: { height: '100%', backgroundColor: colors.brand },
  knob: {
    position: 'absolute',
    width: KNOB,
    height: KNOB,
    marginLeft: -KNOB / 2,
    borderRadius: KNOB / 2,
    backgroundColor: colors.brand,
  },
});
