import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';

import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';

import type { TabId } from './records';

type Props = { tabs: { id: TabId; label: string }[]; current: TabId; onPress: (id: TabId) => void };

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
        <Text style={[styles.label, id === current && styles.current]}>{label}</Text>
        <View style={[styles.bar, id === current && styles.on]} />
      </Pressable>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  strip: {
    flexGrow: 0,
    height: scaleSize(78),
    backgroundColor: '#fff',
    borderBottomWidth: scaleSize(1),
    borderBottomColor: CONST.global.septalLineColor,
  },
  tab: { alignItems: 'center', justifyContent: 'flex-end', paddingHorizontal: scaleSize(34) },
  label: { fontSize: CONST.global.fourSize, color: '#6B675F' },
  current: { fontWeight: '500', color: CONST.global.basicDarkColor },
  bar: { width: scaleSize(38), height: scaleSize(8), marginTop: scaleSize(12), borderRadius: scaleSize(4) },
  on: { backgroundColor: CONST.global.standardColor },
});
