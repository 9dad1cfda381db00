/*
 * Draws the comments that came with a message on the board, each with its first replies and a way
 * to the rest. It holds no state: everything shown comes from the message, and each press goes to
 * a handler in "on", along with the message or comment it concerns. The number in the heading adds
 * replies and comments, so 8 and 11 give 19. The press for all comments appears only when
 * comment_num is above PREVIEWS: at 11, but not at 10.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { wholeNumber } from '@/base/text';
import { AllReplies, firstReplies, Words } from '@/shared/comments/Words';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';

import type { PartProps } from './LiuyanSocialItem';

/** So many comments come with a message. */
const PREVIEWS = 10;

/** The beginning of what was said to a message; the rest is a press away. */
export const Comments = ({ message, on }: PartProps) => (
  <View style={[styles.comments, !!message.teacherHead?.length && styles.second]}>
    <View style={styles.line}>
      <Icon name="chatbubble-ellipses-outline" size={28} color={colors.name} />
      <Text look="note" color="name">
        {`回复(${wholeNumber(message.replies_count) + wholeNumber(message.comment_num)})`}
      </Text>
    </View>
    {message.commentslist.map(comment => (
      <View key={comment.id}>
        <Words said={comment} avatar={50} onUser={on.handlePerHome} />
        {firstReplies(comment).map(reply => (
          <Words key={reply.id} said={reply} isReply avatar={50} onUser={on.handlePerHome} style={styles.reply} />
        ))}
        <AllReplies comment={comment} onPress={() => on.handleAllRp(message, comment)} style={styles.more} />
      </View>
    ))}
    {wholeNumber(message.comment_num) > PREVIEWS && (
      <Pressable
        style={[styles.line, styles.all]}
        onPress={() => on.handleAllComment(message)}
        hitSlop={12}
        accessibilityRole="button"
      >
        <Text look="note" color="name">
          查看全部评论
        </Text>
        <Icon name="chevron-down" size={24} color={colors.name} />
      </Pressable>
    )}
  </View>
);

/** Replies are indented to the text of their comment. */
const INDENT = scaleSize(68);

/**
 * The hairline of "second" is added only if the message has teacherHead entries. "reply" and
 * "more" share INDENT, so the press for further replies lines up with the replies above it.
 */
const styles = StyleSheet.create({
  comments: { gap: scaleSize(24), padding: scaleSize(16) },
  second: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.edge },
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(8) },
  reply: { marginTop: scaleSize(20), marginLeft: INDENT },
  more: { marginLeft: INDENT, backgroundColor: colors.white },
  all: { alignSelf: 'center' },
});
