import { Image, Pressable, StyleSheet, Text, View, type ImageSourcePropType } from 'react-native';
import { CommonActions } from '@react-navigation/native';

import { colors } from '@/base/colors';
import { useBottomBarHeight } from '@/platform/screen';
import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';

import type { TabBarProps } from '@/platform/tabNavigator';
import type { TabParams } from '@/services/routeTypes';

export type TabIcons = { on: ImageSourcePropType; off: ImageSourcePropType };

type Props = TabBarProps & {
  tabs: readonly { name: string; label: string }[];
  icons: Record<string, TabIcons>;
  height: number;
  /** A tab that may join yet: its place is kept, so that the others don't move under the finger. */
  awaited?: string;
  centred?: boolean;
  /** Asked before another tab is shown. */
  mayOpen?: (name: string) => Promise<boolean>;
};

/** The row of tabs at the bottom. A tab hides it with its route parameter `tabBarVisible`. */
export function TabBar({ state, navigation, tabs, icons, height, awaited, centred, mayOpen }: Props) {
  const bottomBar = useBottomBarHeight();
  // An iPhone's line to swipe from lies below the labels, partly in the bar's own lower edge.
  const room = CONST.isIOS ? Math.max(0, bottomBar - scaleSize(20)) : 0;
  const current = state.routes[state.index];
  if ((current.params as TabParams)?.tabBarVisible === false) return null;

  const open = async (route: (typeof state.routes)[number]) => {
    const event = navigation.emit({ type: 'tabPress', target: route.key, canPreventDefault: true });
    if (route.key === current.key || event.defaultPrevented) return;
    (route.params as TabParams)?.handleInit?.();
    if (mayOpen && !(await mayOpen(route.name))) return;
    navigation.dispatch(CommonActions.navigate(route.name, undefined, { merge: true }));
  };

  return (
    <View style={[styles.bar, { height: scaleSize(height) + room, paddingBottom: room }]} accessibilityRole="tablist">
      {tabs.map(({ name, label }) => {
        const route = state.routes.find(each => each.name === name);
        if (!route) return name === awaited && <View key={name} style={styles.item} />;
        const focused = route.key === current.key;
        return (
          <Pressable
            key={route.key}
            style={[styles.item, centred && styles.centred]}
            onPress={() => open(route)}
            accessibilityRole="tab"
            aria-selected={focused}
          >
            <Image source={focused ? icons[name].on : icons[name].off} style={styles.icon} />
            <Text style={styles.label} numberOfLines={1}>
              {label}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    backgroundColor: colors.white,
    boxShadow: '0 -1px 6px rgba(23, 23, 23, 0.06)',
  },
  item: { flex: 1, alignItems: 'center', paddingTop: scaleSize(12) },
  centred: { justifyContent: 'center', paddingTop: 0 },
  icon: { width: scaleSize(56), height: scaleSize(56) },
  label: { fontSize: CONST.global.sixSize, lineHeight: scaleSize(34), color: colors.ink },
});
