import { exists } from './files';
import { called } from './standIns';

export async function saveToAlbum(path: string, album?: string): Promise<boolean> {
  return called('Album', 'save', album ? [path, album] : [path], await exists(path)) === true;
}
