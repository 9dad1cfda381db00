import { use, useEffect } from 'react';
import { NavigationRouteContext } from '@react-navigation/native';

/** One for each place where something is written, with the key of its screen. */
const unsaved = new Map<object, string | undefined>();

/** Something was written that would be lost with one of these screens. */
export const hasUnsaved = (screens: readonly { key?: string }[]): boolean =>
  [...unsaved.values()].some(written => screens.some(({ key }) => key === written));

export function useUnsaved(isUnsaved: boolean): void {
  const screen = use(NavigationRouteContext)?.key;
  useEffect(() => {
    if (!isUnsaved) return;
    const place = {};
    unsaved.set(place, screen);
    return () => void unsaved.delete(place);
  }, [isUnsaved, screen]);
}
