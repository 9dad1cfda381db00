/*
 * Picks the body of the course page for the chosen tab, handing each tab only the part of the
 * course and the playback state that it needs. The course may still be undefined: tests, practice
 * and summary then render nothing, while the other tabs cope without it. Lists that grow with
 * scrolling get `pageEnd`, through which the page asks the visible one for more rows.
 */
import { ConsultantCard } from '@/shared/consultant/ConsultantCard';
import { ChaptersTab } from './ChaptersTab';
import { IntroductionTab } from './IntroductionTab';
import { PracticeTab } from './PracticeTab';
import { QuestionsTab } from './QuestionsTab';
import { practiceChapter, slidesOf, Tab, type CourseRecord, type TabId } from './records';
import { SlidesTab } from './SlidesTab';
import { SummaryTab } from './SummaryTab';
import { TestsTab } from './TestsTab';
import { TopicsTab } from './TopicsTab';
import { useSummary } from './useSummary';

import type { EwmInfo } from '@/shared/consultant/useConsultant';
import type { Id } from '@/services/routeTypes';
import type { PageEnd } from './TabList';
import type { usePlayback } from './usePlayback';

type Props = {
  tab: TabId;
  /** The tabs that can be chosen. */
  tabs: { id: TabId }[];
  /** Lists load anew with each visit. */
  visit: number;
  courseId: Id;
  course?: CourseRecord;
  playback: ReturnType<typeof usePlayback>;
  consultant: { ewminfo?: EwmInfo; ewmbase64: string };
  /** The list of chapters stands on the page. */
  onChapters: () => void;
  onTab: (tab: TabId) => void;
  pageEnd: PageEnd;
};

export function TabContent({ tab, visit, courseId, course, playback, consultant, pageEnd, ...props }: Props) {
  const { current, chapters, highlighted, choose } = playback;
  // Called ahead of the switch on every render, since a hook may not run conditionally; its second
  // argument tells whether the summary is the chosen tab.
  const summary = useSummary(course, tab === Tab.summary, visit);
  // A new visit or another current chapter changes the key, so React mounts the tests and practice
  // tabs afresh. Visit 2 with chapter 5 gives "2-5".
  const key = `${visit}-${current?.id}`;
  switch (tab) {
    case Tab.chapters:
      return <ChaptersTab chapters={chapters} highlighted={highlighted} onPress={choose} onLayout={props.onChapters} />;
    case Tab.slides:
      return <SlidesTab slides={slidesOf(course, current)} />;
    case Tab.tests:
      return (
        course && (
          <TestsTab
            key={key}
            typeId={course.typeId}
            chapterId={current?.id}
            consultant={consultant}
            pageEnd={pageEnd}
          />
        )
      );
    case Tab.practice:
      return course && <PracticeTab key={key} chapterId={practiceChapter(course, current)} />;
    case Tab.summary:
      return course && <SummaryTab course={course} summary={summary} tabs={props.tabs} onTab={props.onTab} />;
    case Tab.questions:
      // Keyed by the visit alone: the list depends on the course, so changing the chapter keeps
      // its rows.
      return <QuestionsTab key={visit} courseId={courseId} pageEnd={pageEnd} />;
    case Tab.topics:
      return <TopicsTab key={visit} courseId={courseId} pageEnd={pageEnd} />;
    case Tab.booking:
      return <ConsultantCard title="方式一" {...consultant} />;
    default:
      return <IntroductionTab pictures={course?.course_desc_list} />;
  }
}
