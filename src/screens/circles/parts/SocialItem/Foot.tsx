/*
 * Closes a post in a list with its time, a delete button and a menu for liking, commenting and
 * collecting. `shown` decides whether the button and the menu are there. Presses pass through
 * `gate` before the list's handlers in `on` get the post.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { scaleSize } from '@/base/scale';
import { isOne } from '@/base/text';
import { gate } from '@/services/request';
import { PostMenu } from '../PostMenu';
import { Text } from '@/ui/Text';

import type { TopicRecord } from '../records';
import type { PartProps } from './actions';

/** When a post was written; and a menu that opens beside its button. */
export const Foot = ({ post, shown, on }: PartProps) => (
  <View style={styles.foot}>
    <Text look="note" lines={1} style={styles.time}>
      {post.add_time}
    </Text>
    {shown.remove && (
      <Pressable onPress={() => void gate(() => on.handleDel(post))} hitSlop={12} accessibilityRole="button">
        <Text look="note" color="name">
          删除
        </Text>
      </Pressable>
    )}
    {shown.menu && <Menu post={post} on={on} />}
  </View>
);

/**
 * Whether the menu is open is kept in the record as `showPopover`, so toggling works through the
 * handler changing the post.
 */
function Menu({ post, on }: Pick<PartProps, 'post' | 'on'>) {
  const liked = isOne(post.is_like);
  const collected = isOne(post.is_collect);
  // Makes a press handler without arguments from an action on this post, so that opening the menu
  // and its three entries share the same gate.
  const member = (action: (post: TopicRecord) => void) => () => void gate(() => action(post));
  return (
    <PostMenu
      isOpen={post.showPopover}
      onToggle={member(on.handleVisibleChange)}
      entries={[
        {
          icon: liked ? 'heart' : 'heart-outline',
          text: liked ? '取消点赞' : '点赞',
          onPress: member(on.handleInfoLink),
        },
        { icon: 'chatbubble-ellipses-outline', text: '评论', onPress: member(on.handleComment) },
        {
          icon: collected ? 'star' : 'star-outline',
          text: collected ? '取消收藏' : '收藏',
          onPress: member(on.handleInfoCollect),
        },
      ]}
    />
  );
}

/**
 * The time may shrink and is cut to one line, which leaves room for the buttons.
 */
const styles = StyleSheet.create({
  foot: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(20), minHeight: scaleSize(48) },
  time: { flexShrink: 1 },
});
