import { useEffect, useEffectEvent, useRef } from 'react';
import { useIsFocused } from '@react-navigation/native';

/** Called when another screen has lain over this one, and is gone. */
export function useComingBack(comeBack: () => void): void {
  const isInFront = useIsFocused();
  const wasCovered = useRef(false);
  const turn = useEffectEvent(() => {
    if (isInFront && wasCovered.current) comeBack();
    wasCovered.current = !isInFront;
  });
  useEffect(() => turn(), [isInFront]);
}
