import { Image } from 'react-native';

/** The natural size of a picture on the web; fails when there is none. */
export const pictureSize = (uri: string): Promise<{ width: number; height: number }> =>
  new Promise((resolve, reject) =>
    Image.getSize(uri, (width, height) => (width && height ? resolve({ width, height }) : reject()), reject),
  );
