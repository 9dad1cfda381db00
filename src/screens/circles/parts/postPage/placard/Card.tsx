/*
 * Lays out somebody's words as a poster: the quote with its author above, an invitation with the
 * QR code below. Words and addresses come from `info`, colours and pictures from `look`, so one
 * layout serves each style. The rounded frame lies outside `Poster`, which carries the background
 * colour itself. A style without a ground picture, an author without a level picture and a card
 * without a code simply lack that part.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { settings } from '@/base/settings';
import { Poster, PosterPicture, type ShownPoster } from '@/shared/sharing/Poster';
import { Text } from '@/ui/Text';

import type { PlacardStyle } from './styles';
import type { PlacardInfo } from './usePlacard';

/**
 * `info` may lack a head, for which the default avatar steps in. The code has no such substitute
 * and is the one picture marked `isNeeded`: the card must not leave the app before it has loaded.
 */
type Props = { info: PlacardInfo; look: PlacardStyle; poster: ShownPoster };

/** So much of a long text fits on a card. */
const LINES = 20;

/** Somebody's words as a picture, in one of the styles. On the screen its corners are round. */
export const Card = ({ info, look, poster }: Props) => (
  <View style={styles.frame}>
    <Poster of={poster} style={{ backgroundColor: look.bgcolor }}>
      {look.img && <PosterPicture source={look.img} style={styles.ground} resizeMode="stretch" />}
      <View style={styles.quote}>
        <PosterPicture source={look.douimg} style={styles.mark} />
        <Text lines={LINES} style={[styles.words, { color: look.color }]}>
          {info.content}
        </Text>
        <View style={styles.author}>
          <PosterPicture
            source={info.head && pictureUrl(info.head)}
            fallback={pictureUrl(settings.defaultAvatar)}
            style={styles.head}
          />
          <View style={styles.who}>
            <Text look="tiny" lines={2} style={[styles.name, { color: look.color }]}>
              {info.nickname}
            </Text>
            {info.level_img ? <PosterPicture source={pictureUrl(info.level_img)} style={styles.level} /> : null}
          </View>
          <PosterPicture source={look.logoimg} style={styles.logo} />
        </View>
      </View>
      <View style={styles.band}>
        <PosterPicture source={look.bottomimg} style={styles.ground} resizeMode="stretch" />
        <View style={styles.invitation}>
          <Text look="small" bold lines={1}>
            长按识别二维码，查看完整内容
          </Text>
          <View style={styles.line}>
            <PosterPicture source={require('@/assets/images/logo.png')} style={styles.sign} />
            <Text look="tiny" color="soft" lines={1}>
              去「青禾岚舟」与学友一起交流
            </Text>
          </View>
        </View>
        {info.ewn ? (
          <View style={styles.frameOfCode}>
            <PosterPicture source={pictureUrl(info.ewn)} isNeeded style={styles.code} />
          </View>
        ) : null}
      </View>
    </Poster>
  </View>
);

/**
 * `ground` serves twice, behind the whole poster and behind the band, and fills whichever of them
 * it stands in. `words` reserves four lines, 4 * 54 = 216 before scaling, so a short text doesn't
 * collapse the card, while `LINES` ends a long one at 20 * 54 = 1080. `who` takes the free width
 * and so pushes the logo to the edge; the name in it shrinks to leave room for the level. The
 * code, 106 in a white frame of 120, keeps a border of 7.
 */
const styles = StyleSheet.create({
  frame: { width: scaleSize(618), borderRadius: corner.card, overflow: 'hidden' },
  ground: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
  quote: { padding: scaleSize(40) },
  mark: { width: scaleSize(52), height: scaleSize(44) },
  words: {
    minHeight: scaleSize(54 * 4),
    marginVertical: scaleSize(28),
    fontSize: scaleSize(32),
    lineHeight: scaleSize(54),
  },
  author: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(12) },
  head: { width: scaleSize(64), height: scaleSize(64), borderRadius: scaleSize(32) },
  who: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: scaleSize(12) },
  name: { flexShrink: 1, maxWidth: scaleSize(250) },
  level: { width: scaleSize(30), height: scaleSize(30) },
  logo: { width: scaleSize(128), height: scaleSize(40) },
  band: {
    height: scaleSize(184),
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(16),
    paddingHorizontal: scaleSize(36),
  },
  invitation: { flex: 1, gap: scaleSize(10) },
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(8) },
  sign: { width: scaleSize(32), height: scaleSize(32) },
  frameOfCode: {
    width: scaleSize(120),
    height: scaleSize(120),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleSize(12),
    backgroundColor: colors.white,
  },
  code: { width: scaleSize(106), height: scaleSize(106) },
});
