import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { goBack } from '@/services/navigation';
import { Icon } from './Icon';

/** The way back of a screen without a title bar, over whatever lies there. `style` says where it stands. */
export const BackArrow = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <Pressable
    style={[styles.arrow, style]}
    onPress={goBack}
    hitSlop={16}
    accessibilityRole="button"
    accessibilityLabel="返回"
  >
    <Icon name="chevron-back" size={36} />
  </Pressable>
);

const styles = StyleSheet.create({
  arrow: {
    position: 'absolute',
    left: scaleSize(28),
    width: scaleSize(56),
    height: scaleSize(56),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: 'rgba(255,255,255,0.86)',
  },
});
