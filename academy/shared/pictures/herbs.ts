/*
 * Draws the plants and objects that serve as subjects of pictures, each as SVG shapes coloured
 * from a palette. The drawings share one convention: they are rooted near 0,0, and y grows
 * downwards, so heights are negative. Small parts such as leaves, petals and blades are drawn once
 * around their own origin, then placed, scaled and turned with a helper. The table at the end
 * gathers them under names, so a caller can choose one and call it with nothing but a palette.
 */
import { at, path } from './svg';

/** Colours of one picture, from light to dark. */
export type Palette = {
  /**
   * Used by the medal as the upper and lower colour of its background gradient.
   */
  sky: [string, string];
  sun: string;
  hills: [string, string, string];
  leaf: [string, string];
  /** Objects: light side, dark side, ornament. */
  clay: [string, string, string];
};

/** A leaf from its stalk at 0,0 upwards. */
const leaf = (x: number, y: number, length: number, turn: number, color: string, vein = '#fff') =>
  at(
    x,
    y,
    length / 30,
    `<path d="M0 0C-9 -8 -9 -20 0 -30C9 -20 9 -8 0 0Z" fill="${color}"/>` +
      `<path d="M0 -2V-25M0 -9L-4 -14M0 -9L4 -14M0 -16L-3.500 -20M0 -16L3.500 -20" stroke="${vein}" stroke-opacity=".35" stroke-width=".9" fill="none" stroke-linecap="round"/>`,
    turn,
  );

/** A bent twig with leaves on both sides; it grows upwards from 0,0 to about 100 high. */
export const twig = ({ leaf: [light, dark] }: Palette, berries?: string) => {
  // A point on the stalk for t from 0 at the root to 1 at the tip. The sideways swing grows with
  // t, so the root stays at 0,0 and the tip ends near 13,-96.
  const stalk = (t: number) => ({ x: 16 * Math.sin(t * 2.2) * t, y: -96 * t });
  let leaves = '';
  for (let index = 1; index <= 8; index++) {
    // Dividing by 8.6 instead of 8 keeps the last leaf at about 0.93 of the height, which leaves
    // room for the separate leaf at the tip.
    const t = index / 8.6;
    const { x, y } = stalk(t);
    const side = index % 2 ? 1 : -1;
    // Leaves shrink and fold in towards the top: the first is 32.1 long and turned by 60 + 10 =
    // 70, the second 30.2 and turned by -58 + 10 = -48. The constant 10 makes the twig lean to one
    // side. The third and sixth are dark.
    leaves += leaf(x, y, 34 - index * 1.9, side * (62 - index * 2) + 10, index % 3 ? light : dark);
    // Berries hang on the side away from the leaf. The last leaf gets none, so a twig carries
    // seven, and without a colour it carries none.
    if (berries && index < 8) {
      leaves +=
        `<circle cx="${Math.round(x - side * 7)}" cy="${Math.round(y - 5)}" r="4.600" fill="${berries}"/>` +
        `<circle cx="${Math.round(x - side * 7 - 1.4)}" cy="${Math.round(y - 6.6)}" r="1.200" fill="#fff" opacity=".6"/>`;
    }
  }
  // The drawn stem is a single curve that approximates the points above; ending it at this same
  // point keeps the stem and the top leaf joined.
  const top = stalk(1);
  return (
    path`<path d="M0 0C4 -30 16 -60 ${top.x} ${top.y}" stroke="${dark}" stroke-width="2.400" fill="none" stroke-linecap="round"/>` +
    leaves +
    leaf(top.x, top.y + 3, 20, 14, light)
  );
};

/** The things below stand on 0,0 and are about 100 high. */
const shadow = (width: number) =>
  `<ellipse cx="0" cy="0" rx="${width}" ry="${width / 7}" fill="#3B2410" opacity=".14"/>`;

/**
 * The dark shape repeats the right outline of the light body at half opacity, which gives a
 * rounded shade without a gradient and so without an id that could clash.
 */
