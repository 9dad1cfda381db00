import { scaleSize } from './scale';

/** From the edge of the screen to what it holds. */
export const margin = scaleSize(32);

export const corner = {
  /** A picture, a field, a box in a card. */
  small: scaleSize(16),
  card: scaleSize(24),
  /** A sheet, a dialog. */
  large: scaleSize(32),
  /** Buttons, badges and whatever else is round at its ends. */
  round: 999,
};
