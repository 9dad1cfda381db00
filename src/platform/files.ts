import * as FileSystem from 'expo-file-system/legacy';

/** Folders without a slash at their end. */
export const folders = {
  /** The app's own; what lies there stays. */
  app: (FileSystem.documentDirectory ?? '').replace(/\/$/, ''),
  cache: (FileSystem.cacheDirectory ?? '').replace(/\/$/, ''),
};

export const exists = async (path: string): Promise<boolean> => (await FileSystem.getInfoAsync(path)).exists;

export const readBase64 = (path: string): Promise<string> => FileSystem.readAsStringAsync(path, { encoding: 'base64' });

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
  const transfer = FileSystem.createDownloadResumable(address, path, {}, progress => {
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

/** A local file as a part of a form. */
export const filePart = async (path: string, name: string, type: string): Promise<Blob> =>
  ({ uri: path, name, type }) as unknown as Blob;
