import { enlarge, FITTED, settle, turnedTo } from './zoom';

const window = { width: 400, height: 800 };

test('an enlarged picture keeps the touched place, and never leaves room that it could fill', () => {
  const place = { x: 100, y: -50 };
  const zoomed = enlarge(FITTED, 2, place);
  expect(zoomed).toEqual({ scale: 2, x: -100, y: 50 });
  // What lay under the finger is there still.
  expect((place.x - zoomed.x) / zoomed.scale).toBe(100);
  // A wide picture of 400 × 200 in the window: at twice its size 200 can be moved sideways, nothing up or down.
  expect(settle(zoomed, { width: 1200, height: 600 }, window)).toEqual({ scale: 2, x: -100, y: 0 });
  expect(settle({ scale: 2, x: 900, y: 0 }, { width: 1200, height: 600 }, window)).toEqual({ scale: 2, x: 200, y: 0 });
  expect(settle({ scale: 0.4, x: 30, y: 9 }, window, window)).toEqual(FITTED);
});

test.each([
  ['far to the left', 1, -200, 600, 2],
  ['far to the right', 1, 200, 600, 0],
  ['not far enough', 1, -100, 600, 1],
  ['a flick', 1, -40, 120, 2],
  ['beyond the last', 2, -200, 600, 2],
  ['before the first', 0, 200, 600, 0],
])('a drag %s', (_, index, drag, time, next) => {
  expect(turnedTo(index, 3, drag, 400, time)).toBe(next);
});
