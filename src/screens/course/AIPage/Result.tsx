/*
 * Closes a practice: the adviser's reply to the thought, the right answer with its reason, and the
 * ways to go on. The texts are worked out anew from step and thought at each render, while the
 * praise comes from the talk, where it was picked once and so does not change between renders.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner } from '@/base/lengths';
import { withProcessSuffix } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { EmbeddedVideo } from '@/shared/player/EmbeddedVideo';
import { SmallButton } from '@/ui/SmallButton';
import { Text } from '@/ui/Text';
import { buildAnswerMessages, type FollowupOption, type ScenarioStep } from './scenario';
import { Advisor, Choices } from './Talk';

import type { useExercise } from './useExercise';

type Props = { step: ScenarioStep; thought: FollowupOption; exercise: ReturnType<typeof useExercise> };

/** The right answer, and what may follow it. */
export function Result({ step, thought, exercise }: Props) {
  const { talk } = exercise;
  const { feedback, answer, reason } = buildAnswerMessages(step, thought);
  // May be empty. rewatchVideo then shows an alert and leaves showsVideo false, so the player
  // below is never drawn without an address.
  const url = step.courseVideoUrl;
  // Each way carries its own action in go, which Choices hands back with the pressed option. Only
  // the video, id 3, can be ticked: the other two reset the talk, and this result goes with it.
  const ways = [
    { id: 1, text: '🔄 再练习一次', go: exercise.retryExercise },
    { id: 2, text: '➡️ 做下一题', go: exercise.nextExercise },
    { id: 3, text: '🎬 重新看下视频课程', go: exercise.rewatchVideo },
  ];
  // The aspect of the video is the page's width without the talk's padding of 28 on both sides,
  // divided by a height of 340. A change of that padding has to be made here too.
  return (
    <>
      <Advisor>{feedback}</Advisor>
      <Advisor large>{answer}</Advisor>
      <Advisor>{reason}</Advisor>
      <Advisor>{talk.praise}</Advisor>
      <Advisor>如果您还想再温习一遍，或者尝试不同的思路，可以点击下方按钮重新开始哦。</Advisor>
      <Choices options={ways} chosen={talk.showsVideo ? 3 : 0} onChoose={({ go }) => go()} />
      {talk.showsVideo && (
        <EmbeddedVideo
          video={{ uri: url }}
          thumbnail={withProcessSuffix(url, 'videoFrame')}
          aspect={(CONST.width - 2 * scaleSize(28)) / scaleSize(340)}
          autoplay
          playInBackground
          fullScreen="button"
          style={styles.video}
        />
      )}
      <View style={styles.done}>
        <Text look="heading">这道题练完了</Text>
        <Text look="small" color="soft" center>
          如果您对题目、选项或解析有不同看法，可以反馈给平台。
        </Text>
        <SmallButton title="这题我有看法" onPress={() => exercise.change({ isRemarking: true })} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  video: { borderRadius: corner.small, backgroundColor: colors.black },
  done: {
    alignItems: 'center',
    gap: scaleSize(16),
    padding: scaleSize(32),
    borderRadius: corner.card,
    backgroundColor: colors.white,
  },
});
