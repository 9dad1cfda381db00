import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { Text } from '@/ui/Text';

import type { Talk } from './useTalk';

type Props = {
  talk: Talk;
  /** The third tab, for who may see it: comments that are hidden, or that wait. */
  third?: '隐藏' | '待审核';
};

/** Which comments are shown, with how many there are. */
export function TalkTabs({ talk, third }: Props) {
  const { jx_num, my_num, yc_num } = talk.counts;
  const tabs = [`${jx_num || 0}条精选评论`, `${my_num || 0}条我的评论`];
  if (third) tabs.push(`${yc_num || 0}条${third}评论`);
  return (
    <View style={styles.tabs} accessibilityRole="tablist">
      {tabs.map((label, i) => {
        const current = talk.tab === i + 1;
        return (
          <Pressable
            key={i}
            style={[styles.tab, third && styles.close, i > 0 && styles.next]}
            onPress={() => talk.setTab(i + 1)}
            accessibilityRole="tab"
            aria-selected={current}
          >
            <Text look={third ? 'note' : 'small'} bold color={current ? 'honey' : 'ink'} lines={1}>
              {label}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  tabs: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: scaleSize(28),
    paddingHorizontal: scaleSize(12),
    borderTopWidth: scaleSize(16),
    borderTopColor: colors.ground,
  },
  tab: { flexShrink: 1, paddingHorizontal: scaleSize(20) },
  // Three of them have room for four digits each.
  close: { paddingHorizontal: scaleSize(10) },
  next: { borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: colors.faint },
});
