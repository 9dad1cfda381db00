/*
 * Places a pressable cross in the upper right corner of its parent, or the left one on request. It
 * closes nothing itself, but leaves that to `onPress`.
 */
import { Pressable, StyleSheet } from 'react-native';

import { colors } from '@/base/colors';
import { room } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Icon } from './Icon';

/** The cross in the corner of a dialog. */
export const CloseButton = ({ onPress, left = false }: { onPress: () => void; left?: boolean }) => (
  <Pressable
    style={[styles.close, left ? styles.left : styles.right]}
    onPress={onPress}
    accessibilityRole="button"
    accessibilityLabel="关闭"
  >
    <Icon name="close" size={40} color={colors.muted} />
  </Pressable>
);

/**
 * `zIndex` keeps the cross above its siblings, even those rendered after it.
 */
const styles = StyleSheet.create({
  close: { position: 'absolute', top: scaleSize(24), zIndex: 1, ...room(24) },
  left: { left: scaleSize(24) },
  right: { right: scaleSize(24) },
});
