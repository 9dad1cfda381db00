import { Pressable, StyleSheet, View } from 'react-native';

import { scaleSize } from '@/base/scale';
import { isOne } from '@/base/text';
import { Text } from '@/ui/Text';
import { PostMenu } from './PostMenu';

import type { TopicRecord } from './post';

type Props = {
  post: TopicRecord;
  /** Without it the viewer can't delete the post here. */
  onDelete?: () => void;
  /** What opens beside the post; without it there is no button for it. */
  menu?: {
    onToggle: () => void;
    onLike: () => void;
    onComment: () => void;
    commentText?: string;
    /** Without it the post can't be collected here. */
    onCollect?: () => void;
  };
};

/** When a post was written, and what can be done about it there. */
export const PostFoot = ({ post, onDelete, menu }: Props) => (
  <View style={styles.foot}>
    <Text look="note" lines={1} style={styles.time}>
      {post.add_time}
    </Text>
    {onDelete && (
      <Pressable onPress={onDelete} hitSlop={12} accessibilityRole="button">
        <Text look="note" color="name">
          删除
        </Text>
      </Pressable>
    )}
    {menu && <Menu post={post} {...menu} />}
  </View>
);

type MenuProps = { post: TopicRecord } & NonNullable<Props['menu']>;

function Menu({ post, commentText = '评论', onToggle, onLike, onComment, onCollect }: MenuProps) {
  const liked = isOne(post.is_like);
  const collected = isOne(post.is_collect);
  return (
    <PostMenu
      isOpen={post.showPopover}
      onToggle={onToggle}
      entries={[
        { icon: liked ? 'heart' : 'heart-outline', text: liked ? '取消点赞' : '点赞', onPress: onLike },
        { icon: 'chatbubble-ellipses-outline', text: commentText, onPress: onComment },
        ...(onCollect
          ? [
              {
                icon: collected ? 'star' : 'star-outline',
                text: collected ? '取消收藏' : '收藏',
                onPress: onCollect,
              } as const,
            ]
          : []),
      ]}
    />
  );
}

const styles = StyleSheet.create({
  foot: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(20), minHeight: scaleSize(48) },
  time: { flexShrink: 1 },
});
