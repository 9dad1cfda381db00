/*
 * Shows one tab at a time on top of React Navigation's TabRouter and leaves drawing the bar to the
 * caller. The router's state names the current route; the component remembers the keys opened so
 * far, renders just those and hides all but the current one by style, so they keep what they hold.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  createNavigatorFactory,
  TabRouter,
  useNavigationBuilder,
  type NavigationHelpers,
  type ParamListBase,
  type TabNavigationState,
} from '@react-navigation/native';

export type TabBarProps = {
  state: TabNavigationState<ParamListBase>;
  navigation: NavigationHelpers<ParamListBase, { tabPress: { data: undefined; canPreventDefault: true } }>;
};

type Props = { children: ReactNode; tabBar: (props: TabBarProps) => ReactNode; [option: string]: unknown };

/** Tabs that are built when they are first opened and then kept. The bar below them is the caller's. */
function TabNavigator({ tabBar, ...props }: Props) {
  const { state, descriptors, navigation, NavigationContent } = useNavigationBuilder(TabRouter, props) as any;
  const current = state.routes[state.index].key;
  const [opened, setOpened] = useState<string[]>([current]);
  // Setting state during rendering makes React start over at once with the new list, so the tab
  // appears without an empty frame. The check ends the repetition.
  if (!opened.includes(current)) setOpened([...opened, current]);
  return (
    <NavigationContent>
      <View style={styles.tabs}>
        {state.routes
          .filter((route: { key: string }) => opened.includes(route.key))
          .map((route: { key: string }) => (
            <View key={route.key} style={[styles.tab, route.key !== current && styles.hidden]}>
              {descriptors[route.key].render()}
            </View>
          ))}
      </View>
      {tabBar({ state, navigation })}
    </NavigationContent>
  );
}

export const createTabNavigator = () => createNavigatorFactory(TabNavigator as any)() as any;

const styles = StyleSheet.create({
  tabs: { flex: 1 },
  tab: { flex: 1 },
  hidden: { display: 'none' },
});
