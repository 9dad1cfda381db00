import { useEffect, useEffectEvent, useRef, useState, type RefObject } from 'react';

import { coreApi } from '@/services/endpoints';
import { getFetch, isOk, postFetch } from '@/services/request';
import { alert } from '@/platform/alert';
import { CONST } from '@/base/CONST';
import { toVideoHost } from '@/base/mediaUrl';
import { isOne, same } from '@/base/text';
import { hasVideo, startingChapter, trialLimit, type ChapterRecord, type CourseRecord } from './records';
import { usePlaybackLog } from './usePlaybackLog';

import type { Id } from '@/services/routeTypes';
import type { PlayerHandle } from '@/shared/player/VodPlayer';

const REGION = 'cn-shanghai';
const NEAR_END = 5;
const RECORD_EVERY = 10;
const ALERT_DELAY = 200;
const SNAPSHOT_DELAY = 100;
const SAME_END = 2000;

type Moment = { currentTime: number; duration: number; seekableDuration: number };
type Credential = { vid: string; playAuth: string; regionId: string };

const vidOf = (chapter: ChapterRecord | undefined): string => String(chapter?.vid ?? '').trim();

/** The leave to play a cloud video. A refused one is asked for again when a chapter is chosen anew. */
function useCredential(chapter: ChapterRecord | undefined, choice: number) {
  const vid = vidOf(chapter);
  const chapterId = chapter?.id;
  const [credential, setCredential] = useState<Credential>();
  const [refused, setRefused] = useState<{ vid: string; choice: number }>();
  const isKnown = credential?.vid === vid;
  const isRefused = refused?.vid === vid && refused.choice === choice;
  const refuse = useEffectEvent(() => setRefused({ vid, choice }));
  useEffect(() => {
    if (!vid || isKnown || isRefused) return;
    let wanted = true;
    const ask = async () => {
      // The callback is there for the request's own error notes.
      const reply = await getFetch<{ playAuth?: string; regionId?: string }>(
        coreApi.getVideoPlayAuth,
        { chapterId },
        () => {},
      );
      if (!wanted) return;
      const { playAuth, regionId } = reply?.data ?? {};
      if (isOk(reply) && playAuth) return setCredential({ vid, playAuth, regionId: regionId || REGION });
      if (reply) CONST.WToast('获取阿里云视频播放凭证失败');
      refuse();
    };
    ask();
    return () => {
      wanted = false;
    };
  }, [vid, chapterId, isKnown, isRefused]);
  return isKnown ? credential : undefined;
}

type Options = {
  player: RefObject<PlayerHandle | null>;
  courseId: Id;
  course?: CourseRecord;
  /** The chapter with which to start. */
  asked?: Id;
  /** Another video was chosen, or follows by itself. */
  onChapter: (chapter: ChapterRecord) => void;
};

/**
 * Plays one chapter of a course at a time, tells the academy how far the learner got, and goes on
 * where they stopped.
 */
