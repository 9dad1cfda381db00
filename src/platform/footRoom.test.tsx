/*
 * Runs `useFootRoom(10)` under made-up safe area insets and tab bar heights, and compares the room
 * it yields. An `undefined` height stands for a screen without tabs. With 34 below, iOS gives
 * max(34, 10) = 34, but 10 above tabs.
 */
import type { ReactNode } from 'react';
import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { renderHook } from '@testing-library/react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { useFootRoom } from './footRoom';
import { phone } from './os';

test.each([
  ['an iPhone with a line to swipe from', 'ios', 34, undefined, 34],
  ['an iPhone with a home button', 'ios', 0, undefined, 10],
  ['a tab, whose bar lies above the line', 'ios', 34, 83, 10],
  ['Android, where a screen ends above the bar of the system', 'android', 48, undefined, 10],
] as const)('below the last button: %s', (_, os, bottom, tabs, room) => {
  // The hook reads this shared record while rendering, so it is set first.
  phone.os = os;
  const wrapper = ({ children }: { children: ReactNode }) => (
    <SafeAreaInsetsContext.Provider value={{ top: 0, right: 0, left: 0, bottom }}>
      <BottomTabBarHeightContext.Provider value={tabs}>{children}</BottomTabBarHeightContext.Provider>
    </SafeAreaInsetsContext.Provider>
  );
  expect(renderHook(() => useFootRoom(10), { wrapper }).result.current).toBe(room);
});
