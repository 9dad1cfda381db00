/*
 * Draws one question of a list as a card with its text, its number of views and the way to the
 * answer. `handleDetail` decides the card's state: with it the card can be pressed and shows 查看答案,
 * without it the card is dimmed, disabled and lacks that entry. `onAnswer` gives the entry a press
 * of its own; where it is missing the inner `Pressable` is disabled and the press falls to the
 * card around it.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner, margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { withoutOnlyBreak } from './answered';

import type { Id } from '@/services/routeTypes';

/**
 * Without `viewnums` the foot shows 次浏览 with no number before it. A `question` of 'a\n' is drawn
 * as 'a', while 'a\nb\n' keeps both breaks.
 */
export type QuestionRow = { id: Id; question?: string; viewnums?: Id };

type Props = {
  item: QuestionRow;
  /** Without it the question is dimmed: its answer is not for this reader. */
  handleDetail?: () => void;
  /** 查看答案, where that opens the question in another way than the card. */
  onAnswer?: () => void;
};

/** An answered question in a list. */
export const QuesItem = ({ item, handleDetail, onAnswer }: Props) => (
  <Pressable
    style={({ pressed }) => [styles.card, !handleDetail && styles.closed, pressed && styles.pressed]}
    onPress={handleDetail}
    disabled={!handleDetail}
    accessibilityRole={handleDetail && 'button'}
  >
    <View style={styles.question}>
      <View style={styles.icon}>
        <Icon name="help" size={26} color={colors.brown} />
      </View>
      <Text style={styles.text}>{withoutOnlyBreak(item.question)}</Text>
    </View>
    <View style={styles.foot}>
      <Text look="note">{item.viewnums ?? ''}次浏览</Text>
      {handleDetail && (
        <Pressable
          style={styles.answer}
          onPress={onAnswer}
          disabled={!onAnswer}
          hitSlop={10}
          accessibilityRole={onAnswer && 'link'}
        >
          <Text look="note" color="brown">
            查看答案
          </Text>
          <Icon name="chevron-forward" size={24} color={colors.brown} />
        </Pressable>
      )}
    </View>
  </Pressable>
);

/**
 * `pressed` and `closed` both set the opacity but do not meet, since a closed card is disabled.
 * `text` takes the width that the icon leaves, so long questions wrap beside it.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: margin,
    marginBottom: scaleSize(20),
    paddingHorizontal: scaleSize(28),
    paddingTop: scaleSize(28),
    borderRadius: corner.card,
    backgroundColor: colors.white,
  },
  pressed: { opacity: 0.8 },
  closed: { opacity: 0.44 },
  question: { flexDirection: 'row', gap: scaleSize(16), paddingBottom: scaleSize(24) },
  icon: {
    width: scaleSize(42),
    height: scaleSize(42),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleSize(21),
    backgroundColor: colors.cream,
  },
  text: { flex: 1 },
  foot: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingVertical: scaleSize(20),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.edge,
  },
  answer: { flexDirection: 'row', alignItems: 'center' },
});
