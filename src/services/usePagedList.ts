import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { getFetch, isOk, type ApiReply, type RequestParams } from './request';
import { CONST } from '@/base/CONST';
import { rowsLeftOut } from './reply';
import { mayGoOn, opening, refreshing, withoutPage, withPage, type Paging } from './paging';
import { changed, type Change } from './records';
import { same } from '@/base/text';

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
  pageSize?: number;
  /** What the list is of: a tab, or filters, `[type, order]`. Another value empties the list at once and starts it anew. */
  of?: unknown;
  /** What tells one row from another; without it the row's `id`. */
  idOf?: (row: Row) => unknown;
  /** Waits with asking, for lists that are not there at first. */
  paused?: boolean;
  /** The old rows stay on screen until the first page arrives, of a refresh or of what the list is of now. */
  keepsRows?: boolean;
  /** Where the academy refuses the very first page, the list goes on waiting. Else, and without an answer, there is an error to press on. */
  waitsWhenRefused?: boolean;
  /** A further page that did not come is asked for again when the end is reached anew; its foot must keep its height. */
  asksAgain?: boolean;
  /** The first page never ends the list, however short it is. */
  firstMayGoOn?: boolean;
  /** Milliseconds between reaching the end and asking for more. */
  endDelay?: number;
  /** Hears every page that arrives, with what else its reply holds. */
  onPage?(data: unknown, pageNo: number): void;
};

const listOf = (data: unknown) => (data as { list?: never[] }).list;

/**
 * A list that the academy hands out page by page. It asks for the first page by itself; `view` goes
 * to `PagedList`, which draws it. Rows are changed by their id, wherever they stand by then.
 */
export function usePagedList<Row extends object>(options: Options<Row>) {
  const { pageSize = CONST.global.pagesize, paused = false } = options;
  const of: string | undefined = JSON.stringify(options.of);
  const idOf = options.idOf ?? ((row: Row) => (row as { id?: unknown }).id);
  const [paging, setPaging] = useState<Paging<Row>>(opening);
  const [shownOf, setShownOf] = useState(of);
  const [hasStarted, setHasStarted] = useState(false);
  // Replies to requests of an earlier run are dropped.
  const run = useRef(0);
  // The newest state, also for two calls within one frame.
  const latest = useRef<Paging<Row>>(opening);
  // What the list on screen is of; null once the screen has closed.
  const current = useRef<string | null | undefined>(null);

  const change = (next: Paging<Row>) => {
    latest.current = next;
    setPaging(next);
  };

  /** `isOther` where the rows on screen are still those of another tab. */
  const ask = async (next: Paging<Row>, isOther = false) => {
    change(next);
    const mine = run.current;
    const { url, params = (fields: PageRequest): RequestParams => fields, rows = listOf } = options;
    let page: Row[] | undefined;
    // In the callback, so that a page which can't be read counts as none.
    const reply = await getFetch(url, params({ pageNo: next.pageNo, pageSize }), answer => {
      if (!isOk(answer)) return;
      const arrived = rows(answer.data ?? {}, answer);
      page = Array.isArray(arrived) ? arrived : [];
    });
    if (mine !== run.current) return;
    if (!reply || !page) {
      const waits = reply && options.waitsWhenRefused && !hasStarted;
      return change(waits ? opening : withoutPage(latest.current, isOther, options.asksAgain));
    }
    const isShort = page.length + rowsLeftOut(reply) < pageSize;
    change(withPage(latest.current, page, isShort, options.firstMayGoOn));
    setHasStarted(true);
    options.onPage?.(reply.data ?? {}, next.pageNo);
  };

  const start = (state: Paging<Row>, keepsRows = options.keepsRows, isOther = false) => {
    run.current += 1;
    const { dataArray } = latest.current;
    return ask(keepsRows && dataArray.length ? { ...refreshing, dataArray } : state, isOther);
  };

  const startAnew = useEffectEvent(() => {
    if (!paused) start(opening, options.keepsRows, true);
  });
  const leaveRows = useEffectEvent(() => {
    if (!options.keepsRows) latest.current = opening;
  });
  useEffect(() => {
    current.current = of;
    leaveRows();
    return () => {
      current.current = null;
    };
  }, [of]);
  useEffect(() => {
    startAnew();
    return () => {
      run.current += 1;
    };
  }, [of, paused]);

  // The rows of another tab must not be seen under this one, not even for a moment.
  if (shownOf !== of) {
    setShownOf(of);
    if (!options.keepsRows) setPaging(opening);
  }

  // A late answer to something done under another tab must not touch the list of this one.
  const isCurrent = () => current.current === of;
  const edit = (rows: (all: Row[]) => Row[]) => {
    if (isCurrent()) change({ ...latest.current, dataArray: rows(latest.current.dataArray) });
  };
  const refresh = async ({ keepsRows = options.keepsRows } = {}) => {
    if (isCurrent() && !paused) await start(refreshing, keepsRows);
  };

  const more = async () => {
    if (!isCurrent() || paused || !mayGoOn(latest.current)) return;
    await ask({ ...latest.current, pageNo: latest.current.pageNo + 1, showFoot: 2 });
  };
  const onEndReached = () => {
    if (!options.endDelay) return void more();
    const mine = run.current;
    setTimeout(() => mine === run.current && more(), options.endDelay);
  };

  return {
    rows: paging.dataArray,
    /** From the first page on, as by pulling the list down. `keepsRows` is for this time alone. */
    refresh,
    /** The next page, if there may be one. */
    more,
    /** Changes fields of one row. */
    patch: (id: unknown, fields: Change<Row>) =>
      edit(all => all.map(row => (same(idOf(row), id) ? changed(row, fields) : row))),
    patchAll: (fields: Partial<Row>) => edit(all => all.map(row => changed(row, fields))),
    /** Puts a row behind another; without a known id at the top. */
    insertAfter: (id: unknown, row: Row) =>
      edit(all => {
        const at = all.findIndex(each => same(idOf(each), id)) + 1;
        return [...all.slice(0, at), row, ...all.slice(at)];
      }),
    /** Any other change to the rows that are there. */
    change: edit,
    /** `ends` takes what is left for everything there is. */
    remove: (id: unknown, { ends = false } = {}) => {
      edit(all => all.filter(row => !same(idOf(row), id)));
      if (!isCurrent() || latest.current.isRefreshing) return;
      const left = latest.current.dataArray.length > 0;
      if (ends) {
        // A further page on its way would open the list again.
        run.current += 1;
        change({ ...latest.current, isLastPage: true, showFoot: left ? 1 : 0 });
      } else if (!left) {
        // What follows has moved up on the server; only a refresh finds it.
        change({ ...latest.current, isLastPage: true, showFoot: 0 });
      }
    },
    /** What `PagedList` draws. */
    view: {
      dataArray: paging.dataArray,
      idOf,
      isLoading: paging.isLoading,
      hasStarted,
      isRefreshing: paging.isRefreshing,
      error: paging.error,
      showFoot: paging.showFoot,
      onRefresh: () => void refresh(),
      onEndReached,
    },
  };
}
