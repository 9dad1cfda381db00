import { Pressable, StyleSheet } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Icon } from '@/ui/Icon';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';

type Props = {
  label: string;
  /** What was chosen is on its way. */
  busy?: boolean;
  onPress: () => void;
};

const SIDE = scaleSize(144);

/** Of a picture in a form, and of the button beside it. */
export const tile = { width: SIDE, height: SIDE, borderRadius: corner.small, backgroundColor: colors.sand };

/** The button that adds a picture or a video to a form. */
export const AddTile = ({ label, busy, onPress }: Props) => (
  <Pressable
    style={({ pressed }) => [tile, styles.add, pressed && styles.pressed]}
    onPress={onPress}
    accessibilityRole="button"
    accessibilityLabel={label}
  >
    {busy ? <Spinner /> : <Icon name="camera-outline" size={48} color={colors.muted} />}
    <Text look="tiny">{label}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  add: { alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.7 },
});
