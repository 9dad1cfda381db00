import { useEffect, useLayoutEffect, useRef } from 'react';

import { coreApi } from '@/services/endpoints';
import { postFetch } from '@/services/request';
import { deviceInfo } from '@/platform/device';
import { phone } from '@/platform/os';

import type { Id } from '@/services/routeTypes';

const SLOW = 10000;
const WINDOW = 60000;
const OFTEN = 3;

type Trouble = 'load_timeout' | 'slow_load' | 'play_error' | 'frequent_buffer';

export type Watched = {
  course_id: Id;
  chapter_id: Id;
  video_url: string;
  course_name: string;
  chapter_name: string;
  /** Nobody waits for it then. */
  isCovered?: boolean;
};

/** Tells the academy of videos that load badly, once for each kind of trouble and each video. */
export function usePlaybackLog(watched: Watched) {
  const latest = useRef(watched);
  // Before the player's own effects: it tells of a new video in one of them.
  useLayoutEffect(() => {
    latest.current = watched;
  });
  const log = useRef({
    key: '',
    start: 0,
    told: new Set<Trouble>(),
    stalls: [] as number[],
    timer: undefined as ReturnType<typeof setTimeout> | undefined,
  });
  useEffect(() => {
    const { current } = log;
    return () => clearTimeout(current.timer);
  }, []);

  const report = async (event_type: Trouble, detail: object) => {
    const { course_id, chapter_id, video_url, course_name, chapter_name, isCovered } = latest.current;
    // A video that the cloud knows by its id alone has no address to complain of.
    if (isCovered || !video_url || log.current.told.has(event_type)) return;
    log.current.told.add(event_type);
    const { model, brand, version } = await deviceInfo();
    await postFetch(coreApi.videoPlayLog, {
      course_id: course_id || 0,
      chapter_id: chapter_id || 0,
      event_type,
      video_url,
      course_name,
      chapter_name,
      platform: phone.os,
      model,
      brand,
      version,
      detail: JSON.stringify(detail),
    });
  };

  const cost = () => (log.current.start ? Date.now() - log.current.start : 0);

  return {
    loadStart() {
      const { course_id, chapter_id, video_url } = latest.current;
      const key = [course_id || 0, chapter_id || 0, video_url].join('_');
      if (key !== log.current.key) Object.assign(log.current, { key, told: new Set(), stalls: [] });
      log.current.start = Date.now();
      clearTimeout(log.current.timer);
      log.current.timer = setTimeout(() => report('load_timeout', { cost_ms: cost(), threshold_ms: SLOW }), SLOW);
    },
    load(duration: number) {
      clearTimeout(log.current.timer);
      const cost_ms = cost();
      // A player that recovers from an error later on loads again without a start.
      log.current.start = 0;
      if (cost_ms > SLOW) report('slow_load', { cost_ms, duration: duration || 0, threshold_ms: SLOW });
    },
    error(event: object | undefined) {
      clearTimeout(log.current.timer);
      report('play_error', { error: event ? JSON.stringify(event) : '' });
    },
    buffer(isBuffering: boolean) {
      if (!isBuffering) return;
      const now = Date.now();
      log.current.stalls = [...log.current.stalls.filter(time => now - time <= WINDOW), now];
      const count = log.current.stalls.length;
      if (count >= OFTEN) report('frequent_buffer', { count, window_ms: WINDOW });
    },
  };
}
