/*
 * Picks files with the browser's file input and yields them under object URLs. Every picker goes
 * through `choose`; pictures are then drawn anew on a canvas and come out as JPEG, even small
 * ones, while videos and documents keep their bytes and name.
 */
import { answerOf, called } from './standIns';

import type { Picked } from './picker';

export type { Picked };

const LONGEST = 2000;

/** The browser's own dialog. A test answers in its place with addresses: `nativeAnswers['Picker.pick'] = [uri]`. */
async function choose(limit: number, accept = 'image/*'): Promise<File[]> {
  const answer = answerOf('Picker.pick');
  called('Picker', 'pick', [limit]);
  if (Array.isArray(answer)) {
    const nameIn = (uri: string) => uri.slice(uri.lastIndexOf('/') + 1);
    return Promise.all(answer.map(async uri => new File([await (await fetch(uri)).blob()], nameIn(uri))));
  }
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = accept;
  input.multiple = limit > 1;
  return new Promise(resolve => {
    // `multiple` knows no number, so whatever goes beyond the limit is cut off here.
    input.onchange = () => resolve([...(input.files ?? [])].slice(0, limit));
    // Without this the promise would stay open after a cancelled dialog.
    input.oncancel = () => resolve([]);
    input.click();
  });
}

/** Draws a part of a picture at another size. */
async function redraw(file: File, size: (picture: ImageBitmap) => { width: number; height: number }): Promise<Picked> {
  const picture = await createImageBitmap(file);
  const { width, height } = size(picture);
  const canvas = document.createElement('canvas');
  Object.assign(canvas, { width, height });
  // The larger scale fills the whole target, and what sticks out is cut evenly. From 4000 x 3000
  // to 500 x 500 the scale is 1/6, the cut 3000 x 3000, and x = 500, y = 0.
  const scale = Math.max(width / picture.width, height / picture.height);
  const [cutWidth, cutHeight] = [width / scale, height / scale];
  const [x, y] = [(picture.width - cutWidth) / 2, (picture.height - cutHeight) / 2];
  const context = canvas.getContext('2d')!;
  // What is clear would turn black.
  context.fillStyle = 'white';
  context.fillRect(0, 0, width, height);
  context.drawImage(picture, x, y, cutWidth, cutHeight, 0, 0, width, height);
  const drawn = await new Promise<Blob | null>(resolve => canvas.toBlob(resolve, 'image/jpeg', 0.95));
  return { uri: URL.createObjectURL(drawn!), type: 'image/jpeg', width, height };
}

export async function pickPictures(limit: number): Promise<(Picked | undefined)[]> {
  const fit = ({ width, height }: ImageBitmap) => {
    // Capped at 1, so small pictures are never enlarged; 4000 x 3000 becomes 2000 x 1500.
    const scale = Math.min(1, LONGEST / Math.max(width, height));
    return { width: Math.round(width * scale), height: Math.round(height * scale) };
  };
  // A file that can't be drawn becomes `undefined` in its own place, and the others keep their
  // order.
  return Promise.all((await choose(limit)).map(file => redraw(file, fit).catch(() => undefined)));
}

/** The middle of the picture: a browser has no dialog for cutting. */
export async function pickCropped(width: number, height: number): Promise<Picked | undefined> {
  const [file] = await choose(1);
  // Unlike in `pickPictures`, a picture that can't be drawn rejects here.
  return file && redraw(file, () => ({ width, height }));
}

async function pickAsItIs(accept: string): Promise<Picked | undefined> {
  const [file] = await choose(1, accept);
  return file && { uri: URL.createObjectURL(file), name: file.name, type: file.type };
}

export const pickVideo = () => pickAsItIs('video/*');
export const pickDocument = () => pickAsItIs('.pdf,.doc,.docx');
