import { useRef } from 'react';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';

import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';

type Props = {
  /** The days of this month on which the learner studied. */
  studied: Set<number>;
  /** A seventh of the strip. */
  cellWidth: number;
};

const WEEKDAYS = '日一二三四五六';

// Asked anew with every set of days: an app may stay open past midnight.
function monthDays(studied: Set<number>) {
  const now = new Date();
  const [year, month] = [now.getFullYear(), now.getMonth()];
  return Array.from({ length: new Date(year, month + 1, 0).getDate() }, (_, i) => ({
    day: i + 1,
    weekday: WEEKDAYS[new Date(year, month, i + 1).getDay()],
    isToday: i + 1 === now.getDate(),
    isStudied: studied.has(i + 1),
  }));
}

/** This month as a strip of days, seven at a time. It opens on today and then stays where it is moved to. */
export function StudyMonth({ studied, cellWidth }: Props) {
  const strip = useRef<ScrollView>(null);
  const scrolled = useRef(false);
  const days = monthDays(studied);
  const today = days.findIndex(({ isToday }) => isToday) + 1;

  const scrollToToday = () => {
    if (scrolled.current) return;
    scrolled.current = true;
    strip.current?.scrollTo({ x: Math.max((today - 5) * cellWidth, 0), animated: false });
  };

  return (
    <ScrollView
      ref={strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      snapToInterval={cellWidth}
      decelerationRate="fast"
      onContentSizeChange={scrollToToday}
    >
      {days.map(({ day, weekday, isToday, isStudied }) => (
        <View key={day} style={[styles.cell, { width: cellWidth }]}>
          <Text style={styles.weekday}>{weekday}</Text>
          <Text style={[styles.day, isToday && styles.today]}>{isToday ? '今' : day}</Text>
          <View style={[styles.circle, isStudied && styles.studied]}>
            {isStudied && (
              <Image source={require('@/assets/images/leaf.png')} style={styles.leaf} accessibilityLabel="已学习" />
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
  cell: { alignItems: 'center' },
  weekday: { fontSize: CONST.global.sixSize, color: CONST.global.basicLightColor },
  day: {
    marginVertical: scaleSize(12),
    fontSize: CONST.global.fourSize,
    lineHeight: scaleSize(40),
    fontWeight: '500',
    color: CONST.global.basicDarkColor,
  },
  today: { fontWeight: 'bold', color: CONST.global.basicStandarColor },
  circle: {
    width: scaleSize(52),
    height: scaleSize(52),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleSize(26),
    backgroundColor: '#F1EFEA',
  },
  studied: { backgroundColor: '#FFE08A' },
  leaf: { width: scaleSize(36), height: scaleSize(36) },
});
