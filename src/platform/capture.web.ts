import type { View } from 'react-native';

import { folders, writeBase64 } from './files';

let count = 0;

/** The page draws the view into a picture and keeps it under a path, as a phone does. */
export async function capture(view: View): Promise<string> {
  const { domToPng } = await import('modern-screenshot');
  const element = view as unknown as HTMLElement;
  // Fonts are chosen by it, and the picture is a document of its own.
  element.lang = document.documentElement.lang;
  // Its own size, also where it is shown smaller.
  const { offsetWidth: width, offsetHeight: height } = element;
  const scale = Math.max(devicePixelRatio, 2);
  const data = await domToPng(element, { width, height, scale, onCloneEachNode: keepEllipsis });
  const path = `${folders.cache}/capture-${++count}.png`;
  await writeBase64(path, data.slice(data.indexOf(',') + 1));
  return path;
}

/** A browser tells another `display` for cut text than the one that cuts it. */
function keepEllipsis(copy: Node) {
  const { style } = copy as HTMLElement;
  if (Number(style?.webkitLineClamp)) style.display = '-webkit-box';
}
