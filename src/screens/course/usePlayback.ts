/*
 * Keeps track of which chapter of a course is shown and produces the props that drive the player.
 * Choosing a chapter changes the state, from which address, cloud id and credential are derived;
 * the player's events then come back through `video` and lead to a resumed position, progress
 * reports, the trial's stop or the next chapter. What must not cause a render, such as keys
 * already sent, the last position and running timers, lives in refs.
 */
import { useEffect, useEffectEvent, useRef, useState, type RefObject } from 'react';

import { coreApi } from '@/net/endpoints';
import { getFetch, isOk, postFetch } from '@/net/request';
import { alert } from '@/platform/alert';
import { CONST } from '@/ui/CONST';
import { toVideoHost } from '@/ui/mediaUrl';
import { isOne, same } from '@/ui/text';
import { hasVideo, startingChapter, trialLimit, type ChapterRecord, type CourseRecord } from './records';
import { usePlaybackLog } from './usePlaybackLog';

import type { Id } from '@/app/routeTypes';
import type { PlayerHandle } from '@/ui/player/VodPlayer';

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
  const [credential, setCredential] = useState<Credential>();
  // A credential is tied to the cloud id it was issued for. As soon as another video is chosen
  // this turns false, so the old `playAuth` is not handed out with the new id.
  const known = credential?.vid === vid;
  const chapterId = chapter?.id;
  useEffect(() => {
    if (!vid || known) return;
    // Cleared when the effect runs again or the screen unmounts; a late answer then neither stores
    // its credential nor shows the toast.
    let wanted = true;
    getFetch<{ playAuth?: string; regionId?: string }>(coreApi.getVideoPlayAuth, { chapterId }, reply => {
      if (!wanted) return;
      const { playAuth, regionId } = reply.data ?? {};
      if (isOk(reply) && playAuth) setCredential({ vid, playAuth, regionId: regionId || REGION });
      else CONST.WToast('获取阿里云视频播放凭证失败');
    });
    return () => {
      wanted = false;
    };
  }, [vid, chapterId, known, choice]);
  return known ? credential : undefined;
}

/**
 * Plays one chapter of a course at a time, tells the academy how far the learner got, and goes on
 * where they stopped.
 */
