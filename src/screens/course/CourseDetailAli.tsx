/*
 * Shows one course: the video on top while there is something to play, below it the title, a strip
 * of tabs and the content of the open tab. `useCourse` fetches the record, and `usePlayback` turns
 * it and the player's ref into the current chapter, the highlighted place and the props of the
 * video. Slides, tests and practice follow that chapter. Presses on the strip, on a learning step
 * or on a chapter choose the tab, and some of them pass through `gated` first.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Image } from 'expo-image';

import { goBack } from '@/app/navigation';
import { coreApi } from '@/net/endpoints';
import { gate, getFetch, isGuest, isOk } from '@/net/request';
import { onBackButton } from '@/platform/backButton';
import { phone } from '@/platform/os';
import { RefreshControl } from '@/platform/refreshControl';
import { useScreenSize } from '@/platform/screen';
import { StatusBar } from '@/platform/statusBar';
import { Consultant } from '@/ui/Consultant';
import { CONST, wxAllowed } from '@/ui/CONST';
import { LoadFailed } from '@/ui/PagedList';
import { VodPlayer, type PlayerHandle } from '@/ui/player/VodPlayer';
import { scaleSize } from '@/ui/scale';
import { BACK_ICON } from '@/ui/TitleRow';
import { useConsultant } from '@/ui/useConsultant';
import { BookingTab } from './BookingTab';
import { ChaptersTab } from './ChaptersTab';
import { CourseTitle } from './CourseTitle';
import { IntroductionTab } from './IntroductionTab';
import { LearningSteps, type Step } from './LearningSteps';
import { PracticeTab } from './PracticeTab';
import { GATED, isBought, startingChapter, Tab, tabsOf, type CourseRecord, type TabId } from './records';
import { SlidesTab } from './SlidesTab';
import { TabStrip } from './TabStrip';
import { TestsTab } from './TestsTab';
import { usePlayback } from './usePlayback';

import type { ScreenProps } from '@/app/routeTypes';

/**
 * Nine sixteenths of the width: a screen 400 wide gets a video 225 high.
 */
const VIDEO_HEIGHT = 0.5625 * CONST.width;
/**
 * The step from one chapter to the next in the list, used to work out how far to scroll. It has to
 * change along with the height and spacing of the rows.
 */
const CHAPTER_PITCH = scaleSize(116);
/** From this chapter on the list is longer than the page. */
const FAR = 5;

/** One course. Another one is another page: nothing of this one may be stored under it. */
const CourseDetailAli = (props: ScreenProps<'CourseDetailAli'>) => (
  <CoursePage key={String(props.route.params.id)} {...props} />
);

export default CourseDetailAli;

/**
 * Fetches the course and keeps either the record or the fact that it failed. `getInfo` serves the
 * opening and the retry alike.
 */
function useCourse({ id, cid }: { id: string | number; cid?: string | number }) {
  const [course, setCourse] = useState<CourseRecord>();
  const [failed, setFailed] = useState(false);
  const getInfo = async () => {
    // Cleared before asking, so a retry takes the failure notice away at once and shows the page,
    // still without a course, until the reply is there.
    setFailed(false);
    const fields = { id, cid: CONST.isNull(cid) ? '' : cid };
    const reply = await getFetch<CourseRecord>(coreApi.courseDetail, fields, () => CONST.WModal());
    // A reply that is fine but has no data counts as a failure too; otherwise the page would stay
    // empty without a way to retry.
    if (isOk(reply) && reply?.data) setCourse(reply.data);
    else setFailed(true);
  };
  const open = useEffectEvent(getInfo);
  // Runs once per mount. Another `id` mounts a new page through the key above, but a change of
  // `cid` alone asks for nothing.
  useEffect(() => void open(), []);
  return { course, failed, getInfo };
}

