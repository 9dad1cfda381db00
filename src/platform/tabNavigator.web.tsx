import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { createNavigatorFactory, TabRouter, useNavigationBuilder } from '@react-navigation/native';

type Props = { tabBar: (props: object) => ReactNode; [option: string]: unknown };

/** Tabs without a phone's own views, which a browser would have to load before it shows anything. */
function TabNavigator({ tabBar, ...props }: Props) {
  const { state, descriptors, navigation, NavigationContent } = useNavigationBuilder(TabRouter, props as any) as any;
  const current = state.routes[state.index].key;
  // Built when they are first opened, and then kept.
  const [opened, setOpened] = useState<string[]>([current]);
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

export const Tab = createNavigatorFactory(TabNavigator as any)() as any;

const styles = StyleSheet.create({
  tabs: { flex: 1 },
  tab: { flex: 1 },
  hidden: { display: 'none' },
});
