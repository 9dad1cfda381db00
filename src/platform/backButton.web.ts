const listeners: (() => boolean)[] = [];

/** A dialog or a sheet gets the press itself, as on a phone. */
const isCovered = () => document.querySelector('[aria-modal="true"]') !== null;

// The Escape key is the back button of the phone that the browser plays.
window.addEventListener('keydown', event => {
  if (event.key !== 'Escape' || event.defaultPrevented || isCovered()) return;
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
