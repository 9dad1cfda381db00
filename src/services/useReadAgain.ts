import { use } from 'react';
import { NavigationRouteContext } from '@react-navigation/native';

import { emit, useAppEvent } from './events';

type Readings = {
  /** Reads anew what may have changed. */
  again: () => void;
  /** Reads what did not come. */
  retry?: () => void;
};

/**
 * What is open is read anew once its person has signed in again, and when a pressed notice names its screen; what has
 * failed there, by 点击重试 anywhere on that screen. Yields what such a button does beside reading its own.
 */
export function useReadAgain({ again, retry = () => {} }: Readings): () => void {
  const screen = use(NavigationRouteContext)?.key;
  useAppEvent('signedInAgain', again);
  useAppEvent('screenNoticed', key => key === screen && again());
  useAppEvent('retried', key => key === screen && retry());
  // What the press reads by itself has begun by then.
  return () => void Promise.resolve().then(() => emit('retried', screen));
}
