import { scaleSize } from './scale';

/** From the edge of the screen to what it holds. */
export const margin = scaleSize(32);

/**
 * Gives a finger more of a small thing to press, a length of the design on each side, and moves nothing. Browsers know
 * no `hitSlop`.
 */
export const room = (design: number) => ({ padding: scaleSize(design), margin: -scaleSize(design) });

/** The size of a number, smaller where its digits would not fit into a width. Browsers don't shrink text by themselves. */
export const fitted = (figure: unknown, size: number, width: number): number =>
  Math.min(size, width / (0.58 * String(figure ?? '').length));

export const corner = {
  /** A picture, a field, a box in a card. */
  small: scaleSize(16),
  card: scaleSize(24),
  /** A sheet, a dialog. */
  large: scaleSize(32),
  /** Buttons, badges and whatever else is round at its ends. */
  round: 999,
};
