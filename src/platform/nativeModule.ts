import { NativeEventEmitter, NativeModules } from 'react-native';

/** One of the app's own native modules, or nothing where the phone build lacks it. */
export function nativeModule<T extends object>(name: string): Partial<T> | undefined {
  return NativeModules[name] ?? undefined;
}

/** Listens to an event of such a module; yields the function that ends it. */
export function onNativeEvent(module: string, event: string, heard: (payload: any) => void): () => void {
  const emitter = new NativeEventEmitter(NativeModules[module]);
  const subscription = emitter.addListener(event, heard);
  return () => subscription.remove();
}
