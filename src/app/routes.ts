import { accountRoutes, accountTabs, type AccountParams } from '@/screens/account/routes';
import { aiRoutes, type AiParams } from '@/screens/ai/routes';
import { campsRoutes, type CampsParams } from '@/screens/camps/routes';
import { casesRoutes, type CasesParams } from '@/screens/cases/routes';
import { catalogueRoutes, type CatalogueParams } from '@/screens/catalogue/routes';
import { circlesRoutes, circlesTabs, type CirclesParams } from '@/screens/circles/routes';
import { clockInRoutes, clockInTabs, type ClockInParams } from '@/screens/clock-in/routes';
import { courseRoutes, type CourseParams } from '@/screens/course/routes';
import { landingTabs } from '@/screens/home/routes';
import { mallRoutes, type MallParams } from '@/screens/mall/routes';
import { qaRoutes, qaTabs, type QaParams } from '@/screens/qa/routes';
import { startRoutes, type StartParams } from '@/screens/start/routes';
import { videosRoutes, type VideosParams } from '@/screens/videos/routes';
import { webRoutes, type WebParams } from '@/screens/web/routes';

import type { Id, LoadScreen, Route, Routes, TabParams } from '@/services/routeTypes';

type OwnParams = {
  /** The five main tabs. */
  Home: undefined;
  /** Punching in and the rankings, as tabs. */
  Clock: undefined;
};

type StackParams = OwnParams &
  AccountParams &
  AiParams &
  CampsParams &
  CasesParams &
  CatalogueParams &
  CirclesParams &
  ClockInParams &
  CourseParams &
  MallParams &
  QaParams &
  StartParams &
  VideosParams &
  WebParams;

type TabRoutes = {
  Index: TabParams;
  /** `tname` is a part of a sub-tab's name; that sub-tab is chosen while `flag` is 1. */
  Queans: TabParams<{ tname?: string; flag?: Id }>;
  /** `type` is the tab shown when the screen is first built. */
  Teacher: TabParams<{ type?: Id }>;
  topicitem2: TabParams;
  Me: TabParams;
  ClockIndex: TabParams;
  ClockRanking: TabParams;
};

/** Every name that can be opened, with what its screen takes. */
export type RouteParams = StackParams & TabRoutes;
export type TabName = keyof TabRoutes;

declare global {
  // The navigation library's own place for them: code that opens screens knows them without an import.
  namespace ReactNavigation {
    interface RootParamList extends RouteParams {}
  }
}

/** The stack's screens. Names are exact, and the academy uses them too. */
export const routes: Routes<StackParams> = {
  // Part of the first script, so the navigator names its screen itself.
  Home: { of: [] },
  Clock: { screen: () => import('./ClockTabs'), of: [] },
  ...accountRoutes,
  ...aiRoutes,
  ...campsRoutes,
  ...casesRoutes,
  ...catalogueRoutes,
  ...circlesRoutes,
  ...clockInRoutes,
  ...courseRoutes,
  ...mallRoutes,
  ...qaRoutes,
  ...startRoutes,
  ...videosRoutes,
  ...webRoutes,
};

/** What the table says of a name, which may come from the academy. */
export const routeOf = (name: string): Route | undefined => (routes as Record<string, Route | undefined>)[name];

export const tabScreens: Record<TabName, LoadScreen> = {
  ...landingTabs,
  ...qaTabs,
  ...circlesTabs,
  ...accountTabs,
  ...clockInTabs,
};

type Tab = { name: TabName; label: string };

export const homeTabs: Tab[] = [
  { name: 'Index', label: '首页' },
  { name: 'Queans', label: '岚舟问答' },
  { name: 'Teacher', label: '岚舟圈' },
  { name: 'topicitem2', label: '学友圈' },
  { name: 'Me', label: '我的' },
];

export const clockTabs: Tab[] = [
  { name: 'ClockIndex', label: '打卡' },
  { name: 'ClockRanking', label: '排名' },
];
