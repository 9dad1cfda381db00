import { StyleSheet } from 'react-native';

import { scaleSize } from '@/base/scale';
import { Text } from '@/ui/Text';

/** One character that stands for a stage of the path. */
export const KeyBadge = ({ text, color }: { text: string; color: string }) => (
  <Text look="note" color="white" bold center style={[styles.badge, { backgroundColor: color }]}>
    {text}
  </Text>
);

const SIDE = scaleSize(44);

const styles = StyleSheet.create({
  badge: { width: SIDE, height: SIDE, lineHeight: SIDE, borderRadius: SIDE / 2, overflow: 'hidden' },
});
