import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Image } from 'expo-image';

import { settings } from '@/base/settings';
import { CONST } from '@/base/CONST';
import { Icon, type IconName } from '@/ui/Icon';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { isOne } from '@/base/text';

import type { Id } from '@/services/routeTypes';
import type { CommentRecord, ReplyRecord, Said } from './records';

type OpenUser = (id: Id | undefined) => void;

type CommentProps = { comment: CommentRecord; onUser: OpenUser; onReply: () => void; onLike: () => void };

/** The comment that everything below answers. */
export const CommentHead = ({ comment, onUser, onReply, onLike }: CommentProps) => (
  <View>
    <View style={styles.row}>
      <Avatar
        source={comment.head && pictureUrl(comment.head, 'commentAvatar')}
        onPress={() => onUser(comment.customerid)}
      />
      <View style={styles.body}>
        <Name name={comment.nickname} level={comment.level_img} onPress={() => onUser(comment.customerid)} />
        <Text style={styles.content}>{comment.content}</Text>
        <Foot time={comment.add_time}>
          <TextButton icon="chatbubble-ellipses-outline" label="回复" onPress={onReply} />
          <LikeButton of={comment} onPress={onLike} />
        </Foot>
      </View>
    </View>
    <Text style={styles.section}>回复({Number(comment.reply_num ?? 0)})</Text>
  </View>
);

type ReplyProps = {
  reply: ReplyRecord;
  onUser: OpenUser;
  /** Only who may pin has it. */
  onPin?: () => void;
  onReply: () => void;
  onLike: () => void;
};

export const ReplyRow = ({ reply, onUser, onPin, onReply, onLike }: ReplyProps) => (
  <View style={styles.row}>
    <Avatar source={reply.head && pictureUrl(reply.head)} onPress={() => onUser(reply.customerid)} />
    <View style={styles.body}>
      <View style={styles.names}>
        <Name name={reply.nickname} level={reply.level_img} onPress={() => onUser(reply.customerid)} />
        <View style={styles.caret} />
        <Name name={reply.replied_name} level={reply.replied_level_img} onPress={() => onUser(reply.replied_cid)} />
      </View>
      <Text style={styles.content}>{reply.content}</Text>
      <Foot time={reply.add_time}>
        {onPin && <TextButton label={isOne(reply.is_top) ? '取消置顶' : '置顶'} onPress={onPin} />}
        <TextButton icon="chatbubble-ellipses-outline" label="回复" onPress={onReply} />
        <LikeButton of={reply} onPress={onLike} />
      </Foot>
    </View>
  </View>
);

const Avatar = ({ source, onPress }: { source?: string; onPress: () => void }) => (
  <Pressable onPress={onPress} accessibilityRole="imagebutton" accessibilityLabel="用户主页">
    <Image source={source || CONST.global.ossImgUrl + settings.defaultAvatar} style={styles.avatar} transition={150} />
  </Pressable>
);

/** Beside a long name a short one stays whole. */
const SHORT = 6;

const Name = ({ name = '', level, onPress }: { name?: string; level?: string; onPress: () => void }) => (
  <Pressable style={[styles.name, name.length <= SHORT && styles.whole]} onPress={onPress} accessibilityRole="link">
    <Text style={styles.nameText} numberOfLines={1}>
      {name}
    </Text>
    {level ? <Image source={pictureUrl(level, 'levelIcon')} style={styles.level} contentFit="contain" /> : null}
  </Pressable>
);

const Foot = ({ time, children }: { time?: string; children: ReactNode }) => (
  <View style={styles.foot}>
    <Text style={styles.time} numberOfLines={1}>
      {time}
    </Text>
    {children}
  </View>
);

const TextButton = ({ icon, label, onPress }: { icon?: IconName; label: string; onPress: () => void }) => (
  <Pressable style={styles.button} onPress={onPress} hitSlop={10} accessibilityRole="button">
    {icon && <Icon name={icon} size={28} color={CONST.global.basicLightColor} />}
    <Text style={styles.buttonText}>{label}</Text>
  </Pressable>
);

function LikeButton({ of, onPress }: { of: Said; onPress: () => void }) {
  const liked = isOne(of.is_like);
  const color = liked ? CONST.global.basicStandarColor : CONST.global.basicLightColor;
  const count = Number(of.likenums) > 0 ? Number(of.likenums) : 0;
  return (
    <Pressable
      style={styles.button}
      onPress={onPress}
      hitSlop={10}
      accessibilityRole="button"
      accessibilityLabel={`点赞 ${count}`}
      aria-selected={liked}
    >
      <Icon name="thumbs-up-outline" size={28} color={color} />
      <Text style={[styles.buttonText, { color }]}>{count}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: scaleSize(20), paddingHorizontal: scaleSize(32), paddingTop: scaleSize(28) },
  body: { flex: 1 },
  avatar: { width: scaleSize(68), height: scaleSize(68), borderRadius: scaleSize(34), backgroundColor: '#F3F0E8' },
  names: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(12) },
  name: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(8), flexShrink: 1 },
  whole: { flexShrink: 0 },
  nameText: { flexShrink: 1, fontSize: CONST.global.fiveSize, fontWeight: 'bold', color: '#5b689a' },
  level: { width: scaleSize(32), height: scaleSize(32) },
  caret: {
    borderTopWidth: scaleSize(8),
    borderBottomWidth: scaleSize(8),
    borderLeftWidth: scaleSize(10),
    borderTopColor: 'transparent',
    borderBottomColor: 'transparent',
    borderLeftColor: '#B9B5AC',
  },
  content: {
    marginTop: scaleSize(10),
    fontSize: CONST.global.fourSize,
    lineHeight: scaleSize(42),
    color: CONST.global.basicDarkColor,
  },
  foot: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(28), marginTop: scaleSize(12) },
  time: { flex: 1, fontSize: CONST.global.sevenSize, color: CONST.global.basicLightColor },
  button: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(6) },
  buttonText: { fontSize: CONST.global.sixSize, color: CONST.global.basicLightColor },
  section: {
    marginTop: scaleSize(32),
    paddingTop: scaleSize(28),
    paddingHorizontal: scaleSize(32),
    borderTopWidth: scaleSize(12),
    borderTopColor: '#F8F6F1',
    fontSize: CONST.global.threeSize,
    fontWeight: 'bold',
    color: CONST.global.basicDarkColor,
  },
});
