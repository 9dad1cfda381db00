/*
 * Draws one answer as a row with a mark, either pressable as a whole or by its mark alone. It
 * keeps no choice itself: a press only calls `onPress`, and the host answers with a new
 * `isChosen`.
 */
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { colors } from '@/base/colors';
import { corner, room } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Icon } from './Icon';
import { Text } from './Text';

type Props = {
  text?: string;
  isChosen: boolean;
  onPress?: () => void;
  disabled?: boolean;
  /** Others may be chosen beside it: its mark is a box, not a ring. */
  several?: boolean;
  /** Stands in place of the mark: A, B … */
  letter?: string;
  /** The text takes no press; the mark stands at its end, with room for a finger. */
  byMarkOnly?: boolean;
  style?: StyleProp<ViewStyle>;
};

/**
 * Looked up by kind, then by state: `several` with `isChosen` false gives `square-outline`.
 */
const MARKS = {
  one: { off: 'ellipse-outline', on: 'checkmark-circle' },
  several: { off: 'square-outline', on: 'checkbox' },
} as const;

/** One of the answers that a question offers. */
export function OptionRow({ text, isChosen, onPress, disabled, several = false, byMarkOnly, ...look }: Props) {
  // Shared by both layouts, so role and checked state stay the same whichever part takes the
  // press.
  const press = {
    onPress,
    disabled,
    accessibilityRole: several ? ('checkbox' as const) : ('radio' as const),
    'aria-checked': isChosen,
  };
  // `chosen` comes last, so its colours win over those in the host's `style`.
  const style = [styles.row, look.style, isChosen && styles.chosen];
  const words = <Text style={styles.text}>{text}</Text>;
  // With a letter, `several` no longer changes the look, only the role.
  const mark = look.letter ? (
    <View style={[styles.badge, isChosen && styles.chosenBadge]}>
      <Text look="small" bold color={isChosen ? 'ink' : 'soft'}>
        {look.letter}
      </Text>
    </View>
  ) : (
    <Icon
      name={MARKS[several ? 'several' : 'one'][isChosen ? 'on' : 'off']}
      size={40}
      color={isChosen ? colors.amber : colors.faint}
    />
  );
  // With `byMarkOnly` the words lie outside the pressable, so the mark has to carry them as its
  // label.
  return byMarkOnly ? (
    <View style={style}>
      {words}
      <Pressable {...press} accessibilityLabel={text} style={room(18)}>
        {mark}
      </Pressable>
    </View>
  ) : (
    <Pressable {...press} style={({ pressed }) => [style, pressed && styles.pressed]}>
      {mark}
      {words}
    </Pressable>
  );
}

/**
 * The border is there from the start in the row's own colour, so choosing recolours it without
 * changing the row's size.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: scaleSize(16),
    paddingVertical: scaleSize(18),
    paddingHorizontal: scaleSize(20),
    borderWidth: 1,
    borderColor: colors.sand,
    borderRadius: corner.small,
    backgroundColor: colors.sand,
  },
  chosen: { borderColor: colors.amber, backgroundColor: colors.cream },
  pressed: { opacity: 0.7 },
  text: { flex: 1, minWidth: 0 },
  badge: {
    width: scaleSize(56),
    height: scaleSize(56),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.sand,
  },
  chosenBadge: { backgroundColor: colors.brand },
});
