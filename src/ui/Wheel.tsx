import { useEffect, useRef, type ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { useArrowKeys } from '@/platform/keys';
import { Text } from './Text';
import { same } from '@/base/text';

export type Option = { value: string | number; label: string };

const ROW = scaleSize(84);
const VISIBLE = 5;
const REST_TIME = 120;

type Props = {
  options: Option[];
  value: Option['value'] | undefined;
  onChange: (value: Option['value']) => void;
  /** What passes the middle while the wheel turns; nothing once it rests. */
  onTurn: (passing: Option['value'] | undefined) => void;
};

/** One column of a wheel: what stands in the middle is chosen. A row can also be pressed. */
export function Wheel({ options, value, onChange, onTurn }: Props) {
  const wheel = useRef<ScrollView>(null);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  const index = Math.max(
    options.findIndex(option => same(option.value, value)),
    0,
  );
  const offset = useRef(-1);

  const keys = useArrowKeys(index, row => options[row] && onChange(options[row].value));

  const turn = (row: number, animated: boolean) => wheel.current?.scrollTo({ y: row * ROW, animated });
  useEffect(() => {
    // The wheel may stand there already because the finger brought it there.
    if (Math.round(offset.current / ROW) !== index) turn(index, false);
  }, [index, options.length]);
  useEffect(() => () => clearTimeout(rest.current), []);

  const moved = (y: number) => {
    offset.current = y;
    clearTimeout(rest.current);
    // At either end an iPhone pulls the rows past the middle.
    const option = options[Math.min(Math.max(Math.round(y / ROW), 0), options.length - 1)];
    onTurn(option?.value);
    rest.current = setTimeout(() => {
      onTurn(undefined);
      if (option && !same(option.value, value)) onChange(option.value);
    }, REST_TIME);
  };

  return (
    <View style={styles.column} {...keys.column}>
      <ScrollView
        ref={wheel}
        style={styles.wheel}
        contentContainerStyle={styles.rows}
        showsVerticalScrollIndicator={false}
        snapToInterval={ROW}
        decelerationRate="fast"
        scrollEventThrottle={32}
        onScroll={event => moved(event.nativeEvent.contentOffset.y)}
        onLayout={() => turn(index, false)}
      >
        {options.map((option, row) => (
          <Pressable
            key={option.value}
            {...keys.choice(row)}
            style={styles.row}
            onPress={() => {
              turn(row, true);
              onChange(option.value);
            }}
            accessibilityRole="radio"
            aria-checked={row === index}
          >
            <Text look={row === index ? 'heading' : 'body'} color={row === index ? 'ink' : 'muted'} lines={1}>
              {option.label}
            </Text>
          </Pressable>
        ))}
      </ScrollView>
    </View>
  );
}

/** Columns beside one another, with the line of what is chosen behind them. */
export const Wheels = ({ children }: { children: ReactNode }) => (
  <View style={styles.wheels}>
    <View style={styles.line} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  wheels: { flexDirection: 'row', height: ROW * VISIBLE, paddingHorizontal: scaleSize(24) },
  line: {
    position: 'absolute',
    top: ROW * ((VISIBLE - 1) / 2),
    left: scaleSize(24),
    right: scaleSize(24),
    height: ROW,
    borderRadius: scaleSize(16),
    backgroundColor: colors.cream,
  },
  column: { flex: 1 },
  // A browser snaps by style, a phone by interval.
  wheel: { flex: 1, scrollSnapType: 'y mandatory' } as object,
  rows: { paddingVertical: ROW * ((VISIBLE - 1) / 2) },
  row: {
    height: ROW,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: scaleSize(8),
    scrollSnapAlign: 'center',
  } as object,
});
