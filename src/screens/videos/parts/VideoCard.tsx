/*
 * Lays out the card with which a short video is shared, from the record that `useVideoShare`
 * keeps. Nothing is drawn until there is such a record. Closing only turns its `isShow` off, so
 * the card stays mounted with its content while `SharedCard` is told to hide. The video's id is
 * the key: another video gets a fresh card instead of taking over the state of the last one.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { settings } from '@/base/settings';
import { PosterPicture } from '@/shared/sharing/Poster';
import { SharedCard } from '@/shared/sharing/SharedCard';
import { Text } from '@/ui/Text';
import { stockCover } from './records';

import type { SharedVideo } from './useVideoShare';

/** A short video as the picture that is handed to friends. */
export const VideoCard = ({ shared, onClose }: { shared?: SharedVideo; onClose: () => void }) =>
  shared ? <Card key={shared.video.id} {...shared} onClose={onClose} /> : null;

/**
 * `sheet` is what remains of the record, `isShow` and `onClose`, and goes straight to
 * `SharedCard`. `told` can be an empty object when the reply had no `video`, so each of its texts
 * may be missing. An empty `head` becomes undefined and the default avatar is the fallback; the
 * head is also the one picture here without `isNeeded`.
 */
const Card = ({ video, told, ...sheet }: SharedVideo & { onClose: () => void }) => (
  <SharedCard {...sheet} tells={[video.img, video.name, told]} atLeast={500} style={styles.card}>
    <PosterPicture source={require('@/assets/images/video-card.jpg')} style={styles.ground} isNeeded />
    <View style={styles.line}>
      <PosterPicture
        source={told.head || undefined}
        fallback={pictureUrl(settings.defaultAvatar)}
        style={styles.head}
      />
      <View style={styles.words}>
        <Text bold lines={1}>
          {told.nickname}邀您一起学习
        </Text>
        <Text look="note" color="brown">
          共同传播中医文化
        </Text>
      </View>
    </View>
    <PosterPicture source={video.img} fallback={stockCover()} resizeMode="cover" style={styles.cover} isNeeded />
    <Text look="heading" lines={2} style={styles.title}>
      [视频]{video.name}
    </Text>
    <View style={styles.foot}>
      <View style={styles.words}>
        <Text look="heading" lines={1}>
          {told.title}
        </Text>
        <Text look="small" color="soft" lines={2}>
          {told.sub_title}
        </Text>
      </View>
      <View style={styles.frame}>
        <PosterPicture source={told.qrcode} style={styles.code} isNeeded />
      </View>
    </View>
  </SharedCard>
);

/**
 * The measures depend on each other. The card is 666 wide with 44 of padding on both sides, which
 * leaves 666 - 88 = 578, just the width of the cover. The ground is absolute, so it ignores that
 * padding and needs the card's full size. The title keeps its height of 90 even for a name of one
 * line, so the foot doesn't move up.
 */
const styles = StyleSheet.create({
  card: {
    width: scaleSize(666),
    height: scaleSize(944),
    paddingHorizontal: scaleSize(44),
    backgroundColor: colors.white,
  },
  ground: { position: 'absolute', top: 0, left: 0, width: scaleSize(666), height: scaleSize(944) },
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(20), marginTop: scaleSize(22) },
  head: {
    width: scaleSize(92),
    height: scaleSize(92),
    borderWidth: scaleSize(3),
    borderColor: colors.white,
    borderRadius: scaleSize(46),
  },
  words: { flex: 1, gap: scaleSize(4) },
  cover: {
    width: scaleSize(578),
    height: scaleSize(325),
    marginTop: scaleSize(46),
    borderTopLeftRadius: corner.card,
    borderTopRightRadius: corner.card,
    backgroundColor: colors.sand,
  },
  title: { height: scaleSize(90), marginTop: scaleSize(28) },
  foot: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(20), marginTop: scaleSize(64) },
  frame: {
    width: scaleSize(142),
    height: scaleSize(142),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.edge,
    borderRadius: scaleSize(12),
    backgroundColor: colors.white,
  },
  code: { width: scaleSize(124), height: scaleSize(124) },
});
