import { filePart } from './files.web';

/** The browser's own download of a file that the app keeps. */
export async function downloadToBrowser(path: string, type: string): Promise<void> {
  const name = path.slice(path.lastIndexOf('/') + 1);
  const link = document.createElement('a');
  link.href = URL.createObjectURL(await filePart(path, name, type));
  link.download = name;
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
}
