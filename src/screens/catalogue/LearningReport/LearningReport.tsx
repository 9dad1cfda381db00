import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { coreApi } from '@/services/endpoints';
import { useMiniProgram } from '@/services/miniProgram';
import { navigate, push } from '@/services/navigation';
import { getFetch, isOk } from '@/services/request';
import { cardPage } from '@/ui/Card';
import { Dialog, DialogCard } from '@/ui/Dialog';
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

/** Both halves are shown as they arrive; until then every figure has its beginning. */
function useReport() {
  const [overview, setOverview] = useState<ReportOverview>({});
  const [study, setStudy] = useState<StudyReportData>({});
  useEffect(() => {
    getFetch<ReportOverview>(coreApi.getStudyReportOverview, {}, reply => {
      if (isOk(reply)) setOverview(reply.data ?? {});
    });
    getFetch<StudyReportData>(coreApi.getStudyReport, {}, reply => {
      if (isOk(reply)) setStudy(reply.data ?? {});
    });
  }, []);
  return { overview, study };
}

// What a learner has learned, and what comes next
export default function LearningReport() {
  const { overview, study } = useReport();
  const advisor = useMiniProgram();
  const [open, setOpen] = useState<'rule' | 'poster'>();
  const close = () => setOpen(undefined);
  const showPoster = () => setOpen('poster');
  return (
    <Screen title="学习报告" cards right={<ShowPill onPress={showPoster} />}>
      <ScrollView contentContainerStyle={cardPage}>
        <Hero overview={overview} />
        <StudyCalendar study={study} overview={overview} />
        <RankCard overview={overview} />
        <PowerCard
          rings={powerRings(overview, study)}
          onCourse={id => openCourse(id)}
          onExplain={() => setOpen('rule')}
          onShow={showPoster}
        />
        <GuideCard
          courses={getStudyingCourses(overview)}
          onCourse={({ id, chapterId }) =>
            navigate('CourseDetailAli', { id, tabs_id: CHAPTERS, is_buy: 1, chapter_id: chapterId })
          }
          onMine={() => navigate('MyCourseList')}
          onAdvisor={() => advisor.open('path3')}
        />
        <PathCard
          sections={pathOf(study)}
          onCourse={({ id, isbuy }) => navigate('CourseDetailAli', { id, tabs_id: CHAPTERS, is_buy: isbuy })}
        />
      </ScrollView>
      <Dialog isShow={open !== undefined} onClose={close} closesOutside>
        {open === 'rule' && <Rule onClose={close} />}
        {open === 'poster' && <ReportPoster overview={overview} onClose={close} />}
      </Dialog>
    </Screen>
  );
}

function openCourse(id: Id) {
  if (id && Number(id) !== 0) push('CourseDetailAli', { id, tabs_id: CHAPTERS, is_buy: 1 });
}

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
  rule: { gap: scaleSize(24) },
  formula: { paddingVertical: scaleSize(20), borderRadius: corner.small, backgroundColor: colors.cream },
});
