/*
 * Draws one course's page: it loads the record, feeds it to the playback and scroll hooks, and
 * works out from their results which tabs there are and which one is open. While a chapter plays,
 * the video stands above the scrolling page and the title scrolls away with the page; otherwise
 * the title is pinned together with the tab strip. Tab presses, learning steps and chapter changes
 * all meet in `setTab`, followed by a scroll. Pulling down or opening a tab also raises `visit`,
 * which is handed to the tab's content.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { coreApi } from '@/services/endpoints';
import { gate } from '@/services/request';
import { useRecord } from '@/services/useRecord';
import { phone } from '@/platform/os';
import { RefreshControl } from '@/platform/refreshControl';
import { useScreenSize } from '@/platform/screen';
import { StatusBar } from '@/platform/statusBar';
import { colors } from '@/base/colors';
import { CONST, wxAllowed } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { isNull } from '@/base/text';
import { BackArrow } from '@/ui/BackArrow';
import { Image } from '@/ui/Image';
import { LoadFailed } from '@/ui/LoadFailed';
import { VodPlayer, type PlayerHandle } from '@/shared/player/VodPlayer';
import { useConsultant } from '@/shared/consultant/useConsultant';
import { ChapterComments } from './ChapterComments/ChapterComments';
import { CourseTitle } from './CourseTitle';
import { LearningSteps, type Step } from './LearningSteps';
import { type CourseRecord, GATED, readCourse, slidesOf, startingChapter, Tab, type TabId, tabsOf } from './records';
import { TabContent } from './TabContent';
import { TabStrip } from './TabStrip';
import { COVER_HEIGHT, usePageScroll } from './usePageScroll';
import { usePlayback } from './usePlayback';

import type { ScreenProps } from '@/services/routeTypes';

/**
 * 0.5625 is 9/16, so a screen 400 wide gets a video 225 high.
 */
const VIDEO_HEIGHT = 0.5625 * CONST.width;
/** What stays over a tab however far one scrolls: the video or the title, and the names of the tabs. */
const OVER_TAB = { video: VIDEO_HEIGHT + scaleSize(78), title: scaleSize(238) };

