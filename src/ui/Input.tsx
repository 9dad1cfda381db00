import { StyleSheet, TextInput, type TextInputProps } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';

/** What is typed looks like body text. A style says where the field stands. */
export const Input = ({ style, ...props }: TextInputProps) => (
  <TextInput
    placeholderTextColor={colors.muted}
    accessibilityLabel={props.placeholder}
    {...props}
    style={[styles.text, props.multiline && styles.lines, style]}
  />
);

const styles = StyleSheet.create({
  // A browser draws a frame around the field in use.
  text: { minWidth: 0, padding: 0, fontSize: scaleSize(28), color: colors.ink, outlineStyle: 'none' } as object,
  lines: { lineHeight: scaleSize(42), textAlignVertical: 'top' },
});
