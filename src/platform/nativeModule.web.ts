import { standIn } from './standIns';

export function nativeModule<T extends object>(name: string): Partial<T> | undefined {
  return standIn(name) as Partial<T> | undefined;
}

/** `dispatchEvent(new CustomEvent('UmengNotificationOpened', { detail }))` plays the event from outside. */
export function onNativeEvent(_module: string, event: string, heard: (payload: any) => void): () => void {
  const listener = (native: Event) => heard((native as CustomEvent).detail);
  window.addEventListener(event, listener);
  return () => window.removeEventListener(event, listener);
}
