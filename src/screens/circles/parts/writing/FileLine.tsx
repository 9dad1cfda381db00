/*
 * Draws one row for a chosen file: its icon, its name, and a cross that leaves the removing to the
 * caller. The row holds no state of its own. `state` decides whether a waiting text with a spinner
 * shows, or a red line that tries again when pressed; without it the row has neither.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Icon } from '@/ui/Icon';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';

type Props = {
  icon: ReactNode;
  /**
   * Without a name the remove button still has its accessibility label, a bare 删除.
   */
  name?: string;
  /** On its way to the academy's storage, or not arrived there. */
  state?: 'underWay' | 'failed';
  /**
   * Reached only through the red line, so it has an effect only while `state` is 'failed'.
   */
  onRetry?: () => void;
  onRemove: () => void;
};

/** A chosen file, and how far it is. */
export const FileLine = ({ icon, name, state, onRetry, onRemove }: Props) => (
  <View style={styles.file}>
    {icon}
    <View style={styles.words}>
      <Text look="small" lines={2}>
        {name}
      </Text>
      {state === 'underWay' && <Text look="tiny">正在上传…</Text>}
      {state === 'failed' && (
        <Pressable onPress={onRetry} hitSlop={12} accessibilityRole="button">
          <Text look="tiny" color="red">
            上传失败，点击重试
          </Text>
        </Pressable>
      )}
    </View>
    {state === 'underWay' && <Spinner />}
    <Pressable onPress={onRemove} hitSlop={14} accessibilityRole="button" accessibilityLabel={`删除${name ?? ''}`}>
      <Icon name="close" size={32} color={colors.muted} />
    </Pressable>
  </View>
);

const styles = StyleSheet.create({
  file: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(16),
    padding: scaleSize(20),
    borderRadius: corner.small,
    backgroundColor: colors.ground,
  },
  words: { flex: 1 },
});
