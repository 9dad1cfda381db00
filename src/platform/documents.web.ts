/*
 * Stands in for the phone's documents: each call is noted through `called`, and only saving does
 * more, handing the file to the browser's download.
 */
import { downloadToBrowser } from './browserDownload';
import { called } from './standIns';

export const hasDocument = (name: string): boolean => called('Documents', 'has', [name], false) === true;

export async function saveDocument(path: string): Promise<void> {
  called('Documents', 'save', [path.slice(path.lastIndexOf('/') + 1)]);
  await downloadToBrowser(path, 'application/pdf');
}

export async function openDocument(path: string): Promise<void> {
  called('Documents', 'open', [path]);
}
