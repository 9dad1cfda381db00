import { alertIsOpen } from './alert.web';

const listeners: (() => boolean)[] = [];

// The Escape key is the back button of the phone that the browser plays.
window.addEventListener('keydown', event => {
  if (event.key !== 'Escape' || event.defaultPrevented || alertIsOpen()) return;
  for (const pressed of [...listeners].reverse()) if (pressed()) return;
});

export function onBackButton(pressed: () => boolean): () => void {
  listeners.push(pressed);
  return () => {
    const index = listeners.lastIndexOf(pressed);
    if (index >= 0) listeners.splice(index, 1);
  };
}

export const onNavigatorBack = onBackButton;
