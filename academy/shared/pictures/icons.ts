/*
 * Holds the fixed pictures of the app in a table from the end of an address to a drawing. Small
 * helpers wrap raw paths in strokes, discs or tab colours, and the results are put together once,
 * when the module loads, so a lookup costs no drawing work. A drawing is data: its size, its own
 * coordinate field and the shapes without an svg element around them. The same type describes
 * drawings built elsewhere, such as certificates.
 */
import { face } from './faces';
import { sans } from './svg';

/** Line icons and badges that the app names by a fixed address, drawn on a field of 48. */
const line = (shapes: string, color = '#171717', width = 3.2) =>
  `<g fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round">${shapes}</g>`;

/**
 * The circle fills the field of 48 to its edges, and the content is painted over it. The gradient
 * has a fixed id, so two discs in one SVG document would compete for it.
 */
const disc = (from: string, to: string, content: string) =>
  `<defs><linearGradient id="disc" x1="0" y1="0" x2="0" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs>` +
  `<circle cx="24" cy="24" r="24" fill="url(#disc)"/>${content}`;

/**
 * One wedge of a wheel with radius 20 around 24,24, turned into place. It spans about 65 degrees,
 * more than a seventh of the circle, so neighbours overlap and leave no gaps between them.
 */
const sector = (turn: number, color: string) =>
  `<path d="M24 24L17.100 5.300A20 20 0 0 1 38.100 9.900Z" fill="${color}" transform="rotate(${turn} 24 24)"/>`;

/**
 * Uses the default dark stroke of 3.2; the helper sets the fill to none, so open paths like this
 * stay plain lines.
 */
const back = line('<path d="M30 9.500L15.500 24L30 38.500"/>');
const close = line('<path d="M13.500 13.500L34.500 34.500M34.500 13.500L13.500 34.500"/>', '#868686');
const phone = disc(
  '#FFD65C',
  '#FFBE1F',
  '<path d="M17.400 12.600L20.700 18.500C21.200 19.500 21 20.500 20.200 21.200L18.500 22.600C20 25.600 22.400 28 25.400 29.500L26.800 27.800C27.500 27 28.500 26.800 29.500 27.300L35.400 30.600C36.300 31.100 36.500 32.100 36.100 33C35 35.400 33 36.600 30.400 36.200C20.400 34.700 13.300 27.600 11.800 17.600C11.400 15 12.600 13 15 11.900C15.900 11.500 16.900 11.700 17.400 12.600Z" fill="#171717"/>',
);
/**
 * The second bubble follows a cut-out in the first, which leaves a green gap between them. The
 * eyes take the lower green of the disc, so they look like holes; change both together.
 */
const chat = disc(
  '#3FD07A',
  '#1FB35B',
  '<path d="M20.200 12C13.400 12 8.500 16.100 8.500 21.300C8.500 24.300 10.200 26.900 12.900 28.600L11.900 32.200L16 30C17.300 30.400 18.700 30.600 20.200 30.600C20.500 30.600 20.900 30.600 21.200 30.600C20.900 29.700 20.800 28.900 20.800 28C20.800 22.600 25.600 18.500 31.300 18.500C30 14.700 25.600 12 20.200 12Z" fill="#fff"/>' +
    '<path d="M39.800 28C39.800 23.600 35.800 20.300 30.900 20.300C25.900 20.300 22 23.600 22 28C22 32.400 25.900 35.700 30.900 35.700C32 35.700 33.100 35.500 34.100 35.200L37.400 37L36.600 34C38.600 32.600 39.800 30.500 39.800 28Z" fill="#fff"/>' +
    '<g fill="#1FB35B"><circle cx="16.400" cy="18.600" r="1.600"/><circle cx="24" cy="18.600" r="1.600"/><circle cx="28" cy="25.800" r="1.400"/><circle cx="34" cy="25.800" r="1.400"/></g>',
);
/**
 * Seven wedges a seventh of a turn apart: 360 / 7 is about 51.4, twice that 102.9, and so on to
 * 308.6. The white hub covers the point where they meet. The casts are needed because the inner
 * lists are inferred as mixed arrays, not as pairs.
 */
const moments = disc(
  '#FFFFFF',
  '#F6F3EC',
  [
    [0, '#F9A825'],
    [51.4, '#F2684A'],
    [102.9, '#D94F8C'],
    [154.3, '#8A63C9'],
    [205.7, '#3C8FE0'],
    [257.1, '#2BB08C'],
    [308.6, '#8CBF3F'],
  ]
    .map(([turn, color]) => sector(turn as number, color as string))
    .join('') + '<circle cx="24" cy="24" r="6.500" fill="#fff"/>',
);
/**
 * White is passed for the stroke, since the default near-black is meant for icons without a disc.
 */
