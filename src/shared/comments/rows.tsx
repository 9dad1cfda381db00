import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { isOne } from '@/base/text';
import { Actions, Button } from './Actions';
import { AllReplies, firstReplies, Words } from './Words';

import type { CommentRecord, ReplyRecord } from './records';
import type { Talk, TalkRights } from './useTalk';

type CommentProps = { talk: Talk; comment: CommentRecord };

/** A comment with its first replies. */
export const CommentRow = ({ talk, comment }: CommentProps) => (
  <View style={styles.comment}>
    <Said talk={talk} comment={comment} />
    {firstReplies(comment).map(reply => (
      <ReplyRow key={reply.id} talk={talk} comment={comment} reply={reply} />
    ))}
    <AllReplies comment={comment} onPress={() => talk.openReplies(comment)} />
  </View>
);

/** How all rows of a talk look. */
const lookOf = ({ look, openUser }: Talk) => ({
  avatar: look.avatar,
  avatarKind: look.avatarKind ?? ('commentAvatar' as const),
  hidesTime: look.timeBeside,
  selectable: look.selectable,
  repliedFirst: look.repliedFirst,
  onUser: openUser,
});

/** What staff may do in the sheet of all replies. */
const rightsInSheet = ({ pin, remove }: TalkRights): TalkRights => ({ pin, remove });

/** The comment itself. Above all its replies staff rarely do anything to it. */
export const Said = ({ talk, comment, inSheet = false }: CommentProps & { inSheet?: boolean }) => (
  <Words said={comment} {...lookOf(talk)}>
    <Actions
      talk={talk}
      to={{ comment }}
      rights={!inSheet ? talk.rights : talk.sheetRights.aboveReplies ? rightsInSheet(talk.sheetRights) : {}}
      time={comment.add_time}
      inSheet={inSheet ? 'head' : undefined}
    />
  </Words>
);

type ReplyProps = CommentProps & {
  reply: ReplyRecord;
  /** The place among all replies, in the sheet that shows them. */
  inSheet?: number;
};

/** A reply, with the person whom it answers. */
export function ReplyRow({ talk, comment, reply, inSheet }: ReplyProps) {
  const to = { comment, reply };
  const look = lookOf(talk);
  const isListed = inSheet !== undefined;
  const rights = isListed ? rightsInSheet(talk.sheetRights) : talk.rights;
  return (
    <Words
      said={reply}
      isReply
      {...look}
      avatarKind={isListed ? undefined : look.avatarKind}
      end={
        rights.hide === 'previews' && (
          <Button label={isOne(reply.ispublish) ? '隐藏评论' : '显示评论'} onPress={() => talk.hide(to)} />
        )
      }
      style={isListed ? styles.listed : styles.preview}
    >
      <Actions talk={talk} to={to} rights={rights} time={reply.add_time} inSheet={inSheet} />
    </Words>
  );
}

const styles = StyleSheet.create({
  comment: {
    marginHorizontal: scaleSize(32),
    paddingVertical: scaleSize(28),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.edge,
  },
  preview: { marginTop: scaleSize(24), marginLeft: scaleSize(78) },
  listed: { paddingVertical: scaleSize(24), marginHorizontal: scaleSize(32) },
});
