import { AppState, BackHandler } from 'react-native';
import * as SplashScreen from 'expo-splash-screen';

export const keepSplash = () => SplashScreen.preventAutoHideAsync().catch(() => {});
export const hideSplash = () => SplashScreen.hideAsync().catch(() => {});

export const exitApp = () => BackHandler.exitApp();

/** "active", "background" or "inactive". */
export const appState = (): string => AppState.currentState ?? 'active';

export function onAppState(changed: (state: string) => void): () => void {
  const subscription = AppState.addEventListener('change', changed);
  return () => subscription.remove();
}
