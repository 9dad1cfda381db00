/*
 * Draws a card in two parts: the courses under way, each with its last chapter and meters, and
 * below them a row that leads to an advisor. The card fetches nothing and does not navigate; its
 * data comes in through the props and presses go out through the callbacks. With no courses the
 * title and the list fall away, while the link and the advisor's row remain.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { hasAny } from '../parts/courseFigures';
import { Meter } from '../parts/Meter';
import { WAYS, type StudyingCourse } from './report';

type Props = {
  /**
   * Drawn in the order given and without a limit, so sorting and cutting belong to the caller. A
   * meter depends on its own total: a course with chapterTotal 12 but no examTotal or scenTotal
   * shows 学 alone.
   */
  courses: StudyingCourse[];
  /**
   * Gets the whole course, not just its id; 继续学习 is plain text inside the row, so a press on it
   * lands here too.
   */
  onCourse: (course: StudyingCourse) => void;
  onMine: () => void;
  onAdvisor: () => void;
};

/** What to go on with, and somebody who helps to plan. */
export const GuideCard = ({ courses, onCourse, onMine, onAdvisor }: Props) => (
  <Card title={courses.length ? '继续学习' : undefined} marked="under" link="查看我的已购" onLink={onMine}>
    {courses.length > 0 && (
      <View style={styles.box}>
        {courses.map((course, i) => (
          <Pressable
            key={`${course.id}-${i}`}
            style={({ pressed }) => [styles.course, i > 0 && styles.next, pressed && styles.pressed]}
            onPress={() => onCourse(course)}
            accessibilityRole="button"
          >
            <View style={styles.head}>
              <Text bold lines={1} style={styles.name}>
                {course.name}
              </Text>
              <Text look="note" bold style={styles.button}>
                继续学习
              </Text>
            </View>
            <Text look="note" lines={1}>
              {`上次学习：${course.lastChapter || '继续当前课程'}`}
            </Text>
            <View style={styles.meters}>
              {hasAny(course.chapterTotal) && <Meter label="学" text={course.study} color={WAYS.study} />}
              {hasAny(course.examTotal) && <Meter label="测" text={course.test} color={WAYS.test} />}
              {hasAny(course.scenTotal) && <Meter label="练" text={course.practice} color={WAYS.practice} />}
            </View>
          </Pressable>
        ))}
      </View>
    )}
    <Pressable
      style={({ pressed }) => [styles.advisor, pressed && styles.pressed]}
      onPress={onAdvisor}
      accessibilityRole="button"
    >
      <Icon name="layers-outline" size={36} color={colors.brown} />
      <Text look="small" color="brown" lines={1} style={styles.name}>
        来规划适合自己的学习路径
      </Text>
      <Icon name="chevron-forward" size={28} color={colors.brown} />
    </Pressable>
  </Card>
);

/**
 * `next` draws its line from the second course on, so the first does not double the border of the
 * box. `name` takes the free width in both kinds of row and pushes the button or arrow to the
 * right. `button` is a Text, which needs the hidden overflow on iOS for its background to follow
 * the round corners.
 */
const styles = StyleSheet.create({
  box: { marginBottom: scaleSize(24), borderWidth: 1, borderColor: colors.edge, borderRadius: corner.small },
  course: { gap: scaleSize(12), padding: scaleSize(24) },
  next: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.edge },
  pressed: { opacity: 0.7 },
  head: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(16) },
  name: { flex: 1 },
  button: {
    paddingVertical: scaleSize(8),
    paddingHorizontal: scaleSize(22),
    borderRadius: corner.round,
    overflow: 'hidden',
    color: '#5D3A00',
    backgroundColor: colors.brand,
  },
  meters: { flexDirection: 'row', gap: scaleSize(24) },
  advisor: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(14),
    padding: scaleSize(22),
    borderRadius: corner.small,
    backgroundColor: colors.cream,
  },
});
