import { Alert } from 'react-native';

export type AlertButton = { text: string; onPress?: () => void };

/**
 * The system's dialog. It closes only through one of its buttons; the call that it yields takes it away where
 * that can be done, which is in a browser.
 */
export function openAlert(title: string, message?: string, buttons: AlertButton[] = [{ text: '确定' }]): () => void {
  Alert.alert(title, message, buttons, { cancelable: false });
  return () => {};
}

export const alert = (...said: Parameters<typeof openAlert>): void => void openAlert(...said);
