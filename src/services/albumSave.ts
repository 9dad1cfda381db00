import { saveToAlbum } from '@/platform/album';
import { deleteFile, folders, writeBase64 } from '@/platform/files';
import { CONST } from '@/base/CONST';

const PNG = 'data:image/png;base64,';
const FAILED = '保存失败';
const IN_GALLERY = '保存成功，请在图库中查看！';

const random = (below: number) => Math.floor(Math.random() * below);

/** Saves a local file, and tells whether it is saved. */
export async function saveFile(path: string, refusal = FAILED): Promise<boolean> {
  const saved = !!path && (await saveToAlbum(path));
  if (path) CONST.WToast(saved ? IN_GALLERY : refusal);
  return saved;
}

/** Saves a picture held as data, through a file that is gone afterwards. */
export async function saveData(data: string): Promise<void> {
  if (!data) return;
  const picture = data.replace('file://', '');
  if (!picture.startsWith(PNG)) return CONST.WToast('图片base64格式错误');
  try {
    const path = `${folders.cache}/temp_image_${Date.now()}_${random(1000)}.png`;
    await writeBase64(path, picture.slice(PNG.length));
    if (!(await saveToAlbum(path, 'MyAppPhotos'))) throw new Error('refused');
    await deleteFile(path);
    CONST.WToast('保存成功，请在相册中查看！');
  } catch {
    CONST.WToast(FAILED);
  }
}

/** Saves a QR code held as data, and keeps its file in the app's folder. */
export async function saveQrCode(data: string, refusal?: string): Promise<void> {
  if (!data.startsWith(PNG)) return;
  const path = `${folders.app}/${random(10_000_000)}.png`;
  try {
    await writeBase64(path, data.slice(PNG.length));
  } catch {
    return;
  }
  await saveFile(path, refusal);
}
