/*
 * Draws one row of the message board: badges, author, content, foot, and a box with likes and
 * comments. A row keeps no state; each press goes to the board through `on`, and the board answers
 * with a changed `item`. As the row is memoized, it is drawn again only when `item` or `on` is
 * another object, so a message must be replaced and never changed in place.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner, margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { isOne, wholeNumber } from '@/base/text';
import { PersonRow } from '@/shared/people/PersonRow';
import { HEADS, LikeHeads } from '@/shared/posts/LikeHeads';
import { contentOf, hasLink, isTeacher } from '@/shared/posts/post';
import { PostContent } from '@/shared/posts/PostContent';
import { PostFoot } from '@/shared/posts/PostFoot';
import { Icon, type IconName } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { Comments } from './Comments';

import type { Id } from '@/services/routeTypes';
import type { CommentRecord } from '@/shared/comments/records';
import type { Message } from './useBoard';

type OnMessage = (message: Message) => void;

/** What the board does when something in a row is pressed. */
export type MessageActions = {
  /** Somebody's home page. */
  handlePerHome: (customerId?: Id) => void;
  /**
   * Folds and unfolds the text by turning `isshow` round.
   */
  handleShowHide: OnMessage;
  handleFileUrl: OnMessage;
  handleLinkUrl: OnMessage;
  handleLabelItem2: (labelId: Id) => void;
  /**
   * Reaches the foot of the row only for the viewer's own message.
   */
  handleDel: OnMessage;
  /** Opens and closes the menu beside the message. */
  handleVisibleChange: OnMessage;
  /**
   * Likes the message, whatever the name suggests: it is bound to `onLike` in the foot.
   */
  handleInfoLink: OnMessage;
  /**
   * Closes the menu and opens the box for writing a comment.
   */
  handleComment: OnMessage;
  /**
   * Pressed on the number of likes; the first press brings the other heads, the next one folds
   * them away.
   */
  handleAllHead: OnMessage;
  /** All replies to a comment. */
  handleAllRp: (message: Message, comment: CommentRecord) => void;
  handleAllComment: OnMessage;
};

/**
 * What the parts inside the box take: the whole message, so that they can hand it back to the
 * actions.
 */
export type PartProps = { message: Message; on: MessageActions };

/** A message to the professors, with the beginning of what was said to it. */
export const LiuyanSocialItem = memo(function LiuyanSocialItem({ item, on }: { item: Message; on: MessageActions }) {
  // Binds an action to this message, since the parts of the row call back without naming it.
  const to = (action: OnMessage) => () => action(item);
  // A teacher's link counts as talk too, so the box is drawn for it even while `commentslist` is
  // empty.
  const hasTalk = item.commentslist.length > 0 || (hasLink(item) && isTeacher(item));
  // The menu for liking and answering is there only where `audit_status` is one. The `!!` before
  // the length is needed: a bare 0 among the children of a View is an error in React Native, which
  // wants text inside Text.
  return (
    <View style={styles.row}>
      {(isOne(item.is_top) || isOne(item.is_choice)) && (
        <View style={styles.badges}>
          {isOne(item.is_top) && <Badge icon="pin" text="置顶" />}
          {isOne(item.is_choice) && <Badge icon="ribbon" text="精选" />}
        </View>
      )}
      <PersonRow person={{ ...item, level_img: undefined }} size={76} onPress={() => on.handlePerHome(item.cid)} />
      <View style={styles.content}>
        <PostContent
          post={item}
          // Messages have no pictures.
          shown={contentOf({ ...item, photos: [] }, 'whole')}
          width={WIDTH}
          onFold={to(on.handleShowHide)}
          onFile={to(on.handleFileUrl)}
          onLink={to(on.handleLinkUrl)}
          onLabel={on.handleLabelItem2}
        />
        <PostFoot
          post={item}
          onDelete={isOne(item.is_self) ? to(on.handleDel) : undefined}
          menu={
            isOne(item.audit_status)
              ? {
                  onToggle: to(on.handleVisibleChange),
                  onLike: to(on.handleInfoLink),
                  onComment: to(on.handleComment),
                  commentText: '回复',
                }
              : undefined
          }
        />
        {(!!item.teacherHead?.length || hasTalk) && (
          <View style={styles.box}>
            {!!item.teacherHead?.length && (
              <LikeHeads heads={item.teacherHead} onPerson={on.handlePerHome}>
                <LikeCount message={item} on={on} />
              </LikeHeads>
            )}
            {hasTalk && <Comments message={item} on={on} />}
          </View>
        )}
      </View>
    </View>
  );
});

/**
 * One mark above the author; a message that is both pinned and chosen carries two of them side by
 * side.
 */
const Badge = ({ icon, text }: { icon: IconName; text: string }) => (
  <View style={styles.badge}>
    <Icon name={icon} size={24} color={colors.orange} />
    <Text look="tiny" color="brown">
      {text}
    </Text>
  </View>
);

/** How many like it; where not all of them are seen, a press asks for the others. */
function LikeCount({ message, on }: PartProps) {
  // With `count` at or below `HEADS` the number is plain text, and it goes away once `allhead` is
  // set, as there is nothing to fold. Above `HEADS` it can be pressed, and reads 收起 while all
  // heads are shown.
  const count = wholeNumber(message.likenums);
  const isLong = count > HEADS;
  if (message.allhead && !isLong) return null;
  return (
    <Text
      look="note"
      color={isLong ? 'name' : undefined}
      onPress={isLong ? () => on.handleAllHead(message) : undefined}
      accessibilityRole={isLong ? 'button' : undefined}
    >
      {message.allhead ? '收起' : `${count}人已点赞`}
    </Text>
  );
}

/** The content is indented to the author's name. */
const INDENT = scaleSize(96);
/**
 * Must agree with the styles below: `row` takes `margin` on both sides and `content` moves in by
 * `INDENT`. If one of them changes alone, the content no longer fits its column.
 */
const WIDTH = CONST.width - 2 * margin - INDENT;

/**
 * The space between the blocks comes from `gap`, so a part that is left out leaves no hole.
 */
const styles = StyleSheet.create({
  row: { gap: scaleSize(16), paddingTop: scaleSize(28), paddingBottom: scaleSize(20), paddingHorizontal: margin },
  badges: { flexDirection: 'row', gap: scaleSize(16) },
  badge: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(6) },
  content: { gap: scaleSize(16), marginLeft: INDENT },
  box: { borderRadius: corner.small, backgroundColor: colors.ground },
});
