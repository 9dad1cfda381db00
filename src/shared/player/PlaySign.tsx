import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { Icon } from '@/ui/Icon';

/** Says that a picture is a video. `size` is a design length. */
export const PlaySign = ({ size = 96 }: { size?: number }) => (
  <View style={[styles.disc, { width: scaleSize(size), height: scaleSize(size) }]}>
    <Icon name="play" size={size * 0.54} color={colors.white} />
  </View>
);

const styles = StyleSheet.create({
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    // The triangle's weight lies at its left.
    paddingLeft: scaleSize(4),
    borderRadius: 999,
    backgroundColor: colors.shade,
  },
});
