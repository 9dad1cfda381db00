import { useRef } from 'react';

import { wholeNumber } from '@/base/text';
import { mediaApi } from '@/services/endpoints';
import { isOk, postFetch } from '@/services/request';
import { useMarks } from './useMarks';

import type { Id } from '@/services/routeTypes';
import type { VideoPages } from './useVideoPages';

/** Of a like: the video itself, not what is said about it. */
const VIDEO = 1;

/** Milliseconds until a view that was not counted is told again. */
const NEXT_TRY = 5000;

/** What people do with a short video, and that they have seen it. */
export function useVideoActions({ change }: VideoPages) {
  const marks = useMarks(
    {
      like: (id, operation) => [mediaApi.likeBtn, { id, type: VIDEO, operation }],
      collect: (id, operation) => [mediaApi.collectBtn, { id, operation }],
    },
    change,
  );
  const counted = useRef(new Set<string>());

  /** Counts each video once while the screen is open. */
  const countView = async (id: Id) => {
    const name = String(id);
    if (!id || counted.current.has(name)) return;
    counted.current.add(name);
    // Without a callback: nobody is led to the login in the middle of a video.
    const reply = await postFetch<{ viewed?: Id }>(mediaApi.addViewedVideo, { id });
    if (isOk(reply)) change(id, ({ viewed }) => ({ viewed: reply.data?.viewed ?? wholeNumber(viewed) + 1 }));
    else setTimeout(() => counted.current.delete(name), NEXT_TRY);
  };

  return { ...marks, countView };
}
