import { monthsLater, weeksOf } from './days';

test.each([
  ['2026-12-23', 4, '2027-04-23'],
  ['2026-10-31', 4, '2027-02-28'],
  ['2027-10-31', 4, '2028-02-29'],
])('%s and %d months', (day, months, later) => expect(monthsLater(day, months)).toBe(later));

test.each([
  ['2026-02', 4, '2026-02-01', '2026-02-28'],
  ['2026-12', 5, '2026-11-29', '2027-01-02'],
  ['2027-01', 6, '2026-12-27', '2027-02-06'],
])('%s has %d weeks', (month, count, first, last) => {
  const weeks = weeksOf(month);
  expect([weeks.length, weeks[0][0], weeks.at(-1)?.[6]]).toEqual([count, first, last]);
});
