/** What the foot of a list says: 0 nothing, 1 that everything is there, 2 that more is on its way. */
export type Foot = 0 | 1 | 2;

export type Paging<Row> = {
  dataArray: Row[];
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
  pageNo: 1,
  isLoading: true,
  isRefreshing: false,
  error: false,
  showFoot: 0,
  isLastPage: false,
};

/** A refresh keeps the list on screen while its first page is asked for anew. */
export const refreshing: Paging<never> = { ...opening, isLoading: false, isRefreshing: true };

/** A page arrived: a short one is the last, and an empty list has nothing to say at its foot. */
export function withPage<Row>(paging: Paging<Row>, rows: Row[], isShort: boolean, firstMayGoOn = false): Paging<Row> {
  const first = paging.pageNo === 1;
  const dataArray = first ? rows : [...paging.dataArray, ...rows];
  const isLastPage = isShort && !(first && firstMayGoOn && rows.length > 0);
  return {
    ...paging,
    dataArray,
    isLoading: false,
    isRefreshing: false,
    error: false,
    isLastPage,
    showFoot: isLastPage && dataArray.length > 0 ? 1 : 0,
  };
}

/**
 * A page did not come. The first one leaves an error to press on, or the rows that are still on screen,
 * unless they are an `other` list's; after a later one the foot stays as it is, or the page `mayCome` yet.
 */
export function withoutPage<Row>(paging: Paging<Row>, isOther = false, mayCome = false): Paging<Row> {
  if (paging.pageNo > 1) return mayCome ? { ...paging, pageNo: paging.pageNo - 1, showFoot: 0 } : paging;
  const dataArray = isOther ? [] : paging.dataArray;
  const stays = dataArray.length > 0;
  // What follows the old rows is not known any more.
  return { ...paging, dataArray, isLoading: false, isRefreshing: false, error: !stays, isLastPage: stays };
}

export const mayGoOn = (paging: Paging<unknown>): boolean =>
  paging.showFoot === 0 && !paging.isLastPage && !paging.isLoading && !paging.isRefreshing && !paging.error;
