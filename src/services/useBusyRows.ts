import { useRef } from 'react';

/**
 * Like `useBusy`, for each row by itself: a further press on one whose last action is under way is dropped.
 * An action that ends with the list being read anew lets its row rest until everybody sees what was done.
 */
export function useBusyRows(): (id: unknown, action: () => Promise<unknown>) => Promise<void> {
  const busy = useRef(new Set<string>());
  return async (id, action) => {
    const row = String(id);
    if (busy.current.has(row)) return;
    busy.current.add(row);
    try {
      await action();
    } finally {
      busy.current.delete(row);
    }
  };
}
