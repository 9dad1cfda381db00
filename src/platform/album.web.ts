import { downloadToBrowser } from './browserDownload';
import { called } from './standIns';

/** A browser has no album, so the picture is downloaded. */
export async function saveToAlbum(path: string, album?: string): Promise<boolean> {
  try {
    if (called('Album', 'save', album ? [path, album] : [path], true) !== true) return false;
    await downloadToBrowser(path, 'image/png');
    return true;
  } catch {
    return false;
  }
}
