import { Share } from 'react-native';
import { Directory, File, Paths } from 'expo-file-system';
import { startActivityAsync } from 'expo-intent-launcher';

import { deviceInfo } from './device';
import { phone } from './os';
import { requestPermission } from './permissions';

/** Lets the app that opens the document read it. */
const GRANT_READ = 1;

/** Where the user finds saved documents: Android's downloads, on iOS the app's own folder. */
const folder = () => (phone.os === 'android' ? new Directory('file:///storage/emulated/0/Download') : Paths.document);

export const hasDocument = (name: string): boolean => new File(folder(), name).exists;

/** It opens the downloads to apps with a permission, as older ones do; newer ones open them to all. */
const ANDROID_10 = 29;

/** Saves a copy under the file's own name. It fails where there is one already. */
export async function saveDocument(path: string): Promise<void> {
  if ((await deviceInfo()).apiLevel === ANDROID_10) await requestPermission('WRITE_EXTERNAL_STORAGE');
  await new File(path).copy(folder());
}

/** Shows a PDF in the phone's own viewer. */
export async function openDocument(path: string): Promise<void> {
  if (phone.os === 'ios') {
    await Share.share({ url: path });
    return;
  }
  await startActivityAsync('android.intent.action.VIEW', {
    data: new File(path).contentUri,
    type: 'application/pdf',
    flags: GRANT_READ,
  });
}
