/*
 * Joins an optional heading to a controlled text area. The text lives with the caller, who gets
 * each edit through `onChange` and has to hand it back as `value`. Where no title is given, the
 * placeholder becomes the accessibility label.
 */
import { StyleSheet } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Text } from '@/ui/Text';
import { TextArea } from '@/ui/TextArea';

type Props = {
  /** Stands above it. */
  title?: string;
  value: string;
  onChange: (text: string) => void;
  placeholder?: string;
  /** As in `Input`. */
  toldByScreen?: boolean;
};

/** Room for a longer text on a card. */
export const WritingField = ({ title, value, onChange, placeholder = '请填写...', toldByScreen }: Props) => (
  <>
    {title && <Text look="heading">{title}</Text>}
    <TextArea
      value={value}
      onChangeText={onChange}
      placeholder={placeholder}
      toldByScreen={toldByScreen}
      accessibilityLabel={title ?? placeholder}
      style={styles.box}
    />
  </>
);

/**
 * The same values as the box in `Written`, so both look alike.
 */
const styles = StyleSheet.create({
  box: { padding: scaleSize(24), borderRadius: corner.small, backgroundColor: colors.ground },
});
