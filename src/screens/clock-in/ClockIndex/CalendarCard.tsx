/*
 * Draws the punch calendar as a card that hangs by two rings. The flag showT chooses between this
 * week and the whole month; cellsOf joins those days with the punched ones, and lookOf gives each
 * dated cell one of three looks, from which Day takes its colours, label and contents. Nothing is
 * requested here: the record and the day come in as props, and the rules are opened by the caller.
 */
import { useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { LinearGradient } from 'expo-linear-gradient';

import { colors } from '@/base/colors';
import { printDay, WEEKDAYS } from '@/base/days';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { rowsOf, textOf } from '@/base/text';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/Icon';
import { Span, Text } from '@/ui/Text';
import { cellsOf, currentMonthDays, getWeekTime, lookOf, type Cell, type CellLook, type PunchedDay } from './calendar';

import type { Id } from '@/services/routeTypes';

type Props = {
  /**
   * The day the page stands for, as printed by dayText in ClockIndex; the cells are worked out
   * from it.
   */
  today: string;
  /**
   * May be missing from the answer, so it goes through rowsOf before use.
   */
  calendar?: PunchedDay[];
  /**
   * May be missing too; an empty text is shown as 0.
   */
  continue_num?: Id;
  onRules: () => void;
};

/** How many days in a row were complete, and this week; unfolded, the whole month. */
export function CalendarCard({ today, calendar, continue_num, onRules }: Props) {
  const [showT, setShowT] = useState(false);
  // Worked out anew on each render, so folding and a fresh calendar both show at once. showT must
  // agree with the inMonth given to Day, or tiles of the wrong height would fill the rows.
  const cells = cellsOf(showT ? currentMonthDays(today) : getWeekTime(today), rowsOf(calendar), today);
  // A cell without a date draws nothing but keeps its width, so the days after it stay in their
  // columns; having no date, it takes its place as key. The row of weekday names moves the first
  // of WEEKDAYS to the end and is shown for the month alone. The rings come after the card so that
  // they are drawn over it.
  return (
    <View>
      <Card style={styles.card}>
        <View style={styles.head}>
          <Text look="heading" bold={false}>
            已连续早晚打卡
            <Span bold color="honey" style={styles.streak}>
              {textOf(continue_num) || '0'}
            </Span>
            天
          </Text>
          <View style={styles.line}>
            <Text look="note">每天打卡2次(早1次、晚1次）奖励5片</Text>
            <Leaf size={36} />
          </View>
        </View>
        <Pressable style={styles.rules} onPress={onRules} hitSlop={8} accessibilityRole="button">
          <Text look="note" color="brown">
            打卡规则
          </Text>
          <Icon name="chevron-forward" size={22} color={colors.brown} />
        </Pressable>
        {showT && (
          <View style={styles.days}>
            {[...WEEKDAYS.slice(1), WEEKDAYS[0]].map(day => (
              <Text key={day} look="note" center style={styles.cell}>
                周{day}
              </Text>
            ))}
          </View>
        )}
        <View style={styles.days}>
          {cells.map((cell, place) => (
            <View key={cell.date || place} style={styles.cell}>
              {cell.date ? <Day cell={cell} inMonth={showT} /> : null}
            </View>
          ))}
        </View>
        <Pressable style={styles.switch} onPress={() => setShowT(!showT)} hitSlop={10} accessibilityRole="button">
          <Text look="note">{showT ? '收起' : '展开'}</Text>
          <Icon name={showT ? 'chevron-up' : 'chevron-down'} size={26} color={colors.muted} />
        </Pressable>
      </Card>
      <Ring style={styles.left} />
      <Ring style={styles.right} />
    </View>
  );
}

/**
 * The two colours of each gradient. Missed and open days share theirs and differ by what stands on
 * them: a cross or a number. As a Record it must name each CellLook, so a new look without colours
 * does not compile.
 */
const GROUNDS: Record<CellLook, readonly [string, string]> = {
  done: [colors.butter, colors.brand],
  missed: [colors.ground, colors.sand],
  open: [colors.ground, colors.sand],
};

/**
 * The start of what a screen reader says. A done day with num 5 is read as '已打卡 +5'; a missed one
 * has no number to add.
 */
const NAMES: Record<CellLook, string> = { done: '已打卡', missed: '未获得', open: '待打卡' };

/**
 * One day: a tile with its date below. In the month the tile is 60 high instead of 100, so the
 * word for a missed day and the large leaf are left out, and a done day carries a small leaf at
 * its corner.
 */
function Day({ cell, inMonth }: { cell: Cell; inMonth: boolean }) {
  const look = lookOf(cell, inMonth);
  // Sets the tone of the number and the leaf: brown and full when done, soft and faint while open.
  // A missed day shows neither.
  const isDone = look === 'done';
  // accessible makes the tile one element with one label, so its number and icon are not read out
  // singly. The date stays a text of its own.
  return (
    <>
      <LinearGradient
        colors={GROUNDS[look]}
        style={[styles.ground, inMonth && styles.low]}
        accessible
        accessibilityRole="image"
        accessibilityLabel={look === 'missed' ? NAMES[look] : `${NAMES[look]} +${cell.num}`}
      >
        {look === 'missed' ? (
          <>
            {!inMonth && (
              <Text look="tiny" lines={1} style={styles.missed}>
                未获得
              </Text>
            )}
            <Icon name="close-circle" size={40} color={colors.faint} />
          </>
        ) : (
          <>
            <Text look={inMonth ? 'small' : 'note'} bold color={isDone ? 'brown' : 'soft'}>
              +{cell.num}
            </Text>
            {!inMonth && <Leaf size={40} isFaint={!isDone} />}
            {inMonth && isDone && (
              <View style={styles.corner}>
                <Leaf size={28} />
              </View>
            )}
          </>
        )}
      </LinearGradient>
      <Text look="note" color={cell.isToday ? 'honey' : 'muted'} bold={cell.isToday} style={styles.date}>
        {cell.isToday ? '今天' : printDay(cell.date, 'M.DD')}
      </Text>
    </>
  );
}

/** The points of the academy. */
const Leaf = ({ size, isFaint }: { size: number; isFaint?: boolean }) => (
  <Image
    source={require('@/assets/images/leaf.png')}
    style={[{ width: scaleSize(size), height: scaleSize(size) }, isFaint && styles.faint]}
  />
);

/** One of the two that a calendar hangs by. */
const Ring = ({ style }: { style: object }) => (
  <View style={[styles.ring, style]}>
    <LinearGradient colors={[colors.white, '#C9C2B2']} style={styles.wire} />
  </View>
);

/**
 * Sizes that depend on each other: a ring is 58 high and starts 24 above the card, so it reaches
 * 34 into it, within the 44 of padding at the top. low has to follow ground in the style list, as
 * the later height wins.
 */
const styles = StyleSheet.create({
  card: { paddingTop: scaleSize(44) },
  head: {
    paddingBottom: scaleSize(20),
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  streak: { fontSize: scaleSize(40) },
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(4) },
  rules: {
    position: 'absolute',
    top: scaleSize(48),
    right: 0,
    height: scaleSize(48),
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: scaleSize(18),
    paddingRight: scaleSize(10),
    borderTopLeftRadius: corner.round,
    borderBottomLeftRadius: corner.round,
    backgroundColor: colors.cream,
  },
  days: { flexDirection: 'row', flexWrap: 'wrap', marginTop: scaleSize(24), rowGap: scaleSize(20) },
  // A little less than a seventh: rounded up, seven of those would not fit in a row.
  cell: { width: '14.28%', alignItems: 'center' },
  ground: {
    width: scaleSize(80),
    height: scaleSize(100),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.small,
  },
  low: { height: scaleSize(60) },
  corner: { position: 'absolute', top: -scaleSize(6), left: -scaleSize(4) },
  missed: { fontSize: scaleSize(21) },
  date: { marginTop: scaleSize(8) },
  faint: { opacity: 0.4 },
  switch: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: scaleSize(4),
    marginTop: scaleSize(14),
    marginBottom: -scaleSize(8),
  },
  ring: {
    position: 'absolute',
    top: -scaleSize(24),
    width: scaleSize(24),
    height: scaleSize(58),
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
  wire: { width: scaleSize(14), height: scaleSize(58), borderRadius: corner.round },
  left: { left: scaleSize(116) },
  right: { right: scaleSize(116) },
});
