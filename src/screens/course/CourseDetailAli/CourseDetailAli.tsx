import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View, type LayoutChangeEvent } from 'react-native';
import { Image } from 'expo-image';

import { goBack } from '@/services/navigation';
import { coreApi } from '@/services/endpoints';
import { gate, getFetch, isGuest, isOk } from '@/services/request';
import { onBackButton } from '@/platform/backButton';
import { phone } from '@/platform/os';
import { RefreshControl } from '@/platform/refreshControl';
import { useScreenSize } from '@/platform/screen';
import { StatusBar } from '@/platform/statusBar';
import { Consultant } from '@/shared/consultant/Consultant';
import { ConsultantCard } from '@/shared/consultant/ConsultantCard';
import { CONST, wxAllowed } from '@/base/CONST';
import { LoadFailed } from '@/ui/LoadFailed';
import { backButton } from '@/ui/NavBar';
import { VodPlayer, type PlayerHandle } from '@/shared/player/VodPlayer';
import { scaleSize } from '@/base/scale';
import { useConsultant } from '@/shared/consultant/useConsultant';
import { ChaptersTab } from './ChaptersTab';
import { CourseTitle } from './CourseTitle';
import { IntroductionTab } from './IntroductionTab';
import { LearningSteps, type Step } from './LearningSteps';
import { PracticeTab } from './PracticeTab';
import {
  GATED,
  practiceChapter,
  slidesOf,
  startingChapter,
  Tab,
  tabsOf,
  type CourseRecord,
  type TabId,
} from './records';
import { SlidesTab } from './SlidesTab';
import { TabStrip } from './TabStrip';
import { TestsTab } from './TestsTab';
import { usePlayback } from './usePlayback';

import type { ScreenProps } from '@/services/routeTypes';

const VIDEO_HEIGHT = 0.5625 * CONST.width;
const COVER_HEIGHT = scaleSize(440);
/** Scrolled so far, the title lies beside the back arrow. */
const TITLE_AT_TOP = COVER_HEIGHT - scaleSize(60);
/** What stays over a tab however far one scrolls: the video or the title, and the names of the tabs. */
const OVER_TAB = { video: VIDEO_HEIGHT + scaleSize(78), title: scaleSize(238) };
const CHAPTER_PITCH = scaleSize(116);
/** From this chapter on the list is longer than the page. */
const FAR = 5;

/** One course. Another one is another page: nothing of this one may be stored under it. */
const CourseDetailAli = (props: ScreenProps<'CourseDetailAli'>) => (
  <CoursePage key={String(props.route.params.id)} {...props} />
);

export default CourseDetailAli;

function useCourse({ id, cid }: { id: string | number; cid?: string | number }) {
  const [course, setCourse] = useState<CourseRecord>();
  const [failed, setFailed] = useState(false);
  const getInfo = async () => {
    setFailed(false);
    const fields = { id, cid: CONST.isNull(cid) ? '' : cid };
    const reply = await getFetch<CourseRecord>(coreApi.courseDetail, fields, () => CONST.WModal());
    if (isOk(reply) && reply?.data) setCourse(reply.data);
    else setFailed(true);
  };
  const open = useEffectEvent(getInfo);
  useEffect(() => void open(), []);
  return { course, failed, getInfo };
}

