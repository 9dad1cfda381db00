/*
 * Pins calendar arithmetic at its edges: days cut to a shorter February, in a leap year too,
 * months of different widths, and date texts with or without a day.
 */
import { monthsLater, printDay, weeksOf } from './days';

test.each([
  ['2026-12-23', 4, '2027-04-23'],
  ['2026-10-31', 4, '2027-02-28'],
  ['2027-10-31', 4, '2028-02-29'],
])('%s and %d months', (day, months, later) => expect(monthsLater(day, months)).toBe(later));

// February 2026 begins on a Sunday: (0 + 28) / 7 gives 4 weeks and no neighbouring days.
test.each([
  ['2026-02', 4, '2026-02-01', '2026-02-28'],
  ['2026-12', 5, '2026-11-29', '2027-01-02'],
  ['2027-01', 6, '2026-12-27', '2027-02-06'],
])('%s has %d weeks', (month, count, first, last) => {
  const weeks = weeksOf(month);
  expect([weeks.length, weeks[0][0], weeks.at(-1)?.[6]]).toEqual([count, first, last]);
});

test.each([
  ['2026-12-07 08:00:00', 'MM-DD', '12-07'],
  ['2026/3/7', 'M月D日', '3月7日'],
  ['2026-3-7', 'YYYY年MM月DD日', '2026年03月07日'],
  ['待定', 'MM-DD', ''],
  [undefined, 'MM-DD', ''],
])('the day of %s as %s', (text, form, day) => expect(printDay(text, form)).toBe(day));