const gourd = ({ clay: [light, dark, mark], leaf: leaves }: Palette) =>
  shadow(36) +
  `<path d="M-2 -92C2 -101 8 -102 12 -106" stroke="${leaves[1]}" stroke-width="3.600" fill="none" stroke-linecap="round"/>` +
  `<path d="M0 0C-24 0 -36 -13 -36 -29C-36 -43 -27 -51 -17 -56C-13 -58 -13 -61 -16 -64C-20 -68 -21 -73 -21 -76C-21 -87 -12 -94 0 -94C12 -94 21 -87 21 -76C21 -73 20 -68 16 -64C13 -61 13 -58 17 -56C27 -51 36 -43 36 -29C36 -13 24 0 0 0Z" fill="${light}"/>` +
  `<path d="M0 0C24 0 36 -13 36 -29C36 -43 27 -51 17 -56C13 -58 13 -61 16 -64C20 -68 21 -73 21 -76C21 -87 12 -94 0 -94C10 -88 12 -78 8 -66C6 -60 8 -56 13 -50C25 -34 20 -8 0 0Z" fill="${dark}" opacity=".5"/>` +
  `<path d="M-25 -36C-24 -43 -19 -47 -15 -49" stroke="#fff" stroke-width="4" opacity=".6" fill="none" stroke-linecap="round"/>` +
  `<path d="M-17 -59.500C-8 -55 8 -55 17 -59.500" stroke="${mark}" stroke-width="4.600" fill="none" stroke-linecap="round"/>` +
  `<path d="M6 -56C14 -48 10 -42 16 -33M6 -56C8 -47 3 -42 5 -32" stroke="${mark}" stroke-width="2.600" fill="none" stroke-linecap="round"/>` +
  leaf(9, -103, 26, 70, leaves[0]) +
  leaf(6, -101, 20, -58, leaves[1]);

/**
 * Painted upwards from the foot to the filling: the rim ellipse covers the top edge of the body,
 * the liquid covers the rim's middle, and the leaf and berries float on it. The colours of the
 * liquid are fixed; the vessel follows the palette.
 */
const bowl = ({ clay: [light, dark, mark], leaf: leaves }: Palette) =>
  shadow(46) +
  `<path d="M-16 -78C-22 -86 -10 -92 -16 -102M2 -80C-4 -90 8 -96 2 -108M20 -78C14 -86 26 -92 20 -102" stroke="#fff" stroke-width="3.400" opacity=".75" fill="none" stroke-linecap="round"/>` +
  `<path d="M-20 -2H20L17 -11H-17Z" fill="${dark}"/>` +
  `<path d="M-54 -58C-53 -26 -34 -9 0 -9C34 -9 53 -26 54 -58Z" fill="${light}"/>` +
  `<path d="M54 -58C53 -26 34 -9 0 -9C26 -18 36 -36 38 -58Z" fill="${dark}" opacity=".4"/>` +
  `<path d="M-48 -38C-30 -27 30 -27 48 -38" stroke="${mark}" stroke-width="3" opacity=".8" fill="none"/>` +
  `<ellipse cx="0" cy="-58" rx="54" ry="12" fill="${dark}"/><ellipse cx="0" cy="-57" rx="48" ry="9" fill="#A4571C"/>` +
  `<ellipse cx="-10" cy="-58.500" rx="26" ry="4.500" fill="#D98A3B" opacity=".7"/>` +
  leaf(10, -54, 20, 66, leaves[0]) +
  `<circle cx="-14" cy="-57" r="3.400" fill="#D8402B"/><circle cx="-5" cy="-54.500" r="3.400" fill="#E85A3C"/>`;

/**
 * Pestle and leaves come before the body, as the rim from -72 to -61 has to cover their lower ends
 * at about -60 to -62. Painted later, they would seem to stand in front of the mortar.
 */
const mortar = ({ clay: [light, dark, mark], leaf: leaves }: Palette) =>
  shadow(40) +
  `<path d="M14 -60L38 -112" stroke="${dark}" stroke-width="12" stroke-linecap="round"/><path d="M12 -58L35 -108" stroke="#fff" stroke-width="3" opacity=".35" stroke-linecap="round"/>` +
  leaf(-14, -62, 34, -28, leaves[0]) +
  leaf(-4, -62, 38, 4, leaves[1]) +
  leaf(-22, -62, 26, -62, leaves[1]) +
  `<path d="M-24 0H24L20 -14H-20Z" fill="${dark}"/>` +
  `<path d="M-44 -66C-42 -34 -32 -12 0 -12C32 -12 42 -34 44 -66Z" fill="${light}"/>` +
  `<path d="M44 -66C42 -34 32 -12 0 -12C20 -22 28 -42 28 -66Z" fill="${dark}" opacity=".4"/>` +
  `<rect x="-48" y="-72" width="96" height="11" rx="5.500" fill="${light}"/><rect x="-48" y="-72" width="96" height="11" rx="5.500" fill="${dark}" opacity=".25"/>` +
  `<path d="M-36 -42C-20 -34 20 -34 36 -42" stroke="${mark}" stroke-width="3.400" fill="none"/>`;

