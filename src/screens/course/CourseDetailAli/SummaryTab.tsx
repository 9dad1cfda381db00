/*
 * Sums up the learner's progress in a course and suggests what to do next. `summaryOf` turns the
 * course and its summary record into one set of figures, which the progress card, the grid of
 * numbers and the study path all read. The buttons lead to other tabs through `onTab`, while the
 * path can open the page of another course. The path is left out when the courses contain neither
 * a line for it nor a match for `findCourse`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { push } from '@/services/navigation';
import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { same } from '@/base/text';
import { DiseaseCourse, StudyPath } from '@/shared/studyPath/StudyPath';
import { findCourse, pathLines, type CourseRow, type StageTexts } from '@/shared/studyPath/path';
import { Card } from '@/ui/Card';
import { SmallButton } from '@/ui/SmallButton';
import { Span, Text } from '@/ui/Text';
import { Tab, type CourseRecord, type TabId } from './records';
import { StageStrip } from './StageStrip';
import { summaryOf, type Summary, type SummaryRecord } from './summary';

type Props = {
  course: CourseRecord;
  /**
   * May be missing; it is passed to `summaryOf` as it is, which then has just the course to go by.
   */
  summary?: SummaryRecord;
  /** The tabs that the course has. */
  tabs: { id: TabId }[];
  onTab: (tab: TabId) => void;
};

/** How far the learner has come in the course, and what may follow. */
export function SummaryTab({ course, summary, tabs, onTab }: Props) {
  const figures = summaryOf(course, summary);
  // The tabs differ from course to course, so the buttons for practice and tests are drawn only
  // where their tab exists.
  const has = (tab: TabId) => tabs.some(({ id }) => id === tab);
  // Going on means the chapters, or the introduction in a course that has no chapters tab.
  const goOn = () => onTab(has(Tab.chapters) ? Tab.chapters : Tab.introduction);
  return (
    <View style={styles.page}>
      <Progress figures={figures} />
      <Figures figures={figures} />
      <Card title="小岚给您的学习反馈" marked>
        {figures.hasScenes && (
          <Text color="soft">
            场景练习是最接近真实运用的一步。您每完成一次练习，都是在练习如何看问题、抓重点、做判断。
          </Text>
        )}
      </Card>
      <Card title="下一步建议" marked>
        {ADVICE.map((advice, i) => (
          <Text key={advice} color="soft" style={styles.advice}>{`${i + 1}. ${advice}`}</Text>
        ))}
        <View style={styles.buttons}>
          <View style={styles.button}>
            <SmallButton title="继续学习" look="main" onPress={goOn} />
          </View>
          {has(Tab.practice) && (
            <View style={styles.button}>
              <SmallButton title="去练习" onPress={() => onTab(Tab.practice)} />
            </View>
          )}
          {has(Tab.tests) && (
            <View style={styles.button}>
              <SmallButton title="做测试" onPress={() => onTab(Tab.tests)} />
            </View>
          )}
        </View>
      </Card>
      <Path
        courses={figures.courses}
        onPress={([{ id, is_buy }]) => {
          // Takes the first of the courses passed, so the path must call this with at least one.
          // If that is the course already open, the learner moves to another tab here instead of
          // getting a second copy of the page on the stack. Any other course opens at its
          // chapters, with `is_buy` sent as 0 when it is null or missing.
          if (same(id, course.id)) goOn();
          else push('CourseDetailAli', { id, tabs_id: Tab.chapters, is_buy: is_buy ?? 0 });
        }}
      />
    </View>
  );
}

/**
 * The position gives the printed number, and the text itself is the React key, so each line must
 * be different.
 */
const ADVICE = [
  '继续完成下一节课程，保持学习手感。',
  '学完一节后做一次练习，把知识转成判断力。',
  '每周回看一次薄弱章节，让理解更稳。',
];

/**
 * One rate drives the bar, the printed figure and the stages, so they agree: 40 fills 40% of the
 * track, prints 40% and picks the stage for 40. The rate has to be a plain number of percent, not
 * a fraction, because it goes straight into the width.
 */
const Progress = ({ figures: { text, completionRate, title } }: { figures: Summary }) => (
  <Card title="您的课程学习总结" style={styles.progress}>
    <Text>{text}</Text>
    <View style={styles.line}>
      <View style={styles.track}>
        <View style={[styles.done, { width: `${completionRate}%` }]} />
      </View>
      <Text bold color="brown">
        {completionRate}%
      </Text>
    </View>
    <StageStrip rate={completionRate} />
    <View style={styles.stage}>
      <Text look="small" color="soft">
        当前学习阶段
      </Text>
      <Text look="title" color="brown">
        {title}
      </Text>
    </View>
  </Card>
);

