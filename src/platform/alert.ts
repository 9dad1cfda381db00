import { Alert } from 'react-native';

export type AlertButton = { text: string; onPress?: () => void };

/** The system's dialog. It closes only through one of its buttons. */
export function alert(title: string, message?: string, buttons: AlertButton[] = [{ text: '确定' }]): void {
  Alert.alert(title, message, buttons, { cancelable: false });
}
