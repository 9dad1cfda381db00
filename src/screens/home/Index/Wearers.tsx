/*
 * Draws one row with the count in bold red and a flower picture after it; it keeps no state, and
 * `wears` changes the words around the number, never the number.
 */
import { Image, StyleSheet, View } from 'react-native';

import { scaleSize } from '@/base/scale';
import { Span, Text } from '@/ui/Text';

export const FLOWER = require('@/assets/images/flower.png');

/** How many learners wear today's flower; whoever wears one is among them. */
export const Wearers = ({ count, wears }: { count: number; wears: boolean }) => (
  <View style={styles.line}>
    <Text look="small" color="soft" style={styles.text}>
      {wears ? '今天我和' : '今日已有'}
      <Span color="red" bold>
        {count}
      </Span>
      {wears ? '位学友都戴上了小红花' : '位学友戴上小红花'}
    </Text>
    <Image source={FLOWER} style={styles.flower} />
  </View>
);

/**
 * The text may shrink, so a long line wraps instead of pushing the flower out.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(8) },
  text: { flexShrink: 1 },
  flower: { width: scaleSize(36), height: scaleSize(36) },
});
