/*
 * Draws the study path as one card with a pressable line for each entry of pathLines, and the
 * course on illnesses as a card of its own. Both pick their courses by id from the same kind of
 * list, so its order doesn't matter, and both hand the pressed courses back as a list. A stage
 * without a course is drawn from its key, colour and default title, and its press yields an empty
 * list. A joined line repeats neither the stage's heading nor the dividing rule, so two courses
 * read as one stage.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Card } from '@/ui/Card';
import { Text } from '@/ui/Text';
import { CourseLine } from './CourseLine';
import { coursePicture, courseTitle, findCourse, pathLines, type CourseRow, type StageTexts } from './path';

type Props = {
  /**
   * Rows whose id belongs to no stage are left out without a word.
   */
  courses: CourseRow[];
  title: string;
  intro: string;
  /** What each stage is called and what it teaches. */
  texts: StageTexts;
  /** A way on, beside the title. */
  link?: string;
  onLink?: () => void;
  /** Stages without a course have their line, too. */
  whole?: boolean;
  /** On a page that has more than the courses. */
  small?: boolean;
  /** Gets the courses of the line. */
  onPress: (courses: CourseRow[]) => void;
};

/** The way through the courses: theory, method, formulas, herbs. */
export const StudyPath = ({ courses, title, intro, texts, link, onLink, whole, small, onPress }: Props) => (
  <Card title={title} marked={small} link={link} onLink={onLink}>
    <Text look="small" color="soft">
      {intro}
    </Text>
    {pathLines(courses, whole).map(({ stage, step, courses: found, joined }, i) => (
      <Pressable
        key={`${stage.key}-${i}`}
        style={[styles.line, !joined && i > 0 && styles.separated]}
        onPress={() => onPress(found)}
        accessibilityRole="button"
      >
        <CourseLine picture={coursePicture(found[0])} sign={stage.key} color={stage.color} small={small}>
          {!joined && (
            <View style={styles.stage}>
              <Text look="tiny" color="white" center style={[styles.badge, { backgroundColor: stage.color }]}>
                {stage.key}
              </Text>
              <Text look="note" bold style={{ color: stage.color }}>
                {texts[stage.key][0]}
              </Text>
              <Text look="tiny">第{step}步</Text>
            </View>
          )}
          <Text bold lines={2}>
            {courseTitle(found[0], stage.course)}
          </Text>
          <Text look="note" lines={2}>
            {texts[stage.key][1]}
          </Text>
        </CourseLine>
      </Pressable>
    ))}
  </Card>
);

/**
 * `onPress` has the same shape as in StudyPath, so one handler can serve both; here the list holds
 * exactly one course.
 */
type DiseaseProps = { courses: CourseRow[]; text: string; small?: boolean; onPress: (courses: CourseRow[]) => void };

/** The course that goes the whole way with each illness, where the academy offers it. */
export function DiseaseCourse({ courses, text, small, onPress }: DiseaseProps) {
  // The id is turned into a number before it is compared, so a row with '2' is found as well as
  // one with 2.
  const course = findCourse(courses, DISEASE_COURSE);
  // Unlike a stage under `whole`, this course has no placeholder: without its row there is no
  // card.
  if (!course) return null;
  return (
    <Card onPress={() => onPress([course])}>
      <CourseLine picture={coursePicture(course)} sign="病" color={colors.brown} small={small}>
        <Text look="tiny" color="brown" style={styles.tag}>
          理法方药闭环
        </Text>
        <Text bold lines={1}>
          {courseTitle(course, '百症细说')}
        </Text>
        <Text look="note" lines={3}>
          {text}
        </Text>
      </CourseLine>
    </Card>
  );
}

/**
 * No stage of the path has this id, so the course never turns up among the lines above. It may
 * stand below its use because the component runs only after the module has been read in.
 */
const DISEASE_COURSE = 2;

/**
 * The rule between two stages has equal room on both sides: the margin of 28 above it, and below
 * it the padding of 28 that each line has. A joined line keeps only the padding.
 */
const styles = StyleSheet.create({
  line: { paddingTop: scaleSize(28) },
  separated: { marginTop: scaleSize(28), borderTopWidth: scaleSize(1), borderTopColor: colors.line },
  stage: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(10) },
  badge: { width: scaleSize(40), borderRadius: corner.round, overflow: 'hidden', lineHeight: scaleSize(40) },
  tag: {
    alignSelf: 'flex-start',
    paddingHorizontal: scaleSize(14),
    borderRadius: scaleSize(8),
    overflow: 'hidden',
    backgroundColor: colors.cream,
  },
});
