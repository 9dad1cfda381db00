import { useState } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Icon } from './Icon';
import { Input } from './Input';
import { Text } from './Text';

type Props = {
  hint: string;
  /** What stands in it at first. */
  keyWord?: string;
  /** By the keyboard's own key and by the button, with the text as it was typed. */
  onSearch: (text: string) => void;
  onChange?: (text: string) => void;
  /** A press beside the text. */
  onFrame?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** A field for words to search, with its button. */
export function SearchField({ hint, keyWord = '', onSearch, onChange, onFrame, style }: Props) {
  const [text, setText] = useState(keyWord);
  const type = (next: string) => {
    setText(next);
    onChange?.(next);
  };
  const search = () => onSearch(text);
  return (
    <View style={[styles.frame, style]}>
      {/* Behind the field, not around it: what is pressed to be typed in must not press this too. */}
      {onFrame && <Pressable style={StyleSheet.absoluteFill} onPress={onFrame} accessible={false} tabIndex={-1} />}
      <View style={styles.icon}>
        <Icon name="search" size={34} color={colors.muted} />
      </View>
      <Input
        style={styles.text}
        value={text}
        onChangeText={type}
        onSubmitEditing={search}
        returnKeyType="search"
        enterKeyHint="search"
        autoCapitalize="none"
        placeholder={hint}
      />
      <Pressable
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
        onPress={search}
        accessibilityRole="button"
      >
        <Text look="small" bold>
          搜索
        </Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(12),
    height: scaleSize(72),
    paddingLeft: scaleSize(24),
    paddingRight: scaleSize(6),
    borderRadius: corner.round,
    backgroundColor: colors.sand,
  },
  icon: { pointerEvents: 'none' },
  // A browser would lay it below the frame's press.
  text: { position: 'relative', flex: 1, height: '100%', fontSize: scaleSize(26) },
  button: {
    height: scaleSize(60),
    justifyContent: 'center',
    paddingHorizontal: scaleSize(28),
    borderRadius: corner.round,
    backgroundColor: colors.brand,
  },
  pressed: { opacity: 0.7 },
});
