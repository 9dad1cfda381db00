import { AppState, BackHandler } from 'react-native';
import * as SplashScreen from 'expo-splash-screen';

import { nativeModule } from './nativeModule';
import { phone } from './os';

export const keepSplash = () => SplashScreen.preventAutoHideAsync().catch(() => {});
export const hideSplash = () => SplashScreen.hideAsync().catch(() => {});

/** On an iPhone the system offers no way: only the phone build's own module ends the app there. */
export function exitApp(): void {
  if (phone.os === 'android') BackHandler.exitApp();
  else nativeModule<{ exit(): void }>('AppExit')?.exit?.();
}

/** "active", "background" or "inactive". */
export const appState = (): string => AppState.currentState ?? 'active';

export function onAppState(changed: (state: string) => void): () => void {
  const subscription = AppState.addEventListener('change', changed);
  return () => subscription.remove();
}