const books = ({ clay: [light, dark, mark], leaf: leaves }: Palette) => {
  // Here y is the bottom edge and comes before x. Each book is 19 high, so the stack uses 0, -19
  // and -38, and the open book rests on top at -57. The pages start 4 in from the left, leaving
  // the spine; for a width of 100 the outline runs 96 right, 11 down and 96 back.
  const book = (y: number, x: number, width: number, cover: string) =>
    `<rect x="${x}" y="${y - 19}" width="${width}" height="19" rx="2.500" fill="${cover}"/>` +
    `<path d="M${x + 4} ${y - 15}h${width - 4}v11h${-width + 4}Z" fill="#FFF8E6"/>` +
    `<path d="M${x + 4} ${y - 11.5}h${width - 4}M${x + 4} ${y - 7.5}h${width - 4}" stroke="#D9C49A" stroke-width="1"/>`;
  return (
    shadow(54) +
    book(0, -50, 100, dark) +
    book(-19, -42, 92, mark) +
    book(-38, -48, 88, leaves[1]) +
    at(
      -8,
      -57,
      1,
      `<path d="M-38 0L-30 -12H38L34 0Z" fill="${light}"/><path d="M-30 -12H38L34 0H-10C-4 -6 -14 -10 -30 -12Z" fill="#FFF8E6"/>` +
        `<path d="M-2 -4.500H30M2 -8.500H32" stroke="#CDB486" stroke-width="1.200"/>`,
    ) +
    at(
      24,
      -67,
      0.5,
      `<path d="M0 0L44 -76" stroke="#9C6B3C" stroke-width="6" stroke-linecap="round"/><path d="M4 -6L-9 16C-10 8 -7 -2 -3 -9Z" fill="#3B2A1C"/>`,
    )
  );
};

/**
 * Spout and handle are painted before the body, which covers the places where they join it.
 */
const teapot = ({ clay: [light, dark, mark] }: Palette) =>
  shadow(50) +
  `<path d="M-30 -44C-46 -46 -54 -60 -60 -72L-50 -70C-44 -58 -36 -54 -26 -56Z" fill="${light}"/>` +
  `<path d="M34 -62C58 -66 62 -28 32 -24" stroke="${dark}" stroke-width="7.500" fill="none"/>` +
  `<path d="M-36 -36C-36 -58 -22 -70 0 -70C22 -70 38 -58 38 -36C38 -14 24 -3 0 -3C-24 -3 -36 -14 -36 -36Z" fill="${light}"/>` +
  `<path d="M0 -3C24 -3 38 -14 38 -36C38 -58 22 -70 0 -70C18 -60 24 -48 24 -36C24 -20 16 -8 0 -3Z" fill="${dark}" opacity=".45"/>` +
  `<path d="M-25 -64C-14 -73 14 -73 27 -64" stroke="${dark}" stroke-width="5" fill="none" stroke-linecap="round"/><circle cx="1" cy="-77" r="6.500" fill="${mark}"/>` +
  `<path d="M-25 -42C-25 -50 -21 -56 -15 -60" stroke="#fff" stroke-width="4" opacity=".5" fill="none" stroke-linecap="round"/>` +
  `<path d="M-62 -80C-68 -88 -58 -94 -64 -104" stroke="#fff" stroke-width="3.200" opacity=".7" fill="none" stroke-linecap="round"/>`;

const lotus = ({ leaf: leaves }: Palette) => {
  // The petal starts at 0,0 and is then moved to the shared root at 0,-38, so a turn fans it
  // around that point. A length of 60 means a scale of 1.2, and the 52 high shape reaches about
  // 62.
  const petal = (turn: number, length: number, color: string) =>
    at(0, -38, length / 50, `<path d="M0 0C-17 -14 -15 -38 0 -52C15 -38 17 -14 0 0Z" fill="${color}"/>`, turn);
  // Petals go in pairs from the outermost to the upright one, so that each pair overlaps the one
  // before and the lighter colours end up in front. Only stem and pads use the palette.
  return (
    `<path d="M0 0C-3 -14 -2 -26 0 -40" stroke="${leaves[1]}" stroke-width="4" fill="none"/>` +
    `<ellipse cx="-40" cy="-6" rx="38" ry="11" fill="${leaves[1]}"/><ellipse cx="-42" cy="-9" rx="32" ry="7.500" fill="${leaves[0]}"/>` +
    `<ellipse cx="44" cy="-2" rx="30" ry="8" fill="${leaves[1]}"/><ellipse cx="42" cy="-4" rx="25" ry="5.500" fill="${leaves[0]}"/>` +
    petal(-72, 44, '#F6A9A0') +
    petal(72, 44, '#F6A9A0') +
    petal(-46, 52, '#FBC3B8') +
    petal(46, 52, '#FBC3B8') +
    petal(-22, 58, '#FDD8CE') +
    petal(22, 58, '#FDD8CE') +
    petal(0, 60, '#FFEAE2') +
    `<ellipse cx="0" cy="-42" rx="9" ry="5" fill="#F5C344"/>`
  );
};

