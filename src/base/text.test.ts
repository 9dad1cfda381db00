/*
 * Pins the text helpers on values that are easily misjudged: emptiness in many shapes, zeros
 * inside numerals, invisible marks, versions with two-digit parts and characters made of two code
 * units.
 */
import { Base64, beginningOf, ConvertToChinaNum, isNewerVersion, isNull, toVersion, withoutCallingCode } from './text';

// Zero is a value, but NaN is not: `JSON.stringify` turns it into "null". `false` and `[]` loosely
// equal "", while `{}` becomes "[object Object]".
test.each([
  [0, false],
  ['0', false],
  [NaN, true],
  ['', true],
  ['null', true],
  ['undefined', true],
  [undefined, true],
  [null, true],
  [false, true],
  [[], true],
  [{}, false],
])('%p says nothing: %p', (value, empty) => {
  expect(isNull(value)).toBe(empty);
});

// The zeros are the hard part: 105 first reads 一百零十五, then loses the 十 after 零. 100000 ends as
// 一十万, whose leading 一 is dropped.
test.each([
  [0, '零'],
  [10, '十'],
  [11, '十一'],
  [105, '一百零五'],
  [110, '一百一十'],
  [1010, '一千零一十'],
  [100000, '十万'],
  [123456789, '一亿二千三百四十五万六千七百八十九'],
])('%p is %s', (number, numerals) => {
  expect(ConvertToChinaNum(number)).toBe(numerals);
});

// The calling code goes only with its plus sign, so "86" and "1386" stay whole.
test.each([
  ['+8613800138000', '13800138000'],
  ['\u202d+86 138 0013 8000\u202c', '138 0013 8000'],
  [' 138', '138'],
  ['86', '86'],
  ['1386', '1386'],
])('%j is typed as %s', (typed, number) => {
  expect(withoutCallingCode(typed)).toBe(number);
});

test('versions are compared number by number', () => {
  expect(isNewerVersion('1.0.10', '1.0.9')).toBe(true);
  expect(isNewerVersion('1.1', '1.1.0')).toBe(false);
  expect(isNewerVersion('1.0.9', '1.0.10')).toBe(false);
  expect([toVersion('1.1.0'), toVersion('1.0.10'), toVersion('1.0')]).toEqual(['110.', '101.0', '10.']);
});

// The line break becomes one byte, making 7 bytes and thus two `=`. The emoji's halves take 3
// bytes each, so its 6 bytes need no padding.
test.each([
  ['abc', 'YWJj'],
  ['中医\r\n', '5Lit5Yy7Cg=='],
  // The academy decodes the two halves of such a character one by one.
  ['😀', '7aC97biA'],
])('%j in Base64', (text, encoded) => {
  expect(new Base64().encode(text)).toBe(encoded);
});

// Cutting 一😀 after two units leaves half the emoji, which is dropped, so the result may be shorter
// than asked.
test.each([
  ['一二三', 2, '一二'],
  ['一😀', 2, '一'],
  // Somebody wrote digits alone.
  [666, 80, '666'],
])('the beginning of %p, %i long, is %p', (text, length, beginning) => {
  expect(beginningOf(text as string, length)).toBe(beginning);
});
