import type { Ref } from 'react';
import { StyleSheet, type TextInput, type TextInputProps } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Input } from '@/ui/Input';

type Props = TextInputProps & {
  ref?: Ref<TextInput>;
  /** It grows with its text, up to this height in points. */
  highest: number;
};

export const QuestionInput = ({ highest, style, ...props }: Props) => (
  <Input {...props} multiline placeholder="请输入您的问题" style={[styles.input, { maxHeight: highest }, style]} />
);

const styles = StyleSheet.create({
  input: {
    minHeight: scaleSize(84),
    paddingHorizontal: scaleSize(24),
    paddingVertical: scaleSize(20),
    borderRadius: corner.small,
    backgroundColor: colors.ground,
    // A browser's field keeps its height otherwise.
    fieldSizing: 'content',
  } as object,
});
