import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { CONST } from '@/base/CONST';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { goBack } from '@/services/navigation';
import { Icon } from './Icon';

/** How wide and high it is. */
export const ARROW = scaleSize(60);

const GAP = scaleSize(10);

/** With the room around it, below the status bar. */
export const ARROW_ROOM = ARROW + 2 * GAP;

/**
 * The way back of a screen without a title bar, below the status bar and over whatever lies there: its own ground makes
 * it seen. `style` is for where it stands.
 */
export const BackArrow = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <Pressable
    style={[styles.arrow, style]}
    onPress={goBack}
    hitSlop={16}
    accessibilityRole="button"
    accessibilityLabel="返回"
  >
    <Icon name="chevron-back" size={44} />
  </Pressable>
);

const styles = StyleSheet.create({
  arrow: {
    position: 'absolute',
    // A screen may have it first, as it is read.
    zIndex: 1,
    top: Math.floor(CONST.statusheight) + GAP,
    left: scaleSize(28),
    width: ARROW,
    height: ARROW,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: 'rgba(255,255,255,0.92)',
    boxShadow: '0 1px 6px rgba(23,23,23,0.16)',
  },
});
