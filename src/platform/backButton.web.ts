const listeners: (() => boolean)[] = [];

/** The system's own dialog keeps the press, as on a phone. */
export const isCovered = () => document.querySelector('.system-dialog') !== null;

/** Somebody who types has a keyboard on the screen, and the button puts that away first. */
function closeKeyboard(): boolean {
  const field = document.activeElement;
  const isOpen = field instanceof HTMLInputElement || field instanceof HTMLTextAreaElement;
  if (isOpen) field.blur();
  return isOpen;
}

// The Escape key is the back button of the phone that the browser plays. Text fields keep their keys to themselves.
window.addEventListener(
  'keydown',
  event => {
    if (event.key !== 'Escape' || isCovered() || closeKeyboard()) return;
    for (const pressed of [...listeners].reverse()) if (pressed()) return;
  },
  { capture: true },
);

export function onBackButton(pressed: () => boolean): () => void {
  listeners.push(pressed);
  return () => {
    const index = listeners.lastIndexOf(pressed);
    if (index >= 0) listeners.splice(index, 1);
  };
}

export const onNavigatorBack = onBackButton;
