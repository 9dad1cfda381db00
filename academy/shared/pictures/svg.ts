/** Numbers that look random and are always the same for one text. */
export function randomOf(text: string): () => number {
  let state = 2166136261;
  for (let index = 0; index < text.length; index++) state = Math.imul(state ^ text.charCodeAt(index), 16777619);
  // Addresses that differ in their last character only must not look alike.
  state = Math.imul(state ^ (state >>> 16), 0x85ebca6b);
  state = Math.imul(state ^ (state >>> 13), 0xc2b2ae35);
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  };
}

export const pick = <T>(random: () => number, list: readonly T[]): T => list[Math.floor(random() * list.length)];

export const escapeText = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/"/g, '&quot;');

/** Attributes of a text in the hand of a book, and in the app's own. */
export const serif = `font-family="'Noto Serif CJK SC','Noto Serif SC','Songti SC',serif"`;
export const sans = `font-family="'Noto Sans CJK SC','PingFang SC',sans-serif"`;

const short = (value: number) => String(Math.round(value * 10) / 10);

/** A path from numbers and letters: `path`M${x} ${y}h10``. */
export const path = (parts: TemplateStringsArray, ...values: (number | string)[]) =>
  String.raw({ raw: parts }, ...values.map(value => (typeof value === 'number' ? short(value) : value)));

export const at = (x: number, y: number, scale: number, content: string, turn = 0) =>
  `<g transform="${path`translate(${x} ${y}) rotate(${turn}) `}scale(${Math.round(scale * 1000) / 1000})">${content}</g>`;

export const gradient = (id: string, from: string, to: string, fromOpacity = 1, toOpacity = 1, sideways = false) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="${sideways ? 1 : 0}" y2="${sideways ? 0 : 1}">` +
  `<stop stop-color="${from}" stop-opacity="${fromOpacity}"/>` +
  `<stop offset="1" stop-color="${to}" stop-opacity="${toOpacity}"/></linearGradient>`;
