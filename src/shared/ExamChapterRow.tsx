import { Pressable, StyleSheet, Text, View } from 'react-native';

import { push } from '@/services/navigation';
import { CONST, wxAllowed } from '@/base/CONST';
import { Icon } from '@/ui/Icon';
import { scaleSize } from '@/base/scale';
import { isOne, same } from '@/base/text';

import type { Id } from '@/services/routeTypes';

/** A chapter's self-test, with what the learner has done in it. */
export type ExamChapter = {
  id: Id;
  name: string;
  is_locked?: Id;
  has_question?: Id;
  /** The learner's newest answer sheet; 0 where there is none. */
  answerId?: Id;
  join_num?: Id;
  self_num?: Id;
};

/** What a finished self-test changes in its row. */
export const afterExam = (row: ExamChapter, answerId: Id): Partial<ExamChapter> => ({
  join_num: Number(row.join_num ?? 0) + 1,
  self_num: Number(row.self_num ?? 0) + 1,
  answerId,
});

type Props = {
  exam: ExamChapter;
  /** A test that can't be taken. */
  onLocked: (locked: boolean) => void;
  /** Called before a test or its result is opened. */
  onLeave: () => void;
};

export function ExamChapterRow({ exam, onLocked, onLeave }: Props) {
  const { id, name, answerId = 0, join_num, self_num } = exam;
  if (same(exam.has_question, 0) || isOne(exam.is_locked)) {
    return (
      <Pressable
        style={[styles.row, styles.locked]}
        onPress={() => onLocked(isOne(exam.is_locked))}
        accessibilityRole="button"
      >
        <Text style={[styles.name, styles.grow]} numberOfLines={2}>
          {name}
        </Text>
        <Icon name="lock-closed-outline" size={36} />
      </Pressable>
    );
  }
  const tested = Number(answerId) > 0;
  const open = (go: () => void) => () => {
    onLeave();
    go();
  };
  return (
    <View style={styles.row}>
      <View style={styles.grow}>
        <Text style={styles.name} numberOfLines={2}>
          {name}
        </Text>
        <View style={styles.foot}>
          <View style={styles.figures}>
            <Text style={[styles.tag, tested && styles.done]}>{tested ? '已测试' : '未测试'}</Text>
            {Number(join_num) > 0 && <Text style={styles.figure}>参与次数 {join_num}</Text>}
            {Number(self_num) > 0 && <Text style={styles.figure}>自测 {self_num} 次</Text>}
          </View>
          <View style={styles.buttons}>
            {tested && wxAllowed() && (
              <OutlinedButton
                title="分享成绩"
                onPress={open(() => push('TestPoster', { typeId: id, answerId, name: '中医学习成绩单' }))}
              />
            )}
            {tested && (
              <OutlinedButton
                title="答案解析"
                onPress={open(() => push('TestParsing', { typeId: id, answerId, name }))}
              />
            )}
            <OutlinedButton
              title="进入测试"
              onPress={open(() => push('TestIndex', { typeId: id, pattern: 0, name }))}
            />
          </View>
        </View>
      </View>
    </View>
  );
}

export const OutlinedButton = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <Pressable
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    onPress={onPress}
    hitSlop={6}
    accessibilityRole="button"
  >
    <Text style={styles.buttonText}>{title}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', padding: scaleSize(32) },
  locked: { opacity: 0.44 },
  grow: { flex: 1 },
  name: {
    fontSize: CONST.global.fourSize,
    lineHeight: scaleSize(42),
    fontWeight: '600',
    color: CONST.global.basicDarkColor,
  },
  // The buttons stand beside the figures where there is room, else below them.
  foot: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: scaleSize(20), marginTop: scaleSize(16) },
  figures: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(20) },
  tag: {
    paddingHorizontal: scaleSize(14),
    borderRadius: scaleSize(8),
    overflow: 'hidden',
    backgroundColor: '#FFF7E8',
    fontSize: CONST.global.sevenSize,
    lineHeight: scaleSize(38),
    color: '#E69500',
  },
  done: { backgroundColor: '#F1F0ED', color: CONST.global.basicLightColor },
  figure: { fontSize: CONST.global.sixSize, color: CONST.global.basicLightColor },
  buttons: { flexGrow: 1, flexDirection: 'row', justifyContent: 'flex-end', gap: scaleSize(18) },
  button: {
    height: scaleSize(60),
    paddingHorizontal: scaleSize(26),
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: '#E9B93A',
    borderRadius: scaleSize(30),
  },
  pressed: { backgroundColor: '#FFF6DC' },
  buttonText: { fontSize: CONST.global.sixSize, color: '#8A5A00' },
});
