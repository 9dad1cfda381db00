import { useState } from 'react';
import { Pressable, StyleSheet, View, type LayoutChangeEvent } from 'react-native';

import { Image } from './Image';
import { colors } from '@/base/colors';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';

type Props = {
  /** In the size for this place. */
  photos: string[];
  /** Without it a press goes to what the grid lies on. */
  onPress?: (index: number) => void;
  /** A design length; squares without it. */
  height?: number;
  /** Of the whole grid in points, where it is known: rows of a list then need no second look. */
  width?: number;
};

const COLUMNS = 3;
const GAP = scaleSize(12);

/** Pictures beside and below each other, three in a row. */
export function PhotoGrid({ photos, onPress, height, width: known }: Props) {
  const [measured, setWidth] = useState(0);
  const width = known ?? measured;
  // Whole points, so that rounding never pushes the third one to the next line.
  const side = Math.floor((width - (COLUMNS - 1) * GAP) / COLUMNS);
  const measure = ({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width);
  return (
    <View style={styles.grid} onLayout={known ? undefined : measure}>
      {photos.map((photo, index) => {
        const picture = (
          <Image
            source={photo && pictureUrl(photo)}
            style={[styles.photo, { width: Math.max(side, 0), height: height ? scaleSize(height) : Math.max(side, 0) }]}
            transition={150}
          />
        );
        const key = `${photo}-${index}`;
        if (!onPress) return <View key={key}>{picture}</View>;
        return (
          <Pressable
            key={key}
            onPress={() => onPress(index)}
            accessibilityRole="button"
            accessibilityLabel={`图片${index + 1}`}
          >
            {picture}
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
  photo: { borderRadius: scaleSize(12), backgroundColor: colors.sand },
});
