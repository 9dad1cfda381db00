import { useRef } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { dayText, monthOf, WEEKDAYS, weeksOf } from '@/base/days';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { cardWidth } from './Card';
import { Text } from './Text';

/** Seven days fill a card. */
const CELL = cardWidth / 7;

// Asked anew with every set of days: an app may stay open past midnight.
function monthDays(studied: Set<number>) {
  const today = dayText();
  return weeksOf(monthOf(today))
    .flat()
    .map((date, place) => ({ date, day: Number(date.slice(8)), weekday: WEEKDAYS[place % 7] }))
    .filter(({ date }) => monthOf(date) === monthOf(today))
    .map(({ date, ...rest }) => ({ ...rest, isToday: date === today, isStudied: studied.has(rest.day) }));
}

/**
 * This month as a strip of days in a card, seven at a time. It opens on today and then stays where it is moved to.
 * `studied` are the days on which something was learned.
 */
export function StudyMonth({ studied }: { studied: Set<number> }) {
  const strip = useRef<ScrollView>(null);
  const scrolled = useRef(false);
  const days = monthDays(studied);
  const today = days.findIndex(({ isToday }) => isToday) + 1;

  const scrollToToday = () => {
    if (scrolled.current) return;
    scrolled.current = true;
    strip.current?.scrollTo({ x: Math.max((today - 5) * CELL, 0), animated: false });
  };

  return (
    <ScrollView
      ref={strip}
      horizontal
      tabIndex={0}
      showsHorizontalScrollIndicator={false}
      snapToInterval={CELL}
      decelerationRate="fast"
      onContentSizeChange={scrollToToday}
    >
      {days.map(({ day, weekday, isToday, isStudied }) => (
        <View key={day} style={styles.cell}>
          <Text look="note">{weekday}</Text>
          <Text bold={isToday} color={isToday ? 'honey' : 'ink'} style={styles.day}>
            {isToday ? '今' : day}
          </Text>
          <View style={[styles.circle, isStudied && styles.studied]}>
            {isStudied && (
              <Image
                source={require('@/assets/images/leaf.png')}
                style={styles.leaf}
                accessibilityRole="image"
                accessibilityLabel="已学习"
              />
            )}
          </View>
        </View>
      ))}
    </ScrollView>
  );
}

export const studiedThisMonth = (studied: Set<number>): string =>
  `本月已学 ${monthDays(studied).filter(({ isStudied }) => isStudied).length} 天`;

const styles = StyleSheet.create({
  cell: { width: CELL, alignItems: 'center' },
  day: { marginVertical: scaleSize(8) },
  circle: {
    width: scaleSize(52),
    height: scaleSize(52),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.sand,
  },
  studied: { backgroundColor: colors.butter },
  leaf: { width: scaleSize(36), height: scaleSize(36) },
});
