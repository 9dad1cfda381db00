import { useState } from 'react';

import { CONST } from '@/base/CONST';
import { emit } from '@/services/events';
import { closeScreen } from '@/services/navigation';
import { send, type RequestParams } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { toastTime } from './toastTime';

/**
 * Sends what an assistant answers. The inbox reads its list anew at once; the screen with that `key` closes a moment
 * later, and takes no further press until then.
 */
export function useAnswering(key: string) {
  const [busy, setBusy] = useState(false);
  const once = useBusy(setBusy);
  const submit = (url: string, fields: RequestParams, success: string) =>
    once(async () => {
      if (!(await send(url, fields))) return;
      CONST.WToast(success);
      emit('changeRaDom', '1');
      await toastTime();
      closeScreen(key);
    });
  return { busy, submit };
}
