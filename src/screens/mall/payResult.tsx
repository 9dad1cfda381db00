/*
 * Shows the outcome of a payment as a picture, a line of text and one button, chosen together by
 * the flag `isPaid`. The outcome is read from the route parameters alone, and nothing is requested
 * here. In both cases the button closes this very screen, found by its route key.
 */
import { Image, StyleSheet, View } from 'react-native';

import { scaleSize } from '@/base/scale';
import { same } from '@/base/text';
import { closeScreen } from '@/services/navigation';
import { MainButton } from '@/ui/MainButton';
import { Screen } from '@/ui/Screen';
import { Text } from '@/ui/Text';

import type { ScreenProps } from '@/services/routeTypes';

// Whether an order of the mall is paid
export default function PayResult({ route }: ScreenProps<'payResult'>) {
  // A call without parameters, or without `payStatus`, falls back to 0 and reads as paid, so a
  // failure has to be passed explicitly: `payStatus: 1` gives the failure picture.
  const isPaid = same(route.params?.payStatus ?? 0, 0);
  return (
    <Screen title="支付状态">
      <View style={styles.result}>
        <Image
          source={isPaid ? require('@/assets/images/paid.png') : require('@/assets/images/no-net.png')}
          style={styles.picture}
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
  result: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingBottom: scaleSize(160) },
  picture: { width: scaleSize(440), height: scaleSize(360) },
  button: { width: scaleSize(360), marginTop: scaleSize(48) },
});
