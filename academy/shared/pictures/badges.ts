/*
 * Builds SVG shapes, without the surrounding svg element, for three small pictures: a coloured
 * tile, a level shield and a medal. The functions keep no state and return plain strings, so the
 * caller supplies the frame with a view box that fits the field. A tile is looked up by name and
 * may be missing, while a medal takes its colours and its subject from the address. Gradients and
 * the clip path carry fixed ids that the shapes refer to, so each picture needs an SVG document of
 * its own.
 */
import { subjects } from './herbs';
import { paletteOf } from './scenes';
import { at, randomOf } from './svg';

// Coloured tiles for the entries that the academy puts on the home and "me" pages, on a field of 48
const glyphs: Record<string, string> = {
  course:
    'M24 15.500C20.500 13.200 16.500 12.800 12 13.300V33.300C16.500 32.800 20.500 33.200 24 35.500M24 15.500C27.500 13.200 31.500 12.800 36 13.300V33.300C31.500 32.800 27.500 33.200 24 35.500M24 15.500V35.500',
  exam: 'M15 12.500H33V35.500H15ZM20 19.500H28M20 25L22.500 27.500L28.500 22',
  case: 'M13 17H35V34.500H13ZM19.500 17V13.500H28.500V17M24 21.500V30M19.800 25.700H28.200',
  clock: 'M24 12.500A11.500 11.500 0 1 1 24 35.500A11.500 11.500 0 1 1 24 12.500M24 17.500V24.500L28.500 27.500',
  news: 'M12.500 14H31V34H15A2.500 2.500 0 0 1 12.500 31.500ZM31 20H35.500V31.500A2.500 2.500 0 0 1 33 34H31M17 19.500H26.500M17 24.500H26.500M17 29H23',
  gift: 'M13.500 21H34.500V35H13.500ZM12 16.500H36V21H12ZM24 16.500V35M24 16.500C19 16.500 17.500 10.800 20.500 10.800C23 10.800 24 14 24 16.500C24 14 25 10.800 27.500 10.800C30.500 10.800 29 16.500 24 16.500',
  ask: 'M24 12.500C31 12.500 36 16.800 36 22.300C36 27.800 31 32 24 32C22.800 32 21.700 31.900 20.600 31.600L15 35V29.500C13.100 27.700 12 25.200 12 22.300C12 16.800 17 12.500 24 12.500M18.800 22.300H18.900M24 22.300H24.100M29.200 22.300H29.300',
  shop: 'M14 18.500H34L32.500 35H15.500ZM19 21.500V16.500A5 5 0 0 1 29 16.500V21.500',
  camp: 'M24 12.500L37 34.500H11ZM24 24.500L29 34.500H19ZM24 12.500V9.500',
  invite:
    'M20 23.500A5 5 0 1 0 20 13.500A5 5 0 1 0 20 23.500M11 34.500C11.500 29.800 15 27.500 20 27.500C25 27.500 28.500 29.800 29 34.500M33 17.500V25.500M29 21.500H37',
  profile:
    'M24 23A5.500 5.500 0 1 0 24 12A5.500 5.500 0 1 0 24 23M13 35.500C13.500 30 17.500 27 24 27C30.500 27 34.500 30 35 35.500Z',
  report: 'M13 35H35M16.500 31V24.500M23 31V18M29.500 31V21.500M15 18L22 12.500L28 16L34.500 11.500',
  plan: 'M14 12.500H34V35.500H14ZM19 19L20.500 20.500L23 18M26.500 19.500H30M19 27L20.500 28.500L23 26M26.500 27.500H30',
  robot:
    'M15.500 18.500H32.500V32.500H15.500ZM24 18.500V13.500M20.500 24.500V26M27.500 24.500V26M12 23V28M36 23V28M24 13.400V13.300',
  video: 'M13 15H35V33H13ZM21.500 20.500V27.500L27.500 24Z',
  certificate: 'M13 13H35V28.500H13ZM18 18.500H30M18 23H25M29.500 28.500V36.500L27 34.500L24.500 36.500V28.500',
  order: 'M15 12.500H33V36L30 34L27 36L24 34L21 36L18 34L15 36ZM19.500 19H28.500M19.500 24.500H28.500',
  wallet:
    'M12.500 16.500H33.500V34H12.500ZM33.500 21.500H36.500V29H29.500A3.700 3.700 0 0 1 29.500 21.500H33.500M12.500 16.500L28 12.500V16.500',
  letter: 'M12.500 15H35.500V33H12.500ZM12.500 16.500L24 25.500L35.500 16.500',
  heart:
    'M24 35C15.500 29 12 24.500 12 20.500A6.200 6.200 0 0 1 24 18.500A6.200 6.200 0 0 1 36 20.500C36 24.500 32.500 29 24 35Z',
  pen: 'M14 34L15.500 27.500L30 13L35 18L20.500 32.500ZM26.500 16.500L31.500 21.500',
  gem: 'M17 13.500H31L37 21L24 35.500L11 21ZM11 21H37M19 21L24 35.500L29 21',
  leaf: 'M13 35C15 22 22 14 35 13C35 26 28 33.500 17 32.500M13 35L25 23',
};
/**
 * Gradient ends as "from,to" pairs, shared out in turn among the glyphs. Changing the number of
 * pairs recolours tiles, because the position of a glyph is taken modulo this length.
 */
