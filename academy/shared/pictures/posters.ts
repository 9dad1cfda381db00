/*
 * Composes posters, letters and certificates as strings of SVG shapes, in coordinates that equal
 * the pixels of the picture's own size. Small helpers return paper, hills, rays, frames and text,
 * and each sheet joins them from back to front, because SVG paints later shapes over earlier ones.
 * The finished sheets are built once, while the module loads, and kept by address. The helpers are
 * constants, so they have to stand above the sheets that call them. Gradients are found by id, so
 * two different ones within a sheet need different ids.
 */
import { subjects, twig } from './herbs';
import { type Drawing, logo } from './icons';
import { honey, ridge } from './scenes';
import { at, gradient, randomOf, sans, serif } from './svg';

// Grounds on which the app itself writes names, numbers and QR codes. What is drawn here leaves those places free.

const text = (
  x: number,
  y: number,
  size: number,
  content: string,
  color = '#5A3413',
  look = `${serif} font-weight="700"`,
) => `<text x="${x}" y="${y}" font-size="${size}" fill="${color}" ${look}>${content}</text>`;
/**
 * Here x is the middle of the line and y its baseline. An undefined colour falls back to the
 * default brown of the text helper.
 */
export const centred = (x: number, y: number, size: number, content: string, color?: string, spacing = 0) =>
  text(x, y, size, content, color, `${serif} font-weight="700" text-anchor="middle" letter-spacing="${spacing}"`);

/**
 * The gradient has the fixed id "paper", so a sheet can hold one paper only.
 */
const paper = (width: number, height: number, from = '#FFF9E8', to = '#FFE2A0') =>
  `<defs>${gradient('paper', from, to)}</defs><rect width="${width}" height="${height}" fill="url(#paper)"/>`;

/**
 * Ridges are drawn in hundredths of the width and scaled up, so their shape does not depend on the
 * sheet's size. With width 768 and top 860 the unit is 7.68: the ridges start at about 112, 119
 * and 126, and their foot at 151 lies one unit below a sheet of 1152. One generator serves the
 * ridges in turn, so the seed fixes them all. A second call in the same sheet repeats the ids
 * hill0 to hill2 with equal definitions, so it does no harm.
 */
export const hills = (seed: string, width: number, height: number, top: number) => {
  const random = randomOf(seed);
  const unit = width / 100;
  return honey.hills
    .map(
      (color, index) =>
        `<defs>${gradient(`hill${index}`, color, '#FFF3D2', 0.6, 0.15)}</defs>` +
        at(
          0,
          0,
          unit,
          `<path d="${ridge(random, 100, top / unit + index * 7, 14, height / unit + 1)}" fill="url(#hill${index})"/>`,
        ),
    )
    .join('');
};

/**
 * The arcs turn against the direction of the outline (sweep flag 0), so the corners are scooped
 * inwards instead of rounded. Their radius stays 22 for any size. An inset of 18 on a sheet of 628
 * by 956 leaves a frame of 592 by 920.
 */
const frame = (width: number, height: number, inset: number, color: string, thickness = 2) => {
  const [w, h, turn] = [width - inset * 2, height - inset * 2, 22];
  return (
    `<path d="M${inset + turn} ${inset}H${inset + w - turn}A${turn} ${turn} 0 0 0 ${inset + w} ${inset + turn}V${inset + h - turn}` +
    `A${turn} ${turn} 0 0 0 ${inset + w - turn} ${inset + h}H${inset + turn}A${turn} ${turn} 0 0 0 ${inset} ${inset + h - turn}V${inset + turn}` +
    `A${turn} ${turn} 0 0 0 ${inset + turn} ${inset}Z" fill="none" stroke="${color}" stroke-width="${thickness}"/>`
  );
};

/**
 * Twenty-four wedges, 15 degrees apart, make the full circle. Each is a tenth of its length wide
 * at the far end, about 6 degrees, so gaps wider than the rays remain between them.
 */
const rays = (x: number, y: number, length: number) =>
  Array.from(
    { length: 24 },
    (_, index) =>
      `<path d="M${x} ${y}L${x - length * 0.05} ${y - length}H${x + length * 0.05}Z" fill="#fff" opacity=".32" transform="rotate(${index * 15} ${x} ${y})"/>`,
  ).join('');

/**
 * Here y is the baseline of the first line, and everything else follows from size. Size 28 at (64,
 * 1018) puts the texts at x 153.6, on baselines 1018 and 1060.
 */
