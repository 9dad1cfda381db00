import { useContext } from 'react';
import { Dimensions, PixelRatio, StatusBar, useWindowDimensions } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

export type Size = { width: number; height: number };

export const screenSize = (): Size => Dimensions.get('window');

/** Follows rotation and resizing. */
export const useScreenSize = (): Size => useWindowDimensions();

export const pixelRatio = () => PixelRatio.get();

/** Height of Android's status bar. */
export const androidStatusBarHeight = () => StatusBar.currentHeight ?? 24;

/** What the system's own bar covers at the bottom of a screen: Android's buttons, or a line to swipe from. */
export const useBottomBarHeight = (): number => useContext(SafeAreaInsetsContext)?.bottom ?? 0;
