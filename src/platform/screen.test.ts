/*
 * Checks that the screen's size doesn't depend on how the phone is held, and that iOS takes its
 * status bar height from the safe area's top inset.
 */
import { Dimensions } from 'react-native';

import { phone } from './os';
import { screenSize, statusBarHeight } from './screen';

jest.mock('react-native-safe-area-context', () => ({ initialWindowMetrics: { insets: { top: 59 } } }));

test('a phone that is held sideways at the start has the sizes of an upright one', () => {
  jest.spyOn(Dimensions, 'get').mockReturnValue({ width: 852, height: 393, scale: 3, fontScale: 1 });
  expect(screenSize()).toEqual({ width: 393, height: 852 });
});

test('an iPhone tells how far its cut-out reaches down', () => {
  phone.os = 'ios';
  expect(statusBarHeight()).toBe(59);
});
