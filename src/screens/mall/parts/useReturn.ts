import { useRef } from 'react';

import { useComingBack } from '@/services/useComingBack';

/** What is done when somebody comes back from another screen, which was opened after `leave`. */
export function useReturn(comeBack: () => void) {
  const isAway = useRef(false);
  useComingBack(() => {
    if (isAway.current) comeBack();
    isAway.current = false;
  });
  return {
    leave: () => {
      isAway.current = true;
    },
    /** For what is heard of the other screen after it was left. */
    isBack: () => !isAway.current,
  };
}