const invitation = (x: number, y: number, size: number) =>
  at(x, y - size * 1.1, size / 18, logo) +
  text(x + size * 3.2, y, size, '长按识别二维码', '#5A3413', `${sans} font-weight="600"`) +
  text(x + size * 3.2, y + size * 1.5, size * 0.85, '和我一起学中医', '#9A6A2A', `${sans} font-weight="400"`);

/**
 * The right twig is the left one mirrored: x becomes 768 - x, so 214 lands on 554. In the white
 * bar, the first four characters of size 38 end near 236 and the next text starts at 408; the gap
 * is for the number of days.
 */
const medalPoster =
  paper(768, 1152) +
  rays(384, 546, 760) +
  hills('medal', 768, 1152, 860) +
  `<circle cx="384" cy="546" r="214" fill="#fff" opacity=".45"/><circle cx="384" cy="546" r="170" fill="#fff" opacity=".65"/>` +
  at(214, 742, 2.6, twig(honey), -16) +
  `<g transform="translate(768 0) scale(-1 1)">${at(214, 742, 2.6, twig(honey), -16)}</g>` +
  centred(384, 176, 76, '成就及荣誉', '#8A4A14', 6) +
  centred(384, 236, 30, '每天学一点，积累看得见', '#B07A2E', 3) +
  `<rect x="56" y="776" width="656" height="92" rx="46" fill="#fff" opacity=".82"/>` +
  text(84, 837, 38, '我已学习') +
  text(408, 837, 38, '天，慢慢生长。') +
  invitation(64, 1018, 28);

/**
 * The upper hills are cut off flat at about 569, one hundredth of the width below 560. The veil
 * over them grows from clear at 380 to opaque at 570 and hides that edge, so it has to come after
 * them. The white square at the foot likewise follows the second hills, or they would cover it.
 */
const reportPoster =
  paper(941, 1672, '#FFFBF0', '#FFE7B0') +
  `<circle cx="700" cy="200" r="150" fill="#fff" opacity=".5"/><circle cx="700" cy="200" r="104" fill="#FFEFC0"/>` +
  hills('report', 941, 560, 330) +
  `<defs>${gradient('veil', '#FFF6DF', '#FFF6DF', 0, 1)}</defs><rect y="380" width="941" height="190" fill="url(#veil)"/>` +
  at(730, 492, 2.9, subjects.gourd(honey)) +
  text(96, 196, 84, '我的中医') +
  text(96, 302, 84, '学习报告') +
  text(100, 366, 30, '日日有所得，岁岁有所安', '#B07A2E') +
  `<rect x="64" y="534" width="813" height="98" rx="49" fill="#fff" opacity=".9"/>` +
  centred(470, 1392, 40, '理法方药，一步一步学明白', '#8A4A14', 3) +
  hills('report-foot', 941, 1672, 1480) +
  `<rect x="78" y="1452" width="186" height="186" rx="22" fill="#fff"/>` +
  text(300, 1534, 36, '长按识别二维码', '#5A3413', `${sans} font-weight="600"`) +
  text(300, 1590, 30, '开启您的中医学习之旅', '#9A6A2A', `${sans} font-weight="400"`) +
  at(778, 1484, 2.1, logo);

/**
 * Positions are derived from the title's baseline and size. Five characters with their spacing
 * measure 5.8 sizes, so half the title is 2.9, and the twigs at 3.1 from the middle just clear it.
 * The width is part of the hills' seed, which gives the two letters different ridges.
 */
const letter = (width: number, height: number, title: number, size: number) => {
  const side = at(width / 2 - size * 3.1, title + size * 0.3, size / 70, twig(honey), -34);
  return (
    paper(width, height, '#FFFDF6', '#FFF3D3') +
    hills(`letter${width}`, width, height, height * 0.84) +
    frame(width, height, 18, '#E3B04B', 3) +
    frame(width, height, 27, '#F0D08C', 1.2) +
    `${side}<g transform="translate(${width} 0) scale(-1 1)">${side}</g>` +
    at(46, 46, 0.85, logo) +
    centred(width / 2, title, size, '录取通知书', '#B4341F', size * 0.16) +
    `<path d="M${width * 0.3} ${title + size * 0.5}H${width * 0.7}" stroke="#E3B04B" stroke-width="1.500"/><circle cx="${width / 2}" cy="${title + size * 0.5}" r="4.500" fill="#E3B04B"/>`
  );
};

