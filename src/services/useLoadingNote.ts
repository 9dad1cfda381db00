import { useEffect } from 'react';
import { useIsFocused } from '@react-navigation/native';

import { notes } from '@/base/notes';

type Options = {
  data?: string;
  /** Milliseconds until it goes, whatever is still under way. */
  longest?: number;
};

/** Says over the screen that something is read or drawn. Whoever does not want to wait may go on. */
export function useLoadingNote(isReading: boolean, { data = '加载中', longest }: Options = {}) {
  const isShown = useIsFocused() && isReading;
  useEffect(() => {
    if (!isShown) return;
    const busy = { data, letsThrough: true };
    notes.set({ busy });
    // By then another note may stand there.
    const hide = () => notes.get().busy === busy && notes.set({ busy: undefined });
    const end = longest === undefined ? undefined : setTimeout(hide, longest);
    return () => {
      clearTimeout(end);
      hide();
    };
  }, [isShown, data, longest]);
}
