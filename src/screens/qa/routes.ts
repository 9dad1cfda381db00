import type { Id, LoadScreen, Routes } from '@/services/routeTypes';

export type QaParams = {
  QDetail: { id: Id };
  /** A question of the older, paid kind. */
  QOldDetail: { id: Id; name?: string };
  QSearch: { titId?: 1 } | undefined; // not read
  /** Questions found by a keyword (1) or carrying a label (2). */
  SearchList: { content?: string; type?: 1 | 2 } | undefined;
  /** Those who answer, with their prices. */
  talist: undefined;
};

export const qaRoutes: Routes<QaParams> = {
  QDetail: {},
  QOldDetail: {},
  QSearch: { slide: true },
  SearchList: { slide: true },
  talist: {},
};

export const qaTabs: { Queans?: LoadScreen } = {};
