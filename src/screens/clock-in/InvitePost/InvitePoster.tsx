/*
 * Draws one poster: its picture over the whole area and, in a band at the foot, the inviter's
 * head, name and words on the left and the QR code on the right. The page and the picture for
 * friends use the same component; isSent chooses between two style sheets and between sizes and
 * colours, and what both looks share stands in styles. An address that is there goes through
 * pictureUrl, and a missing one is passed on as it is.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize, scaleSizeExact } from '@/base/scale';
import { settings } from '@/base/settings';
import { PosterPicture } from '@/shared/sharing/Poster';
import { Text } from '@/ui/Text';
import { WORDS_COLOR, type InvitePosterItem } from './posters';

type Props = {
  item: InvitePosterItem;
  /** As friends get it: larger, and in the same colours whatever the poster's are. */
  isSent?: boolean;
};

/** A poster, with whoever invites and their code at its foot. */
export function InvitePoster({ item, isSent = false }: Props) {
  // Both sheets need the same keys, since the parts below read them from whichever is chosen. A
  // part added to one look belongs in the other as well.
  const look = isSent ? sent : shown;
  // In the order name, words, hint, and not yet scaled; Words does that.
  const [nameSize, wordsSize, hintSize] = isSent ? [30, 20, 17] : [24, 18, 15];
  // A special poster with #FFFFFF has white words on the page, but #615C4F in the picture for
  // friends, where the name alone takes the ink colour.
  const color = isSent ? WORDS_COLOR : item.back_color;
  return (
    <View style={look.poster}>
      <PosterPicture
        source={item.posterimg && pictureUrl(item.posterimg)}
        isNeeded
        resizeMode={isSent ? 'cover' : 'contain'}
        style={StyleSheet.absoluteFill}
      />
      <View style={[styles.band, look.band]}>
        <View style={styles.person}>
          <PosterPicture
            source={item.head && pictureUrl(item.head)}
            fallback={pictureUrl(settings.defaultAvatar)}
            isNeeded
            style={look.head}
          />
          <View style={look.words}>
            <Words size={nameSize} color={isSent ? colors.ink : color} isName>
              {item.name}
            </Words>
            <Words size={wordsSize} color={color}>
              {item.pwd1}
            </Words>
            <Words size={wordsSize} color={color}>
              {item.pwd2}
            </Words>
          </View>
        </View>
        <View style={styles.entry}>
          <PosterPicture source={item.ewn && pictureUrl(item.ewn)} isNeeded style={look.code} />
          <Words size={hintSize} color={color}>
            长按识别二维码
          </Words>
        </View>
      </View>
    </View>
  );
}

/**
 * size is the font size before scaling, and the line height follows from it: 20 gives 30. children
 * may be undefined, as a poster need not come with a name or with both words.
 */
type WordsProps = { size: number; color: string; isName?: boolean; children?: string };

/** They have to fit the picture, so they don't grow with the phone's text size. */
const Words = ({ size, color, isName = false, children }: WordsProps) => (
  <Text
    lines={1}
    bold={isName}
    allowFontScaling={false}
    style={{ fontSize: scaleSizeExact(size), lineHeight: scaleSizeExact(size * 1.5), color }}
  >
    {children}
  </Text>
);

/**
 * Half the width as radius makes a circle. Halving the scaled size, and not scaling the half,
 * keeps it exactly half even if scaling rounds.
 */
const round = (size: number) => ({
  width: scaleSize(size),
  height: scaleSize(size),
  borderRadius: scaleSize(size) / 2,
});

const styles = StyleSheet.create({
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  person: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(8) },
  entry: { alignItems: 'center' },
});

/**
 * The look on the page. Its height of 860 is counted into HEIGHT in InvitePost, which adds 56 for
 * the dots, so the two have to change together.
 */
const shown = StyleSheet.create({
  poster: { width: scaleSize(612), height: scaleSize(860), backgroundColor: colors.sand, overflow: 'hidden' },
  band: { height: scaleSize(212), paddingHorizontal: scaleSize(35) },
  head: round(103),
  words: { width: scaleSize(250) },
  code: { width: scaleSize(105), height: scaleSize(105) },
});

/**
 * The look for friends is as wide as CONST.width and gets its height from that: a width of 390
 * gives 390 / 0.709, rounded down to 550. That is close to the proportion on the page, 612 to 860
 * or about 0.712.
 */
const sent = StyleSheet.create({
  poster: { width: CONST.width, height: Math.floor(CONST.width / 0.709), backgroundColor: colors.white },
  band: { height: scaleSize(225), paddingHorizontal: scaleSize(40) },
  head: round(120),
  words: { width: scaleSize(275) },
  code: { width: scaleSize(131), height: scaleSize(131) },
});