/**
 * The white circle is painted after the rays and covers the point where they meet.
 */
const scoreCard =
  paper(596, 794, '#FFE9B0', '#FFF8E6') +
  rays(298, 205, 620) +
  hills('score', 596, 794, 620) +
  `<circle cx="298" cy="204" r="76" fill="#fff"/>` +
  centred(298, 92, 46, '自测成绩单', '#8A4A14', 6) +
  at(8, 330, 1.5, twig(honey), 20) +
  `<g transform="translate(596 0) scale(-1 1)">${at(8, 330, 1.5, twig(honey), 20)}</g>`;

/** A sheet with a title between two twigs, `top` from its edge. What is written on it is the app's. */
export const diploma = (width: number, height: number, title: string, top: number) => {
  // The distance of 144 is fixed and suits a title of four characters: 4 × (52 + 14) = 264, half
  // of which is 132. A title of five would reach 165 and run into the twigs.
  const side = at(width / 2 - 144, top + 10, 0.72, twig(honey), -52);
  return (
    paper(width, height, '#FFFDF5', '#FFF4D8') +
    frame(width, height, 14, '#D9A441', 4) +
    frame(width, height, 24, '#EBCB85', 1.4) +
    side +
    `<g transform="translate(${width} 0) scale(-1 1)">${side}</g>` +
    centred(width / 2, top, 52, title, '#A9521F', 14) +
    `<path d="M${width / 2 - 118} ${top + 22}H${width / 2 + 118}" stroke="#E3B04B" stroke-width="1.500"/>` +
    `<circle cx="${width / 2}" cy="${top + 22}" r="4" fill="#E3B04B"/>`
  );
};

/**
 * It has no paper behind it, so the ground stays transparent.
 */
const signature = `<g transform="skewX(-14) rotate(-4)">${text(34, 62, 52, '周明远', '#2B2B2B', `${serif} font-weight="500" letter-spacing="-4"`)}</g>`;

/**
 * At this width a step between ridges is 96.6, so the third starts near 313 and hardly rises above
 * the lower edge at 360.
 */
const caseLectures =
  paper(1380, 360) +
  hills('lectures', 1380, 360, 120) +
  `<circle cx="1130" cy="170" r="150" fill="#fff" opacity=".5"/>` +
  at(1130, 320, 2.1, subjects.mortar(honey)) +
  text(72, 172, 84, '岚舟讲医案') +
  text(76, 244, 38, '听老师一步一步讲辨证', '#8A5A1E');

/**
 * Only a shade over the lower part, from 300 down to 616, and a thin frame; the rest is
 * transparent.
 */
const clockFrame =
  `<defs>${gradient('dusk', '#000', '#000', 0, 0.2)}</defs><rect y="300" width="504" height="316" fill="url(#dusk)"/>` +
  `<g opacity=".7">${frame(504, 616, 10, '#fff', 1.6)}</g>`;

/**
 * The field equals the size, so one unit of the shapes is one pixel until another size is asked
 * for.
 */
export const fixed = (width: number, height: number, shapes: string): Drawing => ({
  width,
  height,
  field: [width, height],
  shapes,
});

/**
 * The keys are complete addresses, extension included. Whatever the extension says, the value
 * holds SVG shapes.
 */
export const posters: Record<string, Drawing> = {
  'app/xunzhang.jpg': fixed(768, 1152, medalPoster),
  'app/apppost1.jpg': fixed(941, 1672, reportPoster),
  'app/certificate.png': fixed(648, 472, diploma(648, 472, '荣誉证书', 108)),
  'app/case-lectures.jpg': fixed(1380, 360, caseLectures),
  'static/images/questionnaire/bg00.jpg': fixed(596, 794, scoreCard),
  'static/images/rxtz.png': fixed(628, 956, letter(628, 956, 216, 60)),
  'static/images/rxyy.png': fixed(692, 504, letter(692, 504, 148, 42)),
  'static/images/Trainingcamp/certificate.png': fixed(448, 692, diploma(448, 692, '结业证书', 200)),
  'static/images/Trainingcamp/certificate-wide.png': fixed(692, 504, diploma(692, 504, '结业证书', 136)),
  'static/images/Trainingcamp/qianming.png': fixed(226, 96, signature),
  'static/images/mc_001.png': fixed(504, 616, clockFrame),
};
