import type { Ref } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Text } from './Text';

type Props<Value> = {
  choices: readonly { value: Value; label: string }[];
  isChosen: (value: Value) => boolean;
  onPress: (value: Value) => void;
  /** Several can be chosen; else one is, as of tabs. */
  several?: boolean;
  /** What is chosen has a frame and a quiet ground, where a list of many would be too loud. */
  tinted?: boolean;
  /** Four short ones have room side by side. */
  narrow?: boolean;
  style?: StyleProp<ViewStyle>;
  /** For `useChosenInSight`. */
  rowRef?: Ref<View>;
  chosenRef?: Ref<View>;
};

/** Choices side by side, as many in a row as fit; what is chosen is yellow. */
export const Pills = <Value extends number | string>({
  choices,
  isChosen,
  onPress,
  several = false,
  tinted = false,
  narrow = false,
  style,
  rowRef,
  chosenRef,
}: Props<Value>) => (
  <View
    ref={rowRef}
    style={[styles.pills, style]}
    accessibilityRole={several || !choices.length ? undefined : 'tablist'}
  >
    {choices.map(({ value, label }) => {
      const chosen = isChosen(value);
      return (
        <Pressable
          key={value}
          ref={chosen ? chosenRef : undefined}
          style={({ pressed }) => [
            styles.pill,
            narrow && styles.narrow,
            chosen && (tinted ? styles.tinted : styles.chosen),
            pressed && styles.pressed,
          ]}
          onPress={() => onPress(value)}
          hitSlop={6}
          accessibilityRole={several ? 'checkbox' : 'tab'}
          {...(several ? { 'aria-checked': chosen } : { 'aria-selected': chosen })}
        >
          <Text look="small" color={!chosen ? 'soft' : tinted ? 'brown' : 'ink'} bold={chosen} lines={1}>
            {label}
          </Text>
        </Pressable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: scaleSize(16) },
  pill: {
    maxWidth: '100%',
    paddingVertical: scaleSize(10),
    paddingHorizontal: scaleSize(28),
    borderWidth: 1,
    borderColor: colors.sand,
    borderRadius: corner.round,
    backgroundColor: colors.sand,
  },
  narrow: { paddingHorizontal: scaleSize(20) },
  chosen: { borderColor: colors.brand, backgroundColor: colors.brand },
  tinted: { borderColor: colors.amber, backgroundColor: colors.cream },
  pressed: { opacity: 0.7 },
});
