/*
 * Supplies the blocks from which a page builds an answered question: what was asked, who answered,
 * the panel and the answer's contents. They load nothing and keep no state; the page passes the
 * record in and hears of a pressed photo by its index. Fields of the record may be missing, so
 * most parts are tested first and left out when empty. `WholeAnswer` returns a bare fragment, so
 * its parts take their spacing from the container around them, such as the `gap` of `AnswerPanel`.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { toVideoHost } from '@/base/mediaUrl';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { settings } from '@/base/settings';
import { isOne, rowsOf } from '@/base/text';
import { Avatar } from '@/shared/people/Avatar';
import { answererRole } from '@/shared/people/roles';
import { EmbeddedVideo } from '@/shared/player/EmbeddedVideo';
import { VoiceClips } from '@/shared/player/VoiceClip';
import { Img } from '@/ui/Img';
import { PhotoGrid } from '@/ui/PhotoGrid';
import { Text } from '@/ui/Text';
import { dayOf, withoutLastBreak, type Answered, type QaAnswer } from './answered';

/**
 * Here `onPhoto` gets 0 and no other index, because a picture is drawn only when the question has
 * exactly one.
 */
type QuestionProps = { info: Answered; onPhoto: (index: number) => void };

/** What was asked, by whom and when. */
export function Question({ info, onPhoto }: QuestionProps) {
  // With two or more photos this block shows none of them. The picture's address is also its
  // `key`, so another picture mounts a new `Img` instead of reusing the old one.
  const { photos = [], nickname } = info;
  // Empty when the time does not begin with a date, and then the whole line is left out. A month
  // written as 3 is shown as 03.
  const day = dayOf(info.add_time);
  return (
    <View style={styles.question}>
      <Text look="heading">{withoutLastBreak(info.question)}</Text>
      {photos.length === 1 && (
        <Pressable onPress={() => onPhoto(0)} accessibilityRole="button" accessibilityLabel="问题图片">
          <Img key={photos[0]} imgUrl={photos[0]} width={CONST.width - 2 * margin} likely={2 / 3} borderRadius={8} />
        </Pressable>
      )}
      {nickname ? <Text look="note">问题贡献者：{nickname}</Text> : null}
      {day ? <Text look="note">更新时间：{day}</Text> : null}
    </View>
  );
}

/** Who answered; a button to follow them stands at the right. */
export const Answerer = ({ answer, children }: { answer: QaAnswer; children?: ReactNode }) => (
  <View style={styles.answerer}>
    <Avatar
      head={answer.head}
      size={80}
      kind={answer.head?.includes(settings.imageHost) ? 'answererAvatar' : undefined}
    />
    <View style={styles.who}>
      <View style={styles.name}>
        <Text bold lines={1} style={styles.shrinks}>
          {answer.name}
        </Text>
        <Text look="tiny" color="brown" style={styles.badge}>
          {answererRole(answer.user_type).title}
        </Text>
      </View>
      {answer.desc ? (
        <Text look="note" lines={2}>
          {answer.desc}
        </Text>
      ) : null}
    </View>
    {children}
  </View>
);

/** The quiet ground on which an answer lies. */
export const AnswerPanel = ({ children }: { children: ReactNode }) => (
  <View style={styles.panel}>
    <Text look="small" bold color="honey">
      答：
    </Text>
    {children}
  </View>
);

type WholeProps = {
  info: Answered;
  /**
   * Becomes the width of the player; no height is set here.
   */
  videoWidth: number;
  /**
   * Counts within the answer's own pictures, not the question's, so a page that shows both must
   * know which list an index belongs to.
   */
  onPhoto: (index: number) => void;
};

/** All that was answered: spoken, written, in pictures and as a video. */
export function WholeAnswer({ info, videoWidth, onPhoto }: WholeProps) {
  // The empty record stands in for a missing answer, so both fields are undefined and neither
  // voice nor text is drawn.
  const { answer, answer_type } = info.answer ?? {};
  // `rowsOf` yields a list even where the field holds an empty text, so its length can be read.
  const photos = rowsOf(info.answer?.answer_photos);
  // The video belongs to the question's record, not to `answer`, and is therefore shown even when
  // there is no answer.
  const { video } = info;
  // Voice clips need an `answer_type` of 1, even if `answer_voices` is filled. Text, pictures and
  // video each depend only on their own field, so several can appear together.
  return (
    <>
      {isOne(answer_type) && <VoiceClips clips={rowsOf(info.answer?.answer_voices)} />}
      {answer ? <Text selectable>{answer}</Text> : null}
      {photos.length > 0 && <PhotoGrid photos={photos} height={200} onPress={onPhoto} />}
      {video?.url ? (
        <EmbeddedVideo
          video={{ uri: toVideoHost(video.url, 'word') }}
          thumbnail={video.img}
          fullScreen="button"
          style={{ width: videoWidth }}
        />
      ) : null}
    </>
  );
}

/**
 * In a narrow row the name gives way and is cut to its one line, because `shrinks` lets it shrink
 * while `badge` keeps its full width.
 */
const styles = StyleSheet.create({
  question: { gap: scaleSize(12), padding: scaleSize(32), paddingBottom: scaleSize(24) },
  answerer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(20),
    marginHorizontal: scaleSize(32),
    paddingVertical: scaleSize(24),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.edge,
  },
  who: { flex: 1 },
  name: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(12) },
  shrinks: { flexShrink: 1 },
  badge: {
    flexShrink: 0,
    paddingHorizontal: scaleSize(12),
    borderRadius: scaleSize(16),
    overflow: 'hidden',
    backgroundColor: colors.cream,
  },
  panel: {
    gap: scaleSize(20),
    marginHorizontal: scaleSize(32),
    marginBottom: scaleSize(32),
    padding: scaleSize(28),
    borderRadius: scaleSize(20),
    backgroundColor: colors.ground,
  },
});
