/*
 * Draws a title in a row between two amber lines, for the medal's state on its screen and for its
 * name on the shared card.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Text } from '@/ui/Text';

/** Some words between two short lines. */
export const Ruled = ({ children, style }: { children?: string; style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.row, style]}>
    <View style={styles.line} />
    <Text look="title" center style={styles.words}>
      {children}
    </Text>
    <View style={styles.line} />
  </View>
);

/**
 * Only the words may shrink, so a long name gives way and both lines keep their 64.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: scaleSize(20) },
  line: { width: scaleSize(64), height: scaleSize(4), borderRadius: corner.round, backgroundColor: colors.amber },
  words: { flexShrink: 1 },
});
