/*
 * Shows the learner's courses in groups, with meters for each course. The report goes from
 * useRecord through getGroups, which sorts it into groups or falls back to samples; the chosen tab
 * then filters each group, and what is left is drawn as cards. Pressing a course opens its detail
 * page with the bought flag as the report gave it. The filter is local state and does not enter
 * the request.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { coreApi } from '@/services/endpoints';
import { navigate } from '@/services/navigation';
import { useRecord } from '@/services/useRecord';
import { Card } from '@/ui/Card';
import { Screen } from '@/ui/Screen';
import { TabLine } from '@/ui/TabLine';
import { Text } from '@/ui/Text';
import { hasAny, type Fields, type ReportCourse } from '../parts/courseFigures';
import { Meter } from '../parts/Meter';
import { getGroups, getCourseState, type CourseState } from './courseGroups';

/**
 * The label doubles as the id, so the ids can be compared directly with what getCourseState
 * returns; renaming a tab here alone would break the filter.
 */
const FILTERS = (['全部', '学习中', '未购买'] as const).map(label => ({ id: label, label }));

const YELLOW = '#FFC107';

// All courses with how far the learner has come; only the academy opens it
export default function AllCourseProgress() {
  // While no record is there, `record` is an empty object, for which getGroups returns the
  // samples.
  const { record = {}, view } = useRecord<Fields>({ url: coreApi.getStudyReport });
  // Until the academy has answered these are samples: nobody's progress, and no way into a course.
  const isSample = !view.record;
  const [filter, setFilter] = useState<'全部' | CourseState>('全部');
  // Courses are filtered inside a copy of each group, so the shared samples stay whole for the
  // next tab, and a group left empty loses its heading too. With the samples, 未购买 leaves only 系统主线
  // with two of its three courses.
  const groups = getGroups(record)
    .map(group => ({
      ...group,
      courses: group.courses.filter(course => filter === '全部' || getCourseState(course) === filter),
    }))
    .filter(({ courses }) => courses.length > 0);
  return (
    <Screen title="全部课程与进度">
      <TabLine tabs={FILTERS} current={filter} onChange={setFilter} />
      <ScrollView style={styles.page} contentContainerStyle={styles.groups}>
        {groups.map(({ title, desc, courses }) => (
          <Card key={title} style={isSample && styles.samples}>
            <View style={styles.head}>
              <View style={styles.mark} />
              <View style={styles.grow}>
                <Text look="heading">{title}</Text>
                <Text look="note">{desc}</Text>
              </View>
            </View>
            {courses.map((course, i) => (
              <Course key={`${course.id}-${i}`} course={course} />
            ))}
          </Card>
        ))}
      </ScrollView>
    </Screen>
  );
}

function Course({ course }: { course: ReportCourse }) {
  const { id, isbuy } = course;
  // A bought course with nothing done is not 学习中 either, so it gets the 未购买 badge.
  const learning = getCourseState(course) === '学习中';
  // Without an id the press does nothing, as there is no page to open.
  const open = () => id && navigate('CourseDetailAli', { id, tabs_id: 2, is_buy: isbuy });
  return (
    <Pressable
      style={({ pressed }) => [styles.course, pressed && styles.pressed]}
      onPress={open}
      accessibilityRole="button"
    >
      <Text bold lines={2}>
        {course.name}
      </Text>
      <View style={styles.row}>
        <View style={styles.meters}>
          <Meter label="学" text={course.study} color={YELLOW} />
          {hasAny(course.examTotal) && <Meter label="测" text={course.test} color={YELLOW} />}
          <Meter label="练" text={course.practice} color={YELLOW} />
        </View>
        <Text look="note" color={learning ? 'brown' : 'muted'} style={[styles.state, learning && styles.learning]}>
          {learning ? '继续学' : '未购买'}
        </Text>
      </View>
    </Pressable>
  );
}

/**
 * `samples` takes presses away from the whole card, courses included, while the tabs above stay
 * usable.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.ground },
  groups: { gap: scaleSize(20), paddingVertical: scaleSize(20) },
  samples: { opacity: 0.4, pointerEvents: 'none' },
  head: { flexDirection: 'row', gap: scaleSize(14) },
  mark: { width: scaleSize(8), borderRadius: corner.round, backgroundColor: colors.brand },
  grow: { flex: 1 },
  course: {
    gap: scaleSize(14),
    marginTop: scaleSize(24),
    paddingTop: scaleSize(24),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.edge,
  },
  pressed: { opacity: 0.7 },
  row: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(24) },
  meters: { flex: 1, flexDirection: 'row', gap: scaleSize(20) },
  state: {
    paddingVertical: scaleSize(6),
    paddingHorizontal: scaleSize(20),
    borderWidth: 1,
    borderColor: colors.edge,
    borderRadius: corner.round,
  },
  learning: { borderColor: colors.brand },
});
