let last: HTMLElement | undefined;

export function systemToast(text: string, { long = false } = {}): void {
  last?.remove();
  const toast = document.createElement('div');
  toast.className = 'system-toast';
  toast.setAttribute('role', 'status');
  toast.textContent = text;
  document.body.append(toast);
  last = toast;
  setTimeout(() => toast.remove(), long ? 3500 : 2500);
}
