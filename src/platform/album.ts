import { Album, Asset, requestPermissionsAsync } from 'expo-media-library';

/** Puts a picture or a video into the phone's photo album; tells whether that worked. */
export async function saveToAlbum(path: string, album?: string): Promise<boolean> {
  try {
    await requestPermissionsAsync(!album);
    const asset = await Asset.create(path);
    if (!album) return true;
    const known = await Album.get(album);
    if (known) await known.add(asset);
    else await Album.create(album, [asset]);
    return true;
  } catch {
    return false;
  }
}
