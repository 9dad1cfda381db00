import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

/** Takes a picture of a view: the path of a temporary PNG file. */
export async function capture(view: View): Promise<string> {
  const path = await captureRef(view, { format: 'png', quality: 1, result: 'tmpfile' });
  // An iPhone answers without the scheme.
  return path.startsWith('/') ? `file://${path}` : path;
}
