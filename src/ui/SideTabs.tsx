import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { same } from '@/base/text';
import { Text } from './Text';

type Props<Tab> = {
  tabs: Tab[];
  current: unknown;
  /** Also hears a press on the one that is shown. */
  onPress: (tab: Tab) => void;
  /** What the list beside them lies on; the tab shown is part of it. */
  ground: 'white' | 'ground';
};

/** There is no room for the marks around a title. */
const withoutMarks = (name = '') => name.replace('《', '').replace('》', '');

/** A column of names at the left edge, for the list beside it. */
export const SideTabs = <Tab extends { id: number | string; name?: string }>({
  tabs,
  current,
  onPress,
  ground,
}: Props<Tab>) => (
  <ScrollView
    style={[styles.column, { backgroundColor: colors[ground === 'white' ? 'ground' : 'white'] }]}
    contentContainerStyle={styles.end}
    showsVerticalScrollIndicator={false}
    accessibilityRole="tablist"
  >
    {tabs.map(tab => {
      const selected = same(tab.id, current);
      return (
        <Pressable
          key={tab.id}
          style={[styles.tab, selected && { backgroundColor: colors[ground] }]}
          onPress={() => onPress(tab)}
          accessibilityRole="tab"
          aria-selected={selected}
        >
          {selected && <View style={styles.bar} />}
          <Text look="note" color={selected ? 'ink' : 'muted'} bold={selected} center>
            {withoutMarks(tab.name)}
          </Text>
        </Pressable>
      );
    })}
  </ScrollView>
);

const styles = StyleSheet.create({
  column: { flexGrow: 0, width: scaleSize(172) },
  end: { paddingBottom: scaleSize(120) },
  tab: {
    minHeight: scaleSize(122),
    justifyContent: 'center',
    paddingVertical: scaleSize(16),
    paddingHorizontal: scaleSize(8),
  },
  bar: {
    position: 'absolute',
    left: 0,
    width: scaleSize(8),
    height: scaleSize(48),
    borderTopRightRadius: corner.round,
    borderBottomRightRadius: corner.round,
    backgroundColor: colors.brand,
  },
});
