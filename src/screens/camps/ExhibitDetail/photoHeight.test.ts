/*
 * Checks the height given to a picture that stands alone.
 */
import { photoHeight } from './photoHeight';

// A window of 375.4 leaves 375 - 64 = 311 for the width. Half of that is 155.5, 311 * 9 is cut to
// 800, 3.11 is raised to 100, and ratio 0 falls back to 311 * 9 / 16.
test.each([
  ['as it is', 0.5, 155.5],
  ['very tall', 9, 800],
  ['very flat', 0.01, 100],
  ['not to be measured', 0, 174.9375],
])('a picture that is %s', (_, ratio, height) => expect(photoHeight(375.4, ratio)).toBe(height));
