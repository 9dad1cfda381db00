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
export function withPage<Row>(paging: Paging<Row>, rows: Row[], pageSize: number, firstMayGoOn = false): Paging<Row> {
  const first = paging.pageNo === 1;
  const dataArray = first ? rows : [...paging.dataArray, ...rows];
  const isLastPage = rows.length < pageSize && !(first && firstMayGoOn && rows.length > 0);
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

/** A page did not come. The first one leaves an error to press on; after a later one the foot stays as it is. */
export const withoutPage = <Row>(paging: Paging<Row>): Paging<Row> =>
  paging.pageNo === 1 ? { ...paging, isLoading: false, isRefreshing: false, error: true } : paging;

export const mayGoOn = (paging: Paging<unknown>): boolean =>
  paging.showFoot === 0 && !paging.isLastPage && !paging.isLoading && !paging.isRefreshing && !paging.error;
