import type { Academy } from '../shared/academy';
import type { Subject } from '../shared/pictures/herbs';
import { scene } from '../shared/pictures/scenes';

const PALE = '#FFFFFF';

const kinds: [name: string, subjects: Subject[], tint: string][] = [
  ['推荐', ['lotus', 'bamboo', 'teapot', 'chrysanthemum', 'gourd', 'goji', 'books', 'bowl', 'mortar'], '#6B926E'],
  ['晨光', ['bamboo', 'lotus', 'bowl', 'goji', 'teapot', 'chrysanthemum', 'gourd'], '#C47C36'],
  ['夜色', ['teapot', 'books', 'lotus', 'gourd', 'bamboo', 'mortar', 'chrysanthemum', 'bowl'], '#5F84B0'],
  ['草木', ['goji', 'chrysanthemum', 'bamboo', 'lotus'], '#4F9069'],
  ['药香', ['mortar', 'gourd', 'bowl', 'goji', 'books'], '#C07150'],
  ['书斋', ['books', 'teapot', 'bamboo'], '#9C7E54'],
  ['素白', ['lotus', 'chrysanthemum', 'bowl', 'teapot', 'bamboo'], PALE],
];

export type Background = { material_id: number; img_path: string };

const backgroundsOf = (kind: number, count: number): Background[] =>
  Array.from({ length: count }, (_, index) => ({
    material_id: (kind + 1) * 100 + index,
    img_path: `oss://Uploads/files/punch/${kind + 1}-${index}.jpg`,
  }));

/** What lies behind the words of a poster, by kind. */
export const photos = kinds.map(([name, subjects], kind) => ({
  name,
  img_paths: backgroundsOf(kind, subjects.length),
}));

export const backgrounds = photos.flatMap(({ img_paths }) => img_paths);

const veil = (color: string, opacity: number, blend = 'normal') =>
  `<rect width="100" height="123" fill="${color}" opacity="${opacity}" style="mix-blend-mode:${blend}"/>`;

/**
 * White words are written on them, so the picture is only hinted at, in tones of one colour; only the last kind is bright
 * and has black words.
 */
export function drawBackgrounds(academy: Academy) {
  kinds.forEach(([, subjects, tint], kind) =>
    subjects.forEach((subject, index) => {
      const address = `Uploads/files/punch/${kind + 1}-${index}.jpg`;
      const shapes =
        scene(address, { width: 1008, height: 1232, subject }) +
        (tint === PALE ? veil(tint, 0.5) : veil(tint, 1, 'multiply') + veil(tint, 0.32));
      academy.picture(address, { width: 1008, height: 1232, field: [100, 122.2], shapes });
    }),
  );
}
