/*
 * Lays out something written as a card for sharing: its writer and the handed-in content on a
 * white sheet, below them a band with the QR code, and the logo at the foot. `CardAuthor` and
 * `CodeBand` are exported, so other cards can use them alone. The pictures are drawn by
 * `PosterPicture`, which reports to a surrounding `Poster`, so that a capture can wait for them.
 * Only the QR code is marked as needed; the others may be left out when they are slow or broken.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { colors } from '@/base/colors';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { Text } from '@/ui/Text';
import { PosterPicture } from './Poster';
import { SharedCard } from './SharedCard';

/**
 * `style` is taken out because the card sets its own. What isn't named here goes on to
 * `SharedCard` unchanged, except `children`, which lands on the white sheet.
 */
type Props = Omit<ComponentProps<typeof SharedCard>, 'style'> & {
  /** Who wrote it; without a name neither is shown. */
  name?: string;
  /**
   * The writer's portrait. An empty one leaves just the words, without a gap.
   */
  head?: string;
  /** A QR code that leads to the whole of it. */
  code?: string;
};

/** Of what lies on the card, a design length. */
export const INNER_WIDTH = 562;

/** What somebody wrote as the picture that is handed to friends. */
export const PostedCard = ({ name, head, code, children, ...card }: Props) => (
  <SharedCard {...card} style={styles.card}>
    <PosterPicture source={require('@/assets/images/flower.png')} style={styles.flower} />
    <View style={styles.sheet}>
      <CardAuthor name={name} head={head} />
      {children}
    </View>
    <CodeBand code={code} style={styles.band}>
      长按识别二维码，打开原文
    </CodeBand>
    <View style={styles.foot}>
      <PosterPicture source={require('@/assets/images/logo.png')} style={styles.logo} />
      <Text look="small" bold color="brown">
        青禾岚舟
      </Text>
    </View>
  </SharedCard>
);

/**
 * `style` goes to the column of words beside the portrait, not to the whole row.
 */
type AuthorProps = Pick<Props, 'name' | 'head'> & { style?: StyleProp<ViewStyle> };

export const CardAuthor = ({ name, head, style }: AuthorProps) =>
  name ? (
    <View style={styles.author}>
      {head ? <PosterPicture source={pictureUrl(head)} style={styles.head} /> : null}
      <View style={[styles.grow, style]}>
        <Text bold lines={1}>
          {name}
        </Text>
        <Text look="tiny">发布了一条动态</Text>
      </View>
    </View>
  ) : null;

type BandProps = {
  /**
   * Without it both the hint and the frame are left out, and the poster has no needed picture to
   * wait for here.
   */
  code?: string;
  /**
   * Comes after the band's own style and so wins over it; `PostedCard` rounds the lower corners
   * this way.
   */
  style?: StyleProp<ViewStyle>;
  /** What the code is for; without one nothing is said of it. */
  children: ReactNode;
};

/** At the foot of a card: where it comes from, and the code that leads there, without which there is no card. */
export const CodeBand = ({ code, style, children }: BandProps) => (
  <View style={[styles.line, style]}>
    <View style={styles.words}>
      <Text look="heading">青禾岚舟学社</Text>
      {code ? (
        <Text look="tiny" color="ink">
          {children}
        </Text>
      ) : null}
    </View>
    {code ? (
      <View style={styles.frame}>
        <PosterPicture source={pictureUrl(code)} style={styles.code} isNeeded />
      </View>
    ) : null}
  </View>
);

/**
 * Some of these lengths depend on each other. The card's 658 less 2 × 20 of its own padding and 2
 * × 28 of the sheet's leaves 562, which is `INNER_WIDTH`. The flower reaches down to 4 + 68 = 72
 * while the sheet begins at 56, so they overlap by 16, and `zIndex` keeps the flower above the
 * sheet that is drawn after it.
 */
const styles = StyleSheet.create({
  card: {
    width: scaleSize(658),
    alignItems: 'center',
    paddingTop: scaleSize(56),
    paddingBottom: scaleSize(24),
    paddingHorizontal: scaleSize(20),
    backgroundColor: '#FFE991',
  },
  flower: {
    position: 'absolute',
    zIndex: 1,
    top: scaleSize(4),
    right: scaleSize(24),
    width: scaleSize(68),
    height: scaleSize(68),
  },
  sheet: {
    alignSelf: 'stretch',
    minHeight: scaleSize(362),
    gap: scaleSize(24),
    padding: scaleSize(28),
    borderTopLeftRadius: scaleSize(24),
    borderTopRightRadius: scaleSize(24),
    backgroundColor: colors.white,
  },
  author: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(16) },
  head: { width: scaleSize(72), height: scaleSize(72), borderRadius: scaleSize(36) },
  grow: { flex: 1 },
  band: { borderBottomLeftRadius: scaleSize(24), borderBottomRightRadius: scaleSize(24) },
  line: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    height: scaleSize(186),
    paddingHorizontal: scaleSize(28),
    backgroundColor: '#FFF6D2',
  },
  words: { flex: 1, gap: scaleSize(8) },
  frame: {
    padding: scaleSize(6),
    borderWidth: 1,
    borderColor: '#F1D874',
    borderRadius: scaleSize(12),
    backgroundColor: colors.white,
  },
  code: { width: scaleSize(115), height: scaleSize(115) },
  foot: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(12), marginTop: scaleSize(20) },
  logo: { width: scaleSize(48), height: scaleSize(48) },
});
