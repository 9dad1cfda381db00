import { settings } from '@/base/settings';
import type { Context } from 'hono';
import { level, medal, tile } from './badges';
import { certificate } from './certificates';
import { face } from './faces';
import type { Drawing } from './icons';
import { scene } from './scenes';
import { escapeText } from './svg';

/** Addresses come from outside, and a picture of any size would have to be drawn. */
const [SHORTEST, LONGEST] = [20, 4000];

/**
 * Width and height of a picture of this shape. The image service may be asked for others: `image/resize,w_240,h_135/…`;
 * either may be missing.
 */
function sizeOf(width: number, height: number, process: string): [number, number] {
  const side = (name: string) => Number(new RegExp(`[,/]${name}_(\\d+)`).exec(process)?.[1]) || undefined;
  const [w, h] = [side('w'), side('h')];
  const sides = [w ?? (h ? (h * width) / height : width), h ?? (w ? (w * height) / width : height)];
  return sides.map(length => Math.min(Math.max(length, SHORTEST), LONGEST)) as [number, number];
}

/** In another shape than the drawing's it is cut, as the image service does. */
const svg = (width: number, height: number, field: [number, number], shapes: string, stretches = false) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${Math.round(width)}" height="${Math.round(height)}" viewBox="0 0 ${field[0]} ${field[1]}" preserveAspectRatio="${stretches ? 'none' : 'xMidYMid slice'}">${shapes}</svg>`;

/** Small pictures that say by their name what they show: `icon/course.png`, `level/3.png`, `avatar/woman-1003.png`. */
function emblem(address: string): Drawing | undefined {
  const [, upright, said] = /certificate\/(upright\/)?(.+)\.png$/.exec(address) ?? [];
  if (said) return certificate(said, Boolean(upright));
  const [, kind, name] = /(avatar|icon|notice|level|medal)\/([^/.]+)[^/]*$/.exec(address) ?? [];
  if (kind === 'avatar') return { width: 200, height: 200, field: [100, 100], shapes: face(address) };
  if (kind === 'medal') return { width: 300, height: 300, field: [100, 100], shapes: medal(address) };
  const shapes = kind === 'level' ? level(escapeText(name)) : kind && tile(name, kind === 'notice');
  return shapes ? { width: 96, height: 96, field: [48, 48], shapes } : undefined;
}

/** Draws the picture that belongs to an address; every address has one. */
function drawPicture(address: string, drawings: Map<string, Drawing>, process = ''): string {
  const fixed = drawings.get(address) ?? emblem(address);
  if (fixed) return svg(...sizeOf(fixed.width, fixed.height, process), fixed.field, fixed.shapes, fixed.stretches);

  const [, name, title, subtitle, ownWidth = 960, ownHeight = 540] =
    /([^/~@]+)(?:~([^/~@]+))?(?:~([^/~@]+))?(?:@(\d+)x(\d+))?\.\w+$/.exec(address) ?? [];
  const [width, height] = sizeOf(Number(ownWidth), Number(ownHeight), process);
  const unit = Math.min(width, height) / 100;
  const subject = address === settings.defaultCover ? 'books' : name?.split('-')[0];
  return svg(width, height, [width / unit, height / unit], scene(address, { width, height, subject, title, subtitle }));
}

export const picture = (context: Context, address: string, drawings: Map<string, Drawing>) =>
  context.body(drawPicture(address, drawings, context.req.query('x-oss-process')), 200, {
    'Content-Type': 'image/svg+xml',
    'Cache-Control': 'max-age=600',
  });
