import { toBase64 } from '@/platform/base64';

/** Reads a file of the academy's as a data URL; nothing when it can't be had. */
export async function readDataUrl(url: string): Promise<string | undefined> {
  try {
    const response = await fetch(url);
    if (!response.ok) return undefined;
    const type = response.headers.get('Content-Type') || 'application/octet-stream';
    return `data:${type};base64,${toBase64(new Uint8Array(await response.arrayBuffer()))}`;
  } catch {
    return undefined;
  }
}
