import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { launchImageLibraryAsync } from 'expo-image-picker';

export type Picked = { uri: string; name?: string; type?: string; width?: number; height?: number };

const LONGEST = 2000;

/** Brings a picture down to the largest size that is uploaded. */
async function fitted(picture: Picked): Promise<Picked> {
  const { uri, width = 0, height = 0 } = picture;
  if (Math.max(width, height) <= LONGEST) return picture;
  const context = ImageManipulator.manipulate(uri).resize(width > height ? { width: LONGEST } : { height: LONGEST });
  const saved = await (await context.renderAsync()).saveAsync({ compress: 1, format: SaveFormat.JPEG });
  return { ...saved, type: 'image/jpeg' };
}

/** Pictures out of the phone's library, `limit` at most; none when the user thought better of it. */
export async function pickPictures(limit: number): Promise<Picked[]> {
  const result = await launchImageLibraryAsync({
    mediaTypes: ['images'],
    allowsMultipleSelection: limit > 1,
    selectionLimit: limit,
    quality: 1,
  });
  const picked = (result.assets ?? []).map(({ uri, fileName, mimeType, width, height }) => ({
    uri,
    name: fileName ?? undefined,
    type: mimeType,
    width,
    height,
  }));
  return Promise.all(picked.map(fitted));
}

/** One picture, cut by the user to a size in pixels. */
export async function pickCropped(width: number, height: number): Promise<Picked | undefined> {
  const result = await launchImageLibraryAsync({
    mediaTypes: ['images'],
    allowsEditing: true,
    aspect: [width, height],
    quality: 1,
  });
  const [picked] = result.assets ?? [];
  if (!picked) return undefined;
  // An iPhone always cuts a square: the middle of it is taken.
  const scale = Math.min(picked.width / width, picked.height / height);
  const cut = { width: Math.floor(width * scale), height: Math.floor(height * scale) };
  const context = ImageManipulator.manipulate(picked.uri)
    .crop({ ...cut, originX: (picked.width - cut.width) / 2, originY: (picked.height - cut.height) / 2 })
    .resize({ width, height });
  const saved = await (await context.renderAsync()).saveAsync({ compress: 1, format: SaveFormat.JPEG });
  return { uri: saved.uri, type: 'image/jpeg' };
}
