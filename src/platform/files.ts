import { File, FileMode, Paths } from 'expo-file-system';
import * as FileSystem from 'expo-file-system/legacy';

/** Folders without a slash at their end. */
export const folders = {
  /** The app's own; what lies there stays. */
  app: (FileSystem.documentDirectory ?? '').replace(/\/$/, ''),
  cache: (FileSystem.cacheDirectory ?? '').replace(/\/$/, ''),
};

export const exists = async (path: string): Promise<boolean> => (await FileSystem.getInfoAsync(path)).exists;

export const readBase64 = (path: string): Promise<string> => FileSystem.readAsStringAsync(path, { encoding: 'base64' });

/** What shows a picture that lies in a file. */
export const pictureAt = (path: string): string => path;

export const writeBase64 = (path: string, data: string): Promise<void> =>
  FileSystem.writeAsStringAsync(path, data, { encoding: 'base64' });

/** Replaces what lies at the new place. */
export async function copyFile(from: string, to: string): Promise<void> {
  await deleteFile(to);
  await FileSystem.copyAsync({ from, to });
}

/** Replaces what lies at the new place. */
export async function moveFile(from: string, to: string): Promise<void> {
  await deleteFile(to);
  await FileSystem.moveAsync({ from, to });
}

export const deleteFile = (path: string): Promise<void> => FileSystem.deleteAsync(path, { idempotent: true });

export type Progress = { received: number; total: number };

/**
 * Loads a file to a path, in place of what lies there. `status` is the server's; 0 when it was not
 * reached or `signal` ended it. Reports come with every whole per cent.
 */
export async function download(
  address: string,
  path: string,
  report?: (progress: Progress) => void,
  signal?: AbortSignal,
): Promise<{ status: number }> {
  let percent = -1;
  // Otherwise an iPhone without a connection waits for one, for days, and never tells.
  const options = { sessionType: FileSystem.FileSystemSessionType.FOREGROUND };
  const transfer = FileSystem.createDownloadResumable(address, path, options, progress => {
    const { totalBytesWritten: received, totalBytesExpectedToWrite: total } = progress;
    const now = total > 0 ? Math.floor((received / total) * 100) : 0;
    if (now !== percent) report?.({ received, total });
    percent = now;
  });
  signal?.addEventListener('abort', () => void transfer.cancelAsync());
  try {
    await deleteFile(path);
    return { status: (await transfer.downloadAsync())?.status ?? 0 };
  } catch {
    return { status: 0 };
  }
}

/** The one file of a form: where it lies, and what the form says of it. */
export type FormFile = { path: string; name: string; type: string };

const PIECE = 1 << 20;

/**
 * Posts a form whose last field, `file`, is a file. Yields the server's status; fails where none came.
 *
 * The file may be a video, too large for the memory, and the forms that phones make themselves have
 * their fields in no certain order. So the form is written to the disk, and sent from there.
 */
export async function postForm(
  address: string,
  fields: Record<string, string>,
  file: FormFile,
): Promise<{ status: number }> {
  const boundary = `form-${Date.now()}-${Math.random().toString(36).slice(2)}`;
  const part = (header: string, value = '') =>
    `--${boundary}\r\nContent-Disposition: form-data; ${header}\r\n\r\n${value}`;
  const before = Object.entries(fields).map(([name, value]) => part(`name="${name}"`, `${value}\r\n`));
  const body = new File(Paths.cache, boundary);
  try {
    body.write(before.join('') + part(`name="file"; filename="${quoted(file.name)}"\r\nContent-Type: ${file.type}`));
    await append(body, new File(file.path));
    body.write(`\r\n--${boundary}--\r\n`, { append: true });
    const { status } = await body.upload(address, {
      headers: { 'Content-Type': `multipart/form-data; boundary=${boundary}` },
      sessionType: 'foreground',
    });
    return { status };
  } finally {
    if (body.exists) body.delete();
  }
}

/** As browsers write a name that could end the line. */
const quoted = (name: string) => name.replace(/["\r\n]/g, encodeURIComponent);

async function append(target: File, source: File) {
  const from = source.open(FileMode.ReadOnly);
  const to = target.open(FileMode.Append);
  try {
    for (let piece = from.readBytes(PIECE); piece.length > 0; piece = from.readBytes(PIECE)) {
      to.writeBytes(piece);
      // Presses come through meanwhile.
      await new Promise(resolve => setTimeout(resolve, 0));
    }
  } finally {
    from.close();
    to.close();
  }
}
