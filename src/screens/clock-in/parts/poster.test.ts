/*
 * Pins down where a poster's texts are cut: the two lines of `ChgTxt`, the weekday from several
 * ways to write a date, and the length of a name.
 */
import { ChgTxt, getWeek, shortName } from './poster';

/**
 * Each place gets a character of its own, so a cut that is off by one shows; `marks` puts others
 * in chosen places.
 */
const text = (length: number, marks: Record<number, string> = {}) =>
  Array.from({ length }, (_, place) => marks[place] ?? String.fromCharCode(0x4e00 + place)).join('');

test.each([
  ['nothing', '', ''],
  ['15 characters stay whole', text(15, { 7: ';' }), text(15, { 7: ';' })],
  ['a semicolon parts them', text(20, { 8: ';' }), `${text(8)}\n${text(20).slice(9)}`],
  ['so does a wide one', text(40, { 3: '；' }), `${text(3)}\n${text(40).slice(4, 19)}`],
  ['a narrow one counts more', text(20, { 3: '；', 12: ';' }), `${text(12, { 3: '；' })}\n${text(20).slice(13)}`],
  ['without one', text(40), `${text(15)}\n${text(40).slice(15, 31)}`],
  ['an emoji stays whole', `${text(14)}🌿${text(3)}`, `${text(14)}\n🌿${text(3)}`],
])('a poster’s text: %s', (_, given, lines) => expect(ChgTxt(given)).toBe(lines));

test.each([
  ['2026-12-07 08:00', '星期一'],
  ['2026/12/13', '星期日'],
  ['2026.12.12', '星期六'],
  ['刚刚', ''],
])('%s is a %s', (time, weekday) => expect(getWeek(time)).toBe(weekday));

// The dots come on top of the twelve, so a shortened name has 15 characters.
test('a name of 12 characters stays whole', () => {
  expect([shortName(text(12)), shortName(text(13))]).toEqual([text(12), `${text(12)}...`]);
});
