import { StyleSheet } from 'react-native';

import { scaleSize } from '@/base/scale';
import { Input, type InputProps } from './Input';
import { Text } from './Text';

type Props = Omit<InputProps, 'multiline' | 'numberOfLines'> & {
  /** So many lines have room from the start; it grows with its text. */
  rows?: number;
};

/** Where a longer text is written. With a `maxLength` it tells how much of that is used. */
export const TextArea = ({ rows = 6, style, ...props }: Props) => {
  // A stored text may end its lines with two characters, of which the field counts one.
  const value = props.value?.replace(/\r\n/g, '\n');
  const look = [styles.field, { minHeight: scaleSize(42 * rows) }, style];
  return (
    <>
      <Input {...props} value={value} numberOfLines={rows} multiline style={look} />
      {props.maxLength && (
        <Text look="tiny" style={styles.counter}>
          {value?.length ?? 0}/{props.maxLength}
        </Text>
      )}
    </>
  );
};

const styles = StyleSheet.create({
  // A browser's field would keep its first height.
  field: { fieldSizing: 'content' } as object,
  counter: { marginTop: scaleSize(8), textAlign: 'right' },
});
