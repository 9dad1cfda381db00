/** What the foot of a list says: 0 nothing, 1 that everything is there, 2 that more is on its way. */
export type Foot = 0 | 1 | 2;

export type Paging<Row> = {
  dataArray: Row[];
  /** What these rows are of. While another tab is on its way, it may still be the last one. */
  of?: string;
  /** The rows are out of sight while they are read anew. */
  isHidden: boolean;
  /** So many rows lie above the place where the rest begins, as the academy counts them. */
  above: number;
  /** Nothing has arrived yet. */
  isLoading: boolean;
  isRefreshing: boolean;
  /** The first page is read anew for somebody who stands further down: what is below it stays. */
  keepsBelow: boolean;
  error: boolean;
  /** Why the academy would not hand it out, in its own words. */
  refusal?: string;
  showFoot: Foot;
  isLastPage: boolean;
};

export const opening: Paging<never> = {
  dataArray: [],
  isHidden: false,
  above: 0,
  isLoading: true,
  isRefreshing: false,
  keepsBelow: false,
  error: false,
  showFoot: 0,
  isLastPage: false,
};

/** A refresh keeps the list on screen while its first page is asked for anew. */
export const refreshing: Paging<never> = { ...opening, isLoading: false, isRefreshing: true };

/** A page has arrived, and these are all rows by now. An empty list has nothing to say at its foot. */
export const withPage = <Row>(paging: Paging<Row>, dataArray: Row[], isLastPage: boolean): Paging<Row> => ({
  ...paging,
  dataArray,
  isHidden: false,
  isLoading: false,
  isRefreshing: false,
  error: false,
  isLastPage,
  showFoot: isLastPage && dataArray.length > 0 ? 1 : 0,
});

/** Whether the page that is on its way is the list's first, and not one to go on with. */
export const isAtFirst = ({ isLoading, isRefreshing }: Paging<unknown>): boolean => isLoading || isRefreshing;

/** The page on which the rest begins. Its first rows may be there already. */
export const nextPage = ({ above }: Paging<unknown>, pageSize: number): number =>
  Math.max(Math.floor(above / pageSize), 0) + 1;

/**
 * A page did not come. The rows that are on screen stay, if they are what the list is `of`, and it can go on
 * where it was; else there is an error to press on.
 */
export function withoutPage<Row>(paging: Paging<Row>, of?: string, refusal?: string): Paging<Row> {
  const dataArray = paging.isHidden || paging.of !== of ? [] : paging.dataArray;
  const stays = dataArray.length > 0;
  return {
    ...paging,
    of,
    dataArray,
    isHidden: false,
    isLoading: false,
    isRefreshing: false,
    error: !stays,
    refusal,
    showFoot: stays && paging.isLastPage ? 1 : 0,
  };
}

/**
 * Rows have left the list, also at the academy's, where the rest has moved up. `aboveThen` is `above` when the
 * person pressed: what was asked for since may have been counted with or without them, so it is asked for again.
 */
export function withoutRows<Row>(paging: Paging<Row>, dataArray: Row[], aboveThen: number): Paging<Row> {
  const gone = paging.dataArray.length - dataArray.length;
  if (gone === 0) return paging;
  const isLastPage = paging.isLastPage && paging.above <= aboveThen;
  return {
    ...paging,
    dataArray,
    above: Math.min(paging.above, aboveThen) - gone,
    isLastPage,
    showFoot: paging.showFoot === 1 && !isLastPage ? 0 : paging.showFoot,
  };
}

export const mayGoOn = (paging: Paging<unknown>): boolean =>
  paging.showFoot === 0 && !paging.isLastPage && !paging.isLoading && !paging.isRefreshing && !paging.error;
