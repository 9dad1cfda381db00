import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Text } from '@/ui/Text';

/** What somebody has written, to be read. `least` is a design length: so high without a word, too. */
export const Written = ({ text, least = 0 }: { text?: string; least?: number }) => (
  <View style={[styles.box, { minHeight: scaleSize(least) }]}>
    <Text selectable>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  box: { padding: scaleSize(24), borderRadius: corner.small, backgroundColor: colors.ground },
});
