/*
 * Draws the cards for questions and comments that wait for a decision, each with its author, its
 * text, its time and two buttons. The cards keep no state and send nothing: opening, passing and
 * refusing are callbacks from the list that shows them. `Opens` makes only the text pressable,
 * which keeps it apart from the buttons in `Foot`.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { minuteOf } from '@/shared/questions/answered';
import { Asker } from '../parts/Asker';
import { BusyGroup } from '@/ui/BusyPressable';
import { Card } from '@/ui/Card';
import { SmallButton } from '@/ui/SmallButton';
import { Text } from '@/ui/Text';

import type { Id } from '@/services/routeTypes';

/**
 * What both kinds have in common. For a comment, `question` is the text of the question that it
 * belongs to.
 */
type Written = { id: Id; head?: string; nickname?: string; question?: string };

/**
 * The time is `add_time` here but `addtime` for comments; each card passes its own to `Foot`.
 */
export type PendingQuestion = Written & { add_time?: string };

export type PendingComment = Written & {
  /** 1 for the library's comments; others are judged by another call. */
  type?: Id;
  /** The question that it belongs to. */
  askid: Id;
  /**
   * The comment's own words, and the part of its card that can be pressed.
   */
  content?: string;
  addtime?: string;
};

/** Comments of different kinds may have the same id. */
export const idOfComment = ({ type, id }: PendingComment): string => `${type}-${id}`;

/**
 * None of these takes an argument, so whoever renders a card has to bind the row to them.
 */
type Decisions = { onOpen: () => void; onPass: () => void; onRefuse: () => void };

/** A question that an auditor has yet to judge. */
export const QuestionCard = ({ row, ...press }: Decisions & { row: PendingQuestion }) => (
  <Card style={styles.card}>
    <Asker asker={row} />
    <Opens onPress={press.onOpen}>
      <Text bold>{row.question}</Text>
    </Opens>
    <Foot time={row.add_time}>
      <SmallButton title="不符合" onPress={press.onRefuse} />
      <SmallButton title="符合" look="main" onPress={press.onPass} />
    </Foot>
  </Card>
);

/** The same for a comment, below the question that it belongs to. */
export const CommentCard = ({ row, ...press }: Decisions & { row: PendingComment }) => (
  <Card style={styles.card}>
    <Text bold>{row.question}</Text>
    <Asker asker={row} size={50} />
    <Opens onPress={press.onOpen}>
      <Text>{row.content}</Text>
    </Opens>
    <Foot time={row.addtime}>
      <SmallButton title="不通过" onPress={press.onRefuse} />
      <SmallButton title="通过" look="main" onPress={press.onPass} />
    </Foot>
  </Card>
);

/**
 * While not pressed, the style is false, which React Native ignores. `hitSlop` lets presses up to
 * 8 points outside the text count too.
 */
const Opens = ({ onPress, children }: { onPress: () => void; children: ReactNode }) => (
  <Pressable
    style={({ pressed }) => pressed && styles.pressed}
    onPress={onPress}
    hitSlop={8}
    accessibilityRole="button"
  >
    {children}
  </Pressable>
);

/**
 * `minuteOf` drops the seconds and pads the rest: "2024-6-1 9:05:00" is shown as "2024-06-01
 * 09:05". The two buttons share one `BusyGroup`, as they are alternative decisions on the same
 * row.
 */
const Foot = ({ time, children }: { time?: string; children: ReactNode }) => (
  <View style={styles.foot}>
    <Text look="note" style={styles.time}>
      {minuteOf(time)}
    </Text>
    <BusyGroup>{children}</BusyGroup>
  </View>
);

/**
 * The time takes all the width that is left, which pushes the buttons to the end of the line.
 */
const styles = StyleSheet.create({
  card: { gap: scaleSize(20) },
  pressed: { opacity: 0.6 },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(20),
    paddingTop: scaleSize(20),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.edge,
  },
  time: { flex: 1 },
});
