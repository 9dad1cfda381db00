/*
 * Holds the pieces that stand between a post and its comments: the figures, the people who like
 * it, the card of its circle and a teacher's link. They draw what they are given and keep no
 * state; liking and the further actions are left to the page. Only the circle card finds its own
 * way, through `openCircle`, since the target depends on which circle it is.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner, margin } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { isOne, same, wholeNumber } from '@/base/text';
import { emit } from '@/services/events';
import { navigate, push } from '@/services/navigation';
import { AvatarStrip } from '@/shared/people/AvatarStrip';
import { CASES, TEACHERS } from '@/shared/posts/post';
import { BusyPressable } from '@/ui/BusyPressable';
import { Icon } from '@/ui/Icon';
import { Image } from '@/ui/Image';
import { SmallButton } from '@/ui/SmallButton';
import { Text } from '@/ui/Text';

import type { Id } from '@/services/routeTypes';
import type { CircleOfPost, WholePost } from '../parts/postPage/usePost';

/**
 * `post` is optional so that the figures can be drawn before the post is there, or without it;
 * they then show zeros and an empty thumb.
 */
type FiguresProps = {
  /** Nothing where it did not come. */
  post?: WholePost;
  /**
   * Called for liking and for taking it back alike; `is_like` tells which of the two the press
   * means.
   */
  onLike: () => void;
  onMore: () => void;
};

/** It may be shortened (1.2万), and bring its unit along. */
const readings = (viewnums?: Id) =>
  String(viewnums ?? '')
    .replace('浏览', '')
    .trim() || 0;

/** How often a post was read and liked, and what else can be done about it. */
export function Figures({ post, onLike, onMore }: FiguresProps) {
  // Reads and likes are treated differently. Reads stay text: 浏览1.2万 becomes 1.2万, which a
  // conversion to a number would spoil, and a missing value becomes 0. Likes go through
  // `wholeNumber`.
  const liked = isOne(post?.is_like);
  return (
    <View style={styles.figures}>
      <Icon name="eye-outline" size={32} color={colors.muted} />
      <Text look="note" style={styles.grow}>{`阅读 ${readings(post?.viewnums)}`}</Text>
      <BusyPressable style={styles.like} onPress={onLike} hitSlop={12} accessibilityRole="switch" aria-checked={liked}>
        <Icon name={liked ? 'thumbs-up' : 'thumbs-up-outline'} size={32} color={colors[liked ? 'orange' : 'muted']} />
        <Text look="note" color={liked ? 'honey' : 'muted'}>{`赞 ${wholeNumber(post?.likenums)}`}</Text>
      </BusyPressable>
      <Pressable onPress={onMore} hitSlop={12} accessibilityRole="button" accessibilityLabel="更多">
        <Icon name="ellipsis-vertical" size={32} color={colors.muted} />
      </Pressable>
    </View>
  );
}

/** At most so many avatars fit beside the number. */
const HEADS = 20;

/** The newest of those who like a post. */
export function Likers({ post, onUser }: { post: WholePost; onUser: (customerId?: Id) => void }) {
  // The default covers a post that came without `teacherHead`.
  const { teacherHead: heads = [], likenums } = post;
  // Both are needed: heads without a positive number, or a number without heads, draw nothing.
  if (!heads.length || wholeNumber(likenums) <= 0) return null;
  // The strip is cut, the number is not: with 35 likes and 25 heads there are 20 avatars beside
  // 35个点赞.
  return (
    <View style={styles.likers}>
      <AvatarStrip people={heads.slice(0, HEADS)} size={48} kind="likeAvatar" overlap={1 / 2} onPress={onUser} />
      <Text look="note">{wholeNumber(likenums)}个点赞</Text>
    </View>
  );
}

/**
 * Three ways: the teachers' circle has a tab of its own, the cases are a part of that tab, and any
 * other circle opens as a page by its id.
 */
function openCircle(tid: Id | undefined) {
  if (same(tid, TEACHERS)) return navigate('Teacher');
  // Without an id the `&&` stops here and the press does nothing.
  if (!same(tid, CASES)) return tid && push('topicitem', { id: tid });
  // The order counts: first the tab is brought up, then the event tells it what to show. The event
  // carries no `subscribe`, so other listeners hear it too; the message board, for one, reads its
  // list again on such an event.
  navigate('Teacher', { type: 5 });
  // Where that tab is open already, it shows its cases by this.
  emit('changeCkSocial', { t: 5 });
}

/** Where the post stands, with the way to all that is said there. */
export const CircleCard = ({ circle }: { circle: CircleOfPost }) => (
  <View style={styles.circle}>
    {circle.img ? <Image source={pictureUrl(circle.img)} style={styles.picture} transition={150} /> : null}
    <View style={styles.grow}>
      <Text bold lines={1}>
        {circle.title}
      </Text>
      <Text look="tiny" lines={1}>
        {`${circle.topic_num || 0}个讨论　${circle.view_num || 0}次浏览`}
      </Text>
    </View>
    <SmallButton title="进入圈子" leadsOn onPress={() => openCircle(circle.tid)} />
  </View>
);

/** A teacher's link is the first thing that is said below the post. */
export const TeacherLink = ({ title, onPress }: { title?: string; onPress: () => void }) => (
  <View style={styles.link}>
    <Image source={require('@/assets/images/leaf.png')} style={styles.leaf} />
    <View style={styles.grow}>
      <Text look="small" color="name" bold>
        青禾小苗
      </Text>
      <Text style={styles.underlined} onPress={onPress} accessibilityRole="link">
        {title}
      </Text>
    </View>
  </View>
);

/**
 * `grow` takes the width that is left over, which pushes the thumb, the menu and the button to the
 * right edge. The avatar strip has no such style, so the number of likes follows directly after
 * it.
 */
const styles = StyleSheet.create({
  grow: { flex: 1 },
  figures: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(8), padding: margin },
  like: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(8), marginRight: scaleSize(28) },
  likers: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(16),
    marginHorizontal: margin,
    marginBottom: scaleSize(28),
  },
  circle: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(20),
    padding: scaleSize(20),
    marginHorizontal: margin,
    marginBottom: margin,
    borderRadius: corner.small,
    backgroundColor: colors.ground,
  },
  picture: { width: scaleSize(88), height: scaleSize(88), borderRadius: scaleSize(12), backgroundColor: colors.sand },
  link: {
    flexDirection: 'row',
    gap: scaleSize(18),
    marginHorizontal: margin,
    paddingVertical: scaleSize(28),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.edge,
  },
  leaf: { width: scaleSize(60), height: scaleSize(60), borderRadius: corner.round, backgroundColor: colors.cream },
  underlined: { marginTop: scaleSize(8), textDecorationLine: 'underline' },
});