export function usePlayback({ player, courseId, course, asked, onChapter }: Options) {
  const chapters = course?.chapter_list ?? [];
  const first = course ? startingChapter(course, asked) : -1;
  // The highlighted chapter, and the one that is shown: one without a video takes no highlight.
  const [chosen, setChosen] = useState<{ highlighted: number; id: Id; count: number }>();
  const {
    highlighted,
    id: currentId,
    count,
  } = chosen ?? { highlighted: first, id: chapters[first]?.id ?? '', count: 0 };
  const [isFullScreen, setFullScreen] = useState(false);
  const current = chapters.find(chapter => same(chapter.id, currentId));
  const credential = useCredential(current, count);
  const url = current?.video_url ?? '';

  const log = usePlaybackLog({
    course_id: courseId,
    chapter_id: currentId,
    video_url: url,
    course_name: course?.name ?? '',
    chapter_name: current?.name ?? '',
  });

  const sent = useRef({ record: '', end: '', endTime: 0, alerting: false });
  // Until a chosen video is loaded, the player may still tell of the one before.
  const loaded = useRef({ is: false, position: 0 });
  const snapshot = useRef<{ chapterId: Id; currentTime: number; isPlaying: boolean }>(undefined);
  const timers = useRef(new Set<ReturnType<typeof setTimeout>>());
  const later = (time: number, step: () => void) => timers.current.add(setTimeout(step, time));
  useEffect(() => {
    const { current: all } = timers;
    return () => all.forEach(clearTimeout);
  }, []);

  const choose = (index: number) => {
    const chapter = chapters[index];
    if (!chapter) return;
    setChosen({ highlighted: hasVideo(chapter) ? index : highlighted, id: chapter.id, count: count + 1 });
    if (hasVideo(chapter)) onChapter(chapter);
  };

  const record = (is_finish: 0 | 1, duration: number) => ({
    course_id: courseId,
    chapter_id: currentId,
    is_finish,
    duration,
  });

  const stopTrial = () => {
    player.current?.pause();
    if (sent.current.alerting) return;
    sent.current.alerting = true;
    const again = () => {
      sent.current.alerting = false;
      player.current?.seek(0);
      player.current?.resume();
    };
    later(ALERT_DELAY, () =>
      alert('提示', `仅可试看${course?.try_play}分钟，请点击预约试学联系学习顾问`, [
        { text: '取消', onPress: again },
        { text: '确定', onPress: again },
      ]),
    );
  };

  const reportProgress = ({ currentTime, seekableDuration }: Moment) => {
    if (!loaded.current.is) return;
    loaded.current.position = currentTime;
    // A player that outlives the turn goes on; a later load must not bring it back.
    if (same(snapshot.current?.chapterId, currentId))
      Object.assign(snapshot.current!, player.current?.getPlaybackSnapshot());
    const limit = course && trialLimit(course);
    if (limit !== undefined && currentTime > limit) return stopTrial();
    const seconds = Math.round(currentTime);
    const key = `${currentId}_${seconds}`;
    if (seconds < RECORD_EVERY || seconds % RECORD_EVERY !== 0 || key === sent.current.record) return;
    sent.current.record = key;
    postFetch(coreApi.reportProgress, record(seekableDuration - currentTime <= NEAR_END ? 1 : 0, seconds));
  };

  const reportChapterCompletion = ({ duration, seekableDuration, currentTime }: Moment) => {
    const key = `${courseId}_${currentId}`;
    if (!currentId || (key === sent.current.end && Date.now() - sent.current.endTime < SAME_END)) return;
    Object.assign(sent.current, { end: key, endTime: Date.now() });
    const length = Math.max(Math.round(duration || seekableDuration || currentTime || 0), 0);
    // With a callback, whose login has run out hears of it here, between two chapters.
    postFetch(coreApi.reportProgress, record(1, length), () => {});
  };

  const goOn = () => {
    if (!isOne(course?.repeat_method)) return;
    const next = highlighted < chapters.length - 1 ? highlighted + 1 : 0;
    if (!hasVideo(chapters[next])) return;
    choose(next);
    player.current?.seek(0);
    // The same video again is no new one to the player.
    if (next === highlighted) player.current?.play();
  };

  /** Where the video goes on: after a turn of the phone, then where the learner stopped the last time. */
  const resume = () => {
    const turned = snapshot.current;
    if (turned && same(turned.chapterId, currentId)) {
      snapshot.current = undefined;
      later(SNAPSHOT_DELAY, () => {
        player.current?.seek(turned.currentTime);
        if (turned.isPlaying) player.current?.play();
        else player.current?.pause();
      });
      return;
    }
    const learned = Number(course?.study_learn_time) || 0;
    if (learned && same(currentId, course?.study_chapter_id)) player.current?.seek(learned);
    else player.current?.play();
  };

  const toggleFullScreen = (on: boolean) => {
    const playing = player.current?.getPlaybackSnapshot();
    snapshot.current = {
      chapterId: currentId,
      currentTime: Math.max(playing?.currentTime ?? 0, loaded.current.position),
      isPlaying: playing?.isPlaying ?? true,
    };
    setFullScreen(on);
  };

  return {
    chapters,
    highlighted,
    current,
    /** Whether there is a video to show; else the course's cover stands in its place. */
    playing: hasVideo(current),
    isFullScreen,
    choose,
    /** What the player gets. */
    video: {
      video: { uri: toVideoHost(url, 'label') },
      vid: vidOf(current),
      playAuth: credential?.playAuth ?? '',
      regionId: credential?.regionId ?? REGION,
      repeat: !isOne(course?.repeat_method),
      isFullScreen,
      onLoadStart: () => {
        loaded.current = { is: false, position: 0 };
        log.loadStart();
      },
      onBuffer: ({ isBuffering }: { isBuffering: boolean }) => log.buffer(isBuffering),
      onError: log.error,
      onLoad: ({ duration }: { duration: number }) => {
        loaded.current.is = true;
        log.load(duration);
        resume();
      },
      onProgress: reportProgress,
      onEnd: (end: Moment) => {
        if (!loaded.current.is) return;
        reportChapterCompletion(end);
        goOn();
      },
      onToggleFullScreen: toggleFullScreen,
    },
  };
}
