/*
 * Plays an app's life in a page: a visible tab counts as active, a hidden one as background, and
 * the splash calls do nothing.
 */
import { called } from './standIns';

export const keepSplash = async () => {};
export const hideSplash = async () => {};

/** Leaves what a person sees after closing an app: nothing of it. */
export function exitApp(): void {
  called('AppExit', 'exit', []);
  document.body.innerHTML = '<p class="app-closed">应用已退出，刷新页面可重新打开</p>';
}

export const appState = (): string => (document.visibilityState === 'visible' ? 'active' : 'background');

export function onAppState(changed: (state: string) => void): () => void {
  // The event itself carries no state, so it is read afresh each time.
  const listener = () => changed(appState());
  document.addEventListener('visibilitychange', listener);
  return () => document.removeEventListener('visibilitychange', listener);
}
