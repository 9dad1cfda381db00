/** Whether a server value says nothing: absent, "", "null", "undefined", false, [] or not a finite number. */
export function isNull(value: unknown): boolean {
  const tested = typeof value === 'number' ? JSON.stringify(value) : value;
  // eslint-disable-next-line eqeqeq -- servers send emptiness in many shapes
  return tested === 'null' || tested === 'undefined' || tested == null || (tested as any) == '';
}

/** A version text as older servers compare it: "1.0.9" is "109.". */
export function toVersion(version: string): string {
  const digits = version.replaceAll('.', '');
  return `${digits.slice(0, 3)}.${digits.slice(3)}`;
}

/** Whether version `a` is newer than `b`, number by number: 1.0.10 is newer than 1.0.9. */
export function isNewerVersion(a: string, b: string): boolean {
  const [left, right] = [a, b].map(text => text.split('.').map(part => parseInt(part, 10) || 0));
  for (let i = 0; i < Math.max(left.length, right.length); i++) {
    const difference = (left[i] ?? 0) - (right[i] ?? 0);
    if (difference !== 0) return difference > 0;
  }
  return false;
}

const ALPHABET = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';

/** The bytes of a text, one code unit at a time: the academy decodes surrogate halves one by one. */
function toBytes(text: string): number[] {
  const bytes: number[] = [];
  for (let i = 0; i < text.length; i++) {
    const unit = text.charCodeAt(i);
    if (unit < 0x80) bytes.push(unit);
    else if (unit < 0x800) bytes.push(0xc0 | (unit >> 6), 0x80 | (unit & 63));
    else bytes.push(0xe0 | (unit >> 12), 0x80 | ((unit >> 6) & 63), 0x80 | (unit & 63));
  }
  return bytes;
}

export class Base64 {
  encode(text: string): string {
    const bytes = toBytes(text.replaceAll('\r\n', '\n'));
    let encoded = '';
    for (let i = 0; i < bytes.length; i += 3) {
      const [a, b = 0, c = 0] = bytes.slice(i, i + 3);
      const group = (a << 16) | (b << 8) | c;
      encoded += ALPHABET[group >> 18] + ALPHABET[(group >> 12) & 63];
      encoded += i + 1 < bytes.length ? ALPHABET[(group >> 6) & 63] : '=';
      encoded += i + 2 < bytes.length ? ALPHABET[group & 63] : '=';
    }
    return encoded;
  }
}

const NUMERALS = '零一二三四五六七八九';
const PLACES = ['', '十', '百', '千', '万', '十', '百', '千', '亿', '十', '百', '千', '万', '十', '百', '千', '亿'];

/** A whole number in Chinese numerals: 110 is 一百一十. */
export function ConvertToChinaNum(number: number | null | undefined): string {
  if (!number || Number.isNaN(Number(number))) return '零';
  const digits = String(number);
  return [...digits]
    .map((digit, i) => NUMERALS[Number(digit)] + PLACES[digits.length - 1 - i])
    .join('')
    .replace(/零[千百十]/g, '零')
    .replace(/十零/g, '十')
    .replace(/零+/g, '零')
    .replace(/零亿/g, '亿')
    .replace(/零万/g, '万')
    .replace(/亿万/g, '亿')
    .replace(/零+$/, '')
    .replace(/^一十/, '十');
}

/** Whether two server values mean the same: ids, flags and counts arrive as number or text. */
export const same = (a: unknown, b: unknown): boolean => a != null && b != null && String(a) === String(b);

/** A server's "yes": 1 or "1". */
export const isOne = (value: unknown): boolean => same(value, 1);

type Fields = Record<string, unknown>;

export const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** What can be shown of a server value: a text or a number. Anything else shows nothing. */
export const textOf = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';

/** The fields of a record that can be shown as they are; none where something else came. */
export const plainFields = (value: unknown): Fields =>
  isRecord(value) ? Object.fromEntries(Object.entries(value).filter(([, field]) => typeof field !== 'object')) : {};

/** The first field that holds something; 0 and "" hold nothing, nor does a list where a text was promised. */
export const firstSet = (record: Fields | undefined, names: string[]): any =>
  names.map(name => record?.[name]).find(value => value && typeof value !== 'object');

/** A list as it came. Servers write "" for an empty one. */
export const rowsOf = <Row>(list: Row[] | undefined): Row[] => (Array.isArray(list) ? list : []);

/** The rows of a list, each with its plain fields; none where something else came. */
export const plainRows = (value: unknown): Fields[] =>
  Array.isArray(value) ? value.filter(isRecord).map(plainFields) : [];

/** What an error says. Native modules also fail with bare texts. */
export const messageOf = (error: unknown): string => (error instanceof Error ? error.message : String(error));

/** A figure of the academy's; 0 where it is none. */
export const wholeNumber = (value: unknown): number => parseInt(String(value), 10) || 0;

/** A sum as numbers are written. The academy may part the thousands, as in "1,200.00". */
export function plainSum(sum: unknown): string {
  const text = textOf(sum).trim();
  return /^[+-]?\d{1,3}(,\d{3})+(\.\d*)?$/.test(text) ? text.replaceAll(',', '') : text;
}

/** The first characters of a text, but not half an emoji. What people write in digits alone may arrive as a number. */
export const beginningOf = (text: string, length: number): string =>
  String(text)
    .slice(0, length)
    .replace(/[\uD800-\uDBFF]$/, '');

/** A short name for a long text (32-bit FNV-1a): the same one each time, and nothing to read the text from. */
export function shortNameOf(text: string): string {
  let hash = 2166136261;
  for (let i = 0; i < text.length; i++) hash = Math.imul(hash ^ text.charCodeAt(i), 16777619);
  return (hash >>> 0).toString(16);
}

/** A number without its calling code, and without the marks that nobody sees and contacts put around it. */
export const withoutCallingCode = (number: string): string =>
  number.replace(/[\u200b-\u200f\u202a-\u202e\u2060-\u2069\ufeff]/g, '').replace(/^\s*(\+\s*86[\s-]*)?/, '');

/** A mobile number, written in one piece. */
export const isPhone = (number: string): boolean => /^1[3-9]\d{9}$/.test(number);
