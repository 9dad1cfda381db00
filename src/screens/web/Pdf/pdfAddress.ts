import { shortNameOf } from '@/base/text';

// Escapes of characters that have a meaning in an address: `%2F` is not the same as "/".
const MEANINGFUL = /(%(?:23|24|26|2B|2C|2F|3A|3B|3D|3F|40))/i;

/** One spelling for every way of writing an address, with blanks and Chinese characters escaped. */
export function normalizePdfUri(address: unknown): string {
  if (typeof address !== 'string') return '';
  const text = address.trim();
  try {
    return text
      .split(MEANINGFUL)
      .map(part => (MEANINGFUL.test(part) ? part : encodeURI(decodeURI(part))))
      .join('');
  } catch {
    // A percent sign that begins no escape.
    return encodeURI(text);
  }
}

/** The name under which a document lies in the cache, made from its address. */
export const cacheName = (address: string): string => `pdf_${shortNameOf(address)}.pdf`;
