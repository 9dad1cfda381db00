import { Pressable, StyleSheet } from 'react-native';

import { CONST } from '@/base/CONST';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { goBack } from '@/services/navigation';
import { Icon } from '@/ui/Icon';

/** The way back from a video that fills the screen, below the status bar. Its own ground makes it seen on any video. */
export const BackArrow = () => (
  <Pressable style={styles.arrow} onPress={goBack} hitSlop={12} accessibilityRole="button" accessibilityLabel="返回">
    <Icon name="chevron-back" size={48} />
  </Pressable>
);

const styles = StyleSheet.create({
  arrow: {
    position: 'absolute',
    top: CONST.statusheight + scaleSize(16),
    left: scaleSize(20),
    padding: scaleSize(6),
    borderRadius: corner.round,
    backgroundColor: 'rgba(255,255,255,0.88)',
  },
});
