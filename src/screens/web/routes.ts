import type { Id, Routes } from '@/services/routeTypes';

export type WebParams = {
  /** A web page that can talk to the app. */
  ws: { url: string; name?: string };
  /** A web page that can share itself and nothing else. */
  WsIndex: { url: string; name?: string };
  /** Without an address it shows the one stored on the device as `file_address`. */
  Pdf: { fileAddress?: string; name?: string } | undefined;
  /** A sample clip with its controls. */
  Divideo: undefined;
  /** Giving up the account. `step` and `xtime` are the page's own. */
  Logout: { phone?: Id; step?: Id; xtime?: Id } | undefined;
};

export const webRoutes: Routes<WebParams> = {
  ws: { screen: () => import('./ws'), header: 'shared', slide: true },
  WsIndex: { screen: () => import('./WsIndex'), header: 'shared', slide: true },
  Pdf: { screen: () => import('./Pdf/Pdf'), header: 'shared', slide: true },
  Divideo: { screen: () => import('./Divideo') },
  Logout: { screen: () => import('./Logout') },
};
