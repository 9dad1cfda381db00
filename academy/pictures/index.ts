/*
 * Draws an SVG for whatever picture address is asked for, so that no image has to be stored. Fixed
 * drawings are looked up first: icons, posters, then small emblems recognised by their folder.
 * Anything else becomes a face or a scene, guided by words and sizes in the address. The size
 * wanted by the image service changes only the outer width and height, or the shape of a scene.
 */
import type { Context } from 'hono';
import { certificate, level, medal, tile } from './badges';
import { face } from './faces';
import { type Fixed, icons } from './icons';
import { posters } from './posters';
import { scene } from './scenes';

const DEFAULT_COVER = 'Uploads/files/web/20221118/12939334621668762699778.jpg';

/** The size that the image service is asked for: `image/resize,w_240,h_135/…`; either may be missing. */
function wantedSize(process: string): { w?: number; h?: number } {
  // A missing side gives NaN and a zero gives 0; `||` turns both into undefined, so that the `??`
  // further down can fill in the usual size.
  const side = (name: string) => Number(new RegExp(`[,/]${name}_(\\d+)`).exec(process)?.[1]) || undefined;
  return { w: side('w'), h: side('h') };
}

/** Width to height by what the address says the picture is. */
function usualSize(address: string): [number, number] {
  // The first match wins: an address with both "avatar" and "photo" in it is square.
  if (/avatar|head/i.test(address)) return [200, 200];
  if (/poster/i.test(address)) return [600, 800];
  if (/photo/i.test(address)) return [800, 600];
  if (/square|goods/i.test(address)) return [400, 400];
  return [960, 540];
}

const svg = (width: number, height: number, field: [number, number], shapes: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${Math.round(width)}" height="${Math.round(height)}" viewBox="0 0 ${field[0]} ${field[1]}">${shapes}</svg>`;

/** Small pictures that say something by their name: `icon/course.png`, `notice/course.png`, `level/3.png`, `medal/lotus.png`. */
function emblem(address: string): Fixed | undefined {
  // Without a match `kind` is undefined, and so is the result; the caller then goes on to draw a
  // face or a scene.
  const [, kind, name] = /(icon|notice|level|medal|certificate)\/([^/.]+)[^/]*$/.exec(address) ?? [];
  if (kind === 'medal') return { width: 300, height: 300, field: [100, 100], shapes: medal(address) };
  if (kind === 'certificate') return { width: 660, height: 480, field: [132, 96], shapes: certificate(name) };
  const shapes = kind === 'level' ? level(name) : kind && tile(name, kind === 'notice');
  return shapes ? { width: 96, height: 96, field: [48, 48], shapes } : undefined;
}

function drawFixed({ width, height, field, shapes }: Fixed, { w, h }: { w?: number; h?: number }): string {
  // A single wanted side brings the other along in proportion: a certificate of 660 by 480 asked
  // for at width 330 becomes 240 high.
  return svg(w ?? (h ? (h * width) / height : width), h ?? (w ? (w * height) / width : height), field, shapes);
}

/** Draws the picture that belongs to an address; every address has one. */
function drawPicture(address: string, process = ''): string {
  const size = wantedSize(process);
  const fixed = icons[address] ?? posters[address] ?? emblem(address);
  if (fixed) return drawFixed(fixed, size);

  const [, name, title, subtitle, ownWidth, ownHeight] =
    /([^/~@]+)(?:~([^/~@]+))?(?:~([^/~@]+))?(?:@(\d+)x(\d+))?\.\w+$/.exec(address) ?? [];
  // A size in the address sets the proportions, and the wanted size scales them: 800x600 at width
  // 400 gives height 300.
  const [usualWidth, usualHeight] = ownWidth ? [Number(ownWidth), Number(ownHeight)] : usualSize(address);
  const width = size.w ?? (size.h ? (size.h * usualWidth) / usualHeight : usualWidth);
  const height = size.h ?? (width * usualHeight) / usualWidth;
  if (/avatar|head/i.test(address)) return svg(width, height, [100, 100], face(address));

  // The shorter side always measures 100 units, so a scene of 960 by 540 gets a field of about 178
  // by 100.
  const unit = Math.min(width, height) / 100;
  // What follows the first hyphen only tells pictures apart: "lotus-3" is drawn with a lotus.
  const subject = address === DEFAULT_COVER ? 'books' : name?.split('-')[0];
  return svg(width, height, [width / unit, height / unit], scene(address, { width, height, subject, title, subtitle }));
}

export const picture = (context: Context, address: string) =>
  context.body(drawPicture(address, context.req.query('x-oss-process')), 200, {
    'Content-Type': 'image/svg+xml',
    'Cache-Control': 'max-age=600',
  });
