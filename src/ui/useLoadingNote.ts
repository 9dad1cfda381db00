import { useEffect } from 'react';
import { useIsFocused } from '@react-navigation/native';

import { CONST } from '@/base/CONST';

/** Says over the screen that something is read. Whoever does not want to wait may go on. */
export function useLoadingNote(isReading: boolean) {
  const isShown = useIsFocused() && isReading;
  useEffect(() => {
    if (!isShown) return;
    CONST.WModal({ data: '加载中' });
    return () => CONST.WModal();
  }, [isShown]);
}