const save = disc(
  '#FFB45C',
  '#F58B00',
  line(
    '<path d="M24 12.500V28.500M17.500 22.500L24 29L30.500 22.500M13.500 28.500V33A2.500 2.500 0 0 0 16 35.500H32A2.500 2.500 0 0 0 34.500 33V28.500"/>',
    '#fff',
  ),
);
/** The tabs of the daily practice: outlined, and filled for the one that is shown. */
const tab = (shapes: string, on: boolean) =>
  line(shapes.replace(/<(circle|path) /g, on ? '<$1 fill="#FFCA2D" ' : '<$1 '), on ? '#171717' : '#5A5A5A', 3.6);
/**
 * For the shown tab a fill is inserted after "<circle " and "<path ", overriding the none of the
 * group around them. The hands are a polyline so that they escape this; as a path, the angle
 * between them would be filled in.
 */
const clock = '<circle cx="24" cy="24" r="17"/><polyline points="24 14.500 24 24.500 30.500 28"/>';
/**
 * Made of paths alone, so the three blocks are filled together when the tab is on. The middle
 * block is a path of its own and shares its sides at x 17.5 and 30.5 with the outer two.
 */
const ranking =
  '<path d="M6 39.500V25A2.500 2.500 0 0 1 8.500 22.500H17.500V39.500ZM30.500 39.500V28H39.500A2.500 2.500 0 0 1 42 30.500V39.500Z"/>' +
  '<path d="M17.500 39.500V12.500A2.500 2.500 0 0 1 20 10H28A2.500 2.500 0 0 1 30.500 12.500V39.500Z"/>';
/**
 * The ground is a full square, not a disc, so the corners are coloured too and any rounding is
 * left to the place that shows it.
 */
const person =
  '<rect width="48" height="48" fill="#FFE7AC"/><circle cx="24" cy="19" r="8.500" fill="#fff"/><path d="M7 48C7.500 36.500 14.500 31 24 31C33.500 31 40.500 36.500 41 48Z" fill="#fff"/>' +
  '<path d="M24 10.500C24 7 26.500 5 30 5C30 8.500 27.500 10.500 24 10.500Z" fill="#8DA45A"/>';

/**
 * A radius of 16 is half the height of 32, which makes the ends full half circles.
 */
const volunteer =
  '<rect width="104" height="32" rx="16" fill="#F2A91B"/>' +
  `<text x="52" y="23" font-size="20" font-weight="700" text-anchor="middle" fill="#fff" ${sans}>志愿者</text>`;

/** The academy's mark: a boat that carries a sprout. */
export const logo =
  '<circle cx="24" cy="24" r="24" fill="#FFCA2D"/>' +
  '<path d="M9.500 28.500H38.500C36.800 34.500 31.500 38 24 38C16.500 38 11.200 34.500 9.500 28.500Z" fill="#171717"/>' +
  '<path d="M24 26.500V14" stroke="#3F6E45" stroke-width="2.600" stroke-linecap="round"/>' +
  '<path d="M24 19.500C17.500 19.500 14 15.500 13.500 10C20 10 24 13.500 24 19.500Z" fill="#5F9150"/><path d="M24 23C29.500 23 33.500 19.500 34 14C28.500 14 24 17 24 23Z" fill="#3F6E45"/>';

/** Pictures for empty pages, on a field of 250 by 140. */
const emptyGround =
  '<ellipse cx="125" cy="122" rx="84" ry="10" fill="#F3E3BC"/><circle cx="125" cy="66" r="52" fill="#FFF3D2"/>' +
  '<path d="M36 46H58A5 5 0 0 0 58 36H54A8 8 0 0 0 39 34A6 6 0 0 0 36 46ZM190 34H216A5 5 0 0 0 216 24H211A8 8 0 0 0 196 22A6 6 0 0 0 190 34Z" fill="#FBEBC4"/>';
/**
 * The shared ground goes first and the sheet over it, both centred on x 125, the middle of the
 * field. The clip comes after the sheet to overlap its upper edge.
 */
