import { useEffect, useState } from 'react';
import { Pressable } from 'react-native';
import { Image } from 'expo-image';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { pictureSize } from '@/platform/pictureSize';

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

/** Height by width. A row that comes back into sight must not grow under the reader's eyes. */
const measured = new Map<string, number>();

type PictureProps = { photo: string; width: number; label: string; onPress: () => void };

function CasePicture({ photo, width, label, onPress }: PictureProps) {
  const [ratio, setRatio] = useState(() => measured.get(photo));
  useEffect(() => {
    if (measured.has(photo)) return;
    let there = true;
    const show = (size: { width: number; height: number }) => {
      measured.set(photo, size.height / size.width);
      if (there) setRatio(measured.get(photo));
    };
    pictureSize(photo).then(show, () => {});
    return () => {
      there = false;
    };
  }, [photo]);
  if (!ratio) return null;
  return (
    <Pressable onPress={onPress} accessibilityRole="imagebutton" accessibilityLabel={label}>
      <Image
        source={photo}
        style={{ width, height: Math.floor(width * ratio), borderRadius: corner.small, backgroundColor: colors.sand }}
        transition={150}
      />
    </Pressable>
  );
}
