/*
 * Builds a modal dialog out of page elements and lays it over the app. Dialogs may stack: each
 * opening or closing works out again which layer is usable, from what is in the document at that
 * moment, so no list of open dialogs is kept. Closing also hands the focus back to where it was.
 */
import { returnTo } from './focus.web';

import type { AlertButton } from './alert';

export type { AlertButton };

/** Only the newest dialog can be used; without one, the page. */
function coverOthers() {
  // Veils are appended to the body, so document order is opening order and the last place is the
  // newest. With no veil left, that is the root, which becomes usable again.
  const places = [document.getElementById('root')!, ...document.querySelectorAll<HTMLElement>('.system-veil')];
  places.forEach((place, i) => (place.inert = i < places.length - 1));
}

/** The phone's dialog, drawn by the page itself: a browser has none with buttons of one's own. */
export function openAlert(title: string, message?: string, buttons: AlertButton[] = [{ text: '确定' }]): () => void {
  const before = document.activeElement;
  const close = () => {
    veil.remove();
    // Comes before the focus returns, since an element inside an inert part can't take it.
    coverOthers();
    if (before) returnTo([before]);
  };
  const veil = document.createElement('div');
  veil.className = 'system-veil';
  const box = document.createElement('div');
  box.className = 'system-dialog';
  box.setAttribute('role', 'alertdialog');
  box.setAttribute('aria-modal', 'true');
  box.setAttribute('aria-label', title || message || '');
  box.append(...paragraphs(title, message));

  const row = document.createElement('div');
  row.className = 'system-buttons';
  for (const { text, onPress } of buttons) {
    const button = document.createElement('button');
    button.textContent = text;
    button.onclick = () => {
      // Closes first, so that a dialog opened by `onPress` comes on top and keeps the focus it
      // takes.
      close();
      onPress?.();
    };
    row.append(button);
  }
  box.append(row);
  veil.append(box);
  // At a computer that key says no.
  veil.onkeydown = ({ key }) => {
    // Without a 取消 button the index is -1, no child is found and Escape does nothing.
    const no = buttons.findIndex(({ text }) => text === '取消');
    if (key === 'Escape') (row.children[no] as HTMLElement | undefined)?.click();
  };
  document.body.append(veil);
  coverOthers();
  // Keys reach the veil's handler only while the focus is inside it.
  (row.lastElementChild as HTMLElement | null)?.focus();
  return close;
}

export const alert = (...said: Parameters<typeof openAlert>): void => void openAlert(...said);

function paragraphs(title: string, message?: string): HTMLElement[] {
  // An empty title or message leaves no element behind.
  return [title && ['h2', title], message && ['p', message]]
    .filter(part => Array.isArray(part))
    .map(([tag, text]) => {
      const element = document.createElement(tag);
      element.textContent = text;
      return element;
    });
}
