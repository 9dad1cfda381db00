import { Children, Fragment, type ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { Card } from './Card';
import { Icon } from './Icon';
import { Text } from './Text';

/** A card of `MenuRow`s, with lines between them. */
export const Menu = ({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) => (
  <Card style={[styles.menu, style]}>
    {Children.toArray(children).map((row, index) => (
      <Fragment key={index}>
        {index > 0 && <View style={styles.line} />}
        {row}
      </Fragment>
    ))}
  </Card>
);

type Props = {
  icon?: ReactNode;
  label: string;
  /** A text, or whatever stands at the right. */
  value?: ReactNode;
  onPress?: () => void;
  /** Without an arrow the row leads nowhere. */
  arrow?: boolean;
};

/** A row of a menu: its name at the left, its value and an arrow at the right. */
export const MenuRow = ({ icon, label, value, onPress, arrow = true }: Props) => {
  const row = (
    <>
      {icon}
      <Text>{label}</Text>
      <View style={styles.value}>
        {typeof value === 'string' || typeof value === 'number' ? (
          <Text color="muted" lines={1}>
            {value}
          </Text>
        ) : (
          value
        )}
      </View>
      {arrow && <Icon name="chevron-forward" size={36} color={colors.faint} />}
    </>
  );
  // A disabled button would make a text field in it a disabled one.
  if (!onPress) return <View style={styles.row}>{row}</View>;
  return (
    <Pressable
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      onPress={onPress}
      accessibilityRole="button"
    >
      {row}
    </Pressable>
  );
};

const styles = StyleSheet.create({
  menu: { paddingVertical: 0 },
  line: { height: scaleSize(1), backgroundColor: colors.line },
  row: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(16), minHeight: scaleSize(104) },
  pressed: { opacity: 0.6 },
  value: { flex: 1, alignItems: 'flex-end' },
});
