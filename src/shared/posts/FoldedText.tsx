import { Pressable, StyleSheet } from 'react-native';

import { scaleSize } from '@/base/scale';
import { Text } from '@/ui/Text';
import { foldedText, isLong } from './records';

type Props = {
  text?: string;
  unfolded?: boolean;
  /** 展开 or 收起 was pressed. */
  onFold: () => void;
  onPress?: () => void;
};

/** What a post says; a long one shows its beginning until it is unfolded. */
export const FoldedText = ({ text = '', unfolded = false, onFold, onPress }: Props) =>
  text ? (
    <>
      <Text onPress={onPress}>{unfolded ? text : foldedText(text)}</Text>
      {isLong(text) && (
        <Pressable style={styles.toggle} onPress={onFold} hitSlop={12} accessibilityRole="button">
          <Text look="small" color="name">
            {unfolded ? '收起' : '展开'}
          </Text>
        </Pressable>
      )}
    </>
  ) : null;

const styles = StyleSheet.create({ toggle: { alignSelf: 'flex-start', marginTop: -scaleSize(8) } });
