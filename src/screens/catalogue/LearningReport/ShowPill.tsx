/*
 * Draws a small pill and hands each press to `onPress`. It keeps no state: `pressed` from
 * Pressable dims it to 0.7 while held, and `hitSlop` takes touches up to 10 points beyond its
 * edge.
 */
import { Pressable, StyleSheet } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Text } from '@/ui/Text';

/** Makes a poster of the report. */
export const ShowPill = ({ onPress }: { onPress: () => void }) => (
  <Pressable
    style={({ pressed }) => [styles.pill, pressed && styles.pressed]}
    onPress={onPress}
    hitSlop={10}
    accessibilityRole="button"
  >
    <Text look="note" color="brown">
      晒学习成果
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  pill: {
    paddingVertical: scaleSize(8),
    paddingHorizontal: scaleSize(20),
    borderRadius: corner.round,
    backgroundColor: colors.cream,
  },
  pressed: { opacity: 0.7 },
});
