import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Text } from '@/ui/Text';

/** Across the top of a page, what to know about it. */
export const NoticeLine = ({ text }: { text: string }) => (
  <View style={styles.notice}>
    <Text look="small" color="brown">
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  notice: { paddingHorizontal: margin, paddingVertical: scaleSize(20), backgroundColor: colors.cream },
});
