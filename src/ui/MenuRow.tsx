import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { CONST } from '@/base/CONST';
import { Icon } from './Icon';
import { scaleSize } from '@/base/scale';

type Props = {
  label: ReactNode;
  /** A text, or whatever stands at the right. */
  value?: ReactNode;
  onPress?: () => void;
  /** Without an arrow the row leads nowhere. */
  arrow?: boolean;
  last?: boolean;
};

/** A row of a settings list: its name at the left, its value and an arrow at the right. */
export const MenuRow = ({ label, value, onPress, arrow = true, last = false }: Props) => (
  <Pressable
    style={({ pressed }) => [styles.row, !last && styles.line, pressed && onPress && styles.pressed]}
    onPress={onPress}
    disabled={!onPress}
    accessibilityRole={onPress ? 'button' : undefined}
  >
    {typeof label === 'string' ? <Text style={styles.label}>{label}</Text> : label}
    <View style={styles.value}>
      {typeof value === 'string' || typeof value === 'number' ? (
        <Text style={styles.text} numberOfLines={1}>
          {value}
        </Text>
      ) : (
        value
      )}
    </View>
    {arrow && <Icon name="chevron-forward" size={36} color="#C9C4BA" />}
  </Pressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: scaleSize(108), marginHorizontal: scaleSize(32) },
  line: { borderBottomWidth: scaleSize(1), borderBottomColor: CONST.global.septalLineColor },
  pressed: { opacity: 0.6 },
  label: { fontSize: CONST.global.fourSize, color: CONST.global.basicDarkColor },
  value: { flex: 1, alignItems: 'flex-end', marginLeft: scaleSize(24), marginRight: scaleSize(8) },
  text: { maxWidth: '100%', fontSize: CONST.global.fourSize, color: CONST.global.basicLightColor },
});
