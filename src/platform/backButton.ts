import { BackHandler } from 'react-native';

/** Hears the system's back button. The newest listener is asked first; answering true keeps the press. */
export function onBackButton(pressed: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', pressed);
  return () => subscription.remove();
}

/** On a phone the navigator hears the button by itself. */
export function onNavigatorBack(_pressed: () => boolean): () => void {
  return () => {};
}
