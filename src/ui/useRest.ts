import { useEffect, useState } from 'react';

/** Longer than two quick taps lie apart. */
const REST = 500;

/**
 * True for a moment after a button has become another one (确定, then 下一题), which `of` tells apart: the
 * finger that is still there shall not press both.
 */
export function useRest(of: unknown, time = REST): boolean {
  const [rested, setRested] = useState(of);
  useEffect(() => {
    const timer = setTimeout(() => setRested(of), time);
    return () => clearTimeout(timer);
  }, [of, time]);
  return rested !== of;
}
