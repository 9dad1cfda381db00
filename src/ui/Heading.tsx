import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { Text } from './Text';

/** The title of a card, or of some rows in it, on a pale yellow line. */
export const Heading = ({ text, style }: { text?: string; style?: StyleProp<ViewStyle> }) => (
  <View style={style}>
    <View style={styles.mark} />
    <Text look="heading">{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  mark: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: scaleSize(4),
    height: scaleSize(14),
    backgroundColor: colors.butter,
  },
});
