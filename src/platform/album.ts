import { Album, Asset, requestPermissionsAsync } from 'expo-media-library';

import { deviceInfo } from './device';
import { phone } from './os';

/** Android 10 is the last one that asks before an app adds a picture. */
const LAST_ASKING = 29;

/** Puts a picture or a video into the phone's photo album; tells whether that worked. */
export async function saveToAlbum(path: string, album?: string): Promise<boolean> {
  try {
    await (phone.os === 'ios' ? saveOnIos(path, album) : saveOnAndroid(path, album));
    return true;
  } catch {
    return false;
  }
}

async function saveOnAndroid(path: string, album?: string) {
  if ((await deviceInfo()).apiLevel <= LAST_ASKING) await requestPermissionsAsync(true);
  // An album is a folder there: one that exists takes the picture in.
  if (album) await Album.create(album, [path]);
  else await Asset.create(path);
}

async function saveOnIos(path: string, album?: string) {
  await requestPermissionsAsync(!album);
  const asset = await Asset.create(path);
  // Albums are closed to an app that may see some pictures only. The picture is in the library all the same.
  if (album) await putInto(album, asset).catch(() => {});
}

async function putInto(album: string, asset: Asset) {
  const known = await Album.get(album);
  if (known) await known.add(asset);
  else await Album.create(album, [asset]);
}
