/*
 * Renders the answer part of a question's page in one of two forms, chosen by `answerLayout`.
 * `Whole` shows the full answer, followed by a news card and a banner if they have pictures.
 * `Teaser` shows an excerpt and a line that leads to buying. Nothing is fetched or paid here:
 * presses go back to the page through the callbacks in `Props`.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { isOne } from '@/base/text';
import { AnswerPanel, WholeAnswer } from '@/shared/questions/QuestionAndAnswer';
import { Icon } from '@/ui/Icon';
import { Image } from '@/ui/Image';
import { Img } from '@/ui/Img';
import { Text } from '@/ui/Text';
import { answerLayout, teaserOf, type QaEntry } from './entry';

import type { Size } from '@/platform/screen';

/**
 * `Answer` passes the same props on to either form, and each form takes what it needs: `Whole`
 * leaves out `onBuy`, and `Teaser` uses nothing but `info` and `onBuy`.
 */
type Props = {
  info: QaEntry;
  /**
   * The width alone is used here, for the video in the answer and for the banner.
   */
  videoSize: Size;
  onPhoto: (index: number) => void;
  /** Opens what a card or a picture in the answer leads to. */
  onTarget: (target: string | undefined) => void;
  onBuy: () => void;
};

/** The answer, or as much of it as is seen before it is paid for. */
export function Answer(props: Props) {
  // Stays falsy when there is no answer or no layout for it, and then not even the empty panel is
  // drawn. Any layout other than 'free' ends in the teaser, so a newly added one hides the full
  // answer until it is handled here.
  const layout = props.info.answer && answerLayout(props.info);
  if (!layout) return null;
  return <AnswerPanel>{layout === 'free' ? <Whole {...props} /> : <Teaser {...props} />}</AnswerPanel>;
}

/**
 * The picture decides whether the news card and the banner appear; a news title without `img` is
 * not shown. The banner is keyed by its address, so a different picture mounts a new `Img` instead
 * of reusing the state of the old one.
 */
function Whole({ info, videoSize, onPhoto, onTarget }: Props) {
  const { news, banner } = info;
  return (
    <>
      <WholeAnswer info={info} videoWidth={videoSize.width} onPhoto={onPhoto} />
      {news?.img ? (
        <Pressable style={styles.news} onPress={() => onTarget(news.url)} accessibilityRole="link">
          <Image source={news.img} style={styles.newsPicture} transition={150} />
          <View style={styles.newsText}>
            <Text look="small" bold lines={2}>
              {news.title}
            </Text>
            <Text look="note" lines={1}>
              {news.content}
            </Text>
          </View>
        </Pressable>
      ) : null}
      {banner?.img ? (
        <Pressable onPress={() => onTarget(banner.url)} accessibilityRole="button" accessibilityLabel="查看详情">
          <Img key={banner.img} imgUrl={banner.img} width={videoSize.width} likely={0.36} borderRadius={8} />
        </Pressable>
      ) : null}
    </>
  );
}

function Teaser({ info, onBuy }: Props) {
  // `Answer` has already ruled out a missing answer; the `{}` satisfies the type. A voice answer
  // is announced by the length of its first recording, 0 if unknown: a `duration` of 12 reads
  // 12''. The strip has no press handler, so nothing can be played before paying.
  const { answer, answer_type, answer_voices = [] } = info.answer ?? {};
  return (
    <>
      {isOne(answer_type) && answer_voices.length > 0 && (
        <View style={styles.voice}>
          <Icon name="volume-medium-outline" size={32} color={colors.brown} />
          <Text look="small" color="brown">{`${answer_voices[0].duration ?? 0}''`}</Text>
        </View>
      )}
      <Text>{teaserOf(answer)}</Text>
      <Pressable onPress={onBuy} hitSlop={12} accessibilityRole="button">
        <Text look="small" center style={styles.buy}>{`付费${info.price}元，即可查看完整答案>>`}</Text>
      </Pressable>
    </>
  );
}

/**
 * `newsText` takes the width left beside the fixed picture, which is what makes long titles wrap
 * and then be cut. `voice` aligns itself to the start, or its background would stretch across the
 * panel.
 */
const styles = StyleSheet.create({
  news: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(20),
    padding: scaleSize(16),
    borderRadius: scaleSize(16),
    backgroundColor: colors.white,
  },
  newsPicture: { width: scaleSize(116), height: scaleSize(116), borderRadius: scaleSize(12) },
  newsText: { flex: 1 },
  voice: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(12),
    paddingVertical: scaleSize(10),
    paddingHorizontal: scaleSize(24),
    borderRadius: scaleSize(32),
    backgroundColor: colors.cream,
  },
  // The colour in which the academy's pages show what can be bought.
  buy: { color: '#007aff', textDecorationLine: 'underline' },
});
