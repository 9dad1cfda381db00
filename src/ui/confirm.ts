import { ask } from '@/services/ask';

/** Asks before something is done; yields whether it may be. Whoever leaves the screen without an answer has said no. */
export const confirm = (title: string, message?: string, ok = '确定'): Promise<boolean> =>
  new Promise(resolve => {
    const no = () => resolve(false);
    const buttons = [
      { text: '取消', onPress: no },
      { text: ok, onPress: () => resolve(true) },
    ];
    ask(title, message, buttons, no);
  });
