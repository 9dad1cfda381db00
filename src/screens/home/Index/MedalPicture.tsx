/*
 * Draws one medal picture by its index and, when it isn't lit, fades it and lays a lock in a round
 * veil over it. The caller decides whether it is lit and gives the picture's size through style.
 */
import { Image, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Icon } from '@/ui/Icon';

/**
 * The position is the medal's number counted from 0, so medal 2 shows medal-3.png. The order must
 * match MEDAL_DAYS, whose indexes the callers pass in. Each path is written out because the
 * bundler resolves require only for literal strings.
 */
const MEDALS = [
  require('@/assets/images/medal-1.png'),
  require('@/assets/images/medal-2.png'),
  require('@/assets/images/medal-3.png'),
  require('@/assets/images/medal-4.png'),
  require('@/assets/images/medal-5.png'),
  require('@/assets/images/medal-6.png'),
  require('@/assets/images/medal-7.png'),
  require('@/assets/images/medal-8.png'),
  require('@/assets/images/medal-9.png'),
  require('@/assets/images/medal-10.png'),
];

/** A medal; one that is not won yet is pale and locked. */
export const MedalPicture = ({ medal, lit, style }: { medal: number; lit: boolean; style: object }) => (
  <View style={styles.centred}>
    <Image source={MEDALS[medal]} style={[style, !lit && styles.pale]} />
    {!lit && (
      <View style={styles.lock} accessibilityLabel="未点亮">
        <Icon name="lock-closed-outline" size={34} color={colors.white} />
      </View>
    )}
  </View>
);

/**
 * The lock is positioned absolutely, so it takes no room and the picture keeps its place; the
 * centring of the parent puts it in the middle.
 */
const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
  pale: { opacity: 0.24 },
  lock: {
    position: 'absolute',
    width: scaleSize(68),
    height: scaleSize(68),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.veil,
  },
});
