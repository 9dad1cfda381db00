import type { View } from 'react-native';

import { folders, writeBase64 } from './files';

let count = 0;

/** The page draws the view into a picture and keeps it under a path, as a phone does. */
export async function capture(view: View): Promise<string> {
  const { captureRef } = await import('react-native-view-shot');
  const data = await captureRef(view, { format: 'png', quality: 1, result: 'base64' });
  const path = `${folders.cache}/capture-${++count}.png`;
  await writeBase64(path, data);
  return path;
}
