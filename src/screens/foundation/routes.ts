import type { Id, Routes } from '@/app/routeTypes';

export type FoundationParams = {
  /** The five main tabs. */
  Home: undefined;
  /** Punching in and the rankings, as tabs. */
  Clock: undefined;
  /** The guide of the first launch. */
  Welcom: undefined;
  /** An older start screen, which only the academy opens. */
  Load: undefined;
  /** A web page that can talk to the app. */
  ws: { url: string; name?: string };
  /** A web page that can share itself and nothing else. */
  WsIndex: { url: string; name?: string };
  NoNet: undefined;
  /** Without an address it shows the one stored on the device as `file_address`. */
  Pdf: { fileAddress?: string; name?: string } | undefined;
  /** A sample clip with its controls. */
  Divideo: undefined;
  /** Giving up the account. `step` and `xtime` are the page's own. */
  Logout: { phone?: Id; step?: Id; xtime?: Id } | undefined;
};

export const foundationRoutes: Routes<FoundationParams> = {
  // Part of the first script, so the navigator names its screen itself.
  Home: {},
  Clock: { screen: () => import('@/app/ClockTabs') },
  Welcom: { screen: () => import('./Welcom') },
  Load: { screen: () => import('./Load') },
  ws: { screen: () => import('./ws'), header: 'shared', slide: true },
  WsIndex: { screen: () => import('./WsIndex'), header: 'shared', slide: true },
  NoNet: { screen: () => import('./NoNet') },
  Pdf: { screen: () => import('./Pdf'), header: 'shared', slide: true },
  Divideo: { screen: () => import('./Divideo') },
  Logout: { screen: () => import('./Logout') },
};
