import { useEffect } from 'react';
import { useIsFocused } from '@react-navigation/native';

import { CONST } from '@/base/CONST';

/**
 * Says over the screen that something is read, for `longest` milliseconds at most. Whoever does not want to wait may
 * go on.
 */
export function useLoadingNote(isReading: boolean, longest?: number) {
  const isShown = useIsFocused() && isReading;
  useEffect(() => {
    if (!isShown) return;
    CONST.WModal({ data: '加载中' });
    const end = longest === undefined ? undefined : setTimeout(() => CONST.WModal(), longest);
    return () => {
      clearTimeout(end);
      CONST.WModal();
    };
  }, [isShown, longest]);
}
