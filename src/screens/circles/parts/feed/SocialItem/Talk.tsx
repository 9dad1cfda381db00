/*
 * Draws the end of a row in one of two forms. The box with heads and comments is for lists other
 * than `FOLLOWING`, `MINE` and `AUDIT`, while the two buttons are for `FOLLOWING` and `MINE`, so
 * they never appear together. Heads and buttons pass through `gate`; the comment line calls
 * `onOpen` directly, as opening a post is left to the row. That line can also appear with a count
 * of zero, below a teacher's post that has a link.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { wholeNumber } from '@/base/text';
import { gate } from '@/services/request';
import { LikeHeads } from '@/shared/posts/LikeHeads';
import { isZero, commentFigure } from '@/shared/posts/post';
import { BusyPressable } from '@/ui/BusyPressable';
import { Icon, type IconName } from '@/ui/Icon';
import { Text } from '@/ui/Text';

import type { PartProps } from './actions';

/** Who likes a post and how many comments it has; or, in lists of a few people's posts, the buttons for both. */
export const Talk = ({ post, shown, on, onOpen }: PartProps & { onOpen: () => void }) => (
  <>
    {(shown.likeHeads || shown.comments) && (
      <View style={styles.box}>
        {shown.likeHeads && (
          <LikeHeads heads={post.teacherHead ?? []} onPerson={id => void gate(() => on.handlePerHome(id))}>
            <Text look="note">{wholeNumber(post.likenums)}人已点赞</Text>
          </LikeHeads>
        )}
        {shown.comments && (
          <Pressable
            style={[styles.comments, shown.likeHeads && styles.second]}
            onPress={onOpen}
            accessibilityRole="button"
          >
            <Icon name="chatbubble-ellipses-outline" size={28} color={colors.name} />
            <Text look="note" color="name" style={styles.grow}>{`评论(${commentFigure(post)})`}</Text>
            <Text look="note">查看全部</Text>
            <Icon name="chevron-forward" size={24} color={colors.muted} />
          </Pressable>
        )}
      </View>
    )}
    {shown.actions && (
      <View style={styles.actions}>
        <Action
          icon="chatbubble-ellipses-outline"
          text="评论"
          count={post.commentnums}
          onPress={() => on.handleComment(post)}
        />
        <Action
          icon={isZero(post.is_like) ? 'thumbs-up-outline' : 'thumbs-up'}
          text="赞同"
          count={post.likenums}
          onPress={() => on.handleInfoLink(post)}
        />
      </View>
    )}
  </>
);

/**
 * `count` is `unknown` because it is taken from the record as it came; `Action` makes a number of
 * it before comparing or showing it.
 */
type ActionProps = { icon: IconName; text: string; count: unknown; onPress: () => void };

/**
 * Shows a figure only above zero: a count of 12 gives 赞同 12, a count of 0 just 赞同. `onPress` comes
 * in bare and is put behind `gate` here, so callers must not wrap it again. What `gate` gives is
 * returned to `BusyPressable`.
 */
const Action = ({ icon, text, count, onPress }: ActionProps) => (
  <BusyPressable
    style={({ pressed }) => [styles.action, pressed && styles.pressed]}
    onPress={() => gate(onPress)}
    hitSlop={12}
    accessibilityRole="button"
  >
    <Icon name={icon} size={32} color={colors.soft} />
    <Text look="note" color="soft">
      {text}
      {wholeNumber(count) > 0 ? ` ${wholeNumber(count)}` : ''}
    </Text>
  </BusyPressable>
);

/**
 * `second` draws the hairline between heads and comments, and is added only when there are heads
 * above. `grow` lets the comment count take the free width, which pushes 查看全部 and its arrow to the
 * right edge.
 */
const styles = StyleSheet.create({
  box: { borderRadius: corner.small, backgroundColor: colors.ground },
  comments: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(8), padding: scaleSize(16) },
  second: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.edge },
  grow: { flex: 1 },
  actions: { flexDirection: 'row', justifyContent: 'flex-end', gap: scaleSize(48) },
  action: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(8) },
  pressed: { opacity: 0.6 },
});
