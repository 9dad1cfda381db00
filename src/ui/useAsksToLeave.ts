import { useEffect, useRef } from 'react';
import { useNavigation, usePreventRemove, useRoute, type NavigationAction } from '@react-navigation/native';

import { ask, isAsking } from '@/services/ask';
import { closeScreen, isByItself } from '@/services/navigation';

/**
 * Asks whoever goes although what they wrote is on its way: if it fails, it is lost. Once it has arrived or
 * failed, there is nothing left to ask.
 */
export function useLeaving(isSending: boolean): (leave: () => void) => void {
  const withdraw = useRef<() => void>(undefined);
  useEffect(() => {
    if (isSending) return () => withdraw.current?.();
  }, [isSending]);
  return leave => {
    // A browser's own way back can be taken beside the question.
    withdraw.current?.();
    // As long as something else is asked, nothing is on its way.
    if (!isSending || isAsking()) return leave();
    withdraw.current = ask('正在发送，确定离开吗？', undefined, [{ text: '取消' }, { text: '确定', onPress: leave }]);
  };
}

const isBack = (action: NavigationAction) => ['GO_BACK', 'POP'].includes(action.type) && !isByItself(action);

/** Whoever goes back, also by a browser's own way, does `back` in place of leaving the screen. */
export function useInsteadOfBack(isOn: boolean, back: () => void): void {
  const navigation = useNavigation();
  usePreventRemove(isOn, ({ data: { action } }) => {
    if (isBack(action)) back();
    else navigation.dispatch(action);
  });
}

/**
 * Asks whoever goes back, by the arrow, the button or the swipe, while what this screen sends is on its
 * way. `Form` does it by itself. A sheet, which closes first, uses `useLeaving`.
 */
export function useAsksToLeave(isSending: boolean): void {
  const { key } = useRoute();
  const leaving = useLeaving(isSending);
  // By its key: it may have closed by itself meanwhile, and the screen below stays.
  useInsteadOfBack(isSending, () => leaving(() => closeScreen(key)));
}
