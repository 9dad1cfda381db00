const toasts = document.createElement('div');
toasts.className = 'system-toasts';

/** A phone shows one after the other; here the next one stands below. */
export function systemToast(text: string, { long = false } = {}): void {
  const same = [...toasts.children].find(({ textContent }) => textContent === text);
  same?.remove();
  const toast = document.createElement('div');
  toast.className = 'system-toast';
  toast.setAttribute('role', 'status');
  toast.textContent = text;
  toasts.append(toast);
  document.body.append(toasts);
  setTimeout(() => toast.remove(), long ? 3500 : 2500);
}
