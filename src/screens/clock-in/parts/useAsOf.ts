import { useEffect, useEffectEvent, useState } from 'react';
import { useIsFocused } from '@react-navigation/native';

import { onAppState } from '@/platform/appLife';

const MINUTE = 60_000;

/**
 * The moment that a screen about today is of. It is another one as soon as somebody looks at the screen again, or still
 * does, and `isOver` finds that the last one no longer holds; and whenever `renew` is called. As the screen's `key` it
 * has everything read anew.
 */
export function useAsOf(isOver: (since: Date) => boolean) {
  const [asOf, setAsOf] = useState(() => new Date());
  const isInFront = useIsFocused();
  const renew = () => setAsOf(new Date());
  const look = useEffectEvent(() => isOver(asOf) && renew());
  useEffect(() => {
    if (!isInFront) return;
    look();
    const timer = setInterval(() => look(), MINUTE);
    const stop = onAppState(state => state === 'active' && look());
    return () => {
      clearInterval(timer);
      stop();
    };
  }, [isInFront]);
  return { asOf, renew };
}
