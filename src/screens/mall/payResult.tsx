import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { same } from '@/base/text';
import { closeScreen } from '@/services/navigation';
import { Icon } from '@/ui/Icon';
import { MainButton } from '@/ui/MainButton';
import { Screen } from '@/ui/Screen';
import { Text } from '@/ui/Text';

import type { ScreenProps } from '@/services/routeTypes';

// Whether an order of the mall is paid
export default function PayResult({ route }: ScreenProps<'payResult'>) {
  const isPaid = same(route.params?.payStatus ?? 0, 0);
  return (
    <Screen title="支付状态">
      <View style={styles.result}>
        <Icon
          name={isPaid ? 'checkmark-circle' : 'close-circle'}
          size={160}
          color={isPaid ? colors.amber : colors.red}
        />
        <Text look="title">{isPaid ? '支付成功' : '支付失败'}</Text>
        <MainButton
          title={isPaid ? '完成' : '返回'}
          look={isPaid ? 'main' : 'plain'}
          onPress={() => closeScreen(route.key)}
          style={styles.button}
        />
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  result: { alignItems: 'center', gap: scaleSize(24), paddingTop: scaleSize(160) },
  button: { width: scaleSize(360), marginTop: scaleSize(80) },
});
