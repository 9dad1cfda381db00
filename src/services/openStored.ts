import { getItem, removeItems, setItem } from '@/platform/storage';
import { forgetWithPerson } from './person';

/** What waits for the next screen, in memory: Android stores long texts that it can't read back. */
const handed = new Map<string, string>();

forgetWithPerson(() => handed.clear());

/**
 * Opens a screen that shows what lies under a key. The copy on the device is for a page that is loaded anew: where it
 * finds no room, the one before must not be there in its place.
 */
export async function openStored(key: string, value: string, open: () => void): Promise<void> {
  handed.set(key, value);
  open();
  try {
    await setItem(key, value).catch(() => removeItems([key]));
  } catch (error) {
    console.log('An old copy is left of what a screen shows', error);
  }
}

/** What `openStored` has handed over, once; from then on the copy on the device. */
export async function takeStored(key: string): Promise<string | null> {
  const value = handed.get(key);
  handed.delete(key);
  return value ?? getItem(key);
}
