/*
 * Lays out a won medal as a card that can be sent as a picture: the medal with its halo, the
 * winner's head and name, and a foot with the winner's QR code. `SharedCard` gets `isShow` and
 * `onClose` unchanged. The medal, the head and the code are marked `isNeeded`, while the logo and
 * the mark on the code are not. A head that is missing has the default avatar to fall back on; a
 * missing code has nothing, and the picture then fails with a message.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { LinearGradient } from 'expo-linear-gradient';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { settings } from '@/base/settings';
import { PosterPicture } from '@/shared/sharing/Poster';
import { SharedCard } from '@/shared/sharing/SharedCard';
import { Text } from '@/ui/Text';
import { Halo } from '../parts/Halo';
import { Ruled } from './Ruled';

import type { MedalInfo } from './MedalsInfo';

/**
 * The sheet's two props take their types from `SharedCard`, so they follow it when it changes.
 * `user` may be absent, which is why the component starts from an empty one.
 */
type Props = MedalInfo & Pick<ComponentProps<typeof SharedCard>, 'isShow' | 'onClose'>;

/**
 * Joined without a slash, so `wapserver` has to end with one. It is laid over the middle of the QR
 * code.
 */
const LOGO = `${settings.wapserver}static/images/20201102103219.png`;

/** A medal as the picture that friends get, with the code that leads them to the academy. */
export const Medalshare = ({ user = {}, medalInfo, ...sheet }: Props) => (
  <SharedCard {...sheet} tells={[user, medalInfo]} atLeast={500} style={styles.card}>
    <LinearGradient colors={['#FFD84D', '#FFF3CF']} style={StyleSheet.absoluteFill} />
    <View style={styles.halo}>
      <Halo size={1000} />
    </View>
    <Ruled>{medalInfo.name}</Ruled>
    <PosterPicture
      source={medalInfo.img_path && pictureUrl(medalInfo.img_path)}
      isNeeded
      resizeMode="contain"
      style={styles.medal}
    />
    <PosterPicture
      source={user.head && pictureUrl(user.head)}
      fallback={pictureUrl(settings.defaultAvatar)}
      isNeeded
      style={styles.head}
    />
    <Text look="heading" center lines={1}>
      {user.nickname}
    </Text>
    <Text center>{medalInfo.desc}</Text>
    <Text look="small" color="brown" center style={styles.motto}>
      在学中医的路上【岚舟】陪你
    </Text>
    <View style={styles.foot}>
      <PosterPicture source={require('@/assets/images/logo.png')} style={styles.logo} />
      <View style={styles.words}>
        <Text look="small">长按识别二维码</Text>
        <Text look="small">和我一起学习吧</Text>
      </View>
      <View style={styles.frame}>
        <PosterPicture source={user.share_ewm && pictureUrl(user.share_ewm)} isNeeded style={styles.code} />
        <PosterPicture source={LOGO} style={styles.mark} />
      </View>
    </View>
  </SharedCard>
);

/**
 * The halo's middle lies at 500 - 210 = 290. The medal's is the padding of 56, the title's height,
 * the gap of 8, the margin of 22 and half the medal, 154: together 240 and the title. The two meet
 * when the title is about 50 high, so a change to one of these lengths moves the halo off the
 * medal. The mark is 32 wide on a code of 128, a sixteenth of its area.
 */
const styles = StyleSheet.create({
  card: {
    width: scaleSize(632),
    minHeight: scaleSize(928),
    alignItems: 'center',
    gap: scaleSize(8),
    paddingTop: scaleSize(56),
    paddingHorizontal: scaleSize(32),
    paddingBottom: scaleSize(32),
    overflow: 'hidden',
  },
  // Its middle is the medal's.
  halo: { position: 'absolute', top: -scaleSize(210) },
  medal: { width: scaleSize(308), height: scaleSize(308), marginVertical: scaleSize(22) },
  head: {
    width: scaleSize(80),
    height: scaleSize(80),
    borderWidth: 2,
    borderColor: colors.white,
    borderRadius: corner.round,
  },
  // What room is left is above the foot.
  motto: { flexGrow: 1, marginBottom: scaleSize(16) },
  foot: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(16),
    padding: scaleSize(20),
    borderRadius: corner.card,
    backgroundColor: 'rgba(255,255,255,0.8)',
  },
  logo: { width: scaleSize(80), height: scaleSize(80), borderRadius: corner.round },
  words: { flex: 1 },
  frame: { alignItems: 'center', justifyContent: 'center' },
  code: { width: scaleSize(128), height: scaleSize(128) },
  mark: { position: 'absolute', width: scaleSize(32), height: scaleSize(32) },
});
