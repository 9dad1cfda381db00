import { Image } from 'expo-image';

/**
 * The natural size of a picture on the web; fails when there is none. The system's own pictures can't
 * read drawings (SVG), these can.
 */
export async function pictureSize(uri: string): Promise<{ width: number; height: number }> {
  const picture = await Image.loadAsync(uri);
  const { width, height } = picture;
  picture.release();
  if (!width || !height) throw new Error('The picture is empty.');
  return { width, height };
}
