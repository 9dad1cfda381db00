import { Share } from 'react-native';
import { Directory, File, Paths } from 'expo-file-system';
import { startActivityAsync } from 'expo-intent-launcher';

import { phone } from './os';

/** Lets the app that opens the document read it. */
const GRANT_READ = 1;

/** Where the user finds saved documents: Android's downloads, on iOS the app's own folder. */
const folder = () => (phone.os === 'android' ? new Directory('file:///storage/emulated/0/Download') : Paths.document);

export const hasDocument = (name: string): boolean => new File(folder(), name).exists;

/** Saves a copy under the file's own name. It fails where there is one already. */
export const saveDocument = (path: string): Promise<void> => new File(path).copy(folder());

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
