import { useState } from 'react';

import { closeScreen } from '@/services/navigation';
import { useBusy } from '@/services/useBusy';
import { toastTime } from './toastTime';

/**
 * For a screen that is there to send one thing. `submit` takes what sends it, and `onSent`, which says so; the screen
 * with this `key` closes a moment later, and takes no further press until then.
 */
export function useSubmit(key: string) {
  const [busy, setBusy] = useState(false);
  const once = useBusy();
  const submit = (sending: () => Promise<unknown>, onSent: () => void) =>
    once(async () => {
      setBusy(true);
      // Only as long as it is on its way: whoever goes back after that is not asked whether to leave.
      const reply = await sending().finally(() => setBusy(false));
      if (!reply) return;
      onSent();
      await toastTime();
      closeScreen(key);
    });
  return { busy, submit };
}
