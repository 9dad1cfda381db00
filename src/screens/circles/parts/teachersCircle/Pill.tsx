/*
 * Draws short white texts side by side on a rounded, shaded strip. `TalkFigures` fills one with
 * three totals of the teachers' circle and hands the state of their request to `Loaded`. Until the
 * record is there `topic` is empty, so `wholeNumber` has to cope with undefined figures.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { wholeNumber } from '@/base/text';
import { Loaded } from '@/ui/Loaded';
import { Text } from '@/ui/Text';

import type { TeachersCircle } from './useTeachersCircle';

/** A few figures on a picture. */
export const Pill = ({ children }: { children: ReactNode }) => <View style={styles.pill}>{children}</View>;

/**
 * Kept to one line, because the strip has a fixed height and wouldn't grow with a second one.
 */
export const PillText = ({ children }: { children: ReactNode }) => (
  <Text look="note" color="white" lines={1}>
    {children}
  </Text>
);

/** How much the teachers' circle talks. */
export const TalkFigures = ({ circle: { topic, view } }: { circle: TeachersCircle }) => (
  <Loaded {...view} small waiting={null}>
    <Pill>
      <PillText>{wholeNumber(topic.total)}个讨论</PillText>
      <PillText>{wholeNumber(topic.viewnums)}次浏览</PillText>
      <PillText>{wholeNumber(topic.likenums)}次赞同</PillText>
    </Pill>
  </Loaded>
);

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(20),
    height: scaleSize(56),
    paddingHorizontal: scaleSize(24),
    borderRadius: corner.round,
    backgroundColor: colors.shade,
  },
});
