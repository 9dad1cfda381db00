/*
 * Lays out the recommended way through the courses and a separate card for the course on diseases.
 * pathLines matches the fixed stages with the courses that were loaded; StudyPath then draws a row
 * for each line, with the stage's own wording where a course is absent. A press on a row or on the
 * disease card goes through openCourse, which picks between the course itself and the course list.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Image } from 'expo-image';

import { navigate, push } from '@/services/navigation';
import { CONST } from '@/base/CONST';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { same } from '@/base/text';
import { Card } from './Card';
import { coursePicture, courseTitle, type CourseRow } from './snapshot';

/**
 * ids are the courses that belong to the stage, in the order they are shown. course is the title
 * to fall back on, and key serves both as the badge and as the sign on a cover without a picture.
 */
type Stage = { key: string; ids: number[]; course: string; title: string; text: string; color: string };

/**
 * The order is the order of study: the position plus one becomes the step number on the screen.
 */
const STAGES: Stage[] = [
  {
    key: '理',
    ids: [1],
    course: '岐黄入门',
    title: '明理识本',
    text: '由浅入深，认识中医底层逻辑',
    color: '#38664C',
  },
  {
    key: '法',
    ids: [3],
    course: '中医辨证',
    title: '辨证立则',
    text: '循序渐进，掌握治病原则方法',
    color: '#8B6A2E',
  },
  {
    key: '方',
    ids: [6],
    course: '配伍精析',
    title: '立方组方',
    text: '理法相合，理解组方和加减',
    color: '#9A543E',
  },
  {
    key: '药',
    ids: [5, 7],
    course: '本草精析',
    title: '识药用药',
    text: '识药性、懂配伍、会应用',
    color: '#AD8A2C',
  },
];

/**
 * This course is in none of the stages above; DiseaseCourse looks it up by this id.
 */
const DISEASE_COURSE = 2;

/**
 * step counts from 1. courses may be empty when none of the stage's courses was loaded. joined
 * marks a further line of the same stage, drawn without the heading and the dividing rule.
 */
type Line = { stage: Stage; step: number; courses: CourseRow[]; joined: boolean };

/** One line for each stage; the herbs have one for each of their two courses. */
export const pathLines = (courses: CourseRow[]): Line[] =>
  STAGES.flatMap((stage, i) => {
    // Ids without a loaded course drop out, since flatMap flattens the empty array to nothing. The
    // result follows the order of ids, not that of courses.
    const found = stage.ids.flatMap(id => courses.find(course => same(Number(course.id), id)) ?? []);
    // A stage keeps its one line even with no course found, so the path is always complete.
    if (stage.key !== '药' || found.length < 2) return [{ stage, step: i + 1, courses: found, joined: false }];
    // With courses 5 and 7 both loaded, this gives two lines of step 4, the second one joined, and
    // the path has five lines instead of four. With only one of them it stays at four.
    return found.map((course, j) => ({ stage, step: i + 1, courses: [course], joined: j > 0 }));
  });

/**
 * Opens the course when the line stands for exactly one.
 */
function openCourse(courses: CourseRow[]) {
  const [course] = courses;
  // The length is tested first, because course is undefined for an empty list and reading its id
  // would throw.
  if (courses.length === 1 && course.id) {
    // A missing is_buy is passed on as 0.
    navigate('CourseDetailAli', { id: course.id, tabs_id: 2, is_buy: course.is_buy || 0 });
  } else {
    // No course, several, or one without an id: the course list opens, with the same parameters as
    // the card's link to all courses.
    push('Study', { type: 3 });
  }
}

/** The way through the courses: theory, method, formulas, herbs. */
export function StudyPath({ courses }: { courses: CourseRow[] }) {
  // In the rows below, the key includes the index because both herb lines share the same stage
  // key.
  const lines = pathLines(courses);
  return (
    <Card title="如何轻松系统学中医" link="全部课程" onLink={() => push('Study', { type: 3 })}>
      <Text style={styles.text}>
        碎片化的学习可以入门，但系统学习才能真正用得上。从理法方药开始，由浅入深，循序渐进。
      </Text>
      {lines.map(({ stage, step, courses: found, joined }, i) => (
        <Pressable
          key={`${stage.key}-${i}`}
          style={[styles.line, !joined && i > 0 && styles.separated]}
          onPress={() => openCourse(found)}
          accessibilityRole="button"
        >
          <Cover course={found[0]} sign={stage.key} color={stage.color} />
          <View style={styles.side}>
            {!joined && (
              <View style={styles.stage}>
                <Text style={[styles.badge, { backgroundColor: stage.color }]}>{stage.key}</Text>
                <Text style={[styles.stageTitle, { color: stage.color }]}>{stage.title}</Text>
                <Text style={styles.step}>第{step}步</Text>
              </View>
            )}
            <Text style={styles.name} numberOfLines={2}>
              {courseTitle(found[0], stage.course)}
            </Text>
            <Text style={styles.note} numberOfLines={2}>
              {stage.text}
            </Text>
          </View>
        </Pressable>
      ))}
    </Card>
  );
}

