import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { getFetch, isOk, type ApiReply, type RequestParams } from './request';
import { CONST } from '@/base/CONST';
import { rowsLeftOut } from './reply';
import {
  isAtFirst,
  mayGoOn,
  nextPage,
  opening,
  refreshing,
  withoutPage,
  withoutRows,
  withPage,
  type Paging,
} from './paging';
import { changed, newRows, rowsBelow, withEdits, type Change } from './records';
import { useLatest } from './useLatest';
import { useReadAgain } from './useReadAgain';
import { isRecord, rowsOf, same } from '@/base/text';

export type PageRequest = { pageNo: number; pageSize: number };

type Options<Row> = {
  url: string;
  /** The request's fields, in their order: `page => ({ ...page, type: 1 })`. Without it the page's own two. */
  params?: (page: PageRequest) => RequestParams;
  /**
   * The rows of a page: `(data: { comments?: Comment[] }) => data.comments`. Without it `data.list`;
   * anything but a list counts as an empty page.
   */
  rows?(data: unknown, reply: ApiReply): Row[] | undefined;
  /** Makes a row ready for the screen. One that can't be read is left out alone. */
  toRow?(row: Row): Row;
  pageSize?: number;
  /**
   * What the list is of: a tab, or filters, `[type, order]`. Another value empties the list at once and starts
   * it anew, from its first row on.
   */
  of?: unknown;
  /** What tells one row from another; without it the row's `id`. */
  idOf?: (row: Row) => unknown;
  /** Waits with asking, for lists that are not there at first. */
  paused?: boolean;
  /** The old rows stay on screen until the first page arrives, of a refresh or of what the list is of now. */
  keepsRows?: boolean;
  /** Where the academy refuses the very first page, the list goes on waiting. Else, and without an answer, there is an error to press on. */
  waitsWhenRefused?: boolean;
  /** The first page never ends the list, however short it is. */
  firstMayGoOn?: boolean;
  /** Milliseconds between reaching the end and asking for more. */
  endDelay?: number;
  /** Hears every page that arrives, with what else its reply holds. */
  onPage?(data: unknown, pageNo: number): void;
};

/** For `idOf`, where rows have no id of their own: each is known by its place. */
export const byPlace = () => undefined;

const listOf = (data: unknown) => (data as { list?: never[] }).list;

/** So many pages without a single new row end a list: the academy may send the same one for ever. */
const MOST_IN_VAIN = 5;

/**
 * A list that the academy hands out page by page. It asks for the first page by itself; `view` goes
 * to `PagedList`, which draws it. Rows are changed by their id, wherever they stand by then.
 */
