import { Pressable, StyleSheet, Text } from 'react-native';

import { CONST } from '@/base/CONST';
import { Icon } from '@/ui/Icon';
import { scaleSize } from '@/base/scale';

/** Yellow to follow somebody, grey when that is done. */
export const FollowButton = ({ followed, onPress }: { followed: boolean; onPress: () => void }) => (
  <Pressable
    style={({ pressed }) => [styles.button, followed && styles.done, pressed && styles.pressed]}
    onPress={onPress}
    hitSlop={8}
    accessibilityRole="button"
  >
    {!followed && <Icon name="add" size={28} />}
    <Text style={[styles.label, followed && styles.quiet]}>{followed ? '已关注' : '关注'}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleSize(4),
    minWidth: scaleSize(144),
    height: scaleSize(60),
    paddingHorizontal: scaleSize(20),
    borderRadius: scaleSize(30),
    backgroundColor: CONST.global.standardColor,
  },
  done: { backgroundColor: '#EFEDE8' },
  pressed: { opacity: 0.7 },
  label: { fontSize: CONST.global.fiveSize, fontWeight: '600', color: CONST.global.basicDarkColor },
  quiet: { fontWeight: '400', color: CONST.global.basicLightColor },
});
