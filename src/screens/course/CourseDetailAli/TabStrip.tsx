/*
 * Draws the row of tab labels, which scrolls sideways when they don't fit. It holds no state: the
 * parent says which tab is current and learns of a press through `onPress`.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Text } from '@/ui/Text';

import type { TabId } from './records';

type Props = { tabs: { id: TabId; label: string }[]; current: TabId; onPress: (id: TabId) => void };

/**
 * Each tab draws its bar, and only the current one colours it. The bar takes up the same space
 * either way, so labels don't jump when the choice moves.
 */
export const TabStrip = ({ tabs, current, onPress }: Props) => (
  <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.strip} accessibilityRole="tablist">
    {tabs.map(({ id, label }) => (
      <Pressable
        key={id}
        style={styles.tab}
        onPress={() => onPress(id)}
        accessibilityRole="tab"
        aria-selected={id === current}
      >
        <Text color={id === current ? 'ink' : 'soft'} style={id === current && styles.current}>
          {label}
        </Text>
        <View style={[styles.bar, id === current && styles.on]} />
      </Pressable>
    ))}
  </ScrollView>
);

/**
 * `flexGrow: 0` is needed because a ScrollView otherwise grows to fill the free space of its
 * parent.
 */
const styles = StyleSheet.create({
  strip: {
    flexGrow: 0,
    height: scaleSize(78),
    backgroundColor: colors.white,
    borderBottomWidth: scaleSize(1),
    borderBottomColor: colors.line,
  },
  tab: { alignItems: 'center', justifyContent: 'flex-end', paddingHorizontal: margin },
  current: { fontWeight: '500' },
  bar: { width: scaleSize(38), height: scaleSize(8), marginTop: scaleSize(10), borderRadius: scaleSize(4) },
  on: { backgroundColor: colors.brand },
});
