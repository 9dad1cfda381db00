/*
 * Pins down how addresses are brought to one spelling and which cache names they get. Changed
 * names would orphan the documents already cached.
 */
import { cacheName, normalizePdfUri } from './pdfAddress';

// `%2F` stays escaped, `%252F` is not unescaped twice, and a lone percent sign becomes `%25`.
// Anything but text gives an empty address.
test.each([
  [' https://a.cn/脉 诊.pdf ', 'https://a.cn/%E8%84%89%20%E8%AF%8A.pdf'],
  ['https://a.cn/%E8%84%89%20%e8%af%8a.pdf', 'https://a.cn/%E8%84%89%20%E8%AF%8A.pdf'],
  ['https://a.cn/a%2Fb.pdf?x=1%262', 'https://a.cn/a%2Fb.pdf?x=1%262'],
  ['https://a.cn/%252F.pdf', 'https://a.cn/%252F.pdf'],
  ['https://a.cn/100%25.pdf', 'https://a.cn/100%25.pdf'],
  ['https://a.cn/100%脉.pdf', 'https://a.cn/100%25%E8%84%89.pdf'],
  ['   ', ''],
  [undefined, ''],
  [37, ''],
])('%p is %p', (address, normalised) => expect(normalizePdfUri(address)).toBe(normalised));

// Published values of the hash, and one that begins with a zero, which is left out.
test.each([
  ['', 'pdf_811c9dc5.pdf'],
  ['a', 'pdf_e40c292c.pdf'],
  ['foobar', 'pdf_bf9cf968.pdf'],
  ['https://a.cn/9.pdf', 'pdf_bd1d73c.pdf'],
])('%p is cached as %s', (address, name) => expect(cacheName(address)).toBe(name));
