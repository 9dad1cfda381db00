/*
 * Draws the pictures held by `usePictures` as tiles and hands each press back to that hook; the
 * only state kept here is which picture is enlarged. The same tiles and hint go into a wrapping
 * row or, with `inLine`, into a sideways scroller.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Image } from '@/ui/Image';
import { ImageZoomModal } from '@/ui/ImageZoomModal';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';
import { AddTile, tile } from './AddTile';
import { RemoveMark } from './RemoveMark';

import type { usePictures } from './usePictures';

type Props = {
  /**
   * The form calls the hook itself and passes the whole result in, so it can also call `store` on
   * the same pictures when it is sent.
   */
  of: ReturnType<typeof usePictures>;
  /** How many there may be, in words; stands beside the pictures. */
  hint?: string;
  /** In one line that moves sideways, with the hint above, where there is little height. */
  inLine?: boolean;
};

/** The pictures of a form: each can be looked at and taken off again, and more can be added. */
export function PictureField({ of: { pictures, storing, isPicking, isFull, add, remove }, hint, inLine }: Props) {
  // A place in `pictures`, not a key, because the zoom view takes an index. Place 0 is a real
  // picture, so closed is undefined and is compared as such.
  const [enlarged, setEnlarged] = useState<number>();
  // Keys stay with their pictures: when the second of three is removed, the third keeps its view
  // and only its label changes from 图片3 to 图片2. The tile whose upload is running shows a spinner
  // in place of the remove mark, so it can't be taken off from here until that upload ends.
  const tiles = (
    <>
      {pictures.map(({ key, uri }, place) => (
        <View key={key}>
          <Pressable
            onPress={() => setEnlarged(place)}
            accessibilityRole="button"
            accessibilityLabel={`图片${place + 1}`}
          >
            <Image source={uri} style={tile} />
          </Pressable>
          {key === storing ? (
            <View style={styles.storing}>
              <Spinner color={colors.white} accessibilityLabel="正在上传" />
            </View>
          ) : (
            <RemoveMark label={`删除图片${place + 1}`} onPress={() => remove(key)} />
          )}
        </View>
      ))}
      {!isFull && <AddTile label="添加图片" busy={isPicking} onPress={() => void add()} />}
    </>
  );
  // Centred against the tiles only where it shares their row.
  const words = hint && (
    <Text look="note" style={!inLine && styles.hint}>
      {hint}
    </Text>
  );
  return (
    <>
      {inLine ? (
        <View style={styles.above}>
          {words}
          <ScrollView horizontal showsHorizontalScrollIndicator={false} keyboardShouldPersistTaps="handled">
            <View style={styles.line}>{tiles}</View>
          </ScrollView>
        </View>
      ) : (
        <View style={styles.field}>
          {tiles}
          {words}
        </View>
      )}
      <ImageZoomModal
        isShowImage={enlarged !== undefined}
        zoomImages={pictures.map(({ uri }) => ({ url: uri }))}
        currShowImgIndex={enlarged}
        callBack={() => setEnlarged(undefined)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  field: { flexDirection: 'row', flexWrap: 'wrap', gap: scaleSize(16) },
  line: { flexDirection: 'row', gap: scaleSize(16) },
  above: { gap: scaleSize(12), marginTop: scaleSize(20) },
  hint: { alignSelf: 'center' },
  storing: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.small,
    backgroundColor: colors.shade,
  },
});
