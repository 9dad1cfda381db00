/*
 * Lays out one titled sheet: paper behind everything, the title on a strip with its own paper, the
 * content, and a double rule at the end. In both boxes `Paper` comes first, because later siblings
 * are drawn over it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { Text } from '@/ui/Text';
import { Paper } from './paper';

/**
 * With a `gap` of 0 the rule gets no margin, and the content has to bring its own distance.
 */
type Props = {
  title: string;
  /** A design length between what it shows and the rule at its end. */
  gap?: number;
  children: ReactNode;
};

/** A sheet of the archive. */
export const Section = ({ title, gap = 80, children }: Props) => (
  <View style={styles.section}>
    <Paper name="tbg.png" />
    <View style={styles.strip}>
      <Paper name="titlebg.png" />
      <Text bold color="white" style={styles.title} accessibilityRole="header">
        {title}
      </Text>
    </View>
    {children}
    <View style={[styles.bar, gap > 0 && { marginTop: scaleSize(gap) }]} />
    <View style={styles.line} />
  </View>
);

const RULE = '#292929';

/**
 * The papers fill their box including its padding, while the margins stay free of them.
 */
const styles = StyleSheet.create({
  section: {
    marginTop: scaleSize(42),
    marginHorizontal: scaleSize(22),
    paddingHorizontal: scaleSize(16),
    paddingVertical: scaleSize(46),
  },
  strip: { height: scaleSize(50), justifyContent: 'center', paddingLeft: scaleSize(39) },
  title: { fontSize: CONST.global.twoSize, lineHeight: scaleSize(48) },
  bar: { height: scaleSize(5), backgroundColor: RULE },
  line: { height: scaleSize(1), marginTop: scaleSize(6), backgroundColor: RULE },
});
