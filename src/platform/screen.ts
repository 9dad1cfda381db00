import { Dimensions, PixelRatio, StatusBar, useWindowDimensions } from 'react-native';

export type Size = { width: number; height: number };

export const screenSize = (): Size => Dimensions.get('window');

/** Follows rotation and resizing. */
export const useScreenSize = (): Size => useWindowDimensions();

export const pixelRatio = () => PixelRatio.get();

/** Height of Android's status bar. */
export const androidStatusBarHeight = () => StatusBar.currentHeight ?? 24;