export function DiseaseCourse({ courses }: { courses: CourseRow[] }) {
  const course = courses.find(each => same(Number(each.id), DISEASE_COURSE));
  if (!course) return null;
  return (
    <Card onPress={() => openCourse([course])}>
      <View style={styles.disease}>
        <Cover course={course} sign="病" color="#8B6A2E" />
        <View style={styles.side}>
          <Text style={styles.tag}>理法方药闭环</Text>
          <Text style={styles.name} numberOfLines={1}>
            {courseTitle(course, '百症细说')}
          </Text>
          <Text style={styles.note} numberOfLines={3}>
            每一讲围绕一个常见病，串起理、法、方、药，看懂完整辨治思路。
          </Text>
        </View>
      </View>
    </Card>
  );
}

/** A course's picture, or its sign on a coloured ground. */
const Cover = ({ course, sign, color }: { course?: CourseRow; sign: string; color: string }) => {
  // Undefined both when there is no course and when coursePicture finds none; either way the sign
  // is drawn, at the same size as a picture, so the rows keep their layout.
  const picture = course && coursePicture(course);
  return picture ? (
    <Image source={pictureUrl(picture)} style={styles.cover} transition={200} />
  ) : (
    <View style={[styles.cover, styles.square, { backgroundColor: color }]}>
      <Text style={styles.sign}>{sign}</Text>
    </View>
  );
};

/**
 * separated draws the rule above a line; it is used only where a new stage begins, never on the
 * first line. In badge, a width and line height of 40 with a radius of 20 make a circle, and
 * overflow hidden clips the text's ground to it.
 */
const styles = StyleSheet.create({
  text: { fontSize: CONST.global.fiveSize, lineHeight: scaleSize(42), color: '#5F5B54' },
  line: { flexDirection: 'row', alignItems: 'center', paddingTop: scaleSize(28) },
  separated: { marginTop: scaleSize(28), borderTopWidth: scaleSize(1), borderTopColor: CONST.global.septalLineColor },
  disease: { flexDirection: 'row', alignItems: 'center' },
  cover: { width: scaleSize(240), height: scaleSize(180), borderRadius: scaleSize(16), backgroundColor: '#F3F0E8' },
  square: { alignItems: 'center', justifyContent: 'center' },
  sign: { fontSize: scaleSize(80), fontWeight: 'bold', color: '#fff' },
  side: { flex: 1, marginLeft: scaleSize(24) },
  stage: { flexDirection: 'row', alignItems: 'center', marginBottom: scaleSize(10) },
  badge: {
    width: scaleSize(40),
    borderRadius: scaleSize(20),
    overflow: 'hidden',
    fontSize: CONST.global.sevenSize,
    lineHeight: scaleSize(40),
    color: '#fff',
    textAlign: 'center',
  },
  stageTitle: { marginLeft: scaleSize(10), fontSize: CONST.global.sixSize, fontWeight: '600' },
  step: { marginLeft: scaleSize(12), fontSize: CONST.global.sevenSize, color: CONST.global.basicLightColor },
  name: {
    fontSize: CONST.global.fourSize,
    lineHeight: scaleSize(42),
    fontWeight: 'bold',
    color: CONST.global.basicDarkColor,
  },
  note: {
    marginTop: scaleSize(8),
    fontSize: CONST.global.sixSize,
    lineHeight: scaleSize(36),
    color: CONST.global.basicLightColor,
  },
  tag: {
    alignSelf: 'flex-start',
    marginBottom: scaleSize(10),
    paddingHorizontal: scaleSize(14),
    borderRadius: scaleSize(8),
    overflow: 'hidden',
    backgroundColor: '#FFF4D6',
    fontSize: CONST.global.sevenSize,
    lineHeight: scaleSize(38),
    color: '#8B6A2E',
  },
});
