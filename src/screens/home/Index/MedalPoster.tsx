/*
 * Builds the medal poster: a background picture with the medal, the number of days and a QR code
 * laid over it at fixed places. usePosterActions supplies the handle that ties the drawn Poster to
 * saving and sharing. The close button and the three actions stand outside Poster, below or beside
 * the picture rather than within it.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { Poster, PosterPicture } from '@/shared/sharing/Poster';
import { usePosterActions } from '@/shared/sharing/posterActions';
import { CloseButton } from '@/ui/CloseButton';
import { Icon, type IconName } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { MedalPicture } from './MedalPicture';
import { MEDAL_DAYS } from './snapshot';

/**
 * Leaves 96 scaled units of the screen's width free, both sides together.
 */
const WIDTH = CONST.width - scaleSize(96);
/**
 * Keeps the proportion 768 to 1152, that is 2 to 3: a width of 300 gives a height of 450.
 */
const HEIGHT = (1152 * WIDTH) / 768;

/**
 * medal is an index into MEDAL_DAYS and days the learner's total. Without a qrCode, or with an
 * empty one, the bundled qr.png is drawn.
 */
type Props = { medal: number; days: number; qrCode?: string; onClose: () => void };

/** A medal as a picture to keep or to send. */
export function MedalPoster({ medal, days, qrCode, onClose }: Props) {
  // poster has to go to the Poster below, since save and share come from the same hook call and
  // work on that picture. The name given here is the file name under which the image is handed to
  // WeChat.
  const { poster, save, share } = usePosterActions('flower_medal_poster.png');
  return (
    <View>
      <Poster of={poster} style={styles.card}>
        <PosterPicture source={pictureUrl('app/xunzhang.jpg')} isNeeded style={styles.ground} />
        <View style={styles.medal}>
          <MedalPicture medal={medal} lit={days >= MEDAL_DAYS[medal]} style={styles.picture} />
        </View>
        <Text look="figure" center lines={1} adjustsFontSizeToFit minimumFontScale={0.72} style={styles.days}>
          {days}
        </Text>
        <View style={styles.code}>
          <PosterPicture
            source={qrCode ? pictureUrl(qrCode) : require('@/assets/images/qr.png')}
            isNeeded
            style={styles.codePicture}
          />
        </View>
      </Poster>
      <CloseButton onPress={onClose} />
      <View style={styles.actions}>
        <Action icon="download-outline" label="保存到相册" onPress={save} />
        <Action icon="chatbubble-ellipses-outline" label="分享好友" onPress={() => share('wechat_session')} />
        <Action icon="aperture-outline" label="分享朋友圈" onPress={() => share('wechat_timeLine')} />
      </View>
    </View>
  );
}

/**
 * A round icon with its label beneath. The label is white because it stands on the dialog's veil,
 * not on a card.
 */
const Action = ({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => void }) => (
  <Pressable style={styles.action} onPress={onPress} accessibilityRole="button">
    <View style={styles.actionIcon}>
      <Icon name={icon} size={40} />
    </View>
    <Text look="note" color="white">
      {label}
    </Text>
  </Pressable>
);

/**
 * The medal, the days and the code are placed by fractions of WIDTH and HEIGHT so that they keep
 * to the same spots of the background on every screen: at a height of 450 the medal starts at
 * 0.365 × 450, about 164. Sizes within those spots use scaleSize; the code's box of 106 less twice
 * the padding of 6 leaves exactly the 94 of its picture. A new background image means measuring
 * these fractions again.
 */
const styles = StyleSheet.create({
  card: {
    width: WIDTH,
    height: HEIGHT,
    borderRadius: corner.card,
    overflow: 'hidden',
    backgroundColor: colors.cream,
  },
  ground: { position: 'absolute', width: WIDTH, height: HEIGHT },
  medal: {
    position: 'absolute',
    top: 0.365 * HEIGHT,
    alignSelf: 'center',
    width: scaleSize(214),
    height: scaleSize(214),
    alignItems: 'center',
    justifyContent: 'center',
  },
  picture: { width: scaleSize(196), height: scaleSize(196), resizeMode: 'contain' },
  days: {
    position: 'absolute',
    left: 0.318 * WIDTH,
    top: 0.68 * HEIGHT,
    width: 0.205 * WIDTH,
    color: '#C66A00',
  },
  code: {
    position: 'absolute',
    right: 0.085 * WIDTH,
    bottom: 0.06 * HEIGHT,
    width: scaleSize(106),
    height: scaleSize(106),
    padding: scaleSize(6),
    borderRadius: scaleSize(8),
    backgroundColor: colors.white,
  },
  codePicture: { width: scaleSize(94), height: scaleSize(94) },
  actions: { flexDirection: 'row', justifyContent: 'space-around', marginTop: scaleSize(40) },
  action: { flex: 1, alignItems: 'center', gap: scaleSize(10) },
  actionIcon: {
    width: scaleSize(92),
    height: scaleSize(92),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.brand,
  },
});
