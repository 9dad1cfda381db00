/*
 * Shows the messages of one of two kinds, with the unread figures above them, marks them as read
 * and opens what they lead to. The chosen kind decides which address the list reads and which
 * figure a mark lowers. When the list starts to load or refresh, the figures are read as well;
 * after a confirmed mark, rows and figures are changed on the spot. A change in the sum of both
 * figures is emitted as changeUnread.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { emit } from '@/services/events';
import { push } from '@/services/navigation';
import { openTarget } from '@/services/targets';
import { coreApi } from '@/services/endpoints';
import { isOk, postFetch, send } from '@/services/request';
import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner, margin } from '@/base/lengths';
import { BusyPressable } from '@/ui/BusyPressable';
import { Icon, type IconName } from '@/ui/Icon';
import { Image } from '@/ui/Image';
import { PagedList } from '@/ui/PagedList';
import { scaleSize } from '@/base/scale';
import { Screen } from '@/ui/Screen';
import { Text } from '@/ui/Text';
import { isOne, same } from '@/base/text';
import { useBusy } from '@/services/useBusy';
import { usePagedList } from '@/services/usePagedList';
import { useRecord } from '@/services/useRecord';

import type { Id } from '@/services/routeTypes';

/** 0 notices of the academy, 1 reminders of what is on. */
type Kind = 0 | 1;

/**
 * is_read may be a number or a text, so 0 and '0' both have to count as unread. It is compared
 * through same and isOne, not with ===.
 */
type Message = {
  id: Id;
  title: string;
  head_img: string;
  is_read: number | string;
  url?: string;
  notice_id?: Id;
};

/**
 * The order matters: KINDS[type] looks an entry up by position, so each kind must equal its index.
 * count names the figure in Counts that belongs to the kind.
 */
const KINDS: { kind: Kind; label: string; icon: IconName; url: string; count: 'notice_num' | 'msg_num' }[] = [
  { kind: 0, label: '系统通知', icon: 'notifications-outline', url: coreApi.notice, count: 'notice_num' },
  { kind: 1, label: '活动提醒', icon: 'gift-outline', url: coreApi.msg, count: 'msg_num' },
];

type Counts = { notice_num: number; msg_num: number };

/**
 * '2' becomes 2, and a missing figure becomes 0 because NaN is falsy. Without real numbers the sum
 * below would join texts, with '2' and '5' giving '25'.
 */
const toCount = (value: unknown) => parseInt(String(value), 10) || 0;
const toCounts = ({ notice_num, msg_num }: { notice_num?: Id; msg_num?: Id }): Counts => ({
  notice_num: toCount(notice_num),
  msg_num: toCount(msg_num),
});

// The message centre
export default function MsgList() {
  const [type, setType] = useState<Kind>(0);
  const { url, count } = KINDS[type];
  // With firstMayGoOn a first page that is not full still lets the list ask for the second one.
  const list = usePagedList<Message>({ url, of: type, firstMayGoOn: true });

  // Figures and list belong together: they are only read at the same time.
  const { record: counts, load, change } = useRecord({ url: coreApi.msg_num, read: toCounts, paused: true });
  const isReading = list.view.isLoading || list.view.isRefreshing;
  // As an effect event it calls the current load without load being a dependency, so a new
  // function on a later render does not read the figures again.
  const readCounts = useEffectEvent(() => void load());
  useEffect(() => {
    // Only the change to true starts a reading; the change back to false, when the list is done,
    // does nothing.
    if (isReading) readCounts();
  }, [isReading]);

  /** Marks one message of the kind shown as read; without an id all of them. */
  const setNum = async (id?: Id) => {
    // Who opens a message does not wait for its mark.
    const reply = await (id === undefined
      ? send(coreApi.read, { type })
      : postFetch(coreApi.read, { type, id }, () => {}));
    // After a refusal the rows and the figure stay as they were, so the message can be marked
    // again by another press.
    if (!isOk(reply)) return;
    if (id === undefined) {
      list.patchAll({ is_read: 1 });
      CONST.WToast('全部已阅读！');
    } else {
      list.patch(id, { is_read: 1 });
    }
    // With 2 notices and 5 reminders, one notice marked gives 1 and 5, all notices marked give 0
    // and 5. count is the one from the render of the press, so choosing the other kind during the
    // wait does not lower the wrong figure. Math.max keeps a figure that was already 0 from going
    // below it.
    if (counts) change(now => ({ [count]: id === undefined ? 0 : Math.max(now[count] - 1, 0) }));
    // What is still on its way may have been counted before.
    else void load();
  };

  // Stays undefined until the first figures are there; a sum of 0 is a real value and differs from
  // that.
  const unread = counts && counts.notice_num + counts.msg_num;
  useEffect(() => {
    // 0 is emitted too, otherwise listeners would not hear that nothing is left unread.
    if (unread !== undefined) emit('changeUnread', unread);
  }, [unread]);

  const once = useBusy();
  // The mark is not awaited: the message opens at once, and a mark that fails does not hold it
  // back. A message with a url goes where that leads, the others go to the notice page with
  // notice_id, not with their own id.
  const open = (message: Message) => {
    // A second press before the academy has answered must not count twice.
    if (same(message.is_read, 0)) void once(() => setNum(message.id), { of: message.id });
    if (message.url) openTarget(message.url);
    else push('MsgDetail', { id: message.notice_id! });
  };

  return (
    <Screen
      title="消息中心"
      right={
        <BusyPressable style={styles.all} onPress={() => once(() => setNum())} hitSlop={12} accessibilityRole="button">
          <Icon name="checkbox-outline" size={32} color={colors.muted} />
          <Text look="note">全部已读</Text>
        </BusyPressable>
      }
    >
      <PagedList
        {...list.view}
        isshowempy
        emptymsg="暂无信息"
        listHeaderView={() => <Kinds counts={counts} onPress={setType} />}
        renderItemView={(message, index) => (
          <Row message={message} last={index === list.rows.length - 1} onPress={() => open(message)} />
        )}
      />
    </Screen>
  );
}

