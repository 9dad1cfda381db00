/*
 * Draws one ability as a row that can be opened, with its percentage, a bar and, when open, a
 * description and matching courses. The row does not remember whether it is open: a press only
 * calls the parent, which passes the new state back in. The ability and its courses share the same
 * rule for colours, where 100 per cent counts as complete.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors, type ColorName } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { ProgressBar } from '../parts/ProgressBar';

import type { DimensionCourse } from './quiz';
import type { DimensionResult } from './result';

/**
 * Keyed by the course's recommendLevel. Any other level finds nothing here, and the course is then
 * shown without a tag.
 */
const RECOMMENDED: Record<number, { text: string; color: ColorName }> = {
  1: { text: '必学', color: 'green' },
  2: { text: '进阶', color: 'brown' },
  3: { text: '选修', color: 'muted' },
};

/**
 * 99 is still amber, 100 and above are green. The chip and the course's percentage compare with
 * 100 on their own, so a new limit has to be set there as well.
 */
const barColor = (percent: number) => (percent >= 100 ? 'green' : 'amber');

/**
 * onToggle carries no value, so the parent must know which row it belongs to.
 */
type Props = { dimension: DimensionResult; isExpanded: boolean; onToggle: () => void };

/** How far one ability has come; it opens to what it is and which courses help. */
export const DimensionRow = ({ dimension, isExpanded, onToggle }: Props) => {
  const { name, percent, description, courses } = dimension;
  // An empty description is left out, so that it takes no gap in the column. Without courses a
  // note stands in place of the heading. The courses are keyed by position, which is enough as the
  // cards hold no state.
  return (
    <View style={styles.row}>
      <Pressable style={styles.head} onPress={onToggle} accessibilityRole="button" aria-expanded={isExpanded}>
        <View style={styles.line}>
          <Text look="note" bold color="white" center style={[styles.chip, percent >= 100 && styles.full]}>
            {percent}
          </Text>
          <Text look="heading" lines={1} style={styles.name}>
            {name}
          </Text>
          <Text look="note">{isExpanded ? '收起' : '展开'}</Text>
          <Icon name={isExpanded ? 'chevron-up' : 'chevron-down'} size={26} color={colors.muted} />
        </View>
        <ProgressBar thin progress={percent} color={barColor(percent)} />
      </Pressable>
      {isExpanded && (
        <>
          {description !== '' && (
            <Text look="small" color="soft">
              {description}
            </Text>
          )}
          {courses.length > 0 ? (
            <Text look="small" bold>
              推荐匹配课程
            </Text>
          ) : (
            <Text look="note">暂无推荐课程</Text>
          )}
          {courses.map((course, place) => (
            <CourseCard key={place} course={course} />
          ))}
        </>
      )}
    </View>
  );
};

/**
 * The percentage and the chapter counts are shown as they come. Neither is worked out from the
 * other, so they agree only if the data does.
 */
function CourseCard({ course }: { course: DimensionCourse }) {
  const { name, percent, learnedChapters, totalChapters, recommendLevel } = course;
  // May be undefined although its type does not say so, hence the check before the tag is drawn.
  const recommended = RECOMMENDED[recommendLevel];
  return (
    <View style={styles.course}>
      <View style={styles.line}>
        <View style={styles.name}>
          <Text look="small" bold>
            {name}
          </Text>
          {recommended && (
            <Text look="tiny" color={recommended.color} style={styles.tag}>
              {recommended.text}
            </Text>
          )}
        </View>
        <Text look="small" bold color={percent >= 100 ? 'green' : 'brown'}>
          {percent}%
        </Text>
      </View>
      <ProgressBar thin progress={percent} color={barColor(percent)} />
      <Text look="tiny">
        已学 {learnedChapters} / {totalChapters} 章节
      </Text>
    </View>
  );
}

/**
 * The name takes the free width and so pushes what follows it to the right edge. Its alignItems
 * matters for the course, where it keeps the tag as narrow as its word.
 */
const styles = StyleSheet.create({
  row: { gap: scaleSize(20) },
  head: { gap: scaleSize(16) },
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(12) },
  chip: {
    minWidth: scaleSize(64),
    paddingHorizontal: scaleSize(12),
    borderRadius: corner.round,
    overflow: 'hidden',
    backgroundColor: colors.honey,
  },
  full: { backgroundColor: colors.green },
  name: { flex: 1, alignItems: 'flex-start' },
  course: { gap: scaleSize(12), padding: scaleSize(24), borderRadius: corner.small, backgroundColor: colors.ground },
  tag: {
    marginTop: scaleSize(6),
    paddingHorizontal: scaleSize(12),
    borderWidth: 1,
    borderColor: colors.edge,
    borderRadius: scaleSize(8),
    backgroundColor: colors.white,
  },
});
