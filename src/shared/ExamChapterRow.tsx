import { Pressable, StyleSheet, View } from 'react-native';

import { push } from '@/services/navigation';
import { colors } from '@/base/colors';
import { wxAllowed } from '@/base/CONST';
import { corner, margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { isOne, same } from '@/base/text';
import { Icon } from '@/ui/Icon';
import { SmallButton } from '@/ui/SmallButton';
import { Span, Text } from '@/ui/Text';
import { openPoster, type ExamChapter } from './selfTests';

import type { Id } from '@/services/routeTypes';

/** A count between its name and its unit, "自测 3 次". Nothing is said of none. */
type Figure = [name: string, count: Id | undefined, unit?: string];

type Props = {
  exam: ExamChapter;
  /** Whether it can't be taken. */
  isLocked?: boolean;
  /** Where a locked one leads; `isbuy` when the course has to be bought first. Without it nowhere. */
  onLocked?: (isbuy: boolean) => void;
  figures?: Figure[];
  canShare?: boolean;
  /** The way into the test, where it does not open above the list. */
  enter?: { title: string; onPress: () => void };
  /** What every button goes through first: a login. */
  gate?: (open: () => void) => void;
  /** Beside a column of names, where three buttons take the whole width. */
  isNarrow?: boolean;
};

/** A chapter's self-test in a list: what the learner has done in it, and the ways on. */
export function ExamChapterRow({
  exam,
  isLocked = same(exam.has_question, 0) || isOne(exam.is_locked),
  onLocked,
  figures = [
    ['参与次数', exam.join_num],
    ['自测', exam.self_num, '次'],
  ],
  canShare = true,
  enter = {
    title: '进入测试',
    onPress: () => push('TestIndex', { typeId: exam.id, pattern: 0, name: exam.name }),
  },
  gate = open => open(),
  isNarrow = false,
}: Props) {
  const { id, name, answerId = 0 } = exam;
  if (isLocked) {
    return (
      <Pressable
        style={[styles.row, styles.locked]}
        onPress={() => onLocked?.(isOne(exam.is_locked))}
        disabled={!onLocked}
        accessibilityRole={onLocked && 'button'}
      >
        <Text bold lines={2} style={styles.name}>
          {name}
        </Text>
        <Icon name="lock-closed-outline" size={36} />
      </Pressable>
    );
  }
  const tested = Number(answerId) > 0;
  const isShared = tested && canShare && wxAllowed();
  return (
    <View style={styles.row}>
      <Text bold lines={2} style={styles.whole}>
        {name}
      </Text>
      <View style={styles.figures}>
        <Text look="tiny" color={tested ? 'muted' : 'brown'} style={[styles.tag, tested && styles.done]}>
          {tested ? '已测试' : '未测试'}
        </Text>
        {figures.map(
          ([label, count, unit]) =>
            Number(count) > 0 && (
              <Text key={label} look="note">
                {label}{' '}
                <Span bold color="honey">
                  {count}
                </Span>
                {unit && ` ${unit}`}
              </Text>
            ),
        )}
      </View>
      <View style={[styles.buttons, isNarrow && isShared && styles.spread]}>
        {isShared && <SmallButton title="分享成绩" onPress={() => gate(() => openPoster(id, answerId))} />}
        {tested && (
          <SmallButton
            title="答案解析"
            onPress={() => gate(() => push('TestParsing', { typeId: id, answerId, name }))}
          />
        )}
        <SmallButton title={enter.title} onPress={() => gate(enter.onPress)} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // The buttons stand beside the figures where there is room, else below them.
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: scaleSize(16), padding: margin },
  locked: { flexWrap: 'nowrap', opacity: 0.44 },
  name: { flex: 1 },
  whole: { width: '100%' },
  figures: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: scaleSize(16) },
  tag: {
    paddingHorizontal: scaleSize(14),
    borderRadius: corner.round,
    overflow: 'hidden',
    backgroundColor: colors.cream,
  },
  done: { backgroundColor: colors.sand },
  buttons: { flexGrow: 1, flexDirection: 'row', justifyContent: 'flex-end', gap: scaleSize(16) },
  spread: { justifyContent: 'space-between', gap: scaleSize(8) },
});
