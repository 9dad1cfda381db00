/** Points that a finger may slip in a press. */
export const SLIP = 8;

const FLICK_TIME = 300;
const LEAST_FLICK_BACK = 20;

/**
 * Where a finger leads that has moved so far down (`way`, else up) in so many milliseconds: to the previous video (-1),
 * to the next one (1), or back to where it was.
 */
export function turnOf(way: number, time: number, height: number): -1 | 0 | 1 {
  const isFar = Math.abs(way) > height / 2;
  const isFlick = time < FLICK_TIME;
  if (way > 0) return isFar || (isFlick && way > LEAST_FLICK_BACK) ? -1 : 0;
  return way < 0 && (isFar || isFlick) ? 1 : 0;
}
