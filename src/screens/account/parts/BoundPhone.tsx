/*
 * Shows the bound number in full, unlike the masked one in the account list, above a warning in
 * red. Without a number only the label stands there.
 */
import { StyleSheet, View } from 'react-native';

import { scaleSize } from '@/base/scale';
import { Text } from '@/ui/Text';

import type { Id } from '@/services/routeTypes';

/** The number that the account has now. */
export const BoundPhone = ({ phone }: { phone?: Id }) => (
  <View style={styles.bound}>
    <Text look="heading">已绑定手机号：{phone}</Text>
    <Text look="note" color="red">
      （手机号用于登录，请谨慎修改）
    </Text>
  </View>
);

const styles = StyleSheet.create({
  bound: { paddingVertical: scaleSize(12), alignItems: 'center', gap: scaleSize(8) },
});
