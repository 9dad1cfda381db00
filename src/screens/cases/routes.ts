import type { Id, Routes } from '@/services/routeTypes';

/** Cases found by a keyword (1) or carrying a label (2). */
type Search = { content?: string; type?: 1 | 2 };

export type CasesParams = {
  YQSearch: { titId?: 1 } | undefined; // not read
  YASearchList: Search | undefined;
  YianLabelList: Search | undefined;
  /** The cases of one teaching assistant. */
  mytopiclist: { taid: Id };
  /** A new case (`askId` 0), or the answer to the case `askId`. */
  Publishtopic: { askId: Id; title?: string; refresh?: () => void };
  YaDetail: { id: Id };
};

export const casesRoutes: Routes<CasesParams> = {
  YQSearch: { screen: () => import('./YQSearch'), slide: true },
  YASearchList: { screen: () => import('./YASearchList'), slide: true },
  YianLabelList: { screen: () => import('./YianLabelList'), slide: true },
  mytopiclist: { screen: () => import('./mytopiclist') },
  Publishtopic: { screen: () => import('./Publishtopic') },
  YaDetail: { screen: () => import('./YaDetail/YaDetail'), slide: true },
};
