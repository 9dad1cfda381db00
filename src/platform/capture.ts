import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

/** In points. An iPhone draws a higher view as an empty picture, and takes that for a success. */
const HIGHEST = 2500;

/** Told at once, and not at all for a view that is gone. */
function heightOf(view: View): number {
  let shown = 0;
  view.measure((_x, _y, _width, height) => {
    shown = height;
  });
  return shown;
}

/** Takes a picture of a view: the path of a temporary PNG file. */
export async function capture(view: View): Promise<string> {
  // The other way of drawing leaves gradients out, so it is for those alone that need it.
  const useRenderInContext = heightOf(view) > HIGHEST;
  const path = await captureRef(view, { format: 'png', quality: 1, result: 'tmpfile', useRenderInContext });
  // An iPhone answers without the scheme.
  return path.startsWith('/') ? `file://${path}` : path;
}
