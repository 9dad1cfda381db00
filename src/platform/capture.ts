import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

/** Takes a picture of a view: the path of a temporary PNG file. */
export const capture = (view: View): Promise<string> =>
  captureRef(view, { format: 'png', quality: 1, result: 'tmpfile' });
