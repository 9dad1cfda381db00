/*
 * Lets the learner write a remark and send it. Text, visibility and the sending state all live in
 * useExercise, so the dialog may close and open again without losing a word. sendRemark closes and
 * empties it only when the remark has arrived; after a refusal both stay as they are.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Dialog, DialogCard } from '@/ui/Dialog';
import { Input } from '@/ui/Input';
import { MainButton } from '@/ui/MainButton';
import { Text } from '@/ui/Text';
import { useInsteadOfBack } from '@/ui/useAsksToLeave';

import type { useExercise } from './useExercise';

/** What the learner thinks of the question, for the academy. The text stays until it is sent. */
export function RemarkDialog({ exercise }: { exercise: ReturnType<typeof useExercise> }) {
  const { talk, change } = exercise;
  // Only the visibility changes; the remark is left in the talk for the next opening.
  const close = () => change({ isRemarking: false });
  // While the dialog is open, going back closes it and does not leave the page.
  useInsteadOfBack(talk.isRemarking, close);
  return (
    <Dialog isShow={talk.isRemarking} onClose={close} closesOutside>
      <DialogCard style={styles.card}>
        <Text look="title" center>
          这题我有看法
        </Text>
        <Text look="small" color="soft">
          如果题目、选项或解析和您的理解不一样，可以直接写下来，平台会统一查看。
        </Text>
        <Input
          multiline
          value={talk.remark}
          onChangeText={remark => change({ remark })}
          editable={!exercise.isSending}
          placeholder="请写下您的想法，比如您认为还可以从哪个角度判断"
          style={styles.input}
        />
        <View style={styles.buttons}>
          <MainButton title="取消" look="plain" onPress={close} style={styles.button} />
          <MainButton title="提交反馈" busy={exercise.isSending} onPress={exercise.sendRemark} style={styles.button} />
        </View>
      </DialogCard>
    </Dialog>
  );
}

/**
 * The field grows with its text between the two heights, and the two buttons share the row
 * equally.
 */
const styles = StyleSheet.create({
  card: { gap: scaleSize(24) },
  input: {
    minHeight: scaleSize(220),
    maxHeight: scaleSize(320),
    padding: scaleSize(24),
    borderRadius: corner.small,
    backgroundColor: colors.ground,
  },
  buttons: { flexDirection: 'row', gap: scaleSize(20) },
  button: { flex: 1, paddingHorizontal: scaleSize(12) },
});
