/*
 * Draws the catalogue as one card: the course studied last, if it has a picture, then each group's
 * heading followed by its courses. Without groups there is no card at all, so the last course is
 * hidden too. Presses on course rows go through `open` to the course page. What a row says beside
 * the name depends on the platform: a subscription tag on Android, the `mem` text elsewhere.
 */
import { Pressable, ScrollView, StyleSheet } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { settings } from '@/base/settings';
import { rowsOf, same } from '@/base/text';
import { phone } from '@/platform/os';
import { navigate } from '@/services/navigation';
import { Card } from '@/ui/Card';
import { Text } from '@/ui/Text';
import { CourseRow, RowsHeading } from '../parts/CourseRow';

import type { Id } from '@/services/routeTypes';
import type { CourseCard, CourseGroup } from '../parts/courses';

/** `study` is the course studied last; an empty list where there is none. */
export type Catalogue = {
  list?: CourseGroup[];
  /**
   * Here `course_img` decides whether the last course is shown; a `course_id` with an empty
   * picture is not enough.
   */
  study?: { course_id?: Id; course_name?: string; chapter_name?: string; course_img?: string };
};

/**
 * The defaults step in only for undefined, so a course without `is_buy` opens as 0. The course
 * studied last passes 1 itself, as its record has no such field.
 */
const open = (id: Id = '', is_buy: Id = 0) => navigate('CourseDetailAli', { id, tabs_id: 2, is_buy });

/** All courses in their groups. */
export const Courses = ({ list, study }: Catalogue) => (
  <ScrollView style={styles.page} contentContainerStyle={styles.content}>
    {rowsOf(list).length > 0 && (
      <Card>
        {study?.course_img ? (
          <>
            <RowsHeading text="上次学习到" />
            <CourseRow
              picture={study.course_img}
              name={study.course_name}
              note={study.chapter_name}
              onPress={() => open(study.course_id, 1)}
            />
          </>
        ) : null}
        {rowsOf(list).map(({ name, courses }, place) => [
          <RowsHeading key={place} text={name} />,
          ...rowsOf(courses).map(course => <Course key={`${place}-${course.id}`} course={course} />),
        ])}
      </Card>
    )}
  </ScrollView>
);

/**
 * `app_img` is used only if `img` is filled as well; otherwise the default cover stands in. The
 * tag needs a `view_num` above 0, so "2.5" shows it, while 0 or text that is no number does not.
 */
const Course = ({ course: { id, name, img, app_img, mem, view_num, is_buy } }: { course: CourseCard }) => {
  const isAndroid = phone.os === 'android';
  return (
    <CourseRow
      picture={(img && app_img) || settings.defaultCover}
      kind="courseCover"
      name={name}
      note={isAndroid ? undefined : mem}
      onPress={() => open(id, is_buy)}
    >
      {isAndroid && Number(view_num) > 0 && <Subscribed is={!same(is_buy, 0)} />}
    </CourseRow>
  );
};

/** Only says it: a press on it does not open the course. */
const Subscribed = ({ is }: { is: boolean }) => (
  <Pressable style={[styles.tag, is && styles.subscribed]} onPress={() => {}} accessible={false} tabIndex={-1}>
    <Text look="tiny" color={is ? 'brown' : 'soft'}>
      {is ? '已订阅' : '未订阅'}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.ground },
  content: { paddingVertical: scaleSize(24) },
  tag: {
    alignSelf: 'flex-start',
    paddingHorizontal: scaleSize(16),
    borderRadius: corner.round,
    backgroundColor: colors.sand,
  },
  subscribed: { backgroundColor: colors.cream },
});
