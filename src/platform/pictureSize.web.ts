import { Image } from 'react-native';

/** A picture may be shown that a script may not read, so it is the browser's own that is measured. */
export const pictureSize = (uri: string): Promise<{ width: number; height: number }> =>
  new Promise((resolve, reject) =>
    Image.getSize(uri, (width, height) => (width && height ? resolve({ width, height }) : reject()), reject),
  );
