import { StyleSheet, Text, View } from 'react-native';

import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { Screen } from '@/ui/Screen';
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
export const StillButton = () => <Text style={styles.still}>更换手机号</Text>;

const styles = StyleSheet.create({
  still: {
    borderRadius: scaleSize(44),
    overflow: 'hidden',
    backgroundColor: CONST.global.standardColor,
    fontSize: CONST.global.threeSize,
    lineHeight: scaleSize(88),
    fontWeight: 'bold',
    color: CONST.global.basicDarkColor,
    textAlign: 'center',
  },
});
