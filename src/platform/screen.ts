import { useContext } from 'react';
import Constants from 'expo-constants';
import { Dimensions, PixelRatio, useWindowDimensions } from 'react-native';
import { initialWindowMetrics, SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { phone } from './os';

export type Size = { width: number; height: number };

/** The size of the upright screen, also for a phone that is held sideways while the app starts. */
export function screenSize(): Size {
  const { width, height } = Dimensions.get('window');
  return { width: Math.min(width, height), height: Math.max(width, height) };
}

/** Follows rotation and resizing. */
export const useScreenSize = (): Size => useWindowDimensions();

export const pixelRatio = () => PixelRatio.get();

/** Height of the status bar, with whatever is cut out of the screen there; nothing where the phone doesn't tell. */
export const statusBarHeight = (): number | undefined =>
  phone.os === 'android' ? Constants.statusBarHeight || 24 : initialWindowMetrics?.insets.top || undefined;

/** What the system's own bar covers at the bottom of a screen: Android's buttons, or a line to swipe from. */
export const useBottomBarHeight = (): number => useContext(SafeAreaInsetsContext)?.bottom ?? 0;
