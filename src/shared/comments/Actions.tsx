/*
 * Draws the line of buttons beneath a comment or a reply. It keeps no state: what is shown follows
 * from the record, the viewer's rights and the abilities of the talk, and each press hands `to`
 * back to a method of the talk. A comment under audit gets only pass and refuse in place of the
 * usual buttons, while a reply keeps the usual ones even then.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { room } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { isOne } from '@/base/text';
import { BusyGroup, BusyPressable } from '@/ui/BusyPressable';
import { Icon, type IconName } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { recordOf, type Target } from './talk';

import type { Talk, TalkRights } from './useTalk';

type Props = {
  /**
   * Besides the handlers it decides what exists at all: without `share` there is no share button,
   * and `look.timeBeside` says whether the time stands here.
   */
  talk: Talk;
  to: Target;
  /**
   * `hide` has more than two states: any truthy value narrows the gaps between the buttons, but
   * only `all` brings the button itself.
   */
  rights: TalkRights;
  /** Stands at the left where the row has the time there. */
  time?: string;
  /** In the sheet of all replies: the reply's place, or `head` for the comment above them. */
  inSheet?: number | 'head';
};

/** What can be done about something that somebody said. */
export function Actions({ talk, to, rights, time, inSheet }: Props) {
  // Flags and counts are read from this record, whereas the handlers get the whole target, which
  // also tells a reply from a comment.
  const record = recordOf(to);
  // Compared with undefined because 0 is a valid place: a test for truthiness would take the first
  // reply in the sheet for one outside it. Inside the sheet the menu appears only if the talk
  // allows it.
  const report = inSheet === undefined || talk.reportsInSheet ? talk.report : undefined;
  // Sets the icon, the colour and the spoken name together. The count next to it never falls below
  // 0: a missing or unreadable `likenums` and a negative one both show 0.
  const liked = isOne(record.is_like);
  return (
    <View style={styles.row}>
      {talk.look.timeBeside && (
        <Text look="tiny" lines={1} style={styles.time}>
          {time}
        </Text>
      )}
      <View style={[styles.buttons, (!!rights.hide || rights.remove) && styles.many]}>
        {rights.audit && !to.reply ? (
          <BusyGroup>
            <Button icon="checkmark-circle-outline" label="通过" onPress={() => talk.pass(to)} />
            <Button icon="close-circle-outline" label="不通过" onPress={() => talk.refuse(to)} />
          </BusyGroup>
        ) : (
          <>
            {rights.pin && <Button label={isOne(record.is_top) ? '取消置顶' : '置顶'} onPress={() => talk.pin(to)} />}
            {rights.remove && <Button label="删除" onPress={() => talk.remove(to)} />}
            {rights.hide === 'all' && <Button label="隐藏" onPress={() => talk.hide(to)} />}
            {talk.share && <Button icon="share-social-outline" label="分享" onPress={() => talk.share?.(to)} />}
            <Button icon="chatbubble-ellipses-outline" label="回复" onPress={() => talk.answer(to, inSheet)} />
            <Button
              icon={liked ? 'thumbs-up' : 'thumbs-up-outline'}
              label={String(Math.max(Number(record.likenums) || 0, 0))}
              name={liked ? '取消赞同' : '赞同'}
              on={liked}
              onPress={() => talk.like(to)}
            />
          </>
        )}
      </View>
      {report && (
        <Pressable onPress={() => report(to)} style={room(18)} accessibilityRole="button" accessibilityLabel="更多">
          <Icon name="ellipsis-horizontal" size={30} color={colors.muted} />
        </Pressable>
      )}
    </View>
  );
}

/**
 * `onPress` may return anything, so a handler can pass on the promise of the talk's method.
 */
type ButtonProps = { icon?: IconName; label: string; name?: string; on?: boolean; onPress: () => unknown };

/**
 * `name` is for screen readers where the label alone says too little: the name 赞同 with the label 3
 * is read as "赞同 3". Without a name no separate label is set.
 */
export const Button = ({ icon, label, name, on, onPress }: ButtonProps): ReactNode => (
  <BusyPressable
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    onPress={onPress}
    accessibilityRole="button"
    accessibilityLabel={name && `${name} ${label}`}
  >
    {icon && <Icon name={icon} size={30} color={on ? colors.orange : colors.muted} />}
    <Text look="note" color={on ? 'honey' : 'muted'}>
      {label}
    </Text>
  </BusyPressable>
);

/**
 * Buttons wrap to further lines when the row is too narrow, and stay at its right end.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(20), marginTop: scaleSize(12) },
  time: { flexShrink: 1 },
  buttons: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: scaleSize(28) },
  // A moderator's stay on one line.
  many: { columnGap: scaleSize(18) },
  button: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(6), ...room(14) },
  pressed: { opacity: 0.6 },
});
