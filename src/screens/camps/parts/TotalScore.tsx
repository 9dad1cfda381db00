/*
 * Draws a white bar with a heading at one end and the total at the other. A score that is missing,
 * empty or zero reads 0, because `||` falls back on every falsy value.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Span, Text } from '@/ui/Text';

import type { Id } from '@/services/routeTypes';

/** Across the top of a graded paper: what it reached in all. */
export const TotalScore = ({ score }: { score?: Id }) => (
  <View style={styles.bar}>
    <Text look="heading">得分详情</Text>
    <Text>
      总得分 <Span style={styles.score}>{score || 0}</Span> 分
    </Text>
  </View>
);

/**
 * `space-between` keeps heading and total at opposite edges, however many digits the score has.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: margin,
    paddingVertical: scaleSize(12),
    backgroundColor: colors.white,
  },
  score: { fontSize: scaleSize(52), lineHeight: scaleSize(72), fontWeight: 'bold', color: colors.honey },
});
