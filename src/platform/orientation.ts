import { lockAsync, OrientationLock } from 'expo-screen-orientation';

/** Turns the screen for a video, or back. A phone that can't be turned stays as it is. */
export const lockOrientation = (way: 'landscape' | 'portrait'): Promise<void> =>
  lockAsync(way === 'landscape' ? OrientationLock.LANDSCAPE_LEFT : OrientationLock.PORTRAIT_UP).catch(() => {});
