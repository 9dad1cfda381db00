/*
 * Checks which reports from a page become its new height and which leave it alone.
 */
import { reportedHeight } from './pageHeight';

// 813.6 is rounded up to 814, only 1 from 813, so it is ignored.
test.each([
  ['812.4', 1, 813],
  ['813.6', 813, undefined],
  ['815', 813, 815],
  ['300', 813, 300],
  ['0', 813, undefined],
  ['-5', 813, undefined],
  ['', 813, undefined],
  ['Infinity', 813, undefined],
  ['5000000', 813, undefined],
  ['120000', 813, 120000],
  ['{"type":"share"}', 813, undefined],
])('a page that reports %p at a height of %i makes it %p', (report, height, next) => {
  expect(reportedHeight(report, height)).toBe(next);
});
