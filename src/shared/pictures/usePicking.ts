import { useRef, useState } from 'react';

/**
 * Lets somebody choose files, in one dialog at a time. What they chose takes a while to arrive after the
 * dialog has closed, so whoever sends a form waits for `end()` first.
 */
export function usePicking() {
  const [isPicking, setIsPicking] = useState(false);
  const open = useRef<Promise<void>>(undefined);

  const run = (pick: () => Promise<void>) => {
    if (open.current) return open.current;
    setIsPicking(true);
    open.current = pick().finally(() => {
      open.current = undefined;
      setIsPicking(false);
    });
    return open.current;
  };
  return { isPicking, run, end: async () => open.current };
}
