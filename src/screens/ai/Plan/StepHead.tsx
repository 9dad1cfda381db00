/*
 * Lays out one line with a heading on the left and the identity on the right.
 */
import { StyleSheet, View } from 'react-native';

import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Text } from '@/ui/Text';

/** Above a step: where it stands, and who is asked. */
export const StepHead = ({ title, identity }: { title: string; identity: string }) => (
  <View style={styles.head}>
    <Text look="heading">{title}</Text>
    <Text look="small" color="muted" lines={1} style={styles.identity}>
      {identity}
    </Text>
  </View>
);

/**
 * A long identity shrinks and is cut to its one line, so the heading keeps its room.
 */
const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: scaleSize(24),
    marginHorizontal: margin,
  },
  identity: { flexShrink: 1 },
});
