import { useContext } from 'react';
import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';

import { phone } from './os';
import { useBottomBarHeight } from './screen';

/**
 * What stays free below the last thing on a screen: at least so much, and an iPhone's line to swipe from.
 * On Android, and above tabs, a screen ends higher.
 */
export function useFootRoom(least = 0): number {
  const covered = useBottomBarHeight();
  const isTab = useContext(BottomTabBarHeightContext) !== undefined;
  return phone.os === 'ios' && !isTab ? Math.max(covered, least) : least;
}