const bamboo = ({ leaf: [light, dark] }: Palette) => {
  const cane = (x: number, height: number, width: number, color: string) => {
    let joints = '';
    // Segments are 25 high in steps of 27, which leaves gaps of 2 as joints. The height rounds up
    // to whole segments: 250 gives ten, the last reaching -269. The canes thus rise far above the
    // usual 100, and the picture around them has to cut them off.
    for (let y = 0; y < height; y += 27) {
      joints +=
        `<rect x="${x}" y="${-y - 26}" width="${width}" height="25" rx="${width / 4}" fill="${color}"/>` +
        `<rect x="${x + width * 0.2}" y="${-y - 23}" width="${width * 0.18}" height="18" rx="1" fill="#fff" opacity=".35"/>`;
    }
    return joints;
  };
  // The turns are written as measured from straight down, while the blade is drawn pointing up;
  // adding 180 converts them, so -118 becomes 62.
  const blades = (x: number, y: number) =>
    [-118, -88, -140, -62]
      .map((turn, index) =>
        at(
          x,
          y,
          0.8,
          `<path d="M0 0C-5 -12 -4 -28 0 -40C4 -28 5 -12 0 0Z" fill="${index % 2 ? light : dark}"/>`,
          turn + 180,
        ),
      )
      .join('');
  return (
    cane(-32, 250, 10, dark) +
    cane(24, 250, 8, dark) +
    cane(-6, 250, 13, light) +
    blades(6, -92) +
    blades(-26, -50) +
    blades(30, -66)
  );
};

/**
 * Two twigs with different reds are turned in opposite directions from separate roots, the second
 * smaller and painted over the first.
 */
const goji = (palette: Palette) =>
  at(-16, 4, 1.05, twig(palette, '#E2452E'), 14) + at(18, 2, 0.8, twig(palette, '#F0663F'), -20);

const chrysanthemum = ({ leaf: leaves }: Palette) => {
  const flower = (x: number, y: number, size: number, colors: [string, string]) => {
    let petals = '';
    // 18 petals at 20 degrees make a full turn. The count must stay even, or the first and last
    // petal would be neighbours of the same colour.
    for (let index = 0; index < 18; index++) {
      petals += at(
        0,
        0,
        1,
        `<path d="M0 -4C-5 -12 -4 -26 0 -30C4 -26 5 -12 0 -4Z" fill="${colors[index % 2]}"/>`,
        index * 20,
      );
    }
    return at(x, y, size, `${petals}<circle r="8" fill="#E08A1E"/><circle r="5" fill="#F4B23C"/>`);
  };
  // Stems come first and end near the flower centres, where the petals and hubs hide their ends.
  return (
    `<path d="M-18 -62C-14 -36 -6 -16 0 0M24 -78C18 -44 10 -20 2 0" stroke="${leaves[1]}" stroke-width="4" fill="none" stroke-linecap="round"/>` +
    leaf(-8, -26, 34, -62, leaves[0]) +
    leaf(12, -30, 36, 66, leaves[1]) +
    leaf(4, -12, 26, -50, leaves[1]) +
    flower(-20, -66, 0.95, ['#FFE48A', '#FFD24D']) +
    flower(26, -84, 1.1, ['#FFF3C4', '#FFDF7A'])
  );
};

/**
 * The order counts as well as the names: the medal takes the first name found in the address, or
 * else a position scaled by the number of entries. With nine entries a draw of 0.5 gives teapot;
 * with a tenth appended it would give lotus, so adding one can change existing medals.
 */
export const subjects = { gourd, bowl, mortar, books, teapot, lotus, bamboo, goji, chrysanthemum };
export type Subject = keyof typeof subjects;
