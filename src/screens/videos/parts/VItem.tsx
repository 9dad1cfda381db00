/*
 * Draws one card of a list of short videos, the whole of it a single button, in one of two looks
 * that `hasCounts` picks. Without it the number of views lies in a strip over the cover; with it
 * views, comments and likes stand below the name and the strip is gone. The look also decides
 * which size of cover is asked for and what becomes of a video without one.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner, margin } from '@/base/lengths';
import { withProcessSuffix, type PictureKind } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { textOf, wholeNumber } from '@/base/text';
import { PlaySign } from '@/shared/player/PlaySign';
import { Icon } from '@/ui/Icon';
import { Image } from '@/ui/Image';
import { Text } from '@/ui/Text';
import { stockCover, type ShortVideo } from './records';

type Props = {
  video: ShortVideo;
  /**
   * Isn't told which video was pressed, so the list has to bind that itself.
   */
  onPress: () => void;
  /** Tells below its name what people have done with it, not only on its cover how many have seen it. */
  hasCounts?: boolean;
};

/** Fewer viewers are not worth telling. */
const FEW = 3;

/** A short video in a list. */
export function VItem({ video, onPress, hasCounts = false }: Props) {
  // Read once for both looks. Over the cover 3 views show nothing and 4 show the strip, whereas
  // the line below the name gives the number however small it is.
  const viewed = wholeNumber(video.viewed);
  return (
    <Pressable
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
      onPress={onPress}
      accessibilityRole="button"
    >
      <View style={styles.cover}>
        {hasCounts && !video.img ? null : (
          <Cover address={textOf(video.img)} kind={hasCounts ? 'videoCardCover' : 'shortVideoCover'} />
        )}
        <PlaySign size={80} />
        {!hasCounts && viewed > FEW && (
          <View style={styles.viewed}>
            <Icon name="eye-outline" size={28} color={colors.white} />
            <Text look="note" color="white">
              {viewed}
            </Text>
          </View>
        )}
      </View>
      <View style={styles.words}>
        <Text look="heading" lines={2}>
          {video.name}
        </Text>
        {hasCounts && (
          <View style={styles.counts}>
            <Text look="note">{viewed}浏览</Text>
            <Text look="note">{wholeNumber(video.commentnums)}评论</Text>
            <Text look="note">{wholeNumber(video.likenums)}点赞</Text>
          </View>
        )}
      </View>
    </Pressable>
  );
}

const Cover = ({ address, kind }: { address: string; kind: PictureKind }) => {
  // An empty address gets here only without `hasCounts`, and the stock cover takes its place. With
  // `hasCounts` the card leaves `Cover` out, so the play sign stands on the plain sand ground.
  const source = address ? withProcessSuffix(address, kind) : stockCover();
  // The address is also the recycling key: a view that is used again for another picture gets
  // another key and doesn't go on showing the old one.
  return <Image source={source} style={styles.picture} contentFit="cover" transition={150} recyclingKey={source} />;
};

/**
 * The picture and the strip are absolute, which leaves the play sign as the only child that the
 * cover box centres. What is drawn later lies on top, so the picture has to stay first in the box.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: margin,
    marginTop: scaleSize(24),
    borderRadius: corner.card,
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  pressed: { opacity: 0.85 },
  cover: { height: scaleSize(394), alignItems: 'center', justifyContent: 'center', backgroundColor: colors.sand },
  picture: { position: 'absolute', inset: 0 },
  viewed: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: scaleSize(8),
    height: scaleSize(48),
    paddingHorizontal: scaleSize(24),
    backgroundColor: 'rgba(0,0,0,0.45)',
  },
  words: { gap: scaleSize(8), padding: scaleSize(24) },
  counts: { flexDirection: 'row', justifyContent: 'flex-end', gap: scaleSize(20) },
});
