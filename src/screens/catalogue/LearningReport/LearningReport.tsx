/*
 * Shows a learner's report from two requests that run side by side. The overview decides whether
 * there is a page at all: the cards are children of its Loaded, so nothing of the study half is
 * seen before the overview has arrived. Within the page, the calendar and the path wait for the
 * study half in a card of fixed height, while the other cards need no more than the overview. The
 * cards report presses through callbacks, and navigation and the choice of dialog are settled
 * here.
 */
import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { coreApi } from '@/services/endpoints';
import { useMiniProgram } from '@/services/miniProgram';
import { navigate, push } from '@/services/navigation';
import { useRecord } from '@/services/useRecord';
import { Card, cardPage } from '@/ui/Card';
import { Dialog, DialogCard } from '@/ui/Dialog';
import { Loaded } from '@/ui/Loaded';
import { MainButton } from '@/ui/MainButton';
import { Screen } from '@/ui/Screen';
import { Text } from '@/ui/Text';
import { GuideCard } from './GuideCard';
import { Hero } from './Hero';
import { PathCard } from './PathCard';
import { PowerCard } from './PowerCard';
import { RankCard } from './RankCard';
import { getStudyingCourses, pathOf, powerRings, type ReportOverview, type StudyReportData } from './report';
import { ReportPoster } from './ReportPoster';
import { ShowPill } from './ShowPill';
import { StudyCalendar } from './StudyCalendar';

import type { Id } from '@/services/routeTypes';

/** Tab 2 of a course: its chapters. */
const CHAPTERS = 2;

/** As high as a month, whose title has a line beside it: the cards below stay where they are. */
const MONTH = scaleSize(152);
/**
 * Kept for the path until its courses are there; the finished card takes whatever height its
 * sections need.
 */
const PATH = scaleSize(300);

/** Both halves are shown as they arrive. Where neither did, one press asks for both. */
function useReport() {
  const overview = useRecord<ReportOverview>({ url: coreApi.getStudyReportOverview }).view;
  const study = useRecord<StudyReportData>({ url: coreApi.getStudyReport }).view;
  // Asks again only for what has failed. If the overview failed and the study half arrived, one
  // request goes out and the calendar's data stays; if both failed, two go out.
  const onRetry = () => [overview, study].filter(({ hasFailed }) => hasFailed).forEach(half => half.onRetry());
  // onRetry has to stand after the spread, or each half would keep its own and a press would
  // repeat just that one.
  return { overview: { ...overview, onRetry }, study: { ...study, onRetry } };
}

// What a learner has learned, and what comes next
export default function LearningReport() {
  const { overview, study } = useReport();
  const advisor = useMiniProgram();
  // One value for both dialogs, so they can't be open together; undefined means closed.
  const [open, setOpen] = useState<'rule' | 'poster'>();
  const close = () => setOpen(undefined);
  // Reached from the pill in the title bar and from the one in PowerCard. The dialog draws the
  // poster only while overview.record is there.
  const showPoster = () => setOpen('poster');
  // PowerCard is drawn before the study half is in, so powerRings must cope with a missing
  // study.record; the rings are worked out again when it arrives.
  return (
    <Screen title="学习报告" cards right={overview.record && <ShowPill onPress={showPoster} />}>
      <Loaded {...overview}>
        {known => (
          <ScrollView contentContainerStyle={cardPage}>
            <Hero overview={known} />
            <Half title="学习日历" view={study} room={MONTH}>
              {days => <StudyCalendar study={days} overview={known} />}
            </Half>
            <RankCard overview={known} />
            <PowerCard
              rings={powerRings(known, study.record)}
              onCourse={id => openCourse(id)}
              onExplain={() => setOpen('rule')}
              onShow={showPoster}
            />
            <GuideCard
              courses={getStudyingCourses(known)}
              onCourse={({ id, chapterId }) =>
                navigate('CourseDetailAli', { id, tabs_id: CHAPTERS, is_buy: 1, chapter_id: chapterId })
              }
              onMine={() => navigate('MyCourseList')}
              onAdvisor={() => advisor.open('path3')}
            />
            <Half title="推荐系统学习路径" view={study} room={PATH}>
              {path => (
                <PathCard
                  sections={pathOf(path)}
                  onCourse={({ id, isbuy }) => navigate('CourseDetailAli', { id, tabs_id: CHAPTERS, is_buy: isbuy })}
                />
              )}
            </Half>
          </ScrollView>
        )}
      </Loaded>
      <Dialog isShow={open !== undefined} onClose={close} closesOutside>
        {open === 'rule' && <Rule onClose={close} />}
        {open === 'poster' && overview.record && <ReportPoster overview={overview.record} onClose={close} />}
      </Dialog>
    </Screen>
  );
}

/**
 * Ignores a stage that has no course. An id of '0' is a truthy string, hence the second check:
 * Number('0') is 0, and nothing opens.
 */
function openCourse(id: Id) {
  if (id && Number(id) !== 0) push('CourseDetailAli', { id, tabs_id: CHAPTERS, is_buy: 1 });
}

type HalfProps = {
  title: string;
  /**
   * Taken from useReport, so that the view brings the shared onRetry and a press inside the card
   * repeats the overview too if that failed.
   */
  view: ReturnType<typeof useReport>['study'];
  /** Kept below the title. */
  room: number;
  /**
   * A function, not an element: it is called only once there is a record, so the cards inside
   * never have to deal with a missing one.
   */
  children: (study: StudyReportData) => ReactNode;
};

/** A card of the other half of the report, with its title alone until that has arrived. */
const Half = ({ title, view, room, children }: HalfProps) =>
  view.record ? (
    children(view.record)
  ) : (
    <Card title={title} marked="under">
      <View style={[styles.coming, { height: room }]}>
        <Loaded {...view} small>
          {null}
        </Loaded>
      </View>
    </Card>
  );

/**
 * The weights are plain text here. If the calculation of the percentages changes, this line
 * doesn't follow by itself.
 */
const Rule = ({ onClose }: { onClose: () => void }) => (
  <DialogCard style={styles.rule}>
    <Text look="title" center>
      了解计算方式
    </Text>
    <Text look="small" center>
      百分比由视频学习、测试题、场景练习综合计算：
    </Text>
    <Text bold color="green" center style={styles.formula}>
      学 40% + 测 30% + 练 30%
    </Text>
    <MainButton title="知道了" onPress={onClose} />
  </DialogCard>
);

const styles = StyleSheet.create({
  coming: { alignItems: 'center', justifyContent: 'center' },
  rule: { gap: scaleSize(24) },
  formula: { paddingVertical: scaleSize(20), borderRadius: corner.small, backgroundColor: colors.cream },
});
