import { useEffect, useRef, useState, type ReactNode } from 'react';
import {
  Animated,
  Pressable,
  StyleSheet,
  View,
  type GestureResponderEvent,
  type LayoutChangeEvent,
} from 'react-native';

import { colors } from '@/base/colors';
import { monthAt, monthNumber, monthOf, WEEKDAYS, weeksOf } from '@/base/days';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { nativeDriver } from '@/platform/animation';
import { Icon } from './Icon';
import { Text } from './Text';

type DaysProps = {
  /** As `2026-12`. */
  month: string;
  /** The first and the last day that count, as `2026-12-07`; the others are pale and can't be pressed. */
  min: string;
  max: string;
  /** Stands below the number of a day of this month that counts. */
  below?: (day: string) => ReactNode;
  onDay?: (day: string) => void;
};

type Props = DaysProps & {
  /** By an arrow, a swipe, or a press on a day of a neighbouring month. */
  onMonth: (month: string) => void;
  /** Stands in the row of the sixth week, where no month has more than its last two days, at the left. */
  end?: ReactNode;
};

const TURN = 240;

/** One month at a time, in weeks from Sunday on. It keeps its height, so that the arrows stay under the finger. */
export function MonthCalendar({ onMonth, end, ...days }: Props) {
  const { month, onDay } = days;
  const now = monthNumber(month);
  const turn = (months: number) => onMonth(monthAt(now + months));
  const { way, handlers, place, isDragged, isMoving } = useTurning(now, turn);
  const press = (day: string) => {
    // A browser counts a drag by mouse that ends on the same day as a press on it.
    if (isDragged()) return;
    if (monthOf(day) !== month) onMonth(monthOf(day));
    onDay?.(day);
  };
  return (
    <View>
      <View style={styles.header}>
        <Arrow icon="chevron-back" label="上个月" onPress={() => turn(-1)} />
        <Text look="heading" accessibilityLiveRegion="polite">
          {month.replace('-', '年')}月
        </Text>
        <Arrow icon="chevron-forward" label="下个月" onPress={() => turn(1)} />
      </View>
      <View style={styles.week}>
        {WEEKDAYS.map(weekday => (
          <Text key={weekday} look="note" center style={styles.weekday}>
            {weekday}
          </Text>
        ))}
      </View>
      <View style={styles.window} {...handlers}>
        <Animated.View style={[styles.months, { transform: [{ translateX: way }] }]}>
          {(isMoving ? [now - 1, now, now + 1] : [now]).map(number => (
            <View
              key={number}
              style={[styles.month, { left: `${place(number) * 100}%` }]}
              aria-hidden={number !== now}
              importantForAccessibility={number === now ? 'auto' : 'no-hide-descendants'}
            >
              <Days {...days} month={monthAt(number)} onDay={onDay && number === now ? press : undefined} />
            </View>
          ))}
        </Animated.View>
        {end ? (
          <View style={styles.end} pointerEvents="box-none">
            {end}
          </View>
        ) : null}
      </View>
    </View>
  );
}

const glide = (offset: Animated.Value, toValue: number, onEnd: () => void) =>
  Animated.timing(offset, { toValue, duration: TURN, useNativeDriver: nativeDriver }).start(
    ({ finished }) => finished && onEnd(),
  );

/**
 * The months lie side by side, counted from the one shown first; the window is moved along them, by the
 * finger or because another month is shown.
 */
function useTurning(now: number, turn: (months: number) => void) {
  const [first] = useState(now);
  const at = now - first;
  const [last, setLast] = useState(at);
  // The neighbours are there only while something of them can be seen.
  const [isMoving, setIsMoving] = useState(false);
  if (last !== at) {
    setLast(at);
    setIsMoving(true);
  }
  const [width, setWidth] = useState(0);
  const [offset] = useState(() => new Animated.Value(0));
  const start = useRef({ x: 0, y: 0 });
  const dragged = useRef(false);

  useEffect(() => glide(offset, at, () => setIsMoving(false)), [offset, at]);

  const moved = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.pageX - start.current.x;
  const isSideways = (event: GestureResponderEvent) => {
    const x = Math.abs(moved(event));
    return x > 10 && x > 1.5 * Math.abs(event.nativeEvent.pageY - start.current.y);
  };
  const drop = (months: number) => {
    if (months) turn(months);
    else glide(offset, at, () => setIsMoving(false));
    setTimeout(() => {
      dragged.current = false;
    });
  };
  return {
    isMoving,
    isDragged: () => dragged.current,
    way: offset.interpolate({ inputRange: [0, 1], outputRange: [0, -width] }),
    place: (number: number) => number - first,
    handlers: {
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width),
      // Only listens: a press belongs to the day below the finger until it moves sideways.
      onStartShouldSetResponderCapture: ({ nativeEvent }: GestureResponderEvent) => {
        start.current = { x: nativeEvent.pageX, y: nativeEvent.pageY };
        return false;
      },
      onMoveShouldSetResponderCapture: isSideways,
      onResponderTerminationRequest: () => false,
      onResponderGrant: () => {
        dragged.current = true;
        setIsMoving(true);
        // Else the list around takes the finger on Android as soon as it drifts up or down.
        return true;
      },
      onResponderMove: (event: GestureResponderEvent) => width && offset.setValue(at - moved(event) / width),
      onResponderRelease: (event: GestureResponderEvent) => {
        const x = moved(event);
        drop(Math.abs(x) > width / 5 ? -Math.sign(x) : 0);
      },
      onResponderTerminate: () => drop(0),
    },
  };
}

const Days = ({ month, min, max, below, onDay }: DaysProps) =>
  weeksOf(month).map(week => (
    <View key={week[0]} style={styles.week}>
      {week.map(day => {
        const counts = min <= day && day <= max;
        const isOwn = monthOf(day) === month;
        return (
          <Pressable
            key={day}
            style={({ pressed }) => [styles.day, pressed && styles.pressed]}
            onPress={() => onDay?.(day)}
            disabled={!counts || !onDay}
            accessibilityRole={onDay && 'button'}
          >
            <Text color={!counts ? 'faint' : isOwn ? 'ink' : 'muted'}>{Number(day.slice(8))}</Text>
            {counts && isOwn && below?.(day)}
          </Pressable>
        );
      })}
    </View>
  ));

type ArrowProps = { icon: 'chevron-back' | 'chevron-forward'; label: string; onPress: () => void };

const Arrow = ({ icon, label, onPress }: ArrowProps) => (
  <Pressable
    style={({ pressed }) => [styles.arrow, pressed && styles.pressed]}
    onPress={onPress}
    accessibilityRole="button"
    accessibilityLabel={label}
  >
    <Icon name={icon} size={36} />
  </Pressable>
);

const DAY = scaleSize(92);

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: scaleSize(24) },
  arrow: { width: scaleSize(88), height: scaleSize(88), alignItems: 'center', justifyContent: 'center' },
  week: { flexDirection: 'row' },
  weekday: { flex: 1, paddingVertical: scaleSize(12) },
  // A month touches six weeks at most.
  window: { height: 6 * DAY, overflow: 'hidden', userSelect: 'none' },
  months: { flex: 1 },
  end: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: DAY,
    alignItems: 'center',
    justifyContent: 'center',
  },
  month: { position: 'absolute', top: 0, width: '100%' },
  day: { flex: 1, height: DAY, alignItems: 'center', paddingTop: scaleSize(8), borderRadius: corner.small },
  pressed: { backgroundColor: colors.cream },
});
