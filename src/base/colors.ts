/** Every colour that more than one place uses. Warm and calm; the yellow is for the one main action of a screen. */
export const colors = {
  /** Text, from what matters to what is only there. */
  ink: '#171717',
  soft: '#4B4740',
  muted: '#868686',
  faint: '#B5B0A6',
  /** Names of people, and links in text. */
  name: '#5B689A',

  /** What things lie on, from cards to the ground below them. */
  white: '#FFFFFF',
  ground: '#F8F6F1',
  sand: '#F3F0E8',
  line: '#F3F3F3',
  edge: '#E6E2D9',

  /** The main action, accents, and the quiet yellow behind a notice with its brown text. */
  brand: '#FFCA2D',
  amber: '#E9AE00',
  orange: '#F58B00',
  cream: '#FFF4D6',
  brown: '#8A5A00',

  red: '#E5483A',
  green: '#2F6E35',

  /** Over a screen while a dialog or a sheet is open. */
  veil: 'rgba(0,0,0,0.6)',
} as const;

export type ColorName = keyof typeof colors;
