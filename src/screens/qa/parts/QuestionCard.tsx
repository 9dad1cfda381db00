import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { PosterPicture } from '@/shared/sharing/Poster';
import { SharedCard } from '@/shared/sharing/SharedCard';
import { Text } from '@/ui/Text';

type Props = {
  question?: string;
  /** Who answered. */
  name?: string;
  head?: string;
  /** Left out where it has to be paid for. */
  answer?: string;
  /** A QR code that leads to the question. */
  code?: string;
};

type Sheet = { isShow: boolean; onClose: () => void; closesWhenSaved?: string };

const ANSWER_LINES = 8;

/** A question as the picture that is handed to friends. */
export const QuestionCard = ({ isShow, onClose, closesWhenSaved, ...card }: Props & Sheet) => (
  <SharedCard tells={card} isShow={isShow} onClose={onClose} closesWhenSaved={closesWhenSaved} style={styles.card}>
    <PosterPicture source={require('@/assets/images/flower.png')} style={styles.flower} />
    <View style={styles.sheet}>
      {card.name ? (
        <View style={styles.author}>
          {card.head ? <PosterPicture source={pictureUrl(card.head)} style={styles.head} /> : null}
          <View>
            <Text bold lines={1}>
              {card.name}
            </Text>
            <Text look="tiny">发布了一条动态</Text>
          </View>
        </View>
      ) : null}
      <Text style={styles.question}>{card.question}</Text>
      {card.answer ? (
        <Text look="small" color="soft" lines={ANSWER_LINES} style={styles.answer}>
          {card.answer}
        </Text>
      ) : null}
    </View>
    <View style={styles.band}>
      <View style={styles.grow}>
        <Text look="heading">青禾岚舟学社</Text>
        <Text look="tiny" color="ink">
          长按识别二维码，打开原文
        </Text>
      </View>
      {card.code ? (
        <View style={styles.frame}>
          <PosterPicture source={pictureUrl(card.code)} style={styles.code} />
        </View>
      ) : null}
    </View>
    <View style={styles.foot}>
      <PosterPicture source={require('@/assets/images/logo.png')} style={styles.logo} />
      <Text look="small" bold color="brown">
        青禾岚舟
      </Text>
    </View>
  </SharedCard>
);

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
  question: { lineHeight: scaleSize(44) },
  answer: { padding: scaleSize(24), borderRadius: scaleSize(8), overflow: 'hidden', backgroundColor: '#F3F3F3' },
  band: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    height: scaleSize(186),
    paddingHorizontal: scaleSize(28),
    borderBottomLeftRadius: scaleSize(24),
    borderBottomRightRadius: scaleSize(24),
    backgroundColor: '#FFF6D2',
  },
  grow: { flex: 1, gap: scaleSize(8) },
  frame: { padding: scaleSize(6), borderWidth: 1, borderColor: '#F1D874', borderRadius: scaleSize(12) },
  code: { width: scaleSize(115), height: scaleSize(115) },
  foot: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(12), marginTop: scaleSize(20) },
  logo: { width: scaleSize(48), height: scaleSize(48) },
});
