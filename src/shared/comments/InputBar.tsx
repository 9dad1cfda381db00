/*
 * Draws a pressable bar with a hint and a pencil icon that takes no text itself; what the press
 * opens is left to the host's `onPress`.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';

/** Looks like a field at the foot of a list; a press opens the box in which one writes. */
export const InputBar = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Pressable style={styles.bar} onPress={onPress} accessibilityRole="button">
    <View style={styles.pill}>
      <Text look="small" color="muted" lines={1} style={styles.text}>
        {text}
      </Text>
      <Icon name="create-outline" size={32} color={colors.muted} />
    </View>
  </Pressable>
);

/**
 * The pill's radius is half its height, 38 of 76, which makes its ends round. The text takes the
 * spare width and so keeps the icon at the right.
 */
const styles = StyleSheet.create({
  bar: { padding: scaleSize(24), borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.edge },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(12),
    height: scaleSize(76),
    paddingHorizontal: scaleSize(28),
    borderRadius: scaleSize(38),
    backgroundColor: colors.sand,
  },
  text: { flex: 1 },
});
