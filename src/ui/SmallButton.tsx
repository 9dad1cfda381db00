import { StyleSheet } from 'react-native';

import { colors, type ColorName } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { BusyPressable } from './BusyPressable';
import { Icon, type IconName } from './Icon';
import { Text } from './Text';

type Look = 'main' | 'outline' | 'plain';

type Props = {
  title: string;
  icon?: IconName;
  /** An arrow behind the title, for what opens another screen. */
  leadsOn?: boolean;
  onPress?: () => unknown;
  /** Yellow for what a row is there for, a frame for what else can be done, grey for what is done. */
  look?: Look;
  /** Faded, and presses do nothing. */
  disabled?: boolean;
};

const TEXT: Record<Look, ColorName> = { main: 'ink', outline: 'brown', plain: 'muted' };

/** The small rounded button beside what it is about. */
export const SmallButton = ({ title, icon, leadsOn, onPress, look = 'outline', disabled = false }: Props) => (
  <BusyPressable
    style={({ pressed }) => [styles.button, styles[look], (pressed || disabled) && styles.pressed]}
    onPress={onPress}
    disabled={disabled}
    hitSlop={8}
    accessibilityRole="button"
  >
    {icon && <Icon name={icon} size={28} color={colors[TEXT[look]]} />}
    <Text look="note" color={TEXT[look]} bold={look === 'main'} lines={1}>
      {title}
    </Text>
    {leadsOn && <Icon name="chevron-forward" size={24} color={colors[TEXT[look]]} />}
  </BusyPressable>
);

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleSize(4),
    height: scaleSize(56),
    paddingHorizontal: scaleSize(26),
    borderWidth: 1,
    borderRadius: corner.round,
  },
  main: { borderColor: colors.brand, backgroundColor: colors.brand },
  outline: { borderColor: colors.amber },
  plain: { borderColor: colors.sand, backgroundColor: colors.sand },
  pressed: { opacity: 0.6 },
});
