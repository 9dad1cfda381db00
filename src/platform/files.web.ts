/*
 * Plays the phone's file system in memory: a map from paths to Blobs, empty again after a reload.
 * Reading goes through `read`, which also takes addresses that the page made, while writing,
 * copying and downloading replace the Blob under a path. Uploads and browser downloads get theirs
 * from `filePart`.
 */
import { toBase64 } from './base64';

import type { FormFile, Progress } from './files';

export type { FormFile, Progress };

export const folders = { app: 'file:///app', cache: 'file:///cache' };

// The phone's files, as long as the page is open.
const files = new Map<string, Blob>();

/** What lies at a path, or behind an address that the page itself made (`blob:`, `data:`). */
async function read(path: string): Promise<Blob> {
  const file = files.get(path);
  if (file) return file;
  if (/^(blob|data):/.test(path)) return (await fetch(path)).blob();
  throw new Error(`No such file: ${path}`);
}

export const exists = async (path: string): Promise<boolean> =>
  read(path).then(
    () => true,
    () => false,
  );

export const readBase64 = async (path: string): Promise<string> =>
  toBase64(new Uint8Array(await (await read(path)).arrayBuffer()));

export async function writeBase64(path: string, data: string): Promise<void> {
  // `atob` yields one character for each byte: "TWFu" becomes "Man", and that the bytes 77, 97,
  // 110.
  const bytes = Uint8Array.from(atob(data), character => character.charCodeAt(0));
  files.set(path, new Blob([bytes]));
}

/**
 * One address for each Blob, so that showing a picture again makes no new one. A path that is
 * written anew holds another Blob and so gets another address.
 */
const addresses = new WeakMap<Blob, string>();

export function pictureAt(path: string): string {
  const file = files.get(path);
  if (!file) return path;
  if (!addresses.has(file)) addresses.set(file, URL.createObjectURL(file));
  return addresses.get(file)!;
}

export async function copyFile(from: string, to: string): Promise<void> {
  // Both paths share one Blob. That is enough for a copy, since a Blob can't change and writing
  // puts a new one in its place.
  files.set(to, await read(from));
}

export async function moveFile(from: string, to: string): Promise<void> {
  files.set(to, await read(from));
  files.delete(from);
}

export async function deleteFile(path: string): Promise<void> {
  files.delete(path);
}

export async function download(
  address: string,
  path: string,
  report?: (progress: Progress) => void,
  signal?: AbortSignal,
): Promise<{ status: number }> {
  try {
    // A phone loads whole addresses only; a page would take anything else for a part of itself.
    const response = await fetch(new URL(address), { signal });
    // Without the header this is 0: the share stays at 0 and only the first chunk is reported.
    // With 1000 bytes, 4 and 8 received are both 0 per cent, and 10 bring the next report.
    const total = Number(response.headers.get('Content-Length'));
    const chunks: BlobPart[] = [];
    let [received, percent] = [0, -1];
    const reader = response.body!.getReader();
    for (let next = await reader.read(); !next.done; next = await reader.read()) {
      chunks.push(next.value);
      received += next.value.length;
      const now = total > 0 ? Math.floor((received / total) * 100) : 0;
      if (now !== percent) report?.({ received, total });
      percent = now;
    }
    // Kept only once the last chunk is in, so a broken transfer leaves the old file. An error page
    // is kept too: the caller has to look at the status.
    files.set(path, new Blob(chunks, { type: response.headers.get('Content-Type') ?? '' }));
    return { status: response.status };
  } catch {
    return { status: 0 };
  }
}

export async function filePart(path: string, name: string, type: string): Promise<Blob> {
  return new File([await read(path)], name, { type });
}

/**
 * Unlike `download` it rejects when no answer comes.
 */
export async function postForm(
  address: string,
  fields: Record<string, string>,
  { path, name, type }: FormFile,
): Promise<{ status: number }> {
  const form = new FormData();
  for (const [field, value] of Object.entries(fields)) form.append(field, value);
  form.append('file', await filePart(path, name, type), name);
  // The browser writes the form's own type, with its boundary.
  const { status } = await fetch(address, { method: 'POST', body: form });
  return { status };
}
