/**
 * The app's colours; a poster, a chart or a video may have some of its own. Warm and calm; the yellow is for the one
 * main action of a screen.
 */
export const colors = {
  /** Text, from what matters to what is only there. `faint` is for icons and hints in empty fields. */
  ink: '#171717',
  soft: '#5F5B54',
  muted: '#6B6B6B',
  faint: '#B5B0A6',
  /** Links in text, and names of people who write. */
  name: '#5B689A',

  /** What things lie on: a card, the ground below the cards, what lies quietly on a card. */
  white: '#FFFFFF',
  ground: '#F8F6F1',
  sand: '#F3F0E8',
  /** Between the rows of a list, and around things. */
  line: '#F3F3F3',
  edge: '#E6E2D9',

  /** The main action. Accents are amber and orange: grounds, lines and icons, too pale to be read on white. */
  brand: '#FFCA2D',
  amber: '#E9AE00',
  orange: '#F58B00',
  /** Amber and orange that are read: a figure, a few words. */
  honey: '#A85500',
  /** The quiet yellow behind a notice or a badge, and the brown of its text. */
  cream: '#FFF4D6',
  brown: '#8A5A00',
  /** Yellow that is read on a dark picture, or marks a day. */
  butter: '#FFE08A',

  /** What is wrong, new or can't be undone. */
  red: '#CF1D30',
  green: '#2F6E35',

  /** Over a screen while a dialog or a sheet is open, over a picture that carries text, behind a video. */
  veil: 'rgba(0,0,0,0.6)',
  shade: 'rgba(0,0,0,0.6)',
  black: '#000000',
} as const;

export type ColorName = keyof typeof colors;
