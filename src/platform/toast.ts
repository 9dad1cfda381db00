/*
 * Shows a text through `ToastAndroid`, briefly unless `long` is set.
 */
import { ToastAndroid } from 'react-native';

/** Android's own toast. */
export function systemToast(text: string, { long = false } = {}): void {
  ToastAndroid.show(text, long ? ToastAndroid.LONG : ToastAndroid.SHORT);
}
