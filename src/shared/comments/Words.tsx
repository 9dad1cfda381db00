import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { rowsOf } from '@/base/text';
import { Avatar } from '@/shared/people/Avatar';
import { PersonName } from '@/shared/people/PersonName';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';

import type { PictureKind } from '@/base/mediaUrl';
import type { Id } from '@/services/routeTypes';
import type { CommentRecord, ReplyRecord } from './records';

/** So many replies stand below their comment; all of them have a sheet of their own. */
const PREVIEWS = 2;

export const firstReplies = ({ replies }: CommentRecord): ReplyRecord[] => rowsOf(replies).slice(0, PREVIEWS);

type Props = {
  said: CommentRecord | ReplyRecord;
  /** A reply stands with the person whom it answers, behind its author or before. */
  isReply?: boolean;
  repliedFirst?: boolean;
  /** The avatar's size, a design length, and how the image service prepares it. */
  avatar?: number;
  avatarKind?: PictureKind;
  /** The time is shown elsewhere. */
  hidesTime?: boolean;
  selectable?: boolean;
  /** Without it the people can't be pressed. */
  onUser?: (customerId: Id | undefined) => void;
  /** Before the person whom a reply answers, in place of an arrow. */
  answers?: string;
  /** What its author is, as a badge: 助教. */
  title?: string;
  /** Behind the names. */
  end?: ReactNode;
  /** Below the text: what can be done about it. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** The person whom a reply answers, where the academy tells. */
const answeredBy = ({ replied_name, replied_cid, replied_head, replied_level_img }: Partial<ReplyRecord>) =>
  replied_name
    ? { nickname: replied_name, customerid: replied_cid, head: replied_head, level_img: replied_level_img }
    : undefined;

/** What somebody said, and who it was. */
export function Words({ said, isReply = false, avatar = 60, avatarKind, onUser, ...props }: Props) {
  const answered = isReply ? answeredBy(said) : undefined;
  const [first, second] = answered && props.repliedFirst ? [answered, said] : [said, answered];
  const open = ({ customerid }: { customerid?: Id }) => onUser && (() => onUser(customerid));
  return (
    <View style={[styles.row, props.style]}>
      <Avatar head={first.head} size={avatar} kind={avatarKind} onPress={open(first)} />
      <View style={styles.body}>
        <View style={[styles.names, !!props.end && styles.wraps]}>
          <PersonName person={first} title={props.title} onPress={open(first)} />
          {second && (
            <>
              {props.answers ? (
                <Text look="note">{props.answers}</Text>
              ) : (
                <Icon name="caret-forward" size={20} color={colors.faint} />
              )}
              <PersonName person={second} onPress={open(second)} />
            </>
          )}
          {props.end}
        </View>
        {!props.hidesTime && <Text look="tiny">{said.add_time}</Text>}
        <Text style={styles.content} selectable={props.selectable}>
          {said.content}
        </Text>
        {props.children}
      </View>
    </View>
  );
}

type AllProps = { comment: CommentRecord; onPress: () => void; style?: StyleProp<ViewStyle> };

/** Leads from the replies below a comment to all of them, where there are more. */
export const AllReplies = ({ comment, onPress, style }: AllProps) =>
  firstReplies(comment).length === PREVIEWS && Number(comment.reply_num) > PREVIEWS ? (
    <Pressable style={[styles.all, style]} onPress={onPress} accessibilityRole="button">
      <Text look="note" color="name">{`查看全部${comment.reply_num}条回复 `}</Text>
      <Icon name="chevron-forward" size={24} color={colors.name} />
    </Pressable>
  ) : null;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: scaleSize(18) },
  body: { flex: 1 },
  names: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(8) },
  // A button is never pushed off the screen by long names.
  wraps: { flexWrap: 'wrap' },
  content: { marginTop: scaleSize(8) },
  all: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: scaleSize(20),
    marginLeft: scaleSize(78),
    paddingVertical: scaleSize(8),
    paddingHorizontal: scaleSize(20),
    borderRadius: corner.round,
    backgroundColor: colors.ground,
  },
});
