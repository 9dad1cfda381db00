/*
 * Pins down the date rules of the calendar: weeks from Monday, the blanks before a month, the look
 * of a day, and when to read anew. Each case passes its own days, so no result depends on the real
 * date.
 */
import { cellsOf, currentMonthDays, getWeekTime, hasMovedOn, lookOf } from './calendar';

// A Sunday closes its week: (0 + 6) % 7 = 6 days back from the 27th is the 21st. The last row
// crosses a year.
test.each([
  ['2026-12-23', '2026-12-21', '2026-12-27'],
  ['2026-12-27', '2026-12-21', '2026-12-27'],
  ['2027-01-01', '2026-12-28', '2027-01-03'],
])('the week of %s is from %s to %s', (today, first, last) => {
  const week = getWeekTime(today);
  expect([week.length, week[0], week[6]]).toEqual([7, first, last]);
});

test.each([
  ['begins on a Monday', '2026-06-15', 0, 30],
  ['begins on a Sunday', '2026-11-30', 6, 30],
  ['begins on a Wednesday', '2026-07-01', 2, 31],
  ['has a leap day', '2028-02-03', 1, 29],
])('a month that %s', (_, today, blank, days) => {
  const cells = currentMonthDays(today);
  // Without blanks `lastIndexOf` gives -1, hence 0. November 2026 has 6 blanks and 30 days, so 36
  // cells.
  expect([cells.lastIndexOf('') + 1, cells.length - blank]).toEqual([blank, days]);
});

const today = '2026-12-23';

test.each([
  ['both punches', today, { morning: 1, evening: '1', num: 5 }, 'done', 'done'],
  ['the morning’s alone, today', today, { morning: 1, evening: 0 }, 'open', 'open'],
  ['the evening’s alone, today', today, { morning: 0, evening: 1 }, 'missed', 'open'],
  ['the morning’s alone, yesterday', '2026-12-22', { morning: 1, evening: 0 }, 'missed', 'missed'],
  ['nothing, yesterday', '2026-12-22', {}, 'missed', 'missed'],
  ['nothing yet', '2026-12-24', {}, 'open', 'open'],
])('%s', (_, date, punches, inWeek, inMonth) => {
  const [cell] = cellsOf([date], [{ time: date.replaceAll('-', '.'), ...punches }], today);
  // Only the evening's punch alone, today, tells week and month apart.
  expect([lookOf(cell, false), lookOf(cell, true)]).toEqual([inWeek, inMonth]);
});

test.each([
  ['the evening’s hours begin', '2026-12-31T09:00', '2026-12-31T20:00', true],
  ['between the punches', '2026-12-31T09:00', '2026-12-31T19:59', false],
  ['within the same hours', '2026-12-31T20:00', '2026-12-31T23:00', false],
  ['the morning after, at the same time', '2026-12-31T20:00', '2027-01-01T20:00', true],
])('%s: read anew', (_, since, now, isSo) => {
  // '5:00' is padded to '05:00' before it is compared as text, and the rule without a start must
  // never count as begun.
  const rules = [{ start: '5:00' }, { start: '20:00' }, {}];
  expect(hasMovedOn(new Date(since), new Date(now), rules)).toBe(isSo);
});

test('a day has the points of its own entry, or none', () => {
  // '2026.12.7' must match '2026-12-07' despite its dots and missing zero.
  const cells = cellsOf(['', '2026-12-07', '2026-12-08'], [{ time: '2026.12.7', num: 5 }], today);
  expect(cells.map(({ num }) => num)).toEqual(['0', '5', '0']);
});
