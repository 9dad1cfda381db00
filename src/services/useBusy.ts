import { useRef } from 'react';

type Action = () => Promise<unknown>;

/**
 * Runs one action at a time: a press while the last one is under way is dropped, however that one
 * ends. An action that `waits` follows instead; of several the newest. `onChange` hears whether
 * anything is under way, for a button that shows it: `useBusy(setSaving)`.
 */
export function useBusy(
  onChange?: (busy: boolean) => void,
): (action: Action, options?: { waits?: boolean }) => Promise<void> {
  const busy = useRef(false);
  const waiting = useRef<Action>(undefined);
  const run = async (action: Action, { waits = false } = {}): Promise<void> => {
    if (busy.current) {
      if (waits) waiting.current = action;
      return;
    }
    busy.current = true;
    onChange?.(true);
    try {
      await action();
    } finally {
      busy.current = false;
      onChange?.(false);
      const next = waiting.current;
      waiting.current = undefined;
      if (next) await run(next);
    }
  };
  return run;
}
