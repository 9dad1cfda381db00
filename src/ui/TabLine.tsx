import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner, margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Text } from './Text';
import { useChosenInSight } from './useChosenInSight';

type Props<Id> = {
  tabs: readonly { id: Id; label: string }[];
  current: Id;
  onChange: (id: Id) => void;
  /** The one shown is pressed again. */
  onAgain?: () => void;
  /** The least width of a name. The row moves sideways then, for as many names as the academy has. */
  least?: number;
  /** Names as wide as they are, the first one where the page begins. The row moves sideways where they don't fit. */
  scrolls?: boolean;
};

/** A row of names above a list; the one shown is bold, with a short yellow bar. */
export function TabLine<Id extends number | string>({ tabs, current, onChange, onAgain, least, scrolls }: Props<Id>) {
  const width = scrolls ? styles.own : least === undefined ? styles.even : { minWidth: least };
  const { stripRef, rowRef, chosenRef } = useChosenInSight(current);
  const line = (
    <View ref={rowRef} style={styles.tabs} accessibilityRole="tablist">
      {tabs.map(({ id, label }) => {
        const selected = id === current;
        return (
          <Pressable
            key={id}
            ref={selected ? chosenRef : undefined}
            style={[styles.tab, width]}
            onPress={() => (selected ? onAgain?.() : onChange(id))}
            accessibilityRole="tab"
            aria-selected={selected}
          >
            <Text look={selected ? 'heading' : 'body'} color={selected ? 'ink' : 'muted'} lines={1}>
              {label}
            </Text>
            <View style={[styles.bar, selected && styles.shown]} />
          </Pressable>
        );
      })}
    </View>
  );
  if (!scrolls && least === undefined) return line;
  return (
    <ScrollView
      ref={stripRef}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={scrolls && styles.inset}
    >
      {line}
    </ScrollView>
  );
}

const GAP = scaleSize(48);

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', backgroundColor: colors.white },
  strip: { flexGrow: 0, backgroundColor: colors.white },
  tab: { height: scaleSize(92), paddingHorizontal: scaleSize(12), alignItems: 'center', justifyContent: 'flex-end' },
  even: { flex: 1 },
  // A name that is chosen grows, but the others stay where they are.
  own: { minWidth: scaleSize(108), paddingHorizontal: GAP / 2 },
  inset: { paddingHorizontal: margin - GAP / 2 },
  bar: {
    width: scaleSize(38),
    height: scaleSize(8),
    marginTop: scaleSize(4),
    marginBottom: scaleSize(10),
    borderRadius: corner.round,
  },
  shown: { backgroundColor: colors.brand },
});
