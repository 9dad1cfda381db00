/*
 * Pins down which amounts a balance allows, and what arrives on the card once the fee is off.
 */
import { arriving, FINE, isbeyond, readAmount, TOO_LITTLE, TOO_MUCH } from './amount';

test.each([
  ['150', '150', FINE],
  ['150.01', 150, TOO_MUCH],
  ['1200', '1,200.00', FINE],
  ['200000', 300000, FINE],
  ['200000.01', 300000, TOO_MUCH],
  ['7', 5, TOO_LITTLE],
  ['12.5.3', '12.5', FINE],
  ['', undefined, FINE],
  ['0', undefined, FINE],
  ['元', 5, FINE],
  ['10', undefined, TOO_MUCH],
])('%s yuan of %s', (typed, most, state) => {
  expect(isbeyond(typed, most)).toBe(state);
});

// For 12.5 the fee is 0.825, which leaves 11.675, rounded to 11.68.
test.each([
  ['10', '9.34'],
  ['010', '9.34'],
  ['100', '93.40'],
  ['12.5', '11.68'],
  ['10.01', '9.35'],
])('of %s yuan %s arrive', (typed, left) => {
  expect(arriving(readAmount(typed))).toBe(left);
});
