/*
 * Draws the upper part of a case page: the article with its labels, a banner, and the answer with
 * reading and like counts. Nothing here loads data or keeps state. Folding and liking are reported
 * through callbacks, so the screen has to pass in a changed record or flag before anything looks
 * different.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner, margin } from '@/base/lengths';
import { replaceLegacyDomain } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { isOne, rowsOf } from '@/base/text';
import { push } from '@/services/navigation';
import { CaseTitle, type YianTopic } from '@/shared/cases/CaseRow';
import { CaseAuthor, CasePictures, type CaseText } from '@/shared/cases/TopicAnswer';
import { bareLabel } from '@/shared/labels/labels';
import { AvatarStrip } from '@/shared/people/AvatarStrip';
import { Chips } from '@/shared/search/SearchHome';
import { BusyPressable } from '@/ui/BusyPressable';
import { Icon } from '@/ui/Icon';
import { Image } from '@/ui/Image';
import { MainButton } from '@/ui/MainButton';
import { Text } from '@/ui/Text';

import type { Id } from '@/services/routeTypes';

/**
 * Adds to a topic what its own page and its share card need. The added fields are all optional, so
 * a record without them still has to draw.
 */
export type CaseRecord = YianTopic & {
  img_paths?: string[];
  likes_head?: string[];
  /**
   * Read through `isOne` both here and in the screen, so the switch and the next request agree on
   * whether the case is liked.
   */
  is_like?: Id;
  is_collect?: Id;
  /** A QR code that leads to the case. */
  share_ewm?: string;
};

/** The case itself. */
export const CaseArticle = ({ topic }: { topic: CaseRecord }) => {
  // Drops empty labels, which would otherwise get chips of their own; `['a', '']` leaves one. If
  // none remain, the row of chips is left out.
  const labels = rowsOf(topic.labels).filter(Boolean);
  return (
    <View style={styles.part}>
      <CaseAuthor person={topic} />
      <CaseTitle topic={topic} />
      <Text selectable>{topic.content}</Text>
      <CasePictures addresses={topic.img_paths} />
      {labels.length > 0 && (
        <Chips
          texts={labels}
          toLabel={label => `#${bareLabel(label)}`}
          onPress={content => push('YianLabelList', { content, type: 2 })}
        />
      )}
    </View>
  );
};

/**
 * The picture carries no readable text, so the label on the pressable tells a screen reader what
 * it is. Where a press leads is decided by the caller.
 */
export const Banner = ({ picture, onPress }: { picture: string; onPress: () => void }) => (
  <Pressable style={styles.banner} onPress={onPress} accessibilityRole="button" accessibilityLabel="查看详情">
    <Image source={replaceLegacyDomain(picture)} style={styles.bannerPicture} transition={150} />
  </Pressable>
);

/**
 * Two records meet here: `answer` supplies only the author, text and pictures of the unfolded
 * part, while the counts, the likes and `is_answer` come from `topic`.
 */
type AnswerProps = {
  topic: CaseRecord;
  answer: CaseText;
  /**
   * Kept by the screen, which only ever sets it to false, so an opened answer stays open while the
   * screen is mounted.
   */
  isFolded: boolean;
  onUnfold: () => void;
  onLike: () => void;
};

/**
 * Limits the faces, not the figure beside them: with 40 likes and 40 heads, 15 faces stand next to
 * 40次赞.
 */
const LIKES_SHOWN = 15;

/** The assistant's answer, for who has thought about the case first, and who liked it all. */
export function PublishedAnswer({ topic, answer, isFolded, onUnfold, onLike }: AnswerProps) {
  // One value decides the icon, its colour, the text colour and `aria-checked`, which keeps them
  // in step.
  const liked = isOne(topic.is_like);
  const heads = rowsOf(topic.likes_head).slice(0, LIKES_SHOWN);
  // While folded, the button shows only if `is_answer` is one; otherwise nothing stands in the
  // answer's place, and the counts follow directly. The row of faces depends on `heads`, so a like
  // count without heads does not bring it up.
  return (
    <>
      {isFolded ? (
        isOne(topic.is_answer) && (
          <MainButton title="查看本期答案" icon="chevron-down" onPress={onUnfold} style={styles.unfold} />
        )
      ) : (
        <View style={[styles.part, styles.answer]}>
          <CaseAuthor person={answer} />
          {answer.title ? <Text look="heading">{answer.title}</Text> : null}
          <Text selectable>{answer.content}</Text>
          <CasePictures addresses={answer.img_paths} />
        </View>
      )}
      <View style={styles.counts}>
        <Icon name="eye-outline" size={32} color={colors.muted} />
        <Text look="note">阅读{topic.viewnums ?? 0}</Text>
        <BusyPressable
          style={styles.like}
          onPress={onLike}
          hitSlop={10}
          accessibilityRole="switch"
          aria-checked={liked}
        >
          <Icon
            name={liked ? 'thumbs-up' : 'thumbs-up-outline'}
            size={32}
            color={liked ? colors.orange : colors.muted}
          />
          <Text look="note" color={liked ? 'honey' : 'muted'}>
            赞{topic.likenums ?? 0}
          </Text>
        </BusyPressable>
      </View>
      {heads.length > 0 && (
        <View style={styles.likes}>
          <AvatarStrip people={heads.map(head => ({ head }))} />
          <Text look="note">{topic.likenums ?? 0}次赞</Text>
        </View>
      )}
    </>
  );
}

/**
 * `marginLeft: 'auto'` moves the like switch to the far end of the counts, while the reading
 * figure stays at the start. The thick top border of `answer` sets it apart from the article.
 */
const styles = StyleSheet.create({
  part: { gap: scaleSize(24), padding: margin },
  banner: { marginHorizontal: margin, marginBottom: scaleSize(32) },
  bannerPicture: { height: scaleSize(500), borderRadius: corner.small, backgroundColor: colors.sand },
  unfold: { marginHorizontal: margin, marginBottom: scaleSize(16) },
  answer: { borderTopWidth: scaleSize(16), borderTopColor: colors.ground },
  counts: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(8),
    paddingVertical: scaleSize(24),
    marginHorizontal: margin,
  },
  like: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(8), marginLeft: 'auto' },
  likes: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(16),
    marginHorizontal: margin,
    paddingVertical: scaleSize(20),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.edge,
  },
});
