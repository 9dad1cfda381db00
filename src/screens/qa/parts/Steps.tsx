/*
 * Draws numbered circles in equal columns, joined by a dashed line. The line is inset by half a
 * column at both sides: 4 steps give 50 / 4 = 12.5%, the middle of the first and last column. It
 * comes before the steps in the band, so the circles cover it. Step texts serve as keys and have
 * to differ from each other.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Text } from '@/ui/Text';

/**
 * The dashes share the line's width evenly, so this sets how fine they are and not how long the
 * line is.
 */
const DASHES = 55;
const CIRCLE = 52;

type Props = {
  title: string;
  steps: string[];
  /** Below the title. */
  children?: ReactNode;
};

/** What is to be done, one after another. */
export const Steps = ({ title, steps, children }: Props) => (
  <View>
    <Text look="heading" style={styles.title}>
      {title}
    </Text>
    {children}
    <View style={styles.band}>
      <DrawLine inset={`${50 / steps.length}%`} />
      {steps.map((step, i) => (
        <View key={step} style={styles.step}>
          <View style={styles.circle}>
            <Text look="small" bold>
              {i + 1}
            </Text>
          </View>
          <Text look="note" color="brown" center>
            {step}
          </Text>
        </View>
      ))}
    </View>
  </View>
);

/** From the middle of the first circle to that of the last. */
const DrawLine = ({ inset }: { inset: `${number}%` }) => (
  <View style={[styles.dashes, { left: inset, right: inset }]}>
    {Array.from({ length: DASHES }, (_, i) => (
      <View key={i} style={styles.dash} />
    ))}
  </View>
);

/**
 * The 28 in `dashes` is the band's vertical padding: 28 + 52 / 2 = 54 is the middle of the
 * circles, so change both together. Horizontal padding on the band would shift the columns against
 * the line's percentages.
 */
const styles = StyleSheet.create({
  title: { marginHorizontal: margin, marginBottom: scaleSize(16) },
  band: { flexDirection: 'row', paddingVertical: scaleSize(28), backgroundColor: colors.cream },
  dashes: {
    position: 'absolute',
    top: scaleSize(28 + CIRCLE / 2),
    flexDirection: 'row',
    gap: scaleSize(4),
  },
  dash: { flex: 1, height: scaleSize(2), backgroundColor: colors.amber },
  step: { flex: 1, alignItems: 'center', gap: scaleSize(10) },
  circle: {
    width: scaleSize(CIRCLE),
    height: scaleSize(CIRCLE),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleSize(CIRCLE / 2),
    backgroundColor: colors.brand,
  },
});