/**
 * A badge needs figures that have arrived and a count above 0. The comparison yields a boolean, so
 * a count of 0 is not rendered as text. The buttons carry no sign of which kind is chosen.
 */
const Kinds = ({ counts, onPress }: { counts?: Counts; onPress: (kind: Kind) => void }) => (
  <View style={styles.kinds}>
    {KINDS.map(({ kind, label, icon, count }) => (
      <Pressable key={kind} style={styles.kind} onPress={() => onPress(kind)} accessibilityRole="button">
        <View style={styles.kindIcon}>
          <Icon name={icon} size={48} color={colors.brown} />
          {!!counts && counts[count] > 0 && (
            <Text look="tiny" color="white" center style={styles.badge} accessibilityLabel={`${counts[count]}条未读`}>
              {counts[count]}
            </Text>
          )}
        </View>
        <Text>{label}</Text>
      </Pressable>
    ))}
  </View>
);

/**
 * The dot lies over the corner of the picture, placed within the View that wraps both. The
 * dividing line belongs to the text half, so it does not run under the picture, and the last row
 * goes without it.
 */
const Row = ({ message, last, onPress }: { message: Message; last: boolean; onPress: () => void }) => (
  <Pressable style={styles.row} onPress={onPress} accessibilityRole="button">
    <View>
      <Image source={message.head_img} style={styles.head} transition={150} />
      {!isOne(message.is_read) && <View style={styles.dot} accessibilityLabel="未读" />}
    </View>
    <View style={[styles.text, !last && styles.line]}>
      <Text lines={1}>{message.title}</Text>
      <View style={styles.more}>
        <Text look="note">点击查看详情</Text>
        <Icon name="chevron-forward" size={28} color={colors.muted} />
      </View>
    </View>
  </Pressable>
);

/**
 * The badge starts at 62 on a circle 96 wide and is at least 34 wide, so at its smallest it ends
 * flush with the right edge (62 + 34 = 96). Longer figures grow outwards from there. Changing one
 * of these three sizes means changing the others.
 */
const styles = StyleSheet.create({
  all: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(6) },
  kinds: {
    flexDirection: 'row',
    paddingVertical: scaleSize(28),
    borderBottomWidth: scaleSize(16),
    borderBottomColor: colors.ground,
  },
  kind: { flex: 1, alignItems: 'center', gap: scaleSize(10) },
  kindIcon: {
    width: scaleSize(96),
    height: scaleSize(96),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.cream,
  },
  badge: {
    position: 'absolute',
    top: -scaleSize(4),
    left: scaleSize(62),
    minWidth: scaleSize(34),
    paddingHorizontal: scaleSize(8),
    borderRadius: corner.round,
    overflow: 'hidden',
    backgroundColor: colors.red,
  },
  row: { flexDirection: 'row', alignItems: 'center', paddingLeft: margin },
  head: { width: scaleSize(96), height: scaleSize(96), borderRadius: corner.round, backgroundColor: colors.sand },
  dot: {
    position: 'absolute',
    top: scaleSize(4),
    right: scaleSize(4),
    width: scaleSize(18),
    height: scaleSize(18),
    borderRadius: corner.round,
    borderWidth: 1,
    borderColor: colors.white,
    backgroundColor: colors.red,
  },
  text: { flex: 1, marginLeft: scaleSize(24), paddingVertical: scaleSize(28), paddingRight: margin },
  line: { borderBottomWidth: scaleSize(1), borderBottomColor: colors.line },
  more: { flexDirection: 'row', alignItems: 'center' },
});
