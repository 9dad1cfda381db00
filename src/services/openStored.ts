import { CONST } from '@/base/CONST';
import { messageOf } from '@/base/text';
import { setItem } from '@/platform/storage';

/**
 * Opens a screen that finds on the device what it shows. Where that can't be written, the screen would show what was
 * there before: it stays closed then, and a toast says why.
 */
export async function openStored(key: string, value: string, open: () => void): Promise<void> {
  try {
    await setItem(key, value);
  } catch (error) {
    CONST.WToast(messageOf(error));
    return;
  }
  open();
}
