import { StyleSheet, type TextInputProps } from 'react-native';

import { scaleSize } from '@/base/scale';
import { Input } from '@/ui/Input';

/** Where the text of a post is written; it grows with it. */
export const WrittenText = (props: Pick<TextInputProps, 'value' | 'onChangeText'>) => (
  <Input {...props} placeholder="写下您的内容..." numberOfLines={6} multiline style={styles.text} />
);

const styles = StyleSheet.create({ text: { minHeight: scaleSize(6 * 42) } });
