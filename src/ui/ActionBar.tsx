/*
 * Sets its children in one row on a white strip with a shadow along its upper edge. The space at
 * the sides is fixed, or a share of the width when `isNarrow`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { useFootRoom } from '@/platform/footRoom';

type Props = {
  /** For two short buttons. */
  isNarrow?: boolean;
  children: ReactNode;
};

/** At the foot of a screen, what can be done next. */
export function ActionBar({ isNarrow = false, children }: Props) {
  const below = useFootRoom(scaleSize(20));
  // Later styles win, so `narrow` has to follow `bar` to replace its side padding.
  return <View style={[styles.bar, isNarrow && styles.narrow, { paddingBottom: below }]}>{children}</View>;
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    gap: scaleSize(20),
    paddingTop: scaleSize(20),
    paddingHorizontal: margin,
    backgroundColor: colors.white,
    boxShadow: '0 -1px 8px rgba(23, 23, 23, 0.06)',
  },
  narrow: { paddingHorizontal: '10%' },
});
