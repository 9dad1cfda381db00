import { Pressable, StyleSheet, Text, View } from 'react-native';

import { CloseButton } from '@/ui/CloseButton';
import { CONST } from '@/base/CONST';
import { Icon } from '@/ui/Icon';
import { PagedList } from '@/ui/PagedList';
import { scaleSize } from '@/base/scale';
import { Sheet } from '@/ui/Sheet';
import { CommentHead, ReplyRow } from './rows';

import type { Id } from '@/services/routeTypes';
import type { CommentRecord, ReplyRecord } from './records';
import type { Replies } from './useReplies';

type Props = {
  comment: CommentRecord;
  replies: Replies;
  onClose: () => void;
  onUser: (id: Id | undefined) => void;
  /** All three: without a row they mean the comment itself. */
  onReply: (row?: ReplyRecord) => void;
  onLike: (row?: ReplyRecord) => void;
  onPin?: (row: ReplyRecord) => void;
};

/** A comment with everything that was said to it. It writes nothing itself. */
export const ReplySheet = ({ comment, replies, onClose, onUser, onReply, onLike, onPin }: Props) => (
  <Sheet isShow onClose={onClose} panelStyle={styles.panel}>
    <View style={styles.bar}>
      <Text style={styles.title}>评论回复</Text>
      <CloseButton onPress={onClose} left />
    </View>
    <PagedList
      {...replies.view}
      isshowempy
      emptymsg="暂无信息"
      listHeaderView={() => (
        <CommentHead comment={comment} onUser={onUser} onReply={() => onReply()} onLike={() => onLike()} />
      )}
      renderItemView={row => (
        <ReplyRow
          reply={row}
          onUser={onUser}
          onPin={onPin && (() => onPin(row))}
          onReply={() => onReply(row)}
          onLike={() => onLike(row)}
        />
      )}
    />
    <Pressable style={styles.foot} onPress={() => onReply()} accessibilityRole="button">
      <View style={styles.pill}>
        <Icon name="create-outline" size={28} color={CONST.global.basicLightColor} />
        <Text style={styles.pillText} numberOfLines={1}>
          {`回复  ${comment.nickname ?? ''}：`}
        </Text>
      </View>
    </Pressable>
  </Sheet>
);

const styles = StyleSheet.create({
  panel: { height: CONST.height - 180 },
  bar: { height: scaleSize(88), alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: CONST.global.twoSize, fontWeight: 'bold', color: CONST.global.basicDarkColor },
  foot: { padding: scaleSize(24), borderTopWidth: 1, borderTopColor: CONST.global.septalLineColor },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(12),
    height: scaleSize(76),
    paddingHorizontal: scaleSize(28),
    borderRadius: scaleSize(38),
    backgroundColor: '#F3F3F3',
  },
  pillText: { flex: 1, fontSize: CONST.global.fiveSize, color: CONST.global.basicLightColor },
});
