/*
 * Lays a case out as a card for sharing: the author and the text between quotation marks, then a
 * foot with logo, name and QR code. The code and the hint to scan it both depend on `share_ewm`,
 * so neither appears without the other. `tells` lists the four record values that the card draws.
 * Whether the card is open is up to the caller, through `isShow` and `onClose`.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { PosterPicture } from '@/shared/sharing/Poster';
import { CardAuthor } from '@/shared/sharing/PostedCard';
import { SharedCard } from '@/shared/sharing/SharedCard';
import { Text } from '@/ui/Text';

import type { CaseRecord } from './CaseHead';

/**
 * A topic titled "A" without `content` shows "A" as its text. Only undefined falls back like this;
 * an empty string or null does not.
 */
type Props = { topic: CaseRecord; isShow: boolean; onClose: () => void };

/** A case as the picture that is handed to friends. */
export const CaseCard = ({ topic: { head, nickname, title, content = title, share_ewm }, isShow, onClose }: Props) => (
  <SharedCard
    tells={[head, nickname, content, share_ewm]}
    tellsProgress
    isShow={isShow}
    onClose={onClose}
    style={styles.card}
  >
    <View style={styles.top}>
      <Text style={[styles.mark, styles.opening]}>“</Text>
      <CardAuthor name={nickname} head={head} style={styles.name} />
      <View style={styles.text}>
        <Text style={styles.words}>{content}</Text>
      </View>
      <Text style={styles.mark}>”</Text>
    </View>
    <View style={styles.foot}>
      <PosterPicture source={require('@/assets/images/logo.png')} style={styles.logo} />
      <View style={styles.grow}>
        <Text look="small" bold>
          青禾岚舟学社
        </Text>
        {share_ewm ? <Text look="tiny">长按识别二维码，打开原文</Text> : null}
      </View>
      {share_ewm ? <PosterPicture source={pictureUrl(share_ewm)} isNeeded style={styles.code} /> : null}
    </View>
  </SharedCard>
);

/**
 * A mark's box is 40 high though its line is 96, so the glyph takes up little of the column. The
 * opening mark is absolute and takes up none. The minimum height of `text` keeps a short case from
 * shrinking the card, and the logo's radius of 34 is half its side, which makes it round.
 */
const styles = StyleSheet.create({
  card: { width: scaleSize(600), borderRadius: scaleSize(20), overflow: 'hidden' },
  top: { gap: scaleSize(24), padding: scaleSize(32), backgroundColor: '#F9F8F1' },
  mark: { height: scaleSize(40), fontSize: scaleSize(96), lineHeight: scaleSize(96), color: colors.brand },
  opening: { position: 'absolute', top: scaleSize(50), right: scaleSize(32) },
  // Beside the quotation mark.
  name: { marginRight: scaleSize(64) },
  text: { minHeight: scaleSize(362) },
  words: { lineHeight: scaleSize(44) },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(16),
    padding: scaleSize(24),
    backgroundColor: colors.white,
  },
  logo: { width: scaleSize(68), height: scaleSize(68), borderRadius: scaleSize(34) },
  grow: { flex: 1 },
  code: { width: scaleSize(124), height: scaleSize(124) },
});