export function usePlayback(
  player: RefObject<PlayerHandle | null>,
  courseId: Id,
  course: CourseRecord | undefined,
  asked: Id | undefined,
) {
  const chapters = course?.chapter_list ?? [];
  // The highlighted chapter, and the one that is shown: one without a video takes no highlight.
  const [highlighted, setHighlighted] = useState(-1);
  const [currentId, setCurrentId] = useState<Id>('');
  // Counts choices rather than chapters, so that choosing the same chapter again still changes a
  // dependency of the credential's effect and a refused request is repeated.
  const [choice, setChoice] = useState(0);
  const [finishedId, setFinishedId] = useState<Id>();
  const [isFullScreen, setFullScreen] = useState(false);
  const current = chapters.find(chapter => same(chapter.id, currentId));
  const credential = useCredential(current, choice);
  const url = current?.video_url ?? '';

  const log = usePlaybackLog({
    course_id: courseId,
    chapter_id: currentId,
    video_url: url,
    course_name: course?.name ?? '',
    chapter_name: current?.name ?? '',
  });

  const sent = useRef({ record: '', end: '', endTime: 0, alerting: false, position: 0 });
  const snapshot = useRef<{ chapterId: Id; currentTime: number; isPlaying: boolean }>(undefined);
  // Holds the delayed steps so that unmounting cancels them; otherwise an alert or a seek could
  // still come after the screen is gone.
  const timers = useRef(new Set<ReturnType<typeof setTimeout>>());
  const later = (time: number, step: () => void) => timers.current.add(setTimeout(step, time));
  useEffect(() => {
    const { current: all } = timers;
    return () => all.forEach(clearTimeout);
  }, []);

  // A chapter without a video becomes the current one but leaves the highlight where it was, and
  // `goOn` counts from the highlight. An index outside the list, such as -1, does nothing.
  const choose = (index: number) => {
    const chapter = chapters[index];
    if (!chapter) return;
    if (hasVideo(chapter)) setHighlighted(index);
    setCurrentId(chapter.id);
    setChoice(count => count + 1);
  };

  // An effect event, so it reads the latest `asked` without making it a dependency: only a new
  // `course` object starts the choice over.
  const start = useEffectEvent((loaded: CourseRecord) => choose(startingChapter(loaded, asked)));
  useEffect(() => {
    if (course) start(course);
  }, [course]);

  // Takes `currentId` from the render in which the event arrived, so a finished chapter is
  // reported under its own id even though `goOn` chooses another right after.
  const record = (is_finish: 0 | 1, duration: number) => ({
    course_id: courseId,
    chapter_id: currentId,
    is_finish,
    duration,
  });

  // Progress events may keep coming past the limit. Each one pauses the player again, but
  // `alerting` lets only the first open the dialog, until one of its buttons rewinds and resumes.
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
    sent.current.position = currentTime;
    const limit = course && trialLimit(course);
    if (limit !== undefined && currentTime > limit) return stopTrial();
    const atEnd = seekableDuration - currentTime <= NEAR_END;
    if (atEnd) setFinishedId(currentId);
    // Progress arrives at fractions of a second, so both 9.6 and 10.4 round to 10; the key lets
    // only the first of them through. Seconds 1 to 9 and those between the tens send nothing.
    const seconds = Math.round(currentTime);
    const key = `${currentId}_${seconds}`;
    if (seconds < RECORD_EVERY || seconds % RECORD_EVERY !== 0 || key === sent.current.record) return;
    sent.current.record = key;
    postFetch(coreApi.reportProgress, record(atEnd ? 1 : 0, seconds));
  };

  const reportChapterCompletion = ({ duration, seekableDuration, currentTime }: Moment) => {
    const key = `${courseId}_${currentId}`;
    // A second end of the same chapter within two seconds is dropped; a later one, after watching
    // it again, is reported.
    if (!currentId || (key === sent.current.end && Date.now() - sent.current.endTime < SAME_END)) return;
    Object.assign(sent.current, { end: key, endTime: Date.now() });
    const length = Math.max(Math.round(duration || seekableDuration || currentTime || 0), 0);
    // Marked as finished only once the server has accepted it, unlike in `reportProgress`, which
    // marks it locally within the last five seconds.
    postFetch(coreApi.reportProgress, record(1, length), reply => {
      if (isOk(reply)) setFinishedId(currentId);
    });
  };

  const goOn = () => {
    if (!isOne(course?.repeat_method)) return;
    // Wraps round: with three chapters, index 2 is followed by 0. A next chapter without a video
    // ends the sequence instead of being skipped.
    const next = highlighted < chapters.length - 1 ? highlighted + 1 : 0;
    if (!hasVideo(chapters[next])) return;
    choose(next);
    player.current?.seek(0);
  };

  /** Where the video goes on: after a turn of the phone, then where the learner stopped the last time. */
  const resume = () => {
    // The snapshot of a turned phone comes before the server's record, which may be older. It is
    // used up by the first load of its chapter, so later loads follow the course's record again.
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
    // A missing or non-numeric time becomes 0, and the chapter then simply plays.
    const learned = Number(course?.study_learn_time) || 0;
    if (learned && same(currentId, course?.study_chapter_id)) player.current?.seek(learned);
    else player.current?.play();
  };

  // The snapshot is taken before the state changes, so that a load caused by the switch finds it.
  // The larger of the two positions wins, which covers a player that reports none or has already
  // fallen back to 0.
  const toggleFullScreen = (on: boolean) => {
    const playing = player.current?.getPlaybackSnapshot();
    snapshot.current = {
      chapterId: currentId,
      currentTime: Math.max(playing?.currentTime ?? 0, sent.current.position),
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
    finishedId,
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
      onLoadStart: log.loadStart,
      onBuffer: ({ isBuffering }: { isBuffering: boolean }) => log.buffer(isBuffering),
      onError: log.error,
      onLoad: ({ duration }: { duration: number }) => {
        log.load(duration);
        resume();
      },
      onProgress: reportProgress,
      onEnd: (end: Moment) => {
        reportChapterCompletion(end);
        goOn();
      },
      onToggleFullScreen: toggleFullScreen,
    },
  };
}