function CoursePage({ route }: ScreenProps<'CourseDetailAli'>) {
  const { id, cid, chapter_id, tabs_id } = route.params;
  const { course, failed, getInfo } = useCourse({ id, cid });
  const player = useRef<PlayerHandle>(null);
  const playback = usePlayback(player, id, course, chapter_id);
  const consultant = useConsultant({ type: 'course' });
  // Stays undefined until a tab is chosen. Till then the tab is worked out on each render, so it
  // can still change when the course arrives.
  const [chosenTab, setTab] = useState<TabId>();
  // Lists load anew whenever their tab is opened or pulled down.
  const [visit, setVisit] = useState(0);
  const [lockedTest, setLockedTest] = useState(false);
  const page = useRef<ScrollView>(null);
  // A ref, since it is read only when scrolling and a new measure needs no new render.
  const titleHeight = useRef(0);
  const window = useScreenSize();
  const { current, playing, isFullScreen, highlighted } = playback;
  // Does nothing while no player is mounted, so callers needn't check whether a video is shown.
  const pause = () => player.current?.pause();

  const loadConsultant = useEffectEvent(() => void consultant.load());
  useEffect(() => loadConsultant(), []);
  // Whatever `onBackButton` returns becomes the clean-up of the effect; on other systems nothing
  // is registered.
  useEffect(
    () =>
      phone.os === 'android'
        ? onBackButton(() => {
            goBack();
            return true;
          })
        : undefined,
    [],
  );

  const tabs = course ? tabsOf(course, current, wxAllowed()) : [];
  // A missing, zero or unreadable `tabs_id` leads to the introduction; "2" opens tab 2.
  const firstTab = (Number(tabs_id) || Tab.introduction) as TabId;
  const openingSlides = course && startsWithSlides(course, chapter_id);
  // The learner's choice comes first, then the slides of a bought course, and only then the tab
  // that the route asked for.
  const tab = chosenTab ?? (openingSlides ? Tab.slides : firstTab);

  // While a video plays, the title stands directly above the strip, so its height is the offset at
  // which the strip reaches the top. `below` goes on from there into the content.
  const scrollToContent = (below = 0) => page.current?.scrollTo({ y: titleHeight.current + below, animated: true });

  // The higher `visit` changes the keys of the tests and the practice, which mounts them anew and
  // makes them load again. A bare `setTab` leaves those keys alone.
  const openTab = (next: TabId) => {
    setTab(next);
    setVisit(count => count + 1);
  };

  /** A guest stays where they are and signs in first. */
  const gated = async (action: () => void) => {
    // This check only decides about the pause; `gate` gets the action in either case and rules on
    // whether it runs.
    if (await isGuest()) pause();
    gate(action);
  };

  const pressTab = (next: TabId) => {
    // A press on the open tab neither scrolls nor loads anew.
    if (next === tab) return;
    // Leaves two chapters in view above the highlighted one. With `highlighted` at 7 the page goes
    // 5 × 116 scaled units below the title; below 5 it stays where it is.
    if (next === Tab.chapters && highlighted >= FAR) scrollToContent((highlighted - 2) * CHAPTER_PITCH);
    if (GATED.includes(next)) gated(() => openTab(next));
    else openTab(next);
  };

  // `place` is an index into `playback.chapters`, not a chapter's id. The slides open only for a
  // bought course whose chosen chapter has some; otherwise the tab stays.
  const chooseChapter = (place: number) => {
    playback.choose(place);
    const slides = playback.chapters[place]?.desc_list;
    if (course && isBought(course) && slides?.length) setTab(Tab.slides);
  };

  // Steps to other tabs are gated, whether or not `GATED` lists the tab. The chapters step doesn't
  // open the chapters: it resumes the video and turns to the slides of the current one.
  const pressStep = (step: Step) => {
    if (step.tab !== Tab.chapters) {
      return gated(() => {
        openTab(step.tab);
        scrollToContent();
      });
    }
    // Comes before the look at the slides, so the video goes on even when there are none to show.
    player.current?.resume();
    if (!current?.desc_list?.length) return CONST.WToast('本讲暂无课件');
    setTab(Tab.slides);
    scrollToContent();
  };

  // Has to stay below the hooks, as React needs the same ones on every render.
  if (failed) return <LoadFailed onRetry={getInfo} />;

  // Has two places below. While a video plays it is a child of its own and scrolls away, leaving
  // only the strip pinned; without one it is pinned together with the strip. The wrappers stay
  // even when empty, because `stickyHeaderIndices` counts children and 2 must remain the pinned
  // one.
  const title = course && (
    <View
      onLayout={event => {
        titleHeight.current = event.nativeEvent.layout.height;
      }}
    >
      <CourseTitle course={course} playing={playing ? current?.name : undefined} />
      {playing && <LearningSteps course={course} chapter={current} tabs={tabs} onPress={pressStep} />}
    </View>
  );
  const strip = course && <TabStrip tabs={tabs} current={tab} onPress={pressTab} />;
  const android = phone.os === 'android';
  // In full screen the video takes the measured window. The page under it is hidden rather than
  // unmounted, so the open tab keeps its state.
  const videoSize = isFullScreen ? window : { width: CONST.width, height: VIDEO_HEIGHT };

  return (
    <View style={[styles.screen, android && styles.dark, { paddingTop: isFullScreen ? 0 : CONST.statusheight }]}>
      <StatusBar light={android} hidden={isFullScreen} />
      {playing && (
        <View style={isFullScreen ? styles.fullScreen : videoSize}>
          <VodPlayer
            ref={player}
            {...playback.video}
            thumbnail={course?.img}
            autoplay
            hideControlsOnStart
            style={videoSize}
          />
        </View>
      )}
      <ScrollView
        ref={page}
        style={[styles.page, isFullScreen && styles.away]}
        stickyHeaderIndices={[2]}
        refreshControl={
          <RefreshControl
            refreshing={false}
            title="正在加载中..."
            onRefresh={() => setVisit(count => count + 1)}
          />
        }
      >
        <View>
          {!playing && course?.img ? <Image source={course.img} style={styles.cover} transition={200} /> : null}
        </View>
        <View>{playing && title}</View>
        <View style={styles.pinned}>
          {!playing && title}
          {strip}
        </View>
        <View style={styles.content}>
          {tab === Tab.introduction && <IntroductionTab pictures={course?.course_desc_list} onLeave={pause} />}
          {tab === Tab.chapters && (
            <ChaptersTab chapters={playback.chapters} highlighted={highlighted} onPress={chooseChapter} />
          )}
          {tab === Tab.slides && <SlidesTab slides={current?.desc_list} />}
          {tab === Tab.tests && course && (
            <TestsTab
              key={`${visit}-${current?.id}`}
              typeId={course.typeId}
              chapterId={current?.id}
              onLeave={pause}
              onLocked={locked => {
                // Set along with the opening of the sheet, which gets it as `isbuy`.
                setLockedTest(locked);
                consultant.show();
              }}
            />
          )}
          {tab === Tab.practice && course && (
            <PracticeTab
              key={`${visit}-${current?.id}`}
              chapterId={current?.id ?? course.study_chapter_id ?? course.chapter_list?.[0]?.id}
              onLeave={pause}
            />
          )}
          {tab === Tab.booking && <BookingTab consultant={consultant} />}
        </View>
      </ScrollView>
      {!isFullScreen && (
        <Pressable
          style={[styles.back, { top: CONST.statusheight + scaleSize(10) }]}
          onPress={() => {
            pause();
            goBack();
          }}
          hitSlop={16}
          accessibilityRole="button"
          accessibilityLabel="返回"
        >
          <Image source={BACK_ICON} style={styles.backIcon} />
        </Pressable>
      )}
      <Consultant {...consultant.sheet} isbuy={lockedTest} />
    </View>
  );
}

/** A bought course opens on the slides of the chapter with which it starts. */
const startsWithSlides = (course: CourseRecord, asked?: string | number): boolean =>
  isBought(course) && !!course.chapter_list?.[startingChapter(course, asked)]?.desc_list?.length;

/**
 * `pinned` needs a background of its own, since the content scrolls through beneath it.
 * `fullScreen` lies above everything else here by its `zIndex` of 10.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#fff' },
  dark: { backgroundColor: '#000' },
  page: { backgroundColor: '#F8F6F1' },
  fullScreen: { position: 'absolute', inset: 0, zIndex: 10, backgroundColor: '#000' },
  away: { display: 'none' },
  cover: { width: CONST.width, height: scaleSize(440), backgroundColor: '#EFEADD' },
  pinned: { backgroundColor: '#fff' },
  content: { minHeight: scaleSize(900), paddingBottom: scaleSize(60) },
  back: {
    position: 'absolute',
    left: scaleSize(24),
    width: scaleSize(68),
    height: scaleSize(68),
    zIndex: 5,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleSize(34),
    backgroundColor: 'rgba(255,255,255,0.78)',
  },
  backIcon: { width: scaleSize(48), height: scaleSize(48) },
});
