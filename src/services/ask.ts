import { openAlert, type AlertButton } from '@/platform/alert';
import { frontScreen, watchFrontScreen } from './frontScreen';

/** What is asked, with the screen that it belongs to. */
const open = new Map<() => void, string | undefined>();

/** Whether the screen in front asks something. */
export const isAsking = (): boolean => [...open.values()].includes(frontScreen());

/**
 * A dialog with buttons that do something. It belongs to the screen in front: once that has been left, or
 * by the call that it yields, the dialog goes, and `onWithdrawn` hears of it. A phone can't take its own
 * dialogs away; there the buttons do nothing any more.
 */
export function ask(title: string, message?: string, buttons?: AlertButton[], onWithdrawn?: () => void): () => void {
  const asker = frontScreen();
  /** Tells whether the question still stood. */
  const end = () => {
    stopWatching();
    return open.delete(withdraw);
  };
  const withdraw = () => {
    if (!end()) return;
    close();
    onWithdrawn?.();
  };
  const stopWatching = watchFrontScreen(() => frontScreen() !== asker && withdraw());
  open.set(withdraw, asker);
  const close = openAlert(
    title,
    message,
    buttons?.map(({ text, onPress }) => ({ text, onPress: () => end() && onPress?.() })),
  );
  return withdraw;
}
