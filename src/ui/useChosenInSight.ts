import { useEffect, useRef } from 'react';
import type { ScrollView, View } from 'react-native';

import { CONST } from '@/base/CONST';

/**
 * In a row that moves sideways the chosen one moves to the middle, as far as the row goes: at first, and whenever
 * `chosen` is another one. Each ref goes to what it is called after.
 */
export function useChosenInSight(chosen: unknown, width = CONST.width) {
  const stripRef = useRef<ScrollView>(null);
  const rowRef = useRef<View>(null);
  const chosenRef = useRef<View>(null);
  useEffect(() => {
    if (!stripRef.current || !rowRef.current) return;
    chosenRef.current?.measureLayout(rowRef.current, (left, _, own) =>
      stripRef.current?.scrollTo({ x: Math.max(left + (own - width) / 2, 0) }),
    );
  }, [chosen, width]);
  return { stripRef, rowRef, chosenRef };
}
