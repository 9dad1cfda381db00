import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { phone } from '@/platform/os';
import { useBottomBarHeight } from '@/platform/screen';

/** What scrolls below such a bar ends so much earlier. */
export const FLOATING_ROOM = scaleSize(152);

/** For the buttons in it. */
export const floatingButton = {
  flex: 1,
  height: scaleSize(84),
  paddingHorizontal: 0,
  boxShadow: '0 2px 10px rgba(23, 23, 23, 0.14)',
};

/** Buttons that lie over the end of a page, one beside the other. */
export function FloatingBar({ children }: { children: ReactNode }) {
  // On Android a screen ends above the system's own bar.
  const covered = useBottomBarHeight();
  const below = phone.os === 'ios' ? covered : 0;
  return <View style={[styles.bar, { bottom: Math.max(margin, below) }]}>{children}</View>;
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: margin,
    right: margin,
    flexDirection: 'row',
    gap: '4%',
    pointerEvents: 'box-none',
  },
});
