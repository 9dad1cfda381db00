/*
 * Draws one tab for each order and marks the one equal to `talk.tab`. It has no state of its own:
 * a press on another tab sets the talk's tab, and the mark follows from there.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Text } from '@/ui/Text';

import type { Talk } from './useTalk';

/**
 * `order` is compared strictly with `talk.tab`, so it has to be a number there too. It also serves
 * as the React key and must be unique.
 */
const ORDERS = [
  { order: 1, label: '默认' },
  { order: 2, label: '最新' },
];

/** For a talk whose tabs are the orders of its comments. */
export const OrderSwitch = ({ talk }: { talk: Talk }) => (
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
);

const styles = StyleSheet.create({
  orders: { flexDirection: 'row', padding: scaleSize(4), borderRadius: corner.round, backgroundColor: colors.sand },
  order: { paddingVertical: scaleSize(6), paddingHorizontal: scaleSize(24), borderRadius: corner.round },
  current: { backgroundColor: colors.white },
});
