import { alert } from '@/platform/alert';

/** Asks before something is done; yields whether it may be. */
export const confirm = (title: string, message?: string, ok = '确定'): Promise<boolean> =>
  new Promise(resolve =>
    alert(title, message, [
      { text: '取消', onPress: () => resolve(false) },
      { text: ok, onPress: () => resolve(true) },
    ]),
  );
