import { useEffect } from 'react';

/** One for each place where something is written. */
const unsaved = new Set<object>();

/** Somewhere in the app something was written that would be lost with its screen. */
export const hasUnsaved = (): boolean => unsaved.size > 0;

export function useUnsaved(isUnsaved: boolean): void {
  useEffect(() => {
    if (!isUnsaved) return;
    const place = {};
    unsaved.add(place);
    return () => void unsaved.delete(place);
  }, [isUnsaved]);
}
