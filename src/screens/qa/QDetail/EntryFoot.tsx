/*
 * Holds what follows an answer: a button for rewarding whoever gave it, and ways on to other
 * questions. The reward needs both Android and `reward_switch` 1, and shows the number of givers
 * from `info`, so that figure changes when the page passes a new `info`. The button merely calls
 * `onPress`; choosing an amount and paying happen elsewhere. The links to other questions, in
 * contrast, navigate from here.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { isOne, rowsOf } from '@/base/text';
import { navigate, push } from '@/services/navigation';
import { Chips } from '@/shared/search/SearchHome';
import { Icon } from '@/ui/Icon';
import { SearchPill } from '@/ui/SearchPill';
import { Text } from '@/ui/Text';

import type { EntryReply, QaEntry } from './entry';

/** A little money for who answered. WeChat pays on Android only. */
export const Reward = ({ info, onPress }: { info: QaEntry; onPress: () => void }) =>
  CONST.isANDROID && isOne(info.reward_switch) ? (
    <View style={styles.reward}>
      <Pressable style={styles.rewardButton} onPress={onPress} accessibilityRole="button">
        <Icon name="gift-outline" size={34} />
        <Text bold>1元鼓励他</Text>
      </Pressable>
      <Text look="note">已收到{info.reward_num ?? 0}人的鼓励</Text>
    </View>
  ) : null;

/** The way to other questions: by a search, by the same labels, or straight to related ones. */
export function MoreQuestions({ related }: { related?: EntryReply['relate_asks'] }) {
  // `related` and its lists are optional. The heading and the search field are shown regardless,
  // while the chips need at least one label. A pressed chip becomes the `content` of the search.
  const labels = rowsOf(related?.labels);
  // Rows are numbered by their place, from 1: the first reads 1. and its question, or the bare
  // number if the text is missing. The `id` is both the React key and the question to open, so it
  // has to be unique in the list.
  const questions = rowsOf(related?.questions);
  return (
    <View style={styles.more}>
      <Text look="heading">您可能还想搜</Text>
      <SearchPill onPress={() => push('QSearch', { titId: 1 })} style={styles.search} />
      {labels.length > 0 && <Chips texts={labels} onPress={content => navigate('SearchList', { content, type: 2 })} />}
      {questions.map(({ id, question }, index) => (
        <Pressable
          key={id}
          style={[styles.related, index > 0 && styles.next]}
          onPress={() => push('QDetail', { id })}
          accessibilityRole="button"
        >
          <Text look="small" lines={1} style={styles.grow}>
            {`${index + 1}.${question ?? ''}`}
          </Text>
          <Text look="note">查看详情</Text>
          <Icon name="chevron-forward" size={24} color={colors.faint} />
        </Pressable>
      ))}
    </View>
  );
}

/**
 * `next` is applied from the second row on, so three questions have two lines between them and
 * none above the first. `grow` gives the question the spare width and keeps the hint and the arrow
 * at the right edge. The thick top border of `more` sets the section off from what is above it.
 */
const styles = StyleSheet.create({
  reward: { alignItems: 'center', gap: scaleSize(12), marginBottom: scaleSize(36) },
  rewardButton: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(12),
    paddingVertical: scaleSize(16),
    paddingHorizontal: scaleSize(48),
    borderRadius: scaleSize(40),
    backgroundColor: colors.brand,
  },
  more: {
    paddingTop: scaleSize(32),
    paddingHorizontal: scaleSize(32),
    paddingBottom: scaleSize(24),
    borderTopWidth: scaleSize(16),
    borderTopColor: colors.ground,
  },
  search: { marginVertical: scaleSize(24) },
  grow: { flex: 1 },
  related: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(8), paddingVertical: scaleSize(24) },
  next: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.edge },
});
