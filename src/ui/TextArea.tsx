import { StyleSheet, type TextInputProps } from 'react-native';

import { scaleSize } from '@/base/scale';
import { Input } from './Input';
import { Text } from './Text';

type Props = Omit<TextInputProps, 'multiline' | 'numberOfLines'> & {
  /** So many lines have room from the start; it grows with its text. */
  rows?: number;
};

/** Where a longer text is written. With a `maxLength` it tells how much of that is used. */
export const TextArea = ({ rows = 6, style, ...props }: Props) => (
  <>
    <Input {...props} numberOfLines={rows} multiline style={[{ minHeight: scaleSize(42 * rows) }, style]} />
    {props.maxLength && (
      <Text look="tiny" style={styles.counter}>
        {(props.value ?? '').length}/{props.maxLength}
      </Text>
    )}
  </>
);

const styles = StyleSheet.create({ counter: { marginTop: scaleSize(8), textAlign: 'right' } });
