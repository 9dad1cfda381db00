/*
 * Draws one comment with its replies below it, and what this viewer can do: answer a passed
 * comment or, as an admin, pass and refuse. No state is kept here. Presses go to the talk object,
 * which changes the reply being written or loads the thread anew, and the row follows from that.
 * Replies have no answer link of their own, so an answer is addressed to the comment above them.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { same } from '@/base/text';
import { BusyGroup } from '@/ui/BusyPressable';
import { SmallButton } from '@/ui/SmallButton';
import { Text } from '@/ui/Text';
import { Audit, type Kind } from '../../parts/chapterComments';
import { Speech } from '../../parts/Speech';
import { hasPassed, type Comment, type Entry } from './thread';

import type { ChapterTalk } from './useChapterComments';

/** A comment with its replies, and what the viewer may do about them. */
export function CommentRow({ talk, comment }: { talk: ChapterTalk; comment: Comment }) {
  // True while a reply to this comment is being written. The link then reads 收起, and pressing it
  // calls `answer` with the same id, which drops the reply together with its text.
  const isAnswered = same(talk.replyTo, comment.id);
  return (
    <View style={styles.comment}>
      <Speech author={comment} time={comment.time} content={comment.content}>
        <Pending entry={comment} />
        {talk.isAdmin && <Badge entry={comment} />}
        {comment.replies.map(reply => (
          <View key={reply.id} style={styles.reply}>
            <Speech author={reply} time={reply.time} content={reply.content} size={48}>
              <Pending entry={reply} />
              {talk.isAdmin && (
                <View style={styles.line}>
                  <Badge entry={reply} />
                  <Decisions talk={talk} kind="reply" entry={reply} />
                </View>
              )}
            </Speech>
          </View>
        ))}
        <View style={styles.line}>
          {talk.canPost && hasPassed(comment) && (
            <Pressable onPress={() => talk.answer(comment.id)} hitSlop={14} accessibilityRole="button">
              <Text look="note" color="brown" bold>
                {isAnswered ? '收起' : '回复'}
              </Text>
            </Pressable>
          )}
          {talk.isAdmin && <Decisions talk={talk} kind="comment" entry={comment} />}
        </View>
      </Speech>
    </View>
  );
}

/**
 * Shown to admins and others alike, whereas the badge is for admins.
 */
const Pending = ({ entry }: { entry: Entry }) =>
  entry.auditStatus === Audit.pending && (
    <Text look="tiny" color="honey" style={styles.note}>
      审核中，审核通过后将展示
    </Text>
  );

const WAITING = { color: '#9A6800', backgroundColor: '#FFF3D1' };
/**
 * Pending has no entry: `Badge` falls back to `WAITING` for it, as for any status that is not
 * listed here.
 */
const LOOKS: Record<number, typeof WAITING> = {
  [Audit.passed]: { color: '#287A36', backgroundColor: '#EAF7EA' },
  [Audit.refused]: { color: '#555555', backgroundColor: '#F5F5F5' },
};

const Badge = ({ entry }: { entry: Entry }) => (
  <Text look="tiny" style={[styles.badge, LOOKS[entry.auditStatus] ?? WAITING]}>
    {entry.auditText}
  </Text>
);

type DecisionsProps = { talk: ChapterTalk; kind: Kind; entry: Entry };

/**
 * Offers just the decisions that would change something: a pending entry gets both buttons, a
 * passed one can still be refused, a refused one still passed. `kind` goes along because the id
 * alone doesn't say whether a comment or a reply is meant.
 */
const Decisions = ({ talk, kind, entry: { id, auditStatus } }: DecisionsProps) => (
  <View style={styles.decisions}>
    <BusyGroup>
      {auditStatus !== Audit.passed && <SmallButton title="通过" onPress={() => talk.decide(kind, id, Audit.passed)} />}
      {auditStatus !== Audit.refused && (
        <SmallButton title="不通过" look="plain" onPress={() => talk.decide(kind, id, Audit.refused)} />
      )}
    </BusyGroup>
  </View>
);

/**
 * In `decisions` the automatic left margin pushes the buttons to the right end of their line, also
 * where nothing stands before them.
 */
const styles = StyleSheet.create({
  comment: {
    paddingVertical: scaleSize(24),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.edge,
  },
  note: { marginTop: scaleSize(8) },
  badge: {
    alignSelf: 'flex-start',
    marginTop: scaleSize(8),
    paddingVertical: scaleSize(2),
    paddingHorizontal: scaleSize(14),
    borderRadius: corner.round,
    overflow: 'hidden',
  },
  reply: {
    marginTop: scaleSize(16),
    padding: scaleSize(18),
    borderRadius: corner.small,
    // Paler than the badges that lie on it.
    backgroundColor: '#FFFAEE',
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(16), marginTop: scaleSize(12) },
  decisions: { flexDirection: 'row', gap: scaleSize(16), marginLeft: 'auto' },
});
