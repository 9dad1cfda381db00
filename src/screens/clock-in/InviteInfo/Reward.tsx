/*
 * Draws a ticket in two parts: words on cream that take the free width, and a stub with the amount
 * in large figures behind a dashed edge. It has no props and no state. The 50 is written into both
 * parts, and into the title of InviteInfo too, so another amount has to be entered in all three
 * places.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Span, Text } from '@/ui/Text';

/** What both get for a friend who registers. */
export const Reward = () => (
  <View style={styles.ticket}>
    <View style={styles.words}>
      <Text look="heading">邀请好友注册</Text>
      <Text bold>
        你和好友分别获得<Span style={styles.figure}>50</Span>片小禾穗
      </Text>
    </View>
    <View style={styles.stub}>
      <Text center bold color="white" style={styles.number}>
        50
      </Text>
      <Text look="small" center color="white">
        片小禾穗
      </Text>
    </View>
  </View>
);

/**
 * The ticket clips its parts to its rounded corners, as they have square ones themselves.
 */
const styles = StyleSheet.create({
  ticket: { flexDirection: 'row', minHeight: scaleSize(200), borderRadius: corner.small, overflow: 'hidden' },
  words: {
    flex: 1,
    justifyContent: 'center',
    gap: scaleSize(12),
    padding: scaleSize(24),
    backgroundColor: colors.cream,
  },
  figure: { color: colors.honey },
  stub: {
    minWidth: scaleSize(180),
    justifyContent: 'center',
    padding: scaleSize(16),
    borderLeftWidth: 2,
    borderStyle: 'dashed',
    borderLeftColor: colors.white,
    backgroundColor: '#B45700',
  },
  number: { fontSize: scaleSize(72), lineHeight: scaleSize(84) },
});
