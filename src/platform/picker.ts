import { getDocumentAsync } from 'expo-document-picker';
import { ImageManipulator, SaveFormat, type ImageManipulatorContext } from 'expo-image-manipulator';
import { launchImageLibraryAsync, VideoExportPreset } from 'expo-image-picker';

export type Picked = { uri: string; name?: string; type?: string; width?: number; height?: number };

const LONGEST = 2000;

/** What every phone and browser shows. iPhones, and some others, keep their photos in a format of their own. */
const COMMON = ['image/jpeg', 'image/png', 'image/gif', 'image/webp'];

/** Changes a picture and saves it as a new file. */
async function redraw(uri: string, change: (context: ImageManipulatorContext) => void): Promise<Picked> {
  const context = ImageManipulator.manipulate(uri);
  change(context);
  const image = await context.renderAsync();
  const saved = await image.saveAsync({ compress: 1, format: SaveFormat.JPEG });
  // A photo takes some hundred megabytes while it is open.
  image.release();
  context.release();
  return { uri: saved.uri, width: saved.width, height: saved.height, type: 'image/jpeg' };
}

/** Brings a picture into a common format, and down to the largest size that is uploaded. */
async function fitted(picture: Picked): Promise<Picked> {
  const { uri, type = '', width = 0, height = 0 } = picture;
  const tooLarge = Math.max(width, height) > LONGEST;
  if (!tooLarge && COMMON.includes(type)) return picture;
  return redraw(uri, context => {
    if (tooLarge) context.resize(width > height ? { width: LONGEST } : { height: LONGEST });
  });
}

/**
 * Pictures out of the phone's library, `limit` at most; none when the user thought better of it. One that is
 * no picture, or that the phone can't open, leaves its place empty.
 */
export async function pickPictures(limit: number): Promise<(Picked | undefined)[]> {
  const result = await launchImageLibraryAsync({
    mediaTypes: ['images'],
    allowsMultipleSelection: limit > 1,
    selectionLimit: limit,
    quality: 1,
  });
  const picked: (Picked | undefined)[] = [];
  // One after another: together they would not fit into the memory.
  for (const { uri, fileName, mimeType, width, height } of result.assets ?? []) {
    const picture = { uri, name: fileName ?? undefined, type: mimeType, width, height };
    picked.push(await fitted(picture).catch(() => undefined));
  }
  return picked;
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
  return redraw(picked.uri, context =>
    context
      .crop({ ...cut, originX: (picked.width - cut.width) / 2, originY: (picked.height - cut.height) / 2 })
      .resize({ width, height }),
  );
}

/** One video. An iPhone makes it smaller, and such that every phone and browser plays it. */
export async function pickVideo(): Promise<Picked | undefined> {
  const { assets } = await launchImageLibraryAsync({
    mediaTypes: ['videos'],
    videoExportPreset: VideoExportPreset.H264_1280x720,
  });
  const [picked] = assets ?? [];
  return picked && { uri: picked.uri, name: picked.fileName ?? undefined, type: picked.mimeType };
}

const DOCUMENTS = [
  'application/pdf',
  'application/msword',
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
];

/** One PDF or Word document, under its own name. */
export async function pickDocument(): Promise<Picked | undefined> {
  const { assets } = await getDocumentAsync({ type: DOCUMENTS });
  const [picked] = assets ?? [];
  return picked && { uri: picked.uri, name: picked.name, type: picked.mimeType };
}
