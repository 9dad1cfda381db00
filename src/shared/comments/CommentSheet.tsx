import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { CloseButton } from '@/ui/CloseButton';
import { PagedList } from '@/ui/PagedList';
import { Sheet } from '@/ui/Sheet';
import { Text } from '@/ui/Text';
import { InputBar } from './InputBar';
import { CommentRow } from './rows';

import type { Talk } from './useTalk';

type Props = { talk: Talk; isShow: boolean; hide: () => void };

const ORDERS = [
  { order: 1, label: '默认' },
  { order: 2, label: '最新' },
];

/** All comments on something, over the page that shows it. The talk's tabs are its orders here. */
export function CommentSheet({ talk, isShow, hide }: Props) {
  const { comments_cn, replies_count } = talk.counts;
  return (
    <Sheet isShow={isShow} onClose={hide} panelStyle={styles.panel}>
      <View style={styles.bar}>
        <Text look="heading">全部评论</Text>
        <CloseButton onPress={hide} />
      </View>
      <View style={styles.line}>
        <Text look="small">{`评论(${Number(comments_cn) + Number(replies_count) || 0})`}</Text>
        <View style={styles.orders} accessibilityRole="tablist">
          {ORDERS.map(({ order, label }) => {
            const current = talk.tab === order;
            return (
              <Pressable
                key={order}
                style={[styles.order, current && styles.current]}
                // The order that is shown already is read anew.
                onPress={() => (current ? void talk.comments.refresh() : talk.setTab(order))}
                accessibilityRole="tab"
                aria-selected={current}
              >
                <Text look="note" color={current ? 'ink' : 'muted'}>
                  {label}
                </Text>
              </Pressable>
            );
          })}
        </View>
      </View>
      <PagedList
        {...talk.comments.view}
        isshowempy
        emptymsg="暂无信息"
        renderItemView={comment => <CommentRow talk={talk} comment={comment} />}
      />
      <InputBar text="点赞是喜欢，评论是真爱" onPress={talk.write} />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  panel: { height: CONST.height - 180 },
  bar: { height: scaleSize(88), alignItems: 'center', justifyContent: 'center' },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: scaleSize(32),
    paddingBottom: scaleSize(12),
  },
  orders: { flexDirection: 'row', padding: scaleSize(4), borderRadius: scaleSize(30), backgroundColor: colors.sand },
  order: { paddingVertical: scaleSize(6), paddingHorizontal: scaleSize(24), borderRadius: scaleSize(26) },
  current: { backgroundColor: colors.white },
});
