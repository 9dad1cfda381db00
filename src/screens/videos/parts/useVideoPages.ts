import { useEffect, useEffectEvent, useRef } from 'react';

import { CONST } from '@/base/CONST';
import { plainRows, rowsOf, same } from '@/base/text';
import { mediaApi } from '@/services/endpoints';
import { emit, useAppEvent } from '@/services/events';
import { changed, type Change } from '@/services/records';
import { rowsLeftOut } from '@/services/reply';
import { getFetch, isOk } from '@/services/request';
import { useLatest } from '@/services/useLatest';
import { readShortVideo, type ShortVideo } from './records';

import type { Id } from '@/services/routeTypes';

/**
 * A video's place is counted from the first one that is shown, upwards below zero. It stays the same when a page comes
 * in front, so it is the row's key; a video may stand in two places.
 */
export type PlacedVideo = ShortVideo & { place: number };

/** Where a page is added. */
export type End = 'earlier' | 'later';

type Options = {
  /** The page of the list with which it begins. */
  page: number;
  /** The video that was chosen there. */
  id?: Id;
  /**
   * Begins with the first video of the page, whichever was chosen. That one is named with every request for page 2, not
   * only with the first of all.
   */
  beginsAtFirst?: boolean;
};

type Pages = {
  rows: PlacedVideo[];
  lowest: number;
  highest: number;
  /** There is no later page. */
  isFinished: boolean;
  hasFailed: boolean;
  isLoading: boolean;
};

/** The academy puts the video that somebody has chosen on this page. */
const PAGE_OF_CHOSEN = 2;

/** Short videos in the order of the academy's pages, which are added at both ends. */
export function useVideoPages({ page, id, beginsAtFirst = false }: Options) {
  const [state, setState, now] = useLatest<Pages>(() => ({
    rows: [],
    lowest: page,
    highest: page,
    isFinished: false,
    hasFailed: false,
    isLoading: true,
  }));
  const isOpen = useRef(true);
  const underWay = useRef<Partial<Record<End | 'first', Promise<void>>>>({});

  const read = async (end: End | 'first') => {
    const { lowest, highest } = now();
    const pageNo = end === 'earlier' ? lowest - 1 : end === 'later' ? highest + 1 : page;
    const names = pageNo === PAGE_OF_CHOSEN && Number(id) > 0 && (beginsAtFirst || end === 'first');
    const pageSize = CONST.global.pagesize;
    const reply = await getFetch<{ list?: object[] }>(
      mediaApi.indexVideoUrlList,
      { pageNo, pageSize, ...(names && { id }) },
      // Tells why the academy refuses.
      () => {},
    );
    if (!isOpen.current) return;
    if (!isOk(reply)) return setState({ ...now(), isLoading: false, hasFailed: now().rows.length === 0 });
    const sent = rowsOf(reply.data?.list);
    const { rows, ...reached } = now();
    setState({
      ...reached,
      rows: withPage(rows, plainRows(sent).map(readShortVideo), end === 'earlier', beginsAtFirst ? undefined : id),
      lowest: Math.min(reached.lowest, pageNo),
      highest: Math.max(reached.highest, pageNo),
      isFinished: reached.isFinished || sent.length + rowsLeftOut(reply) < pageSize,
      isLoading: false,
      hasFailed: false,
    });
  };
  /** One request at a time for each end: whoever asks meanwhile waits for the same page. */
  const load = (end: End | 'first') =>
    (underWay.current[end] ??= read(end).finally(() => {
      underWay.current[end] = undefined;
    }));

  const start = useEffectEvent(() => void load('first'));
  useEffect(() => {
    isOpen.current = true;
    start();
    return () => {
      isOpen.current = false;
    };
  }, []);
  const retry = () => {
    setState({ ...now(), isLoading: true, hasFailed: false });
    void load('first');
  };
  useAppEvent('signedInAgain', () => {
    if (now().hasFailed) retry();
  });

  const mayLoad = (end: End) => (end === 'earlier' ? now().lowest > 1 : !now().isFinished);
  return {
    ...state,
    retry,
    mayLoad,
    /** The next page at one end, if there may be one. Settles also where it does not come: then it can be asked for again. */
    more: async (end: End) => {
      if (now().rows.length > 0 && mayLoad(end)) await load(end);
    },
    at: (place: number) => now().rows.find(row => row.place === place),
    firstPlace: () => now().rows[0]?.place ?? 0,
    /** Changes a video wherever it stands. */
    change: (videoId: Id, fields: Change<ShortVideo>) => {
      const before = now().rows.find(row => same(row.id, videoId));
      setState({
        ...now(),
        rows: now().rows.map(row => (same(row.id, videoId) ? { ...row, ...changed<ShortVideo>(row, fields) } : row)),
      });
      if (before) emit('changeShortVideo', { id: videoId, ...newFigures(before, changed<ShortVideo>(before, fields)) });
    },
    /** The page on which the academy has this row, as far as can be told. */
    pageOf: ({ place }: PlacedVideo) => {
      const { rows, lowest } = now();
      const index = place - (rows[0]?.place ?? place);
      return Math.max(lowest - 1 + Math.ceil((index + 1) / CONST.global.pagesize), 1);
    },
  };
}

export type VideoPages = ReturnType<typeof useVideoPages>;

/** Those that lists show, too. */
const newFigures = (before: ShortVideo, after: ShortVideo) =>
  Object.fromEntries(
    (['viewed', 'likenums', 'commentnums'] as const)
      .filter(name => after[name] !== before[name])
      .map(name => [name, after[name]]),
  );

function withPage(rows: PlacedVideo[], page: ShortVideo[], isEarlier: boolean, chosen?: Id): PlacedVideo[] {
  const placed = (first: number) => page.map((video, index) => ({ ...video, place: first + index }));
  if (rows.length === 0)
    return placed(
      -Math.max(
        page.findIndex(video => same(video.id, chosen)),
        0,
      ),
    );
  return isEarlier ? [...placed(rows[0].place - page.length), ...rows] : [...rows, ...placed(rows.at(-1)!.place + 1)];
}