const tiles = [
  '#FFC93C,#F6A21A',
  '#8CC474,#4F8F54',
  '#FF9F6B,#E8663D',
  '#7CC5BC,#3B8C86',
  '#F5B36B,#C77A2C',
  '#B7A1E0,#7C62B8',
];

/** `whole` fills the picture to its edges, for places that cut it round. */
export function tile(name: string, whole = false): string | undefined {
  // An own-property check, since a plain lookup of a name such as "constructor" would find
  // something inherited from Object.prototype. An unknown name yields undefined, not an empty
  // picture.
  if (!Object.hasOwn(glyphs, name)) return undefined;
  // The position of the name among the keys picks the colours: "course" is 0 and gets the first
  // pair, "ask" is 6 and 6 % 6 = 0 gives it the same pair. String keys keep their order of
  // insertion, so a glyph added in the middle shifts the colours of those after it; add new ones
  // at the end.
  const [from, to] = tiles[Object.keys(glyphs).indexOf(name) % tiles.length].split(',');
  // The background comes first and the white glyph last, as SVG paints later shapes over earlier
  // ones. The rounded form leaves a margin of 1 and lays a faint white gloss over the top.
  return (
    `<defs><linearGradient id="tile" x1="0" y1="0" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs>` +
    (whole
      ? '<rect width="48" height="48" fill="url(#tile)"/>'
      : `<rect x="1" y="1" width="46" height="46" rx="15" fill="url(#tile)"/><path d="M1 16A15 15 0 0 1 16 1H32A15 15 0 0 1 47 16C36 22 12 22 1 16Z" fill="#fff" opacity=".14"/>`) +
    `<path d="${glyphs[name]}" fill="none" stroke="#fff" stroke-width="2.500" stroke-linecap="round" stroke-linejoin="round"/>`
  );
}

/** The small shield beside a name, with the level from 1 to 9. */
export function level(number: string): string {
  // Steps of 2.5 spread nine levels over four colours: 1 and 2 give index 0, 3 and 4 give 1, 5 to
  // 7 give 2, 8 and 9 give 3. The minimum keeps a level of 10 or more on the last colour instead
  // of running off the list.
  const color = ['#B08D57', '#8FA5A0', '#E3A008', '#E8743B'][Math.min(Math.floor(Number(number) / 2.5), 3)];
  return (
    `<path d="M24 3L42 9V24C42 34.500 34 41.500 24 45C14 41.500 6 34.500 6 24V9Z" fill="${color}"/>` +
    `<path d="M24 7L38.500 11.800V24C38.500 32.500 32 38.200 24 41.200C16 38.200 9.500 32.500 9.500 24V11.800Z" fill="none" stroke="#fff" stroke-opacity=".55" stroke-width="1.800"/>` +
    `<text x="24" y="32" text-anchor="middle" font-size="24" font-weight="800" fill="#fff" font-family="Arial,sans-serif">${number}</text>`
  );
}

/** A medal on its ribbon, on a field of 100. */
export function medal(address: string): string {
  const palette = paletteOf(address);
  // Object.keys is typed as string[], so the cast restores the names that may index the subjects.
  const names = Object.keys(subjects) as (keyof typeof subjects)[];
  // A subject named in the address wins, and with several the first in the order of the subjects
  // does. Otherwise a draw decides: 0.5 * 9 = 4.5, floored to 4, is the teapot.
  const subject = names.find(name => address.includes(name)) ?? names[Math.floor(randomOf(address)() * names.length)];
  let rim = '';
  // 24 beads at steps of 15 degrees close the circle exactly. The bead starts 39 above the centre
  // at 50,58, which puts it on the gold ring between the radii 34 and 41.
  for (let index = 0; index < 24; index++)
    rim += `<circle cx="50" cy="19" r="1.500" fill="#FFF3C9" transform="rotate(${index * 15} 50 58)"/>`;
  // The scene is clipped to a radius of 31, just inside the field of 32, so that hills and tall
  // subjects stay within the medal. A subject of about 100 high is scaled by 0.42 to about 42 and
  // stands at y 82.
  return (
    `<defs><linearGradient id="gold" x1="0" y1="0" x2="1" y2="1"><stop stop-color="#FFE08A"/><stop offset=".5" stop-color="#F5B52E"/><stop offset="1" stop-color="#C97F12"/></linearGradient>` +
    `<linearGradient id="field" x1="0" y1="0" x2="0" y2="1"><stop stop-color="${palette.sky[0]}"/><stop offset="1" stop-color="${palette.sky[1]}"/></linearGradient>` +
    `<clipPath id="round"><circle cx="50" cy="58" r="31"/></clipPath></defs>` +
    `<path d="M28 2H46L58 26L44 34Z" fill="#D9482F"/><path d="M72 2H54L42 26L56 34Z" fill="#F0663F"/>` +
    `<circle cx="50" cy="58" r="41" fill="url(#gold)"/>${rim}<circle cx="50" cy="58" r="34" fill="#A9650C" opacity=".35"/><circle cx="50" cy="58" r="32" fill="url(#field)"/>` +
    `<g clip-path="url(#round)"><path d="M10 78C30 68 60 84 92 74V100H10Z" fill="${palette.hills[0]}"/>${at(50, 82, 0.42, subjects[subject](palette))}</g>`
  );
}
