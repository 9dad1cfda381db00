import { navigationRef } from './navigation';

/** The key of the screen in front; nothing before the app has started. */
export const frontScreen = (): string | undefined =>
  navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined;

/** Calls whenever another screen may be in front. The call that it yields ends that. */
export const watchFrontScreen = (changed: () => void): (() => void) => navigationRef.addListener('state', changed);
