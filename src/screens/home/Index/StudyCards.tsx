/*
 * Holds the home page's cards about the learner's own progress: the course studied last, the
 * calendar of study days and the report with its totals. Each card takes the same study object and
 * draws nothing when its part of the data is missing, so the page can list them without
 * conditions. Navigation to the course and the plan is left to the caller, while the report opens
 * its own screen.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { push } from '@/services/navigation';
import { settings } from '@/base/settings';
import { colors } from '@/base/colors';
import { corner, fitted } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { isOne } from '@/base/text';
import { CourseLine } from '@/shared/studyPath/CourseLine';
import { FIGURE_COLORS } from '@/shared/studyPath/palette';
import { Card } from '@/ui/Card';
import { Icon, type IconName } from '@/ui/Icon';
import { StudyMonth, studiedThisMonth } from '@/ui/StudyMonth';
import { Span, Text } from '@/ui/Text';
import { amount, parseStudyDays, type Study, type StudyInfo } from './snapshot';

/** The course studied last: the way back into it. */
export const LastCourse = ({ info, onPress }: { info: StudyInfo; onPress: () => void }) => (
  <Pressable style={styles.last} onPress={onPress} accessibilityRole="button">
    <CourseLine picture={info.course_img || settings.defaultCover}>
      <Text look="heading" lines={1}>
        {info.course_name}
      </Text>
      <Text look="small" color="muted" lines={2}>
        {info.chapter_name || '继续当前章节'}
      </Text>
    </CourseLine>
    <Icon name="chevron-forward" size={36} color={colors.faint} />
  </Pressable>
);

/**
 * Needs the name as well as the info, because a record without a course name has nothing to show.
 * The link to the assessment appears only when ischeck is one; it calls onPlan, while the card's
 * body calls onStudy.
 */
export const StudyGuide = ({ study, onStudy, onPlan }: { study: Study; onStudy: () => void; onPlan: () => void }) =>
  study.info?.course_name ? (
    <Card title="您上次学习到" link={isOne(study.info.ischeck) ? '去评估' : undefined} onLink={onPlan}>
      <LastCourse info={study.info} onPress={onStudy} />
    </Card>
  ) : null;

/**
 * The parsed days feed both the month's grid and the summary in the card's corner, so the two
 * can't disagree.
 */
export function StudyCalendar({ study }: { study: Study }) {
  // Stops before parsing, so a learner without study days sees no empty calendar.
  if (study.studyDays.length === 0) return null;
  const studied = parseStudyDays(study.studyDays);
  return (
    <Card title="您的学习日历" link={studiedThisMonth(studied)}>
      <StudyMonth studied={studied} />
    </Card>
  );
}

/**
 * name is the field that amount reads from the study data and also the React key, so it must be
 * unique. color must be a six-digit hex value: the report appends 1A to it as the alpha byte, 26
 * of 255, for an icon ground of about 10 percent.
 */
const FIGURES: { label: string; name: string; unit: string; color: string; icon: IconName }[] = [
  { label: '累计学习天数', name: 'totalStudyDay', unit: '天', color: FIGURE_COLORS.study, icon: 'calendar-outline' },
  { label: '累计学习时长', name: 'totalStudyHours', unit: '小时', color: FIGURE_COLORS.hours, icon: 'time-outline' },
  { label: '累计场景练习', name: 'totalScene', unit: '个', color: FIGURE_COLORS.practice, icon: 'layers-outline' },
];

/**
 * The hours alone decide: with 0 hours the whole card is left out, even if the days or the
 * exercises are above 0. The size of each number comes from fitted, which is given the amount
 * itself, whereas the unit beside it keeps its own fixed size.
 */
export const LearningReport = ({ study }: { study: Study }) =>
  amount(study, 'totalStudyHours') !== 0 ? (
    <Card title="您的学习报告" link="查看完整报告" onPress={() => push('LearningReport')}>
      <Text look="small" color="soft">
        您的每一步积累，都会让未来的
        <Span color="green" bold>
          自己更从容
        </Span>
        。
      </Text>
      <View style={styles.figures}>
        {FIGURES.map(({ label, name, unit, color, icon }) => (
          <View key={name} style={styles.figure}>
            <View style={[styles.icon, { backgroundColor: `${color}1A` }]}>
              <Icon name={icon} size={36} color={color} />
            </View>
            <Text look="figure" lines={1} style={{ color, fontSize: scaleSize(fitted(amount(study, name), 44, 150)) }}>
              {amount(study, name)}
              <Span bold={false} style={styles.unit}>
                {unit}
              </Span>
            </Text>
            <Text look="note">{label}</Text>
          </View>
        ))}
      </View>
    </Card>
  ) : null;

/**
 * Every figure has flex 1, so the columns stay equally wide whatever the length of their numbers.
 */
const styles = StyleSheet.create({
  last: { flexDirection: 'row', alignItems: 'center' },
  figures: { flexDirection: 'row', marginTop: scaleSize(28) },
  figure: { flex: 1, alignItems: 'center' },
  icon: {
    width: scaleSize(72),
    height: scaleSize(72),
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: scaleSize(8),
    borderRadius: corner.round,
  },
  unit: { fontSize: scaleSize(24) },
});
