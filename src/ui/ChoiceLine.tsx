/*
 * Draws the choices as a row of tabs and reports a press through `onChange`. It keeps no state:
 * the mark moves only when the parent passes a new `current`.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { Text } from './Text';

type Props<Id> = {
  /**
   * Each `id` is also the React key, so no two may be the same.
   */
  choices: readonly { id: Id; label: string }[];
  current: Id;
  onChange: (id: Id) => void;
};

/** A few words at the right, parted by thin lines: the order of the list below, or one of its parts. */
export const ChoiceLine = <Id extends number | string>({ choices, current, onChange }: Props<Id>) => (
  <View style={styles.line} accessibilityRole="tablist">
    {choices.map(({ id, label }, place) => {
      // The chosen one ignores presses, so `onChange` never gets the id that is already current.
      // If `current` matches none, all can be pressed.
      const selected = id === current;
      return (
        <Pressable
          key={id}
          style={[styles.choice, place > 0 && styles.next]}
          onPress={() => !selected && onChange(id)}
          hitSlop={8}
          accessibilityRole="tab"
          aria-selected={selected}
        >
          <Text look="small" bold={selected} color={selected ? 'ink' : 'muted'}>
            {label}
          </Text>
        </Pressable>
      );
    })}
  </View>
);

/**
 * `next` draws its line on the left of every choice but the first, so three choices have two lines
 * between them.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', padding: scaleSize(24) },
  choice: { paddingHorizontal: scaleSize(18) },
  next: { borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: colors.faint },
});
