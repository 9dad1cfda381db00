import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { Icon } from '@/ui/Icon';

type Props = { size?: number; icon?: 'play' | 'pause' };

/** Says that a picture is a video, or that a press halts it. `size` is a design length. */
export const PlaySign = ({ size = 96, icon = 'play' }: Props) => (
  <View style={[styles.disc, icon === 'play' && styles.triangle, { width: scaleSize(size), height: scaleSize(size) }]}>
    <Icon name={icon} size={size * 0.54} color={colors.white} />
  </View>
);

const styles = StyleSheet.create({
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 999,
    backgroundColor: colors.shade,
  },
  // A triangle only looks centred a little to the right of the middle.
  triangle: { paddingLeft: scaleSize(4) },
});
