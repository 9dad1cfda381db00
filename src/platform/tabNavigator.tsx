import { createBottomTabNavigator, type BottomTabBarProps } from '@react-navigation/bottom-tabs';

export type TabBarProps = Pick<BottomTabBarProps, 'state' | 'navigation'>;

/** The phone's own tabs: it takes those that are hidden out of its window, where they rest. */
export const Tab = createBottomTabNavigator();
