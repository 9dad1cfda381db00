import { Pressable, StyleSheet } from 'react-native';

import { CONST } from './CONST';
import { Icon } from './Icon';
import { scaleSize } from './scale';

/** The cross in the corner of a dialog. */
export const CloseButton = ({ onPress }: { onPress: () => void }) => (
  <Pressable
    style={styles.close}
    onPress={onPress}
    hitSlop={12}
    accessibilityRole="button"
    accessibilityLabel="关闭"
  >
    <Icon name="x" size={40} color={CONST.global.basicLightColor} />
  </Pressable>
);

const styles = StyleSheet.create({
  close: { position: 'absolute', top: scaleSize(24), right: scaleSize(24), zIndex: 1 },
});
