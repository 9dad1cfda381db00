import { Pressable, StyleSheet } from 'react-native';

import { scaleSize } from '@/base/scale';
import { beginningOf } from '@/base/text';
import { Text } from '@/ui/Text';

const FOLD = 80;

const isLong = (text: string): boolean => text.length > FOLD;

/** The beginning of a long text, without half an emoji at its end. */
export const foldedText = (text: string): string => (isLong(text) ? `${beginningOf(text, FOLD)}...` : text);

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
