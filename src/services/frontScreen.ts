import { createNavigationContainerRef } from '@react-navigation/native';

import type { RouteParams } from './routeTypes';

/** The navigator, also for code outside of screens. Nothing happens before the app has started. */
export const navigationRef = createNavigationContainerRef<RouteParams>();

/** The key of the screen in front; nothing before the app has started. */
export const frontScreen = (): string | undefined =>
  navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined;

/** Calls whenever another screen may be in front. The call that it yields ends that. */
export const watchFrontScreen = (changed: () => void): (() => void) => navigationRef.addListener('state', changed);
