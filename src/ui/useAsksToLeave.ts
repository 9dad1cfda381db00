import { useNavigation, usePreventRemove, useRoute, type NavigationAction } from '@react-navigation/native';

import { closeScreen, isByItself } from '@/services/navigation';
import { confirm } from './confirm';

/** Whether somebody goes although what they wrote is on its way: if it fails, it is lost. */
export const mayLeave = () => confirm('正在发送，确定离开吗？');

const isBack = (action: NavigationAction) => ['GO_BACK', 'POP'].includes(action.type) && !isByItself(action);

/**
 * Asks whoever goes back, by the arrow, the button or the swipe, while what this screen sends is on its
 * way. `Form` does it by itself. A sheet, which closes first, asks by `mayLeave`.
 */
export function useAsksToLeave(isSending: boolean): void {
  const navigation = useNavigation();
  const { key } = useRoute();
  usePreventRemove(isSending, async ({ data: { action } }) => {
    if (!isBack(action)) navigation.dispatch(action);
    // By its key: it may have closed by itself meanwhile, and the screen below stays.
    else if (await mayLeave()) closeScreen(key);
  });
}