/** One course: its video, its chapters, and what belongs to them. */
export default function CourseDetailAli({ route }: ScreenProps<'CourseDetailAli'>) {
  const { id, cid, chapter_id, tabs_id } = route.params;
  const { record: course, view } = useRecord<CourseRecord>({
    url: coreApi.courseDetail,
    params: { id, cid: isNull(cid) ? '' : cid },
    read: readCourse,
    onLoad: () => CONST.WModal(),
  });
  const player = useRef<PlayerHandle>(null);
  // Stays undefined until a tab is chosen, so that the default worked out below can still change
  // when the course arrives.
  const [chosenTab, setTab] = useState<TabId>();
  const [visit, setVisit] = useState(0);
  const { ewminfo, ewmbase64 } = useConsultant({ type: 'course', isNeeded: true });

  // The callbacks name `playing`, `scroll` and `tab`, which are declared further down, because
  // `usePageScroll` needs `playing` from this very hook. They must therefore run after the render
  // has passed those lines, not while `usePlayback` itself is being called.
  const playback = usePlayback({
    player,
    courseId: id,
    course,
    asked: chapter_id,
    onChapter: chapter => {
      // A chapter without slides leaves both the open tab and the scroll position as they are.
      if (!slidesOf(course, chapter).length) return;
      setTab(Tab.slides);
      if (playing) scroll.startTab();
      else scroll.toTop();
    },
    isBooking: () => tab === Tab.booking,
  });
  const { current, playing, isFullScreen, highlighted } = playback;
  const { page, pageEnd, ...scroll } = usePageScroll(playing);
  const window = useScreenSize();

  const tabs = course ? tabsOf(course, current, wxAllowed()) : [];
  // The introduction says that the course is on its way.
  const firstTab = ((course && Number(tabs_id)) || Tab.introduction) as TabId;
  // Asks about the chapter that the visit starts with, not the one now playing, so the default tab
  // does not jump when playback moves on.
  const startsWithSlides = slidesOf(course, course?.chapter_list?.[startingChapter(course, chapter_id)]).length > 0;
  // Nothing else leads to a tab that is not listed.
  const isHidden = firstTab === Tab.questions || firstTab === Tab.topics;
  // A chosen tab wins over everything. Without one, slides in the starting chapter win over
  // `tabs_id`, unless it names questions or topics: `tabs_id` for the chapters still opens the
  // slides, `tabs_id` for the questions opens the questions.
  const tab = chosenTab ?? (startsWithSlides && !isHidden ? Tab.slides : firstTab);

  // Counts from the previous value, so two calls before the next render still add two.
  const reload = () => setVisit(count => count + 1);
  const openTab = (next: TabId) => {
    setTab(next);
    reload();
  };
  const pressTab = (next: TabId) => {
    // A second press on the open tab neither reloads nor scrolls.
    if (next === tab) return;
    if (next === Tab.chapters) scroll.seekChapter(highlighted);
    // Switching and scrolling sit in one function, so that `gate` holds back both or neither.
    const open = () => {
      openTab(next);
      scroll.startTab();
    };
    if (GATED.includes(next)) gate(open);
    else open();
  };
  // The step for the chapters tab stands for watching the video: it resumes the player and shows
  // the slides. The other steps open their tab, and unlike `pressTab` they go through `gate`
  // whether or not `GATED` lists them.
  const pressStep = (step: Step) => {
    if (step.tab !== Tab.chapters) {
      return gate(() => {
        openTab(step.tab);
        scroll.toSteps();
      });
    }
    player.current?.resume();
    // The video has been resumed by now, so a chapter without slides costs the learner just the
    // change of tab.
    if (!current?.desc_list?.length) return CONST.WToast('本讲暂无课件');
    setTab(Tab.slides);
    scroll.toSteps();
  };

  // Has to stay below the hooks, since React needs the same hooks in the same order on every
  // render.
  if (view.hasFailed) {
    return (
      <View style={styles.screen}>
        <LoadFailed text={view.refusal || undefined} onRetry={view.onRetry} />
        <BackArrow />
      </View>
    );
  }

  // Built once and put into one of two places below. 'head' measures the whole block with steps
  // and comments, 'title' the name's part alone.
  const title = course && (
    <View onLayout={scroll.measure('head')}>
      <View onLayout={scroll.measure('title')}>
        <CourseTitle
          course={course}
          playing={playing ? current?.name : undefined}
          besideArrow={!playing && (scroll.isPastCover || !course.img)}
        />
      </View>
      {playing && <LearningSteps course={course} chapter={current} tabs={tabs} onPress={pressStep} />}
      {playing && <ChapterComments course={course} chapterId={current!.id} />}
    </View>
  );
  const android = phone.os === 'android';
  const videoSize = isFullScreen ? window : { width: CONST.width, height: VIDEO_HEIGHT };
  // The least height of a tab's content, so that even a short tab can be scrolled until the strip
  // is pinned. With a height of 800, a status bar of 40 and a video of 225, it is 535 less the
  // scaled 78.
  const room = CONST.height - CONST.statusheight - OVER_TAB[playing ? 'video' : 'title'];

  // `stickyHeaderIndices` counts the children of the `ScrollView`, and 2 is the pinned block. The
  // two views before it must therefore stay even when they are empty. In full screen the page is
  // hidden, not unmounted, so its tabs keep their state.
  return (
    <View style={[styles.screen, android && styles.dark, { paddingTop: isFullScreen ? 0 : CONST.statusheight }]}>
      <StatusBar light={android} hidden={isFullScreen} />
      {!isFullScreen && <BackArrow />}
      {playing && (
        <View style={isFullScreen ? styles.fullScreen : videoSize}>
          <VodPlayer
            ref={player}
            {...playback.video}
            thumbnail={course?.img}
            autoplay
            hideControlsOnStart
            style={videoSize}
            onToggleFullScreen={on => {
              // Standing after the spread, this handler replaces the one from `playback.video` and
              // so has to call it itself.
              playback.video.onToggleFullScreen(on);
              if (on) scroll.toTop();
            }}
          />
        </View>
      )}
      <ScrollView
        ref={page}
        style={[styles.page, isFullScreen && styles.away]}
        stickyHeaderIndices={[2]}
        onScroll={scroll.onScroll}
        scrollEventThrottle={16}
        refreshControl={<RefreshControl refreshing={false} title="正在加载中..." onRefresh={reload} />}
      >
        <View>
          {!playing && course?.img ? <Image source={course.img} style={styles.cover} transition={200} /> : null}
        </View>
        <View>{playing && title}</View>
        <View style={styles.pinned}>
          {!playing && title}
          {course && <TabStrip tabs={tabs} current={tab} onPress={pressTab} />}
        </View>
        <View style={[styles.content, { minHeight: room }]}>
          <TabContent
            tab={tab}
            tabs={tabs}
            visit={visit}
            courseId={id}
            course={course}
            playback={playback}
            consultant={{ ewminfo, ewmbase64 }}
            onChapters={() => scroll.showChapter(highlighted)}
            onTab={pressTab}
            pageEnd={pageEnd}
          />
        </View>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  dark: { backgroundColor: colors.black },
  page: { backgroundColor: colors.ground },
  fullScreen: { position: 'absolute', inset: 0, zIndex: 10, backgroundColor: colors.black },
  away: { display: 'none' },
  cover: { width: CONST.width, height: COVER_HEIGHT, backgroundColor: colors.sand },
  pinned: { backgroundColor: colors.white },
  content: { paddingBottom: scaleSize(60) },
});
