import type { Routes } from '@/services/routeTypes';

export type StartParams = {
  /** The guide of the first launch. */
  Welcom: undefined;
  /** An older start screen, which only the academy opens. */
  Load: undefined;
  NoNet: undefined;
};

export const startRoutes: Routes<StartParams> = {
  Welcom: { screen: () => import('./Welcom') },
  Load: { screen: () => import('./Load') },
  // Part of the first script: without a connection its code could not be fetched.
  NoNet: {},
};
