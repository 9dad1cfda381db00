import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Icon, type IconName } from './Icon';
import { Spinner } from './Spinner';
import { Text } from './Text';

type Props = {
  title: string;
  /** Behind the title: what it costs. */
  price?: string;
  icon?: IconName;
  onPress?: () => void;
  /** Grey, and presses do nothing. */
  disabled?: boolean;
  /** What it started is under way. Whoever handles the press drops another one meanwhile. */
  busy?: boolean;
  /** Presses do nothing for a moment, which is too short to show it; see `useRest`. */
  resting?: boolean;
  /** `plain` is the calm one beside the main one. */
  look?: 'main' | 'plain';
  style?: StyleProp<ViewStyle>;
};

/** The wide rounded button for a screen's one main action. */
export const MainButton = ({
  title,
  price,
  icon,
  onPress,
  disabled = false,
  busy = false,
  resting = false,
  look = 'main',
  style,
}: Props) => (
  <Pressable
    style={({ pressed }) => [
      styles.button,
      styles[disabled ? 'plain' : look],
      pressed && !resting && styles.pressed,
      style,
    ]}
    // A browser takes the focus from what is disabled, and then the keyboard has to begin anew.
    onPress={resting ? () => {} : onPress}
    disabled={disabled}
    aria-busy={resting}
    accessibilityRole="button"
  >
    <Text
      look="heading"
      bold={look === 'main'}
      color={disabled ? 'muted' : look === 'plain' ? 'soft' : 'ink'}
      lines={1}
      style={styles.title}
    >
      {title}
    </Text>
    {price && (
      <Text bold style={styles.price}>
        {price}
      </Text>
    )}
    {icon && <Icon name={icon} size={28} />}
    {busy && <Spinner color={colors.ink} style={styles.busy} />}
  </Pressable>
);

const SPINNER = 20;

const styles = StyleSheet.create({
  button: {
    height: scaleSize(88),
    paddingHorizontal: scaleSize(40),
    flexDirection: 'row',
    gap: scaleSize(8),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
  },
  main: { backgroundColor: colors.brand },
  plain: { backgroundColor: colors.sand },
  title: { flexShrink: 1 },
  price: { marginLeft: scaleSize(4) },
  // Beside the title, which it must not move: it takes no room.
  busy: { marginRight: -SPINNER - scaleSize(8) },
  pressed: { opacity: 0.75 },
});
