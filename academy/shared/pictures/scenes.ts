/*
 * Turns an address into an illustrated landscape, returned as SVG shapes without the enclosing
 * element. A generator seeded by the address makes every choice, so the same address and options
 * give the same picture. The choices are drawn in a fixed order, palette first, and an added or
 * moved draw changes whatever is drawn after it. Layout is reckoned in units of which the shorter
 * side has 100, and depends on the shape of the picture and on whether it has a title.
 */
import { type Palette, type Subject, subjects, twig } from './herbs';
import { at, escapeText, gradient, path, pick, randomOf, serif } from './svg';

/**
 * Hill colours run from the farthest ridge to the nearest.
 */
export const honey: Palette = {
  sky: ['#FFF6DD', '#FFDB8C'],
  sun: '#FFFBEF',
  hills: ['#F8CF78', '#EDB54F', '#D9963A'],
  leaf: ['#8DA45A', '#5F7D3E'],
  clay: ['#E58A3C', '#A9521F', '#B8341F'],
};

/**
 * The choice is an index scaled by the length of this list, so adding a palette recolours existing
 * pictures: a draw of 0.8 gives index 4 of six, but 5 of seven.
 */
const palettes: Palette[] = [
  honey,
  {
    sky: ['#F7F6E6', '#D5E2BE'],
    sun: '#FFF3C9',
    hills: ['#B9CF9E', '#8FB27A', '#628C58'],
    leaf: ['#7FA862', '#3F6E45'],
    clay: ['#F3D9A6', '#B98B4E', '#8C4A23'],
  },
  {
    sky: ['#FFF2E6', '#FFCFA6'],
    sun: '#FFE7B8',
    hills: ['#F9B98A', '#E99364', '#C96D45'],
    leaf: ['#94A765', '#63804A'],
    clay: ['#FBE6C4', '#C98E58', '#A43D22'],
  },
  {
    sky: ['#F9F0DF', '#E9CFA0'],
    sun: '#FFF8E3',
    hills: ['#D9B681', '#BD9059', '#94683B'],
    leaf: ['#98A468', '#66783F'],
    clay: ['#8E5A34', '#5A3319', '#E0B050'],
  },
  {
    sky: ['#EFF5EE', '#BFDAD0'],
    sun: '#FFEFC2',
    hills: ['#A5C9BD', '#74A79B', '#4A7F76'],
    leaf: ['#86AE78', '#42785B'],
    clay: ['#F2B661', '#B9712C', '#8C3A20'],
  },
  {
    sky: ['#FFF3EC', '#F8CFC0'],
    sun: '#FFE9C7',
    hills: ['#EDB7A4', '#D3907F', '#A9685E'],
    leaf: ['#9CAF74', '#647F4E'],
    clay: ['#FFF0D8', '#CBA077', '#B4412D'],
  },
];

export const paletteOf = (address: string) => pick(randomOf(address), palettes);

/** A soft mountain ridge whose foot is lost in mist. */
export function ridge(random: () => number, width: number, top: number, height: number, foot: number): string {
  // Three waves of differing speed keep the ridge from looking regular. They take six draws, two
  // for each wave.
  const waves = [1, 2.3, 4.1].map(speed => ({ speed: speed * (0.7 + random() * 0.6), phase: random() * 6.3 }));
  // A wave sum of 0 lies half way down, 1.2 at the top and -1.2 at the full height. The sum can
  // reach about 1.43, so a crest may rise above top by a tenth of the height.
  const y = (x: number) =>
    top +
    height *
      (0.5 -
        (0.5 *
          waves.reduce(
            (sum, { speed, phase }, index) => sum + Math.sin((x / 100) * speed * 2 + phase) / (index + 1.4),
            0,
          )) /
          1.2);
  // The line starts left of the picture and runs past its right edge, so neither end of the ridge
  // shows.
  let line = path`M-2 ${foot}L-2 ${y(-2)}`;
  for (let x = 4; x <= width + 8; x += 6) line += path`L${x} ${y(x)}`;
  return `${line}V${foot}Z`;
}

const birds = (x: number, y: number, color: string) =>
  at(
    x,
    y,
    0.5,
    `<path d="M0 0C4 -5 8 -5 10 0C12 -5 16 -5 20 0M24 9C27 5 30 5 32 9C34 5 37 5 40 9" stroke="${color}" stroke-width="2" fill="none" stroke-linecap="round"/>`,
  );

const cloud = (x: number, y: number, scale: number, color = '#fff') =>
  at(
    x,
    y,
    scale,
    `<path d="M0 0H44A6 6 0 0 0 44 -12H38A10 10 0 0 0 19 -16A8 8 0 0 0 6 -12A6 6 0 0 0 0 0Z" fill="${color}" opacity=".7"/>`,
  );

/** Whether there is room beside the thing in the picture, for a width in hundredths of the height. */
const isWide = (width: number) => width > 145;

/**
 * Only the ratio of width to height counts: 960 by 540 and 480 by 270 give the same shapes.
 */
type SceneOptions = { width: number; height: number; subject?: string; title?: string; subtitle?: string };

/**
 * An illustration that belongs to an address: mountains in morning light, a thing from the herbalist's table,
 * twigs that reach in from a corner. Its shorter side measures 100.
 */
