import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { isWide, type Admission } from './letter';

export const webPicture = (name: string) => `${CONST.global.wapurl}static/images/${name}`;

/** Lengths of the design. */
const PORTRAIT = {
  template: webPicture('rxtz.png?v=1.0'),
  width: 628,
  height: 956,
  number: { top: 62, right: 70, size: 20 },
  greeting: { top: 256, left: 78, size: 24 },
  sentence: { side: 78, top: 30, size: 24 },
  /** Of sentence and note together. */
  words: 310,
  foot: { top: 38, side: 78, size: 20, signatureTop: 76 },
  code: { size: 110, logo: 32, logoAt: 46 },
};
const LANDSCAPE: typeof PORTRAIT = {
  template: webPicture('rxyy.png?v=1.0'),
  width: 692,
  height: 504,
  number: { top: 52, right: 50, size: 20 },
  greeting: { top: 110, left: 60, size: 21 },
  sentence: { side: 60, top: 16, size: 21 },
  words: 114,
  foot: { top: 30, side: 60, size: 18, signatureTop: 42 },
  code: { size: 70, logo: 19, logoAt: 24 },
};

export type LetterLook = typeof PORTRAIT;

export const lookOf = (letter: Admission): LetterLook => (isWide(letter) ? LANDSCAPE : PORTRAIT);

/** The size of the note that only the portrait letter has. */
export const NOTE = 20;

export const letterWidth = (letter: Admission) => scaleSize(lookOf(letter).width);

/** Letters of a size of the design, in a single line; made smaller where a long name needs the room. */
export const written = (size: number, scale = 1, lineHeight = size * 1.25) => ({
  fontSize: scaleSize(size) * scale,
  lineHeight: scaleSize(lineHeight) * scale,
});
