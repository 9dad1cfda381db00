import { ActivityIndicator, Pressable, StyleSheet, Text, type StyleProp, type ViewStyle } from 'react-native';

import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';

type Props = {
  title: string;
  onPress?: () => void;
  /** Grey, and deaf to presses. */
  disabled?: boolean;
  /** What it started is under way. Whoever handles the press drops another one meanwhile. */
  busy?: boolean;
  /** `plain` is the calm one beside the main one. */
  look?: 'main' | 'plain';
  style?: StyleProp<ViewStyle>;
};

/** The wide rounded button for a screen's one main action. */
export const MainButton = ({ title, onPress, disabled = false, busy = false, look = 'main', style }: Props) => (
  <Pressable
    style={({ pressed }) => [
      styles.button,
      styles[look],
      disabled && styles.disabled,
      pressed && styles.pressed,
      style,
    ]}
    onPress={onPress}
    disabled={disabled}
    accessibilityRole="button"
  >
    <Text style={[styles.label, look === 'plain' && styles.quiet, disabled && styles.off]} numberOfLines={1}>
      {title}
    </Text>
    {busy && <ActivityIndicator size="small" color={CONST.global.basicDarkColor} style={styles.busy} />}
  </Pressable>
);

const styles = StyleSheet.create({
  button: {
    height: scaleSize(88),
    paddingHorizontal: scaleSize(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleSize(44),
  },
  main: { backgroundColor: CONST.global.standardColor },
  plain: { backgroundColor: '#F5F3EE' },
  disabled: { backgroundColor: '#E8E6E1' },
  busy: { position: 'absolute', right: scaleSize(40) },
  pressed: { opacity: 0.75 },
  label: { fontSize: CONST.global.threeSize, fontWeight: 'bold', color: CONST.global.basicDarkColor },
  quiet: { fontWeight: '500', color: '#5F5B54' },
  off: { color: '#9B978F' },
});
