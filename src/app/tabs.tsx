import { lazy, type ComponentType, type ReactNode } from 'react';

import { tabScreens, type TabName } from './routes';
import { createTabNavigator, type TabBarProps } from './tabNavigator';
import { BlankPage, WhileLoading } from './WhileLoading';

const components: Partial<Record<string, ComponentType>> = Object.fromEntries(
  Object.entries(tabScreens).map(([name, load]) => [name, load ? lazy(load) : BlankPage]),
);

const Tab = createTabNavigator();

type Props = { names: TabName[]; tabBar: (props: TabBarProps) => ReactNode };

/** The given tabs, in that order, above their bar. */
export const Tabs = ({ names, tabBar }: Props) => (
  <Tab.Navigator tabBar={tabBar} screenLayout={WhileLoading}>
    {names.map(name => (
      <Tab.Screen key={name} name={name} component={components[name]} />
    ))}
  </Tab.Navigator>
);
