/*
 * Draws a controlled one-line input and, beside it, a cross that clears it. The host keeps the
 * text: typing and the cross both go out through `onChange`, and nothing changes here until a new
 * `value` comes back.
 */
import { Pressable, StyleSheet, View, type KeyboardTypeOptions } from 'react-native';

import { colors } from '@/base/colors';
import { corner, room } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Icon } from './Icon';
import { Input } from './Input';

type Props = {
  /**
   * The cross is there for all but the exact empty string, so a single space already brings it up.
   */
  value: string;
  onChange: (text: string) => void;
  /**
   * Doubles as the spoken name when no `label` is given.
   */
  placeholder: string;
  /** What it is, for who can't see it. */
  label?: string;
  keyboardType?: KeyboardTypeOptions;
};

/** One line of text, with a cross that empties it. */
export const LineField = ({ value, onChange, placeholder, label = placeholder, keyboardType }: Props) => (
  <View style={styles.field}>
    <Input
      style={styles.input}
      value={value}
      onChangeText={onChange}
      placeholder={placeholder}
      keyboardType={keyboardType}
      accessibilityLabel={label}
    />
    {value !== '' && (
      <Pressable onPress={() => onChange('')} style={room(20)} accessibilityRole="button" accessibilityLabel="清空">
        <Icon name="close-circle" size={36} color={colors.muted} />
      </Pressable>
    )}
  </View>
);

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(16),
    height: scaleSize(80),
    paddingHorizontal: scaleSize(24),
    borderRadius: corner.small,
    backgroundColor: colors.ground,
  },
  input: { flex: 1 },
});
