import { Pressable, StyleSheet } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { goBack } from '@/services/navigation';
import { Icon } from '@/ui/Icon';

/** The way back from a video that fills the screen, below the status bar; white on a dark one. */
export const BackArrow = ({ isLight = false }: { isLight?: boolean }) => (
  <Pressable
    style={[styles.arrow, isLight && styles.disc]}
    onPress={goBack}
    hitSlop={12}
    accessibilityRole="button"
    accessibilityLabel="返回"
  >
    <Icon name="chevron-back" size={48} color={isLight ? colors.white : colors.ink} />
  </Pressable>
);

const styles = StyleSheet.create({
  // A video may be bright all the same.
  disc: { backgroundColor: colors.shade, borderRadius: corner.round },
  arrow: { position: 'absolute', top: CONST.statusheight + scaleSize(16), left: scaleSize(24) },
});
