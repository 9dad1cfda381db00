import type { ComponentType, ReactElement, ReactNode } from 'react';

import { Tab, type TabBarProps } from '@/platform/tabNavigator';
import { tabScreens, type TabName } from './routes';
import { SafeScreen } from './SafeScreen';
import { screenOf, WhileLoading } from './WhileLoading';

const components = Object.fromEntries(
  Object.entries(tabScreens).map(([name, load]) => [name, screenOf(load)]),
) as Record<TabName, ComponentType<object>>;

type Props = { names: TabName[]; tabBar: (props: TabBarProps) => ReactNode };

/** The given tabs, in that order, above their bar. */
export const Tabs = ({ names, tabBar }: Props) => (
  <Tab.Navigator tabBar={tabBar} screenOptions={{ headerShown: false }} screenLayout={layout}>
    {names.map(name => (
      <Tab.Screen key={name} name={name} component={components[name]} />
    ))}
  </Tab.Navigator>
);

type Layout = { navigation: { setParams(params: object): void }; children: ReactElement };

const layout = ({ navigation, children }: Layout) => (
  // The failed tab may have hidden the tab bar; without it nobody could leave.
  <SafeScreen isTab onFail={() => navigation.setParams({ tabBarVisible: undefined, handleInit: undefined })}>
    <WhileLoading hidesArrow>{children}</WhileLoading>
  </SafeScreen>
);
