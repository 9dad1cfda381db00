/*
 * Draws one pressable row that only imitates a field: nothing can be typed, and no state is held.
 * The word at its end is plain text, so a press on it goes to the same `onPress` as the rest of
 * the row.
 */
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Icon } from './Icon';
import { Text } from './Text';

type Props = { text?: string; onPress: () => void; style?: StyleProp<ViewStyle> };

/** Looks like a search field; a press opens the page that has one. */
export const SearchPill = ({ text = '先搜搜看有没有想问的问题', onPress, style }: Props) => (
  <Pressable style={[styles.pill, style]} onPress={onPress} accessibilityRole="search">
    <Icon name="search" size={34} color={colors.muted} />
    <Text look="small" color="muted" lines={1} style={styles.text}>
      {text}
    </Text>
    <Text look="small" bold style={styles.go}>
      搜索
    </Text>
  </Pressable>
);

/**
 * `text` takes the room that is left, which keeps `go` at the right edge. `go` hides its overflow
 * because iOS doesn't round a text's ground by the radius alone.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(12),
    height: scaleSize(76),
    paddingLeft: scaleSize(28),
    paddingRight: scaleSize(8),
    borderWidth: 1,
    borderColor: colors.edge,
    borderRadius: corner.round,
  },
  text: { flex: 1 },
  go: {
    paddingVertical: scaleSize(10),
    paddingHorizontal: scaleSize(28),
    borderRadius: corner.round,
    overflow: 'hidden',
    backgroundColor: colors.cream,
  },
});
