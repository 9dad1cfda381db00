import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { printDay } from '@/base/days';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { isOne } from '@/base/text';
import { push } from '@/services/navigation';
import { SmallButton } from '@/ui/SmallButton';
import { Text } from '@/ui/Text';

import type { Id } from '@/services/routeTypes';

/** An exam of a week, or one for the graduation, and how far the learner is with it. */
export type CampExamRow = {
  id: Id;
  name?: string;
  is_lock?: Id;
  is_answer?: Id;
  /** It was graded. */
  is_read?: Id;
  score?: Id;
  /** When it opens. */
  exam_start?: string;
};

/** What is said of an exam below its name. A locked one may have been answered before. */
function stateOf({ is_lock, is_answer, is_read, score, exam_start }: CampExamRow): string {
  if (isOne(is_read)) return `已作答${score || 0}分`;
  if (isOne(is_answer)) return '已作答等待老师批改';
  const day = isOne(is_lock) && printDay(exam_start, 'MM-DD');
  return day ? `解锁日期 ${day}` : '';
}

/** An exam with the way to its questions. `planId` is the week that the learner is at. */
export function ExamRow({ exam, planId = 0 }: { exam: CampExamRow; planId?: Id }) {
  const state = stateOf(exam);
  return (
    <View style={styles.row}>
      <View style={styles.words}>
        <Text bold>{exam.name}</Text>
        {state ? <Text look="note">{state}</Text> : null}
      </View>
      {isOne(exam.is_lock) ? (
        <View style={styles.locked}>
          <Text look="note">锁定</Text>
        </View>
      ) : (
        <SmallButton
          title={isOne(exam.is_answer) ? '查看' : '开始答题'}
          look={isOne(exam.is_answer) ? 'outline' : 'main'}
          onPress={() => push('CampExam', { id: exam.id, planid: planId })}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(24) },
  words: { flex: 1, gap: scaleSize(4) },
  locked: {
    paddingHorizontal: scaleSize(26),
    paddingVertical: scaleSize(10),
    borderRadius: corner.round,
    backgroundColor: colors.sand,
  },
});
