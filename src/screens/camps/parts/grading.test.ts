/*
 * Checks `isScore` for 5 full marks: both limits, decimals, blanks and text.
 */
import { isScore } from './grading';

test.each([
  ['0', true],
  ['5', true],
  ['2.5', true],
  ['5.5', false],
  ['-1', false],
  ['', false],
  [' ', false],
  ['五', false],
])('%j of 5 points: %p', (points, isGiven) => expect(isScore(points, '5')).toBe(isGiven));
