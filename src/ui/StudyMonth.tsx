import { useRef } from 'react';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';

import { CONST } from './CONST';
import { scaleSize } from './scale';

type Props = {
  /** The days of this month on which the learner studied. */
  studied: Set<number>;
  /** A seventh of the strip. */
  cellWidth: number;
};

const WEEKDAYS = '日一二三四五六';

/** This month as a strip of days, seven at a time. It opens on today and then stays where it is moved to. */
export function StudyMonth({ studied, cellWidth }: Props) {
  const strip = useRef<ScrollView>(null);
  const scrolled = useRef(false);
  const now = new Date();
  const [year, month, today] = [now.getFullYear(), now.getMonth(), now.getDate()];
  const days = Array.from({ length: new Date(year, month + 1, 0).getDate() }, (_, i) => i + 1);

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
      {days.map(day => (
        <View key={day} style={[styles.cell, { width: cellWidth }]}>
          <Text style={styles.weekday}>{WEEKDAYS[new Date(year, month, day).getDay()]}</Text>
          <Text style={[styles.day, day === today && styles.today]}>{day === today ? '今' : day}</Text>
          <View style={[styles.circle, studied.has(day) && styles.studied]}>
            {studied.has(day) && (
              <Image source={require('@/assets/images/leaf.png')} style={styles.leaf} accessibilityLabel="已学习" />
            )}
          </View>
        </View>
      ))}
    </ScrollView>
  );
}

export const studiedThisMonth = (studied: Set<number>): string => {
  const now = new Date();
  const length = new Date(now.getFullYear(), now.getMonth() + 1, 0).getDate();
  return `本月已学 ${[...studied].filter(day => day >= 1 && day <= length).length} 天`;
};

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
