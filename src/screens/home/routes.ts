/*
 * Loads the landing tab's screen only when its loader is called.
 */
import type { LoadScreen } from '@/services/routeTypes';

export const landingTabs: { Index: LoadScreen } = { Index: () => import('./Index/Index') };
