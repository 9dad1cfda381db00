import { printDay } from '@/base/days';
import { same, textOf } from '@/base/text';

import type { Id } from '@/services/routeTypes';

/** What the academy writes to who is admitted to a class. */
export type Admission = {
  id: Id;
  /** The kind of class: 0 精修班, 1 强化班, 2 研修课. */
  type?: Id;
  /** The student number. */
  no?: string;
  username?: string;
  /** The class. */
  name?: string;
  add_time?: string;
  /** The QR code that leads to the lessons. */
  share_ewm?: string;
};

/** A landscape letter. */
export const isWide = ({ type }: Admission): boolean => same(type, 1);

export const isLetter = ({ type }: Admission): boolean => [0, 1, 2].some(kind => same(type, kind));

export const admissionDay = ({ add_time }: Admission): string => printDay(add_time, 'YYYY年MM月DD日');

/** The sentence of admission; every second run is bold. */
export function admissionRuns(letter: Admission): string[] {
  const name = textOf(letter.name);
  const opening = isWide(letter)
    ? '        经审核您符合强化班入学条件，被青禾岚舟学社 '
    : `经审核您符合${same(letter.type, 0) ? '精修班' : '研修课'}入学条件，被青禾岚舟学社`;
  return [opening, `${name}正式录取`, '，您于 ', `${admissionDay(letter)}已正式成为${name}的新学员。`];
}

export const ceremonyNote = ({ name }: Admission): string =>
  `注：请根据助教老师通知时间按时参与${textOf(name)}开学典礼。`;

const WIDE = /[\u2e80-\uffef“”‘’—…]/;
const widthOf = (letter: string) => (WIDE.test(letter) ? 1 : letter === ' ' ? 0.3 : 0.6);

/** How many lines a text takes, at most, in letters of `size`. */
function linesOf(text: string, size: number, width: number): number {
  const letters = [...text].reduce((sum, letter) => sum + widthOf(letter), 0);
  // Punctuation never begins a line, so some end early.
  return Math.ceil(letters / (width / size - 1));
}

type Block = { text: string; size: number; lineHeight: number };

/** Smaller than this nobody reads it. */
const LEAST = 0.6;

/** How much smaller texts have to be written, so that all of them find room one below the other; 1 for most names. */
export function fittingScale(blocks: Block[], width: number, height: number): number {
  const needs = (scale: number) =>
    blocks.reduce(
      (sum, { text, size, lineHeight }) => sum + linesOf(text, size * scale, width) * lineHeight * scale,
      0,
    );
  let scale = 1;
  while (scale > LEAST && needs(scale) > height) scale -= 0.05;
  return scale;
}
