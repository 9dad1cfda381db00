import { setStringAsync } from 'expo-clipboard';

/** Copies a text; tells whether the clipboard has taken it. */
export const copyText = (text: string): Promise<boolean> => setStringAsync(text).catch(() => false);
