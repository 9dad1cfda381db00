/*
 * Draws a small round close button over the top right corner of the view around it; it only
 * reports the press, and the caller does the removing.
 */
import { Pressable, StyleSheet } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Icon } from '@/ui/Icon';

type Props = { label: string; onPress: () => void };

/** In the corner of a picture: takes it off the form. */
export const RemoveMark = ({ label, onPress }: Props) => (
  <Pressable style={styles.mark} onPress={onPress} hitSlop={10} accessibilityRole="button" accessibilityLabel={label}>
    <Icon name="close" size={26} color={colors.white} />
  </Pressable>
);

/**
 * Absolute placement keeps the mark out of the layout, so it takes no room from its neighbours.
 */
const styles = StyleSheet.create({
  mark: {
    position: 'absolute',
    top: scaleSize(6),
    right: scaleSize(6),
    padding: scaleSize(4),
    borderRadius: corner.round,
    backgroundColor: colors.shade,
  },
});