function CoursePage({ route }: ScreenProps<'CourseDetailAli'>) {
  const { id, cid, chapter_id, tabs_id } = route.params;
  const { course, failed, getInfo } = useCourse({ id, cid });
  const player = useRef<PlayerHandle>(null);
  const [chosenTab, setTab] = useState<TabId>();
  const playback = usePlayback({
    player,
    courseId: id,
    course,
    asked: chapter_id,
    onChapter: chapter => {
      if (!slidesOf(course, chapter).length) return;
      setTab(Tab.slides);
      startTab(playing ? heights.current.head : 0);
    },
  });
  const { ewminfo, ewmbase64, load } = useConsultant({ type: 'course' });
  // Lists load anew whenever their tab is opened or pulled down.
  const [visit, setVisit] = useState(0);
  const [advice, setAdvice] = useState({ isShow: false, isbuy: false });
  const page = useRef<ScrollView>(null);
  const heights = useRef({ title: 0, head: 0 });
  const scrolled = useRef(0);
  const seeksChapter = useRef(false);
  const [isPastCover, setPastCover] = useState(false);
  const window = useScreenSize();
  const { current, playing, isFullScreen, highlighted } = playback;
  const pause = () => player.current?.pause();

  const loadConsultant = useEffectEvent(() => void load());
  useEffect(() => loadConsultant(), []);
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
  // The introduction says that the course is on its way.
  const firstTab = ((course && Number(tabs_id)) || Tab.introduction) as TabId;
  const startsWithSlides = slidesOf(course, course?.chapter_list?.[startingChapter(course, chapter_id)]).length > 0;
  const tab = chosenTab ?? (startsWithSlides ? Tab.slides : firstTab);

  const scrollTo = (y: number, animated = true) => page.current?.scrollTo({ y, animated });

  /** A tab is read from its beginning, however far down the one before it was left. */
  const startTab = (top: number) => {
    if (scrolled.current > top) scrollTo(top, false);
  };

  const openTab = (next: TabId) => {
    setTab(next);
    startTab(playing ? heights.current.head : COVER_HEIGHT);
    setVisit(count => count + 1);
  };

  /** A guest stays where they are and signs in first. */
  const gated = async (action: () => void) => {
    if (await isGuest()) pause();
    gate(action);
  };

  const pressTab = (next: TabId) => {
    if (next === tab) return;
    seeksChapter.current = next === Tab.chapters && highlighted >= FAR;
    if (GATED.includes(next)) gated(() => openTab(next));
    else openTab(next);
  };

  /** The list is longer than the tab before it, so it must be there before the page can move so far. */
  const showCurrentChapter = () => {
    if (!seeksChapter.current) return;
    seeksChapter.current = false;
    scrollTo((playing ? heights.current.head : COVER_HEIGHT) + (highlighted - 2) * CHAPTER_PITCH);
  };

  const pressStep = (step: Step) => {
    if (step.tab !== Tab.chapters) {
      return gated(() => {
        openTab(step.tab);
        scrollTo(heights.current.title);
      });
    }
    player.current?.resume();
    if (!current?.desc_list?.length) return CONST.WToast('本讲暂无课件');
    setTab(Tab.slides);
    scrollTo(heights.current.title);
  };

  const backArrow = (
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
      <Image source={backButton.icon} style={styles.backIcon} />
    </Pressable>
  );
  if (failed) {
    return (
      <View style={styles.screen}>
        <LoadFailed onRetry={getInfo} />
        {backArrow}
      </View>
    );
  }

  const measure = (part: 'title' | 'head', event: LayoutChangeEvent) => {
    heights.current[part] = event.nativeEvent.layout.height;
  };

  const title = course && (
    <View onLayout={event => measure('head', event)}>
      <View onLayout={event => measure('title', event)}>
        <CourseTitle
          course={course}
          playing={playing ? current?.name : undefined}
          besideArrow={!playing && (isPastCover || !course.img)}
        />
      </View>
      {playing && <LearningSteps course={course} chapter={current} tabs={tabs} onPress={pressStep} />}
    </View>
  );
  const strip = course && <TabStrip tabs={tabs} current={tab} onPress={pressTab} />;
  const android = phone.os === 'android';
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
            onToggleFullScreen={on => {
              playback.video.onToggleFullScreen(on);
              if (on) scrollTo(0, false);
            }}
          />
        </View>
      )}
      <ScrollView
        ref={page}
        style={[styles.page, isFullScreen && styles.away]}
        stickyHeaderIndices={[2]}
        onScroll={({ nativeEvent }) => {
          scrolled.current = nativeEvent.contentOffset.y;
          setPastCover(scrolled.current > TITLE_AT_TOP);
        }}
        scrollEventThrottle={16}
        refreshControl={
          <RefreshControl refreshing={false} title="正在加载中..." onRefresh={() => setVisit(count => count + 1)} />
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
        <View
          style={[
            styles.content,
            { minHeight: CONST.height - CONST.statusheight - OVER_TAB[playing ? 'video' : 'title'] },
          ]}
        >
          {tab === Tab.introduction && <IntroductionTab pictures={course?.course_desc_list} onLeave={pause} />}
          {tab === Tab.chapters && (
            <ChaptersTab
              chapters={playback.chapters}
              highlighted={highlighted}
              onPress={playback.choose}
              onLayout={showCurrentChapter}
            />
          )}
          {tab === Tab.slides && <SlidesTab slides={slidesOf(course, current)} />}
          {tab === Tab.tests && course && (
            <TestsTab
              key={`${visit}-${current?.id}`}
              typeId={course.typeId}
              chapterId={current?.id}
              onLeave={pause}
              onLocked={isbuy => setAdvice({ isShow: true, isbuy })}
            />
          )}
          {tab === Tab.practice && course && (
            <PracticeTab key={`${visit}-${current?.id}`} chapterId={practiceChapter(course, current)} onLeave={pause} />
          )}
          {tab === Tab.booking && <ConsultantCard title="方式一" ewminfo={ewminfo} ewmbase64={ewmbase64} />}
        </View>
      </ScrollView>
      {!isFullScreen && backArrow}
      <Consultant
        {...advice}
        hide={() => setAdvice({ ...advice, isShow: false })}
        ewminfo={ewminfo}
        ewmbase64={ewmbase64}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#fff' },
  dark: { backgroundColor: '#000' },
  page: { backgroundColor: '#F8F6F1' },
  fullScreen: { position: 'absolute', inset: 0, zIndex: 10, backgroundColor: '#000' },
  away: { display: 'none' },
  cover: { width: CONST.width, height: COVER_HEIGHT, backgroundColor: '#EFEADD' },
  pinned: { backgroundColor: '#fff' },
  content: { paddingBottom: scaleSize(60) },
  back: {
    position: 'absolute',
    left: scaleSize(34),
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
