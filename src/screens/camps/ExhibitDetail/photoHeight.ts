/** What is left and right of the picture, in points. */
const BESIDE = 64;

/** How wide a picture that stands alone is, in a window of this width. */
export const photoWidth = (window: number): number => Math.floor(window) - BESIDE;

/** And how high, by its own height to width: neither a line nor endless. 0 is a picture that can't be measured. */
export function photoHeight(window: number, ratio: number): number {
  const width = photoWidth(window);
  return ratio > 0 ? Math.min(Math.max(width * ratio, 100), 800) : (width * 9) / 16;
}
