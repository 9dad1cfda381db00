/*
 * Builds the archive's pictures as strings of SVG, once, when the module is loaded, and exports
 * them by file name with their sizes. A few constants and two helpers, one that mirrors and one
 * that lays the sheet, carry the shared look. The head, the long middle and the foot are separate
 * pictures of the same width, so their gold lines meet only while all of them reckon from 750 and
 * EDGE.
 */
import { subjects, twig } from '../shared/pictures/herbs';
import { type Drawing, logo } from '../shared/pictures/icons';
import { centred, fixed, hills } from '../shared/pictures/posters';
import { honey } from '../shared/pictures/scenes';
import { at, gradient } from '../shared/pictures/svg';

// The paper of the learning archive. Its sheets lie on a tiled ground and are as long as what is written on them, so
// nothing on what is stretched may show it: plain paper, and lines at its edges.

const GROUND = '#F6E7C4';
/**
 * The head and the stretched middle both lay their sheet in this colour; a different one in either
 * would show where they meet.
 */
const PAPER = '#FFFDF6';
const GOLD = '#D9A441';
const RED = '#A5371F';

/**
 * Draws something twice, the second time mirrored, so that x becomes width - x: at 750, a line at
 * 37 is repeated at 713. Words would come out reversed and an id would occur twice, so neither
 * belongs in here.
 */
const twins = (width: number, drawing: string) =>
  `${drawing}<g transform="translate(${width} 0) scale(-1 1)">${drawing}</g>`;

/**
 * The circles at x 0 and x 48 are halves of the same ones, which close where two tiles meet. They
 * need equal heights and radii, or the pattern breaks at each joint.
 */
const ground =
  `<rect width="48" height="48" fill="${GROUND}"/>` +
  `<g fill="none" stroke="#EBD5A2" stroke-width="1.200"><circle cx="24" cy="48" r="22"/><circle cx="24" cy="48" r="13"/>` +
  `<circle cx="0" cy="24" r="22"/><circle cx="0" cy="24" r="13"/><circle cx="48" cy="24" r="22"/><circle cx="48" cy="24" r="13"/></g>`;

/** The letter's sheet keeps this far from both sides of the screen. */
const EDGE = 36;
/**
 * The sheet reaches from 36 to 714. Its lines stand at 37 and 48 and, mirrored, at 713 and 702;
 * they run straight down the full height, so pulling the picture longer leaves them unchanged.
 */
const sheet = (top: number, height: number) =>
  `<rect x="${EDGE}" y="${top}" width="${750 - EDGE * 2}" height="${height}" fill="${PAPER}"/>` +
  twins(
    750,
    `<path d="M${EDGE + 1} ${top}V${top + height}" stroke="${GOLD}" stroke-width="3"/>` +
      `<path d="M${EDGE + 12} ${top}V${top + height}" stroke="${GOLD}" stroke-width="1" opacity=".6"/>`,
  );

/**
 * Later shapes cover earlier ones, so the order counts: the sheet hides the hills behind it, and
 * the round seal hides the middle of the gold lines. The sheet starts at 382 and is 118 high,
 * which ends it at 500, the lower edge of the picture, where the middle can take over.
 */
const head =
  `<defs>${gradient('sky', '#FFF6DD', '#FFE2A0')}${gradient('mist', GROUND, GROUND, 0, 1)}</defs>` +
  `<rect width="750" height="440" fill="url(#sky)"/><circle cx="375" cy="170" r="150" fill="#fff" opacity=".5"/>` +
  hills('archive', 750, 500, 210) +
  `<rect y="250" width="750" height="190" fill="url(#mist)"/><rect y="439" width="750" height="61" fill="${GROUND}"/>` +
  centred(375, 186, 66, '结业信函', RED, 12) +
  centred(375, 240, 28, '学有所成，来日方长', '#8A5A1E', 4) +
  twins(750, at(150, 262, 1, twig(honey), 24)) +
  sheet(382, 118) +
  `<path d="M${EDGE} 383H${750 - EDGE}" stroke="${GOLD}" stroke-width="3"/><path d="M${EDGE + 12} 394H${738 - EDGE}" stroke="${GOLD}" stroke-width="1" opacity=".6"/>` +
  `<circle cx="375" cy="384" r="50" fill="${PAPER}" stroke="${GOLD}" stroke-width="3"/>` +
  at(336, 345, 1.625, logo);

/**
 * The clip leaves 48 to 702 across and 0 to 276 down, the space inside the inner gold line, so
 * hills and plants cannot run over the frame. The inner line closes at 276, the outer one at 286.
 */
const foot =
  `<defs><clipPath id="sheet"><rect x="${EDGE + 12}" width="${726 - EDGE * 2}" height="276"/></clipPath></defs>` +
  `<g clip-path="url(#sheet)">${hills('archive-foot', 750, 288, 130)}${at(610, 284, 1.5, subjects.gourd(honey))}${at(96, 290, 1.3, twig(honey), 20)}</g>` +
  `<path d="M${EDGE} 286H${750 - EDGE}" stroke="${GOLD}" stroke-width="3"/><path d="M${EDGE + 12} 276H${738 - EDGE}" stroke="${GOLD}" stroke-width="1" opacity=".6"/>`;

/**
 * Half of a stroke falls outside its shape. Starting at 1.5 with a width of 703 puts the outer
 * edge of the 3 wide border at exactly 0 and 706, so none of it is cut off.
 */
