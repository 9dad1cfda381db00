import { useRef } from 'react';

/** Runs one action at a time: a press while the last one is under way is dropped, however that one ends. */
export function useBusy(): (action: () => Promise<unknown>) => Promise<void> {
  const busy = useRef(false);
  return async action => {
    if (busy.current) return;
    busy.current = true;
    try {
      await action();
    } finally {
      busy.current = false;
    }
  };
}
