import { useRef } from 'react';

import { CONST } from '@/base/CONST';
import { ossUpload, type Stored } from '@/services/ossUpload';
import { useLatest } from '@/services/useLatest';
import { usePicking } from './usePicking';

import type { Picked } from '@/platform/picker';

type State<Value> = {
  value: Value;
  /** Chosen, and not in the academy's storage yet. */
  picked?: Picked;
  hasFailed?: boolean;
};

type Options<Value> = {
  /** What the form has to begin with. */
  first: Value;
  pick: () => Promise<Picked | undefined>;
  nameOf: (file: Picked) => string;
  /** What the form has once the file is stored. */
  valueOf: (file: Picked, stored: Stored) => Value;
};

/**
 * The one photo, video or document of a form. It goes out as soon as it is chosen, while one writes on; as
 * long as `picked` is set, it is not stored.
 */
export function useUpload<Value extends object>({ first, pick, nameOf, valueOf }: Options<Value>) {
  const [state, change, now] = useLatest<State<Value>>({ value: first });
  const { isPicking, run, end } = usePicking();
  const underWay = useRef<Promise<void>>(undefined);

  const upload = async (picked: Picked) => {
    change({ value: now().value, picked });
    const stored = await ossUpload(picked, nameOf);
    // Another one was chosen meanwhile, or this one was taken off.
    if (now().picked !== picked) return;
    change(stored ? { value: valueOf(picked, stored) } : { ...now(), hasFailed: true });
  };
  const start = (picked: Picked) => {
    underWay.current = upload(picked);
  };
  const retry = () => {
    const { picked, hasFailed } = now();
    if (picked && hasFailed) start(picked);
  };

  return {
    ...state,
    isPicking,
    add: () =>
      run(async () => {
        // The file may lie in a cloud that can't be reached.
        const picked = await pick().catch(() => CONST.WToast('文件读取失败，请重试'));
        if (picked) start(picked);
      }),
    retry,
    /** Takes off what is not stored yet; what was there before comes back. */
    drop: () => change({ value: now().value }),
    replace: (value: Value) => change({ value }),
    /** Waits until what was chosen is stored, and yields it; nothing where it could not be stored. */
    store: async (): Promise<Value | undefined> => {
      await end();
      retry();
      await underWay.current;
      if (!now().picked) return now().value;
      CONST.WToast('上传失败，请重试');
      return undefined;
    },
  };
}

export type Upload<Value extends object> = ReturnType<typeof useUpload<Value>>;