const panel =
  `<rect x="1.500" y="1.500" width="703" height="797" rx="6" fill="${PAPER}" stroke="${GOLD}" stroke-width="3"/>` +
  `<rect x="8" y="8" width="690" height="784" rx="3" fill="none" stroke="${GOLD}" opacity=".5"/>`;

/**
 * Holds no words, since this picture is stretched and letters would be pulled along with it.
 */
const title =
  `<defs>${gradient('ribbon', RED, RED, 1, 0, true)}</defs><rect width="674" height="50" fill="url(#ribbon)"/>` +
  `<path d="M0 0H330L306 25L330 50H0Z" fill="${RED}"/><path d="M16 10V40" stroke="#FFD98A" stroke-width="4" stroke-linecap="round"/>`;

/**
 * The radius is half the height of 60, which makes both ends full half circles; 168 is the middle
 * of the 336 wide picture.
 */
const plaque =
  `<rect x="1.500" y="1.500" width="333" height="60" rx="30" fill="#FFF1CC" stroke="${GOLD}" stroke-width="2"/>` +
  centred(168, 43, 32, '一周一程', '#8A4A14', 8);

/** The weeks of a class along a road that leads uphill. */
const STOPS = [
  [96, 520, '开学'],
  [300, 492, '阴阳'],
  [500, 436, '五行'],
  [388, 338, '藏象'],
  [182, 290, '经络'],
  [130, 186, '辨证'],
  [318, 128, '结业'],
] as const;

/**
 * The same road is drawn twice, broad and white, then thin and dashed on top. Its curves end on
 * the last five of the STOPS, so moving one of those means changing both paths. The last stop
 * alone is red.
 */
const journey =
  `<defs><clipPath id="card"><rect width="614" height="590" rx="24"/></clipPath>${gradient('day', '#FFF8E4', '#FFE6AE')}</defs>` +
  `<g clip-path="url(#card)"><rect width="614" height="590" fill="url(#day)"/><circle cx="474" cy="112" r="62" fill="#fff" opacity=".75"/>` +
  hills('journey', 614, 590, 170) +
  `<path d="M20 540C180 560 420 520 500 436C560 360 440 340 388 338C280 334 196 330 182 290C160 240 96 230 130 186C170 140 250 150 318 128" fill="none" stroke="#fff" stroke-width="30" stroke-linecap="round" opacity=".85"/>` +
  `<path d="M20 540C180 560 420 520 500 436C560 360 440 340 388 338C280 334 196 330 182 290C160 240 96 230 130 186C170 140 250 150 318 128" fill="none" stroke="${GOLD}" stroke-width="3" stroke-dasharray="4 12" stroke-linecap="round"/>` +
  at(508, 330, 1.3, subjects.teapot(honey)) +
  at(420, 578, 1.1, subjects.mortar(honey)) +
  STOPS.map(
    ([x, y, name], place) =>
      `<circle cx="${x}" cy="${y}" r="15" fill="${place === STOPS.length - 1 ? RED : '#E9AE00'}" stroke="#fff" stroke-width="4"/>` +
      centred(x, y - 28, 27, name, '#5A3413', 2),
  ).join('') +
  '</g>';

/**
 * The ids of the clip and the gradient are those of the journey, though size and colours differ.
 * Each picture must stay a document of its own, or one would pick up the other's.
 */
const keepsake =
  `<defs><clipPath id="card"><rect width="476" height="336" rx="20"/></clipPath>${gradient('day', '#FFF8E4', '#FFE2A0')}</defs>` +
  `<g clip-path="url(#card)"><rect width="476" height="336" fill="url(#day)"/>` +
  `<circle cx="238" cy="150" r="110" fill="#fff" opacity=".55"/><circle cx="238" cy="150" r="82" fill="#fff" opacity=".7"/>` +
  hills('keepsake', 476, 336, 200) +
  twins(476, at(132, 262, 1.6, twig(honey), -12)) +
  at(238, 222, 1.35, subjects.books(honey)) +
  centred(238, 300, 30, '学而时习之', '#7A3F12', 8) +
  '</g>';

/**
 * The writing is turned first and slanted after, both about the corner 0,0, so what is set at
 * 124,92 lands near 109,83. Frame and letters of the stamp turn about 196,100, the middle of the
 * frame, and so stay together.
 */
const signature =
  `<g transform="skewX(-14) rotate(-4)">${centred(124, 92, 60, '周明远', '#2B2B2B', -4)}</g>` +
  `<rect x="170" y="74" width="52" height="52" rx="6" fill="none" stroke="${RED}" stroke-width="3" transform="rotate(6 196 100)"/>` +
  `<g transform="rotate(6 196 100)">${centred(196, 98, 21, '青禾', RED)}${centred(196, 119, 21, '岚舟', RED)}</g>`;

/** Below `static/images/Trainingcamp/`. */
export const archivePictures: Record<string, Drawing> = {
  'filesline.jpg': fixed(48, 48, ground),
  'fileshead.png': fixed(750, 500, head),
  'files_one_con.png': { ...fixed(750, 1200, sheet(0, 1200)), stretches: true },
  'filesfooter.png': fixed(750, 288, foot),
  'tbg.png': { ...fixed(706, 800, panel), stretches: true },
  'titlebg.png': { ...fixed(674, 50, title), stretches: true },
  'n1.png': fixed(336, 63, plaque),
  'n2.png': fixed(614, 590, journey),
  'n3.png': fixed(476, 336, keepsake),
  'signature.png': fixed(232, 148, signature),
};
