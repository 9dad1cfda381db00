/*
 * Serves files out of memory: `sampleFile` reads one from disk when it is first asked for and
 * keeps it, `typeOf` derives a content type from the extension, and `sendFile` turns bytes and
 * type into a whole or partial response.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';

const types: Record<string, string> = {
  mp4: 'video/mp4',
  mov: 'video/quicktime',
  mp3: 'audio/mpeg',
  pdf: 'application/pdf',
  png: 'image/png',
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  gif: 'image/gif',
  webp: 'image/webp',
};

/**
 * The extension has to end the address: `a.mp4?x=1` yields an empty string, for which `typeOf`
 * falls back to the general binary type.
 */
export const extensionOf = (address: string) => /\.(\w+)$/.exec(address)?.[1].toLowerCase() ?? '';

export const typeOf = (address: string) => types[extensionOf(address)] ?? 'application/octet-stream';

/**
 * Later callers get the same array, so nobody may write to it.
 */
const samples = new Map<string, Uint8Array<ArrayBuffer>>();

/** One of the files that come with the sample academy. */
export function sampleFile(name: string): Uint8Array<ArrayBuffer> {
  let bytes = samples.get(name);
  if (!bytes) samples.set(name, (bytes = new Uint8Array(readFileSync(join(__dirname, 'files', name)))));
  return bytes;
}

/** Answers with a file or, as players ask for it, with a part of one. */
export function sendFile(bytes: Uint8Array<ArrayBuffer>, type: string, range?: string): Response {
  const headers = { 'Content-Type': type, 'Accept-Ranges': 'bytes' };
  const [, first, last] = /^bytes=(\d*)-(\d*)$/.exec(range ?? '') ?? [];
  if (!first && !last) return new Response(bytes, { headers });
  // Without a first byte the number counts from the end: `bytes=-200` of 1000 bytes starts at 800.
  const from = first ? Number(first) : Math.max(bytes.length - Number(last), 0);
  const to = first && last ? Math.min(Number(last), bytes.length - 1) : bytes.length - 1;
  // Met when the range starts behind the last byte or runs backwards, like `bytes=5-2`.
  if (from > to) return new Response(null, { status: 416, headers: { 'Content-Range': `bytes */${bytes.length}` } });
  return new Response(bytes.slice(from, to + 1), {
    status: 206,
    headers: { ...headers, 'Content-Range': `bytes ${from}-${to}/${bytes.length}` },
  });
}
