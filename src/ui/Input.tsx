import { StyleSheet, TextInput, type TextInputProps } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { useUnsaved } from '@/services/unsaved';

export type InputProps = TextInputProps & {
  /** The screen itself says what is unsaved, by `useUnsaved`: some of these words may be safe. */
  toldByScreen?: boolean;
};

/** What is typed looks like body text. A style says where the field stands. Whoever has written lines is asked before they go. */
export function Input({ style, toldByScreen, ...props }: InputProps) {
  useUnsaved(!toldByScreen && !!props.multiline && !!props.value?.trim());
  return (
    <TextInput
      placeholderTextColor={colors.muted}
      accessibilityLabel={props.placeholder}
      {...props}
      style={[styles.text, props.multiline && styles.lines, style]}
    />
  );
}

const styles = StyleSheet.create({
  // A browser draws a frame around the field in use.
  text: { minWidth: 0, padding: 0, fontSize: scaleSize(28), color: colors.ink, outlineStyle: 'none' } as object,
  lines: { lineHeight: scaleSize(42), textAlignVertical: 'top' },
});
