import { StyleSheet, Text, View } from 'react-native';

import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';

import type { Id } from '@/services/routeTypes';

/** The number that the account has now. */
export const BoundPhone = ({ phone }: { phone?: Id }) => (
  <View style={styles.bound}>
    <Text style={styles.phone}>已绑定手机号：{phone}</Text>
    <Text style={styles.note}>（手机号用于登录，请谨慎修改）</Text>
  </View>
);

const styles = StyleSheet.create({
  form: { padding: scaleSize(48) },
  bound: { marginBottom: scaleSize(48), alignItems: 'center' },
  phone: { fontSize: CONST.global.threeSize, fontWeight: '600', color: CONST.global.basicDarkColor },
  note: { marginTop: scaleSize(12), fontSize: CONST.global.sixSize, color: '#D2372B' },
});

/** The room around the forms that belong to a phone number. */
export const formStyle = styles.form;
