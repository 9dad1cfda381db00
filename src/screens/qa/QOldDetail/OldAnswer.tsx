/*
 * Picks one of three outcomes for the assistant's reply to an older question: nothing at all, the
 * whole reply, or a shortened text with a button to pay. `answerLayout` decides from the flags of
 * the record, and paying is left to the caller through `onBuy`. Once the caller passes a record
 * whose layout has become 'free', the same component shows the whole reply. Pictures, video and
 * score are drawn by `Rest`, which the charged branch leaves out, so the teaser gives none of them
 * away.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { pictureUrl, toVideoHost } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { isOne } from '@/base/text';
import { PersonRow } from '@/shared/people/PersonRow';
import { EmbeddedVideo } from '@/shared/player/EmbeddedVideo';
import { AnswerPanel } from '@/shared/questions/QuestionAndAnswer';
import { Image } from '@/ui/Image';
import { Text } from '@/ui/Text';
import { answerLayout, scoreText, teaserOf, type LegacyQuestion } from './legacy';

/** What the assistant answered, or as much of it as is seen before it is paid for. */
export function OldAnswer({ info, onBuy }: { info: LegacyQuestion; onBuy: () => void }) {
  // Undefined stands both for a question without an assistant's answer and for a charged one
  // beside a professor's. The whole panel is dropped then, without a notice.
  const layout = answerLayout(info);
  if (!layout) return null;
  const { reply_head, reply_name, reply_desc, asklieknums, content } = info.zj_reply ?? {};
  return (
    <AnswerPanel>
      <PersonRow person={{ head: reply_head, nickname: reply_name || '匿名' }} size={72} title="助教" note={reply_desc}>
        <Text look="note">{asklieknums ?? 0}次赞同</Text>
      </PersonRow>
      {layout === 'free' ? (
        <>
          <Text selectable>{content || '暂无'}</Text>
          <Rest info={info} />
        </>
      ) : (
        <>
          <Text>{teaserOf(content)}</Text>
          <Pressable onPress={onBuy} hitSlop={12} accessibilityRole="button">
            <Text look="small" center style={styles.buy}>{`付费${info.price ?? '0.00'}元，即可查看完整答案>>`}</Text>
          </Pressable>
        </>
      )}
    </AnswerPanel>
  );
}

/**
 * Pictures belong to the reply, whereas video and score are fields of the question itself. The
 * three blocks are independent, so a reply of plain text adds nothing here.
 */
function Rest({ info: { zj_reply, videourl, videoimg, issatisfied, score } }: { info: LegacyQuestion }) {
  const photos = zj_reply?.reply_img_paths ?? [];
  return (
    <>
      {photos.length > 0 && (
        <View style={styles.photos}>
          {photos.map((photo, i) => (
            <Image
              key={i}
              source={pictureUrl(photo, 'smallSquare')}
              style={styles.photo}
              accessibilityLabel="回答图片"
            />
          ))}
        </View>
      )}
      {videourl ? (
        <EmbeddedVideo
          video={{ uri: toVideoHost(videourl, 'label') }}
          thumbnail={videoimg}
          fullScreen="press"
          hideDuration
        />
      ) : null}
      {isOne(issatisfied) && (
        <View style={styles.score}>
          <Text look="small">满意度综合评分：</Text>
          <Text bold color="red">
            {scoreText(score)}
          </Text>
        </View>
      )}
    </>
  );
}

/**
 * Three photos of 31.5% take 94.5% of the row, which leaves 5.5% for the two gaps between them. A
 * wider photo or gap can push the third one onto the next row.
 */
const styles = StyleSheet.create({
  buy: { color: colors.honey },
  photos: { flexDirection: 'row', flexWrap: 'wrap', gap: scaleSize(10) },
  photo: { width: '31.5%', aspectRatio: 1, borderRadius: corner.small, backgroundColor: colors.sand },
  score: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
