import { called } from './standIns';

/** `nativeAnswers['Clipboard.copy'] = false` plays a phone that refuses. */
export async function copyText(text: string): Promise<boolean> {
  try {
    if (called('Clipboard', 'copy', [text], true) !== true) return false;
    // A page that isn't encrypted has no clipboard of its own, and copies what is selected.
    if (!navigator.clipboard) return copySelected(text);
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    return false;
  }
}

function copySelected(text: string): boolean {
  const field = document.createElement('textarea');
  field.value = text;
  document.body.append(field);
  field.select();
  const taken = document.execCommand('copy');
  field.remove();
  return taken;
}
