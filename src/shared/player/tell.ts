import { alert } from '@/platform/alert';
import { phone } from '@/platform/os';
import { systemToast } from '@/platform/toast';

/** A note of a player's own: it lies over a video in full screen, where the app's notes don't reach. */
export function tell(text: string | undefined, options?: { long?: boolean }) {
  if (!text) return;
  if (phone.os === 'ios') alert('', text);
  else systemToast(text, options);
}
