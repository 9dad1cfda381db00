import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Image } from 'expo-image';

import { CloseButton } from '@/ui/CloseButton';
import { CONST } from '@/base/CONST';
import { Icon, type IconName } from '@/ui/Icon';
import { pictureUrl } from '@/base/mediaUrl';
import { usePosterActions } from '@/shared/sharing/posterActions';
import { scaleSize } from '@/base/scale';
import { MedalPicture } from './MedalPicture';
import { MEDAL_DAYS } from './snapshot';

const WIDTH = CONST.width - scaleSize(96);
const HEIGHT = (1152 * WIDTH) / 768;

type Props = { medal: number; days: number; qrCode?: string; onClose: () => void };

/** A medal as a picture to keep or to send. */
export function MedalPoster({ medal, days, qrCode, onClose }: Props) {
  const { poster, save, share } = usePosterActions('flower_medal_poster.png');
  return (
    <View>
      <View ref={poster} collapsable={false} style={styles.card}>
        <Image source={pictureUrl('app/xunzhang.jpg')} style={styles.ground} />
        <View style={styles.medal}>
          <MedalPicture medal={medal} lit={days >= MEDAL_DAYS[medal]} style={styles.picture} />
        </View>
        <Text style={styles.days} numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.72}>
          {days}
        </Text>
        <View style={styles.code}>
          <Image source={qrCode ? pictureUrl(qrCode) : require('@/assets/images/qr.png')} style={styles.codePicture} />
        </View>
      </View>
      <CloseButton onPress={onClose} />
      <View style={styles.actions}>
        <Action icon="download-outline" label="保存到相册" onPress={save} />
        <Action icon="chatbubble-ellipses-outline" label="分享好友" onPress={() => share('wechat_session')} />
        <Action icon="aperture-outline" label="分享朋友圈" onPress={() => share('wechat_timeLine')} />
      </View>
    </View>
  );
}

const Action = ({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => void }) => (
  <Pressable style={styles.action} onPress={onPress} accessibilityRole="button">
    <View style={styles.actionIcon}>
      <Icon name={icon} size={40} />
    </View>
    <Text style={styles.actionText}>{label}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  card: {
    width: WIDTH,
    height: HEIGHT,
    borderRadius: scaleSize(28),
    overflow: 'hidden',
    backgroundColor: '#FFF6DC',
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
    top: 0.688 * HEIGHT,
    width: 0.205 * WIDTH,
    fontSize: scaleSize(45),
    fontWeight: 'bold',
    color: '#C66A00',
    textAlign: 'center',
  },
  code: {
    position: 'absolute',
    right: 0.085 * WIDTH,
    bottom: 0.06 * HEIGHT,
    width: scaleSize(106),
    height: scaleSize(106),
    padding: scaleSize(6),
    borderRadius: scaleSize(8),
    backgroundColor: '#fff',
  },
  codePicture: { width: scaleSize(94), height: scaleSize(94) },
  actions: { flexDirection: 'row', justifyContent: 'space-around', marginTop: scaleSize(40) },
  action: { flex: 1, alignItems: 'center' },
  actionIcon: {
    width: scaleSize(92),
    height: scaleSize(92),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleSize(46),
    backgroundColor: CONST.global.standardColor,
  },
  actionText: { marginTop: scaleSize(14), fontSize: CONST.global.sixSize, color: '#fff' },
});
