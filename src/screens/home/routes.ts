import type { LoadScreen } from '@/app/routeTypes';

export const landingTabs: { Index?: LoadScreen } = { Index: () => import('./Index') };
