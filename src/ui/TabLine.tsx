import { Pressable, StyleSheet, Text, View } from 'react-native';

import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';

type Props<Id> = { tabs: readonly { id: Id; label: string }[]; current: Id; onChange: (id: Id) => void };

/** A row of names above a list; the one shown is bold, with a short yellow bar. */
export const TabLine = <Id extends number | string>({ tabs, current, onChange }: Props<Id>) => (
  <View style={styles.tabs} accessibilityRole="tablist">
    {tabs.map(({ id, label }) => {
      const selected = id === current;
      return (
        <Pressable
          key={id}
          style={styles.tab}
          onPress={() => selected || onChange(id)}
          accessibilityRole="tab"
          aria-selected={selected}
        >
          <Text style={[styles.label, selected && styles.selected]}>{label}</Text>
          <View style={[styles.bar, selected && styles.shown]} />
        </Pressable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', backgroundColor: '#fff' },
  tab: { flex: 1, height: scaleSize(92), alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: CONST.global.fourSize, color: CONST.global.basicLightColor },
  selected: { fontSize: CONST.global.threeSize, fontWeight: 'bold', color: CONST.global.basicDarkColor },
  bar: { width: scaleSize(38), height: scaleSize(8), marginTop: scaleSize(8), borderRadius: scaleSize(4) },
  shown: { backgroundColor: CONST.global.standardColor },
});
