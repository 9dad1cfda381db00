/*
 * Draws a column of pictures, each as tall as its own proportions ask at the given width. Every
 * photo gets a component of its own, because its ratio comes from a hook, and hooks can't be
 * called in a loop of varying length. A press reports the place in `photos`, where pictures that
 * are left out still count.
 */
import { Pressable } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { Image } from '@/ui/Image';
import { usePictureRatio } from '@/ui/usePictureRatio';

type Props = {
  /** Whole addresses. */
  photos: string[];
  /** In points. */
  width: number;
  onPress: (place: number) => void;
};

/** The pictures of a case below one another, each whole. One that can't be read is left out. */
export const CasePictures = ({ photos, width, onPress }: Props) =>
  photos.map((photo, place) => (
    <CasePicture
      key={`${photo}-${place}`}
      photo={photo}
      width={width}
      label={`图片${place + 1}`}
      onPress={() => onPress(place)}
    />
  ));

type PictureProps = { photo: string; width: number; label: string; onPress: () => void };

function CasePicture({ photo, width, label, onPress }: PictureProps) {
  // Height over width: a `width` of 300 and a ratio of 0.75 give a height of 225.
  const ratio = usePictureRatio(photo);
  if (!ratio) return null;
  return (
    <Pressable onPress={onPress} accessibilityRole="button" accessibilityLabel={label}>
      <Image
        source={photo}
        style={{ width, height: Math.floor(width * ratio), borderRadius: corner.small, backgroundColor: colors.sand }}
        transition={150}
      />
    </Pressable>
  );
}
