export function focusOn(view: unknown): () => void {
  const element = view as HTMLElement;
  const before = document.activeElement as HTMLElement | null;
  if (!element.contains(before)) element.focus({ preventScroll: true });
  return () => before?.focus({ preventScroll: true });
}
