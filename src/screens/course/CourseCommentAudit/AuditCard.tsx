/*
 * Draws one comment or reply that awaits a verdict: where it was said, the comment it answers if
 * it is a reply, then author, time, text and two buttons. The card keeps no state and sends
 * nothing. A press hands the decision to `onDecide`, and the owner's `isBusy` comes back to
 * disable both buttons and to change the words on the second.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Card } from '@/ui/Card';
import { SmallButton } from '@/ui/SmallButton';
import { Text } from '@/ui/Text';
import {
  Audit,
  type ChapterComment,
  type ChapterCommentReply,
  type Decision,
  type Kind,
} from '../parts/chapterComments';
import { Speech } from '../parts/Speech';

/** A comment or a reply, as its list has it. */
export type Waiting = ChapterComment & ChapterCommentReply;

type Props = {
  /**
   * Decides how `row` is read: for a reply, `reply_name` and `reply_head` are laid over `nickname`
   * and `head`, so that `Speech` gets one shape of author for both kinds.
   */
  kind: Kind;
  row: Waiting;
  /** A decision about it is on its way. */
  isBusy: boolean;
  /**
   * Gets `Audit.refused` or `Audit.passed` without the row's id; the owner must bind the id
   * itself.
   */
  onDecide: (decision: Decision) => void;
};

/** Something that a learner said, to be judged. */
export const AuditCard = ({ kind, row, isBusy, onDecide }: Props) => (
  <Card>
    <View style={styles.place}>
      <Text bold lines={1}>
        {row.course_name || '未命名课程'}
      </Text>
      <Text look="note" lines={1}>
        {row.chapter_name || '未命名章节'}
      </Text>
    </View>
    {kind === 'reply' && (
      <View style={styles.original}>
        <Text look="tiny">原评论</Text>
        <Text look="small" color="soft">
          {row.comment_content}
        </Text>
      </View>
    )}
    <Speech
      author={kind === 'reply' ? { ...row, nickname: row.reply_name, head: row.reply_head } : row}
      time={row.add_time}
      content={row.content}
    />
    <View style={styles.buttons}>
      <SmallButton title="不通过" look="plain" disabled={isBusy} onPress={() => onDecide(Audit.refused)} />
      <SmallButton
        title={isBusy ? '处理中' : '通过'}
        look="main"
        disabled={isBusy}
        onPress={() => onDecide(Audit.passed)}
      />
    </View>
  </Card>
);

const styles = StyleSheet.create({
  place: {
    marginBottom: scaleSize(20),
    paddingBottom: scaleSize(16),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.edge,
  },
  original: {
    marginBottom: scaleSize(20),
    padding: scaleSize(18),
    borderRadius: corner.small,
    backgroundColor: colors.ground,
  },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: scaleSize(20), marginTop: scaleSize(20) },
});
