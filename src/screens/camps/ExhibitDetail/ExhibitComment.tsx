/*
 * Prepares the comments of an exhibit and draws them as rows. Comments and replies share one list
 * and one look, so a reply is told apart by the name it answers and not by its place.
 * `readComment` fills in names before a row is drawn, and the row passes likes, replies and
 * moderation on to its caller.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Button } from '@/shared/comments/Actions';
import { Words } from '@/shared/comments/Words';
import { exhibitRole } from '@/shared/people/roles';
import { Icon } from '@/ui/Icon';
import { LikeButton } from '../parts/LikeButton';

import type { ReplyRecord } from '@/shared/comments/records';
import type { Id } from '@/services/routeTypes';

/** A comment, or a reply to one: they stand in one list. */
export type Comment = ReplyRecord & { user_type?: Id };

/**
 * Put in for an empty or absent nickname, of the writer as well as of the person answered. Only a
 * `replied_cid` above 0 marks a reply: 7 without a name gives 匿名, while 0 or none gives undefined
 * even if a name was sent. Both flower fields are set to 0 whatever the record held.
 */
const NOBODY = '匿名';

/** A row of the list, as it is read. */
export const readComment = (comment: Comment): Comment => ({
  ...comment,
  nickname: comment.nickname || NOBODY,
  replied_name: Number(comment.replied_cid) > 0 ? comment.replied_name || NOBODY : undefined,
  isflower: 0,
  is_flower: 0,
});

type Props = {
  item: Comment;
  handleLike: () => void;
  /**
   * Its presence alone brings up the 更多 button, so the caller must leave it out for people who may
   * not moderate.
   */
  handleReply: () => void;
  /** For who may moderate. */
  handleMore?: () => void;
};

/** What somebody said about an exhibit. */
export const ExhibitComment = ({ item, handleLike, handleReply, handleMore }: Props) => (
  <Words
    said={item}
    isReply
    answers="回复"
    title={exhibitRole(item.user_type).title}
    avatar={72}
    end={
      <View style={styles.buttons}>
        <LikeButton record={item} onPress={handleLike} />
        {handleMore && (
          <Pressable onPress={handleMore} hitSlop={12} accessibilityRole="button" accessibilityLabel="更多">
            <Icon name="ellipsis-horizontal" size={32} color={colors.muted} />
          </Pressable>
        )}
      </View>
    }
    style={styles.row}
  >
    <View style={styles.reply}>
      <Button label="回复" onPress={handleReply} />
    </View>
  </Words>
);

/**
 * The automatic left margin pushes the like and 更多 buttons to the far end of their line.
 */
const styles = StyleSheet.create({
  row: {
    marginHorizontal: margin,
    paddingVertical: scaleSize(28),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.edge,
  },
  buttons: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(20), marginLeft: 'auto' },
  reply: { flexDirection: 'row', marginTop: scaleSize(12) },
});
