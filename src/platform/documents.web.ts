import { filePart } from './files';
import { called } from './standIns';

export const hasDocument = (name: string): boolean => called('Documents', 'has', [name], false) === true;

/** The browser's own download. */
export async function saveDocument(path: string): Promise<void> {
  const name = path.slice(path.lastIndexOf('/') + 1);
  called('Documents', 'save', [name]);
  const link = document.createElement('a');
  link.href = URL.createObjectURL(await filePart(path, name, 'application/pdf'));
  link.download = name;
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
}

export async function openDocument(path: string): Promise<void> {
  called('Documents', 'open', [path]);
}
