import { Pressable, StyleSheet, View } from 'react-native';

import { room } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Text } from './Text';

type Props = { title: string; action?: string; onCancel: () => void; onAction: () => void };

/** At the top of a sheet in which something is chosen: 取消, what it is about, and the word that takes the choice. */
export const SheetBar = ({ title, action = '确定', onCancel, onAction }: Props) => (
  <View style={styles.bar}>
    <Pressable onPress={onCancel} style={room(24)} accessibilityRole="button">
      <Text color="muted">取消</Text>
    </Pressable>
    <Text look="heading">{title}</Text>
    <Pressable onPress={onAction} style={room(24)} accessibilityRole="button">
      <Text bold color="brown">
        {action}
      </Text>
    </Pressable>
  </View>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: scaleSize(104),
    paddingHorizontal: scaleSize(36),
  },
});
