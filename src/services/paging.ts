/** What the foot of a list says: 0 nothing, 1 that everything is there, 2 that more is on its way. */
export type Foot = 0 | 1 | 2;

export type Paging<Row> = {
  dataArray: Row[];
  /** What these rows are of. While another tab is on its way, it may still be the last one. */
  of?: string;
  /** The rows are out of sight while they are read anew. */
  isHidden: boolean;
  /** The page last asked for. */
  pageNo: number;
  /** Nothing has arrived yet. */
  isLoading: boolean;
  isRefreshing: boolean;
  error: boolean;
  showFoot: Foot;
  isLastPage: boolean;
};

export const opening: Paging<never> = {
  dataArray: [],
  isHidden: false,
  pageNo: 1,
  isLoading: true,
  isRefreshing: false,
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

/**
 * A page did not come. A later one may be asked for again. The first leaves the rows that are still on
 * screen, if they are what the list is `of`; else an error to press on.
 */
export function withoutPage<Row>(paging: Paging<Row>, of?: string): Paging<Row> {
  if (paging.pageNo > 1) return { ...paging, pageNo: paging.pageNo - 1, showFoot: 0 };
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
    // What follows the old rows is not known any more.
    isLastPage: stays,
  };
}

export const mayGoOn = (paging: Paging<unknown>): boolean =>
  paging.showFoot === 0 && !paging.isLastPage && !paging.isLoading && !paging.isRefreshing && !paging.error;
