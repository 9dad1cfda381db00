/*
 * Lays out an exhibit from its author down to the figures for readings and likes. One photo is
 * shown whole in its own proportions, several go into a grid of square ones. The component changes
 * nothing itself: likes and taps on photos are handed to the caller.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner, margin } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { rowsOf } from '@/base/text';
import { Icon } from '@/ui/Icon';
import { Image } from '@/ui/Image';
import { PhotoGrid } from '@/ui/PhotoGrid';
import { Text } from '@/ui/Text';
import { usePictureRatio } from '@/ui/usePictureRatio';
import { readings, type Exhibit } from '../parts/exhibit';
import { Exhibitor } from '../parts/ExhibitItem';
import { LikeButton } from '../parts/LikeButton';
import { photoHeight, photoWidth } from './photoHeight';

/**
 * `onPhoto` gets the photo's place in `img_paths`, counted from 0, from the single photo as well
 * as from the grid.
 */
type Props = { exhibit: Exhibit; onLike: () => void; onPhoto: (index: number) => void };

/** The whole exhibit, with how often it was read and liked. */
export function ExhibitArticle({ exhibit, onLike, onPhoto }: Props) {
  // With no photos neither of the two branches below renders. The grid asks for the 'square' form
  // of each address, the single photo for the plain one. The grid's width is the screen less the
  // margin on both sides, which must match the padding of `article`.
  const photos = rowsOf(exhibit.img_paths);
  return (
    <View style={styles.article}>
      <Exhibitor item={exhibit} />
      <Text look="title">{exhibit.title}</Text>
      <Text selectable>{exhibit.content}</Text>
      {photos.length === 1 && <SinglePhoto address={pictureUrl(photos[0])} onPress={() => onPhoto(0)} />}
      {photos.length > 1 && (
        <PhotoGrid
          photos={photos.map(photo => pictureUrl(photo, 'square'))}
          width={CONST.width - 2 * margin}
          onPress={onPhoto}
        />
      )}
      <View style={styles.figures}>
        <View style={styles.readings}>
          <Icon name="eye-outline" size={32} color={colors.muted} />
          <Text look="note">阅读 {readings(exhibit)}</Text>
        </View>
        <LikeButton record={exhibit} title="赞" onPress={onLike} />
      </View>
    </View>
  );
}

/**
 * A component of its own, so that the hook for the ratio runs only when there is exactly one
 * photo.
 */
function SinglePhoto({ address, onPress }: { address: string; onPress: () => void }) {
  // Until the ratio is known `photoHeight` is given 0, so it has to return a usable height for
  // that as well. The box may change its height once the ratio arrives; `contain` keeps the
  // picture uncropped in either case.
  const size = { width: photoWidth(CONST.width), height: photoHeight(CONST.width, usePictureRatio(address) ?? 0) };
  return (
    <Pressable onPress={onPress} accessibilityRole="button" accessibilityLabel="图片1" style={styles.single}>
      <Image source={address} style={[styles.photo, size]} contentFit="contain" transition={150} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  article: { gap: scaleSize(24), paddingVertical: scaleSize(24), paddingHorizontal: margin },
  single: { alignSelf: 'center' },
  photo: { borderRadius: corner.small, backgroundColor: colors.sand },
  figures: { flexDirection: 'row', justifyContent: 'flex-end', gap: scaleSize(36) },
  readings: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(6) },
});