export function scene(address: string, { width, height, subject, title, subtitle }: SceneOptions): string {
  // The same picture in another size has the same colours.
  const random = randomOf(address.replace(/@\d+x\d+/, ''));
  // For 960 by 540 the unit is 5.4, which makes the field about 177.8 by 100.
  const unit = Math.min(width, height) / 100;
  const [w, h] = [width / unit, height / unit];
  const palette = pick(random, palettes);
  const names = Object.keys(subjects) as Subject[];
  // A missing or unknown subject is replaced by a drawn one. A known subject takes no draw, so the
  // ridges then differ from those of the same address without it.
  const thing = names.find(name => name === subject) ?? pick(random, names);
  const wide = isWide(w);
  // With a title nothing is drawn and the thing stays on the right of a wide picture, leaving the
  // left to the text.
  const left = !title && random() < 0.4;
  const x = wide ? w * (left ? 0.3 : 0.7) : w / 2;
  // Lists cut the middle out of what is as tall as a phone.
  const isTall = h > 160 && !title;
  // Examples without a title: a square has height 100 and gets 0.56, a 3:4 portrait has 133 and
  // gets 0.66, and a 9:16 phone picture has 178 and gets 0.46, with its ground raised to 62
  // percent of the height.
  const size = isTall ? 0.46 : wide || title || h < 110 ? 0.56 : 0.66;
  const ground = h * (isTall ? 0.62 : h > 120 ? 0.84 : 0.9);
  const horizon = h * 0.42;

  const hills = palette.hills
    .map((color, index) => {
      // The tops lie at 42, 55 and 68 percent of the height. Nearer ridges come later and are less
      // transparent, so they cover those behind.
      const top = horizon + index * h * 0.13;
      return (
        `<defs>${gradient(`h${index}`, color, palette.sky[0], 1, 0.55)}</defs>` +
        `<path d="${ridge(random, w, top, h * 0.2, h + 2)}" fill="url(#h${index})" opacity="${0.55 + index * 0.15}"/>`
      );
    })
    .join('');

  // In a wide picture the sun stands on the side away from the thing.
  const sunX = wide ? w * (left ? 0.74 : 0.34) : w * (title ? 0.8 : 0.72);
  // A title stands on the left, so the twig grows from the right there.
  const twigOnRight = left || Boolean(title);
  // Painted from back to front. The mist follows the thing so that a title above it stays
  // readable, and the heading comes last. Clouds and birds are left out where that mist would lie.
  return (
    `<defs>${gradient('sky', ...palette.sky)}${gradient('ground', palette.sky[0], palette.sky[1], 0.9, 0.9)}</defs>` +
    `<rect width="${w}" height="${h}" fill="url(#sky)"/>` +
    path`<circle cx="${sunX}" cy="${h * 0.28}" r="24" fill="${palette.sun}" opacity=".45"/>` +
    path`<circle cx="${sunX}" cy="${h * 0.28}" r="16" fill="${palette.sun}"/>` +
    (title && !wide
      ? ''
      : cloud(w * 0.08, h * 0.24, 0.55) +
        cloud(w * 0.78, h * 0.17, 0.45) +
        birds(sunX + 18, h * 0.2, palette.hills[2])) +
    hills +
    path`<path d="M0 ${ground - 5}C${w * 0.3} ${ground - 13} ${w * 0.7} ${ground + 3} ${w} ${ground - 7}V${h}H0Z" fill="url(#ground)"/>` +
    path`<circle cx="${x}" cy="${ground - 30 * (size / 0.56)}" r="${size * 62}" fill="#fff" opacity=".28"/>` +
    at(twigOnRight ? w + 3 : -3, h + 4, wide ? 0.62 : 0.5, twig(palette), twigOnRight ? -30 : 30) +
    at(x, ground, size, subjects[thing](palette)) +
    // Above a thing, a title stands in the mist.
    (title && !wide
      ? `<defs>${gradient('mist', palette.sky[0], palette.sky[0], 0.94, 0)}</defs>` +
        path`<rect width="${w}" height="${h * 0.22}" fill="${palette.sky[0]}" opacity=".94"/>` +
        path`<rect y="${h * 0.22}" width="${w}" height="${h * 0.26}" fill="url(#mist)"/>`
      : '') +
    (title ? heading(title, subtitle, w, h) : '')
  );
}

/** Beside the thing where there is room, else above it. */
const heading = (title: string, subtitle: string | undefined, w: number, h: number) => {
  // Being a constant declared below its caller, it exists only once the module has loaded; scene
  // must not be called with a title before that.
  const wide = isWide(w);
  const large = w > 240 ? 1.3 : 1;
  // A character is counted as one font size wide, which fits Chinese text. At width 177.8 four
  // characters keep the full 15, while ten shrink to 81.8 / 10, about 8.2.
  const size = Math.min((wide ? 15 : 13) * large, (w * (wide ? 0.46 : 0.84)) / title.length);
  // A narrow banner is shown smaller than any other picture.
  const small = Math.min(w > 320 ? 13 : (wide ? 7 : 5.5) * large, (w * (wide ? 0.5 : 0.84)) / (subtitle?.length ?? 1));
  const x = w * (wide ? 0.07 : 0.5);
  // A wide picture with a subtitle lifts the title from 54 to 44 percent, so that the two lines
  // together sit near the middle.
  const y = h * (wide ? (subtitle ? 0.44 : 0.54) : 0.2);
  // Title and subtitle are escaped here, so callers pass them unescaped.
  return (
    `<g ${serif} fill="#4A2A12" text-anchor="${wide ? 'start' : 'middle'}">` +
    path`<text x="${x}" y="${y}" font-size="${size}" font-weight="700">` +
    `${escapeText(title)}</text>` +
    (subtitle
      ? path`<text x="${x}" y="${y + small * 1.3 + 4}" font-size="${small}" fill-opacity=".8">` +
        `${escapeText(subtitle)}</text>`
      : '') +
    '</g>'
  );
};
