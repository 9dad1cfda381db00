import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { getFetch, isOk, type ApiReply, type RequestParams } from './request';
import { CONST } from '@/base/CONST';
import { mayGoOn, opening, refreshing, withoutPage, withPage, type Paging } from './paging';
import { same } from '@/base/text';

export type PageRequest = { pageNo: number; pageSize: number };

type Options<Row> = {
  url: string;
  /** The request's fields, in their order: `page => ({ ...page, type: 1 })`. Without it the page's own two. */
  params?: (page: PageRequest) => RequestParams;
  /** The rows of a reply. Without it `data.list`; anything but a list counts as an empty page. */
  rows?: (data: any, reply: ApiReply) => Row[] | undefined;
  pageSize?: number;
  /** What the list is of: a tab, or filters, `[type, order]`. Another value empties the list at once and starts it anew. */
  of?: unknown;
  /** What tells one row from another; without it the row's `id`. */
  idOf?: (row: Row) => unknown;
  /** Waits with asking, for lists that are not there at first. */
  paused?: boolean;
  /** The first page never ends the list, however short it is. */
  firstMayGoOn?: boolean;
  /** Milliseconds between reaching the end and asking for more. */
  endDelay?: number;
  /** Hears every page that arrives, with what else its reply holds. */
  onPage?: (data: any, pageNo: number) => void;
};

/**
 * A list that the academy hands out page by page. It asks for the first page by itself; `view` goes
 * to `PagedList`, which draws it. Rows are changed by their id, wherever they stand by then.
 */
export function usePagedList<Row extends object = any>(options: Options<Row>) {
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

  const ask = async (next: Paging<Row>) => {
    change(next);
    const mine = run.current;
    const page = { pageNo: next.pageNo, pageSize };
    const { url, params = (fields: PageRequest): RequestParams => fields, rows = data => data?.list } = options;
    // The callback is there for the request's own error notes.
    const reply = await getFetch(url, params(page), () => {});
    if (mine !== run.current) return;
    if (!isOk(reply)) return change(withoutPage(latest.current));
    const arrived = rows(reply!.data, reply!);
    change(withPage(latest.current, Array.isArray(arrived) ? arrived : [], pageSize, options.firstMayGoOn));
    setHasStarted(true);
    options.onPage?.(reply!.data, next.pageNo);
  };

  const start = (from: Paging<Row>) => {
    run.current += 1;
    return ask(from);
  };

  const startAnew = useEffectEvent(() => {
    if (!paused) start(opening);
  });
  useEffect(() => {
    current.current = of;
    latest.current = opening;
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
    setPaging(opening);
  }

  // A late answer to something done under another tab must not touch the list of this one.
  const isCurrent = () => current.current === of;
  const edit = (rows: (all: Row[]) => Row[]) => {
    if (isCurrent()) change({ ...latest.current, dataArray: rows(latest.current.dataArray) });
  };
  const refresh = async () => {
    if (isCurrent() && !paused) await start(refreshing);
  };

  const more = () => {
    if (!isCurrent() || paused || !mayGoOn(latest.current)) return;
    ask({ ...latest.current, pageNo: latest.current.pageNo + 1, showFoot: 2 });
  };
  const onEndReached = () => {
    if (!options.endDelay) return more();
    const mine = run.current;
    setTimeout(() => mine === run.current && more(), options.endDelay);
  };

  return {
    rows: paging.dataArray,
    /** From the first page on, as by pulling the list down. */
    refresh,
    more,
    /** Changes fields of one row. */
    patch: (id: unknown, fields: Partial<Row> | ((row: Row) => Partial<Row>)) =>
      edit(all =>
        all.map(row =>
          same(idOf(row), id) ? { ...row, ...(typeof fields === 'function' ? fields(row) : fields) } : row,
        ),
      ),
    patchAll: (fields: Partial<Row>) => edit(all => all.map(row => ({ ...row, ...fields }))),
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
        change({ ...latest.current, showFoot: 0 });
      }
    },
    /** Puts a row behind another; without a known id at the top. */
    insertAfter: (id: unknown, row: Row) =>
      edit(all => {
        const at = all.findIndex(each => same(idOf(each), id)) + 1;
        return [...all.slice(0, at), row, ...all.slice(at)];
      }),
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
