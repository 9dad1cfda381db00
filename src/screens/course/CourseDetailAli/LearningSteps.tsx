/*
 * Offers the learner who has bought the course a numbered row of steps through the current
 * chapter. `learningSteps` picks the steps from the course's tabs, and the component numbers them
 * and hands the pressed one back through `onPress`. What a step then does is up to the caller.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { room } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Text } from '@/ui/Text';
import { hasChapterTest, isBought, Tab, type ChapterRecord, type CourseRecord, type TabId } from './records';

/**
 * The label also serves as the React key, so no two steps may share one.
 */
export type Step = { label: string; tab: TabId };

type Tabs = { id: TabId }[];

/** The way through a chapter, as far as it has these parts. */
export function learningSteps(course: CourseRecord, chapter: ChapterRecord | undefined, tabs: Tabs): Step[] {
  const has = (tab: TabId) => tabs.some(({ id }) => id === tab);
  // Pairs each step with the condition for showing it; the order here is the order on screen.
  // Watching the video is always offered, while the test needs both the tab and a test for this
  // chapter.
  const steps: [Step, boolean][] = [
    [{ label: '看视频', tab: Tab.chapters }, true],
    [{ label: '做测试', tab: Tab.tests }, has(Tab.tests) && hasChapterTest(course, chapter)],
    [{ label: '场景练习', tab: Tab.practice }, has(Tab.practice)],
    [{ label: '看总结', tab: Tab.summary }, has(Tab.summary)],
  ];
  // Filtering comes before numbering, so the numbers have no gaps: with tabs for practice and
  // summary but none for tests, the steps are 1 看视频, 2 场景练习 and 3 看总结.
  return steps.filter(([, there]) => there).map(([step]) => step);
}

type Props = { course: CourseRecord; chapter?: ChapterRecord; tabs: Tabs; onPress: (step: Step) => void };

/**
 * Yields false for a course that is not bought, which React renders as nothing.
 */
export const LearningSteps = ({ course, chapter, tabs, onPress }: Props) =>
  isBought(course) && (
    <View style={styles.ground}>
      <View style={styles.card}>
        <Text look="small" bold>
          学习步骤
        </Text>
        <View style={styles.steps}>
          {learningSteps(course, chapter, tabs).map((step, i) => (
            <Pressable key={step.label} style={styles.step} onPress={() => onPress(step)} accessibilityRole="button">
              <Text look="tiny" color="ink" bold center style={styles.number}>
                {i + 1}
              </Text>
              <Text look="small">{step.label}</Text>
            </Pressable>
          ))}
        </View>
      </View>
    </View>
  );

const styles = StyleSheet.create({
  ground: { paddingHorizontal: scaleSize(24), paddingBottom: scaleSize(20), backgroundColor: colors.white },
  card: {
    padding: scaleSize(20),
    borderRadius: scaleSize(20),
    backgroundColor: colors.cream,
  },
  steps: { flexDirection: 'row', flexWrap: 'wrap', columnGap: scaleSize(28), marginTop: scaleSize(16) },
  step: { flexDirection: 'row', alignItems: 'center', ...room(14) },
  number: {
    width: scaleSize(34),
    marginRight: scaleSize(8),
    borderRadius: scaleSize(17),
    overflow: 'hidden',
    backgroundColor: colors.brand,
  },
});