function Figures({ figures }: { figures: Summary }) {
  // The tile for tests disappears when there are none, while the one for practice stays and says
  // 暂无. Where the total of scenes is 0, the finished ones stand in for it: 3 finished of 0 reads
  // 3/3 and not 3/0.
  const { chapterLearned, chapterTotal, studyHours, examFinished, examTotal, sceneFinished, sceneTotal } = figures;
  return (
    <Card style={styles.figures}>
      <Figure label="已学章节" value={`${chapterLearned}/${chapterTotal}`} unit="章" color="#E69500" />
      <Figure label="累计学习" value={studyHours} unit="小时" color={colors.name} />
      {examTotal > 0 && <Figure label="完成测试" value={`${examFinished}/${examTotal}`} unit="次" color="#B27500" />}
      {figures.hasScenes ? (
        <Figure label="场景练习" value={`${sceneFinished}/${sceneTotal || sceneFinished}`} unit="次" color="#7B8B2E" />
      ) : (
        <Figure label="场景练习" value="暂无" color="#7B8B2E" />
      )}
    </Card>
  );
}

/**
 * `color` goes into the style directly, so it takes a colour value and not one of the names that
 * `Text` accepts for its own `color`.
 */
type FigureProps = { label: string; value: ReactNode; unit?: string; color: string };

/**
 * The unit is nested in the figure's own `Text`, which keeps both on one line and lets the limit
 * of one line apply to them together. A tile without a unit shows the value alone.
 */
const Figure = ({ label, value, unit, color }: FigureProps) => (
  <View style={styles.figure}>
    <Text look="figure" lines={1} style={{ color }}>
      {value}
      {unit && <Span style={styles.unit}> {unit}</Span>}
    </Text>
    <Text look="note">{label}</Text>
  </View>
);

/**
 * Each stage has a short heading and then its explanation; `StudyPath` receives the whole table.
 */
const PATH: StageTexts = {
  理: ['先轻松明理', '从阴阳、脏腑、气血津液入手，先把底层框架搭起来'],
  法: ['再慢慢辨证', '跟着症状找主线，逐步学会判断病机和治法方向'],
  方: ['顺着理解方意', '看懂方剂为什么这样配，组方思路会越来越清楚'],
  药: ['最后识药用药', '认识药性和配伍，不用硬背，也能慢慢用起来'],
};

/** The academy's main courses, where it names any. */
const Path = ({ courses, onPress }: { courses: CourseRow[]; onPress: (courses: CourseRow[]) => void }) =>
  pathLines(courses).length > 0 || findCourse(courses, 2) ? (
    <>
      <StudyPath
        courses={courses}
        title="如何轻松学中医"
        intro="如果您对中医感兴趣，可以按“理、法、方、药”的顺序慢慢走，会更轻松地建立中医思维：先有框架，再会判断，最后用方药和病案把思路串起来。"
        texts={PATH}
        small
        onPress={onPress}
      />
      <DiseaseCourse
        courses={courses}
        text="从熟悉的常见病出发，把理、法、方、药自然串起来。"
        small
        onPress={onPress}
      />
    </>
  ) : null;

/**
 * Tiles of 50% in a wrapping row make two to a line: four fill two lines, and without the tests
 * three remain, the last one alone. The track hides what overflows, so the filled part keeps
 * within its rounded ends.
 */
const styles = StyleSheet.create({
  page: { gap: scaleSize(24), paddingTop: scaleSize(24) },
  progress: { backgroundColor: colors.cream },
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(20), marginTop: scaleSize(24) },
  track: {
    flex: 1,
    height: scaleSize(16),
    borderRadius: corner.round,
    overflow: 'hidden',
    backgroundColor: '#FFE7A7',
  },
  done: { height: '100%', borderRadius: corner.round, backgroundColor: colors.amber },
  stage: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginTop: scaleSize(24) },
  figures: { flexDirection: 'row', flexWrap: 'wrap', rowGap: scaleSize(28) },
  figure: { width: '50%' },
  unit: { fontSize: scaleSize(24) },
  advice: { marginBottom: scaleSize(8) },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', marginTop: scaleSize(20) },
  button: { width: scaleSize(190) },
});
