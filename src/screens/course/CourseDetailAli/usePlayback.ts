import { useEffect, useEffectEvent, useRef, useState, type RefObject } from 'react';
import { useIsFocused } from '@react-navigation/native';

import { coreApi } from '@/services/endpoints';
import { getFetch, isOk, postFetch } from '@/services/request';
import { ask } from '@/services/ask';
import { CONST } from '@/base/CONST';
import { toVideoHost } from '@/base/mediaUrl';
import { isOne, same } from '@/base/text';
import {
  hasVideo,
  isOver,
  resumeAt,
  startingChapter,
  trialLimit,
  type ChapterRecord,
  type CourseRecord,
} from './records';
import { usePlaybackLog } from './usePlaybackLog';

import type { Id } from '@/services/routeTypes';
import type { PlayerHandle } from '@/shared/player/VodPlayer';

const REGION = 'cn-shanghai';
const RECORD_EVERY = 10;
const ALERT_DELAY = 200;
const SAME_END = 2000;

type Moment = { currentTime: number; duration: number; seekableDuration: number };
type Credential = { vid: string; playAuth: string; regionId: string };

const vidOf = (chapter: ChapterRecord | undefined): string => String(chapter?.vid ?? '').trim();

const sourceOf = (chapter: ChapterRecord | undefined): string => `${vidOf(chapter)}\n${chapter?.video_url ?? ''}`;

/**
 * The leave to play a cloud video. A refused one is asked for again when a chapter is chosen anew, while
 * the video plays from its address.
 */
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
  return { credential: isKnown ? credential : undefined, isAwaited: !!vid && !isKnown && refused?.vid !== vid };
}

type Options = {
  player: RefObject<PlayerHandle | null>;
  courseId: Id;
  course?: CourseRecord;
  /** The chapter with which to start. */
  asked?: Id;
  /** Another video was chosen, or follows by itself. */
  onChapter: (chapter: ChapterRecord) => void;
  /** Whether the learner is where the end of the trial would send them. */
  isBooking: () => boolean;
};

/**
 * Plays one chapter of a course at a time, tells the academy how far the learner got, and goes on
 * where they stopped.
 */
export function usePlayback({ player, courseId, course, asked, onChapter, isBooking }: Options) {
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
  const { credential, isAwaited } = useCredential(current, count);
  const isCovered = !useIsFocused();
  const url = current?.video_url ?? '';

  const log = usePlaybackLog({
    course_id: courseId,
    chapter_id: currentId,
    video_url: url,
    course_name: course?.name ?? '',
    chapter_name: current?.name ?? '',
    isCovered,
  });

  const sent = useRef({ record: '', end: '', endTime: 0 });
  // Until a chosen video is loaded, the player may still tell of the one before.
  const isLoaded = useRef(false);
  const length = useRef(0);
  // Where the chapter is; it may have to be loaded again, when the phone is turned for instance.
  const place = useRef<{ chapterId: Id; seconds: number }>(undefined);
  const stopping = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(stopping.current), [isCovered]);

  /** The second at which a chapter begins, or goes on. */
  const enter = (chapterId: Id, duration: number): number => {
    const before = place.current;
    const isSame = before && same(before.chapterId, chapterId);
    const seconds = isSame ? before.seconds : course ? resumeAt(course, chapterId, duration) : 0;
    place.current = { chapterId, seconds };
    return seconds;
  };

  const choose = (index: number) => {
    const chapter = chapters[index];
    if (!chapter) return;
    // The same video again is no new one to the player, even if it is another chapter's.
    if (sourceOf(chapter) === sourceOf(current)) {
      if (isLoaded.current && !same(chapter.id, currentId)) player.current?.seek(enter(chapter.id, length.current));
      player.current?.play();
    }
    setChosen({ highlighted: hasVideo(chapter) ? index : highlighted, id: chapter.id, count: count + 1 });
    if (hasVideo(chapter)) onChapter(chapter);
  };

  const record = (is_finish: 0 | 1, duration: number) => ({
    course_id: courseId,
    chapter_id: currentId,
    is_finish,
    duration,
  });

  const stopTrial = (limit: number) => {
    player.current?.pause();
    // Where nothing may be watched, it would only be stopped again.
    const again = () => {
      player.current?.seek(0);
      if (limit > 0) player.current?.resume();
    };
    if (isBooking()) return player.current?.seek(0);
    clearTimeout(stopping.current);
    stopping.current = setTimeout(
      () =>
        ask('提示', `仅可试看${course?.try_play}分钟，请点击预约试学联系学习顾问`, [
          { text: '取消', onPress: again },
          { text: '确定', onPress: again },
        ]),
      ALERT_DELAY,
    );
  };

  const reportProgress = ({ currentTime, seekableDuration }: Moment) => {
    if (!isLoaded.current) return;
    place.current = { chapterId: currentId, seconds: currentTime };
    const limit = course && trialLimit(course);
    if (limit !== undefined && currentTime > limit) {
      // A player that was told to pause may still tell where it is.
      if (player.current?.getPlaybackSnapshot().isPlaying) stopTrial(limit);
      return;
    }
    const seconds = Math.round(currentTime);
    const key = `${currentId}_${seconds}`;
    if (seconds < RECORD_EVERY || seconds % RECORD_EVERY !== 0 || key === sent.current.record) return;
    sent.current.record = key;
    postFetch(coreApi.reportProgress, record(isOver(currentTime, seekableDuration) ? 1 : 0, seconds));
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
    if (!isOne(course?.repeat_method)) {
      player.current?.seek(0);
      return player.current?.play();
    }
    const next = highlighted < chapters.length - 1 ? highlighted + 1 : 0;
    if (!hasVideo(chapters[next])) return;
    player.current?.seek(0);
    choose(next);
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
      // Both at once: a player that gets the one after the other begins anew.
      video: { uri: isAwaited ? '' : toVideoHost(url, 'label') },
      vid: isAwaited ? '' : vidOf(current),
      playAuth: credential?.playAuth ?? '',
      regionId: credential?.regionId ?? REGION,
      isFullScreen,
      onLoadStart: () => {
        isLoaded.current = false;
        log.loadStart();
      },
      onBuffer: ({ isBuffering }: { isBuffering: boolean }) => log.buffer(isBuffering),
      onError: log.error,
      onLoad: ({ duration }: { duration: number }) => {
        isLoaded.current = true;
        length.current = duration;
        log.load(duration);
        const seconds = enter(currentId, duration);
        if (seconds > 0) player.current?.seek(seconds);
      },
      onProgress: reportProgress,
      onEnd: (end: Moment) => {
        if (!isLoaded.current) return;
        // Whoever drags a trial to the end has seen no more of it.
        const limit = course && trialLimit(course);
        if (limit !== undefined && end.currentTime > limit) return stopTrial(limit);
        place.current = undefined;
        reportChapterCompletion(end);
        goOn();
      },
      onToggleFullScreen: setFullScreen,
    },
  };
}
