import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Screen } from '@/ui/Screen';
import { Text } from '@/ui/Text';
import { BoundPhone, formStyle } from './parts/BoundPhone';

/** A number of nobody's. */
export const SAMPLE_PHONE = '138 0000 0000';

// A still page, which only the academy opens
const BindPhone = () => (
  <Screen title="更换手机号">
    <View style={formStyle}>
      <BoundPhone phone={SAMPLE_PHONE} />
      <StillButton />
    </View>
  </Screen>
);

export default BindPhone;

/** Says what the page is about; it does nothing. */
export const StillButton = () => (
  <Text look="heading" center style={styles.still}>
    更换手机号
  </Text>
);

const styles = StyleSheet.create({
  still: {
    paddingVertical: scaleSize(22),
    borderRadius: corner.round,
    overflow: 'hidden',
    backgroundColor: colors.brand,
  },
});