const emptyList =
  emptyGround +
  '<rect x="89" y="34" width="72" height="84" rx="8" fill="#fff" stroke="#E9C978" stroke-width="2"/>' +
  '<rect x="109" y="27" width="32" height="14" rx="5" fill="#FFCA2D"/>' +
  line('<path d="M103 58H147M103 72H138M103 86H128"/>', '#F0DDAE', 4) +
  '<path d="M152 118C150 102 156 88 166 76" stroke="#5F7D3E" stroke-width="3" fill="none" stroke-linecap="round"/>' +
  '<path d="M158 92C148 90 144 82 144 74C154 75 160 82 158 92ZM156 104C166 106 174 101 178 93C168 89 158 94 156 104ZM166 78C162 68 166 60 174 55C178 64 175 74 166 78Z" fill="#8DA45A"/>';
/**
 * The cross is painted after the cloud because it sits across its lower right edge. Signal arcs,
 * dot and the broken line below keep to x 125, so moving the cloud means moving them as well.
 */
const noNetwork =
  emptyGround +
  '<path d="M86 92H160A18 18 0 0 0 162 56A30 30 0 0 0 106 48A23 23 0 0 0 86 92Z" fill="#fff" stroke="#E9C978" stroke-width="2"/>' +
  line('<path d="M110 68C118 60 132 60 140 68M117 76C121 72 129 72 133 76"/>', '#F0C65A', 4.5) +
  '<circle cx="125" cy="83" r="3.200" fill="#F0C65A"/>' +
  line('<path d="M152 84L170 102M170 84L152 102"/>', '#E8744A', 5) +
  line('<path d="M125 94V106M125 110V118"/>', '#D9A441', 3);

export type Drawing = {
  /**
   * Size of the finished picture, as opposed to the units its shapes are drawn in. The entries in
   * the table below use twice the field, for example 500 by 280 over 250 by 140.
   */
  width: number;
  height: number;
  /**
   * Width and height of the coordinate system that the shapes use. Keep its proportions equal to
   * those of the size, or the picture no longer fits its frame exactly.
   */
  field: [number, number];
  /**
   * Markup for the inside of an svg element; whoever uses the drawing adds the element itself.
   */
  shapes: string;
  /** In another shape it is stretched, as paper behind a text of any length; else it is cut. */
  stretches?: boolean;
};

/**
 * For shapes on the square field of 48, shown at double size. It leaves the stretching flag unset,
 * so an icon is cut, not distorted, in a frame of another shape.
 */
const icon = (shapes: string): Drawing => ({ width: 96, height: 96, field: [48, 48], shapes });

/** By the end of the address, below the stored files or the web host. */
export const icons: Record<string, Drawing> = {
  'Uploads/files/web/20220321/43760047821647832336406.png': icon(back),
  'Uploads/files/web/20230609/14508422691686301620815.png': icon(close),
  'Uploads/files/web/20220518/13442692151652869044577.png': icon(phone),
  'Uploads/files/web/20220310/12098134101646883761245.png': icon(chat),
  'Uploads/files/web/20220310/442889621646890445889.png': icon(moments),
  'Uploads/files/web/20220310/73231806201646890050097.png': icon(save),
  'Uploads/files/web/20220916/30045592181663297785408.png': icon(person),
  'Uploads/files/web/tabs/clock.png': icon(tab(clock, false)),
  'Uploads/files/web/tabs/clock-on.png': icon(tab(clock, true)),
  'Uploads/files/web/tabs/ranking.png': icon(tab(ranking, false)),
  'Uploads/files/web/tabs/ranking-on.png': icon(tab(ranking, true)),
  'app/nolist.png': { width: 500, height: 280, field: [250, 140], shapes: emptyList },
  'app/nonetwork.png': { width: 500, height: 280, field: [250, 140], shapes: noNetwork },
  'static/images/20201102103219.png': icon(logo),
  'static/images/xiaolan.jpg': {
    width: 200,
    height: 200,
    field: [100, 100],
    shapes: face('woman-xiaolan'),
  },
  'static/images/zhiding.png': icon(
    '<path d="M10 8H38" stroke="#F58B00" stroke-width="4" stroke-linecap="round"/>' +
      '<path d="M24 14L37 28H29V41H19V28H11Z" fill="#F58B00"/>',
  ),
  'static/images/jingxuan.png': icon(
    '<path d="M24 4L30 16.500L44 18.500L34 28L36.500 42L24 35.500L11.500 42L14 28L4 18.500L18 16.500Z" fill="#FFCA2D" stroke="#F2A91B" stroke-width="2" stroke-linejoin="round"/>',
  ),
  'static/images/d.png': icon(line('<path d="M16 9.500L31 24L16 38.500"/>')),
  'static/images/smallzyz.png': { width: 208, height: 64, field: [104, 32], shapes: volunteer },
};
