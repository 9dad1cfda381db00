import { useRef } from 'react';

type Action = () => Promise<unknown>;

type Options = {
  /** What is done to what: `like 17`. Other things run beside it. */
  of?: unknown;
  /** Follows what is under way; of several the newest. */
  waits?: boolean;
};

type Work = { ends?: Promise<void>; next?: Action };

/**
 * Runs one action at a time: a press while the last one is under way is dropped, however that one ends. With `of` this
 * holds for each thing by itself. An action that ends with the list being read anew lets its row rest until everybody
 * sees what was done. What it yields ends with what is under way, so that a `BusyPressable` fades also when its press
 * was dropped. `onChange` hears whether anything is under way, and what:
 * `useBusy(setSaving)`, `useBusy((_, all) => setUnderWay(all))`.
 */
export function useBusy(
  onChange?: (busy: boolean, underWay: unknown[]) => void,
): (action: Action, options?: Options) => Promise<void> {
  const underWay = useRef(new Map<unknown, Work>());
  const run = async (action: Action, { of, waits = false }: Options = {}): Promise<void> => {
    const all = underWay.current;
    const before = all.get(of);
    if (before) {
      if (waits) before.next = action;
      return before.ends;
    }
    const work: Work = {};
    const tell = () => onChange?.(all.size > 0, [...all.keys()]);
    const start = async () => {
      try {
        await action();
      } finally {
        all.delete(of);
        tell();
        if (work.next) await run(work.next, { of });
      }
    };
    all.set(of, work);
    tell();
    work.ends = start();
    await work.ends;
  };
  return run;
}