export function usePagedList<Row extends object>(options: Options<Row>) {
  const { pageSize = CONST.global.pagesize, paused = false } = options;
  const of: string | undefined = JSON.stringify(options.of);
  const idOf = options.idOf ?? ((row: Row) => (row as { id?: unknown }).id);
  const [paging, change, now] = useLatest<Paging<Row>>(opening);
  const [hasStarted, setHasStarted] = useState(false);
  const [movedUp, setMovedUp] = useState<{ from: number }>();
  // Replies to requests of an earlier run are dropped.
  const run = useRef(0);
  // Whoever waits for an earlier one sees what they have done with this one only.
  const newest = useRef<Promise<void>>(undefined);
  // What the list on screen is of; null once the screen has closed.
  const current = useRef<string | null | undefined>(null);

  // The rows of another tab must not be seen under this one, not even for a moment.
  const fitting = (state: Paging<Row>): Paging<Row> =>
    state.of === of || options.keepsRows ? state : { ...opening, of };
  const shown = fitting(paging);
  const latest = () => fitting(now());

  const readRows = (data: unknown, reply: ApiReply) => {
    const { rows = listOf, toRow = (row: Row) => row } = options;
    const sent = rowsOf(rows(data, reply));
    const page = sent.filter(isRecord).flatMap(row => {
      try {
        return [toRow(row as Row)];
      } catch (error) {
        console.log('A row could not be read', error);
        return [];
      }
    });
    if (sent.length > 0 && page.length === 0) throw new Error('no row of a page could be read');
    return { page, isShort: sent.length + rowsLeftOut(reply) < pageSize };
  };

  const ask = async (next: Paging<Row>, inVain = 0): Promise<void> => {
    change(next);
    const mine = run.current;
    const { url, params = (fields: PageRequest): RequestParams => fields } = options;
    const isFirst = isAtFirst(next);
    const pageNo = isFirst ? 1 : nextPage(next, pageSize);
    let read: ReturnType<typeof readRows> | undefined;
    let refusal: string | undefined;
    // In the callback, so that a page which can't be read counts as none.
    const reply = await getFetch(url, params({ pageNo, pageSize }), answer => {
      if (isOk(answer)) read = readRows(answer.data ?? {}, answer);
      else refusal = answer.message;
    });
    if (mine !== run.current) return newest.current;
    if (!reply || !read) {
      const waits = reply && !isOk(reply) && options.waitsWhenRefused && !hasStarted;
      return change(waits ? { ...opening, of } : withoutPage(now(), of, refusal));
    }
    // Rows that left the list meanwhile: nobody knows whether the page was counted with or without them.
    const gone = next.above - now().above;
    if (!isFirst && gone > 0) return goOn(inVain);
    const { page, isShort } = read;
    const { dataArray } = now();
    const added = isFirst ? withEdits(next.dataArray, dataArray, page, idOf) : newRows(dataArray, page, idOf);
    const below = isFirst && next.keepsBelow && !isShort ? rowsBelow(dataArray, added, idOf) : [];
    if (below.length > 0) {
      const all = [...added, ...below];
      // The rest has moved by as many rows as came and went.
      const place = now().above + all.length - dataArray.length;
      change(withPage({ ...now(), above: place }, all, now().isLastPage));
      return options.onPage?.(reply.data ?? {}, pageNo);
    }
    const above = isFirst ? pageSize - gone : pageNo * pageSize;
    const isVain = !isShort && added.length === 0;
    const isLast = isVain ? inVain === MOST_IN_VAIN : isShort && !(isFirst && options.firstMayGoOn && page.length > 0);
    change(withPage({ ...now(), of, above }, isFirst ? added : [...dataArray, ...added], isLast));
    setHasStarted(true);
    options.onPage?.(reply.data ?? {}, pageNo);
    // All of its rows were there already: they were pushed down by newer ones, or the rest begins further down. The
    // list has not grown, so nobody reaches its end.
    if (isVain && !isLast) await goOn(above > dataArray.length ? inVain + 1 : inVain);
  };
  const goOn = (inVain?: number) => ask({ ...now(), showFoot: 2 }, inVain);

  const start = (state: Paging<Row>, keepsRows = options.keepsRows, keepsPlace = false) => {
    run.current += 1;
    const { dataArray, isHidden, of: rowsAreOf, above, isLastPage } = latest();
    if (!dataArray.length || (!keepsRows && state === opening)) return (newest.current = ask({ ...state, of }));
    // Where the list goes on if this fails.
    const place = { above, isLastPage };
    const keepsBelow = keepsPlace && !isHidden && rowsAreOf === of;
    const rows = { dataArray, of: rowsAreOf, isHidden: isHidden || !keepsRows, keepsBelow };
    return (newest.current = ask({ ...refreshing, ...place, ...rows }));
  };

  const startAnew = useEffectEvent(() => {
    if (!paused) start(opening);
  });
  useEffect(() => {
    current.current = of;
    return () => {
      current.current = null;
    };
  }, [of]);
  useEffect(() => {
    startAnew();
    return () => {
      run.current += 1;
      newest.current = undefined;
    };
  }, [of, paused]);

  // A late answer to something done under another tab must not touch the list of this one.
  const isCurrent = () => current.current === of;
  const edit = (rows: (all: Row[]) => Row[]) => {
    if (isCurrent()) change({ ...latest(), dataArray: rows(latest().dataArray) });
  };
  const refresh = async ({ keepsRows = options.keepsRows } = {}) => {
    if (isCurrent() && !paused) await start(refreshing, keepsRows);
  };

  /** The end was reached while the first page was read anew. The list tells that only once. */
  const awaitsMore = useRef(false);
  const more = async () => {
    if (!isCurrent() || paused) return;
    const { isRefreshing, keepsBelow } = latest();
    if (mayGoOn(latest())) await goOn();
    else if (isRefreshing && keepsBelow) awaitsMore.current = true;
  };
  const update = async () => {
    if (!isCurrent() || paused) return;
    if (latest().showFoot === 2) awaitsMore.current = true;
    await start(refreshing, true, true);
    if (!awaitsMore.current) return;
    awaitsMore.current = false;
    await more();
  };
  const retryRest = useReadAgain({
    again: () => void update(),
    retry: () => {
      if (latest().error) void refresh();
    },
  });
  const onEndReached = () => {
    if (!options.endDelay) return void more();
    const mine = run.current;
    setTimeout(() => mine === run.current && more(), options.endDelay);
  };

  const rows = shown.isHidden ? opening.dataArray : shown.dataArray;
  return {
    rows,
    /** From the first page on, as by pulling the list down. `keepsRows` is for this time alone. */
    refresh,
    /** The first page anew, for who may stand further down and stays there: the rows below it remain. */
    update,
    /** The next page, if there may be one. */
    more,
    /** Changes fields of one row. */
    patch: (id: unknown, fields: Change<Row>) =>
      edit(all => all.map(row => (same(idOf(row), id) ? changed(row, fields) : row))),
    patchAll: (fields: Partial<Row>) => edit(all => all.map(row => changed(row, fields))),
    /** Any other change to the rows that are there. */
    change: edit,
    /** Takes out a row that has left the list at the academy's, too. Called by who pressed, it knows what was there then. */
    remove: (id: unknown) => {
      if (!isCurrent()) return;
      const before = latest();
      const from = before.dataArray.findIndex(row => same(idOf(row), id));
      const left = withoutRows(
        before,
        before.dataArray.filter(row => !same(idOf(row), id)),
        shown.above,
      );
      change(left);
      if (from >= 0) setMovedUp({ from });
      // Only the academy knows that nothing is left.
      if (left !== before && !left.dataArray.length && !left.isRefreshing && !paused) void start(opening);
    },
    /** What `PagedList` draws. */
    view: {
      dataArray: rows,
      of: shown.of,
      areOld: rows.length > 0 && shown.of !== of,
      movedUp,
      idOf,
      isLoading: shown.isLoading,
      hasStarted,
      isRefreshing: shown.isRefreshing,
      error: shown.error,
      refusal: shown.refusal,
      showFoot: shown.showFoot,
      onRefresh: () => {
        void refresh();
        retryRest();
      },
      onEndReached,
    },
  };
}
