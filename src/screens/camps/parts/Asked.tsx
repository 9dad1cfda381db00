/*
 * Puts a small coloured mark before its children, and a padded box around them when they are an
 * answer.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Text } from '@/ui/Text';

/**
 * The mark is the character shown and also the name of its style, so another mark needs a style
 * under the same key.
 */
type Props = { mark: '问' | '答'; children: ReactNode };

/** What was asked, or what was answered to it, behind its mark. */
export const Asked = ({ mark, children }: Props) => (
  <View style={styles.row}>
    <Text look="tiny" bold center color={mark === '问' ? 'ink' : 'white'} style={[styles.mark, styles[mark]]}>
      {mark}
    </Text>
    <View style={[styles.words, mark === '答' && styles.box]}>{children}</View>
  </View>
);

/**
 * The line height equals the height of the mark, which centres the single character, and the
 * hidden overflow lets the background follow the round corners.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: scaleSize(16) },
  mark: {
    width: scaleSize(40),
    height: scaleSize(40),
    lineHeight: scaleSize(40),
    marginTop: scaleSize(1),
    borderRadius: scaleSize(10),
    overflow: 'hidden',
  },
  问: { backgroundColor: colors.brand },
  答: { backgroundColor: colors.honey },
  words: { flex: 1 },
  box: { padding: scaleSize(20), borderRadius: corner.small, backgroundColor: colors.sand },
});
