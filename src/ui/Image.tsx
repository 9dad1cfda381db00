import { Image as ExpoImage, type ImageProps } from 'expo-image';

export type { ImageProps, ImageSource } from 'expo-image';

/** A picture. Without a label it only decorates: a screen reader would else read its address out. */
export const Image = ({ accessibilityLabel = '', ...picture }: ImageProps) => (
  <ExpoImage accessibilityLabel={accessibilityLabel} {...picture} />
);
