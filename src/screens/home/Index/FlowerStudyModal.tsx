/*
 * Shows a dialog that sends the learner to a lesson in order to earn the flower. A last course
 * with a name is offered as a row to go on with; otherwise a line of text and another button title
 * invite to choose one. The row and the main button share one handler, and where it leads is up to
 * the caller's `onStudy`.
 */
import { Image, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { CloseButton } from '@/ui/CloseButton';
import { Dialog, DialogCard } from '@/ui/Dialog';
import { MainButton } from '@/ui/MainButton';
import { Text } from '@/ui/Text';
import { LastCourse } from './StudyCards';
import { FLOWER } from './Wearers';

import type { Study } from './snapshot';

type Props = { study: Study; hide: () => void; onStudy: () => void };

/** How to get today's flower: by studying. */
export function FlowerStudyModal({ study: { info }, hide, onStudy }: Props) {
  // Closes the dialog before anything is opened, so that it does not stay over the page when the
  // learner comes back.
  const start = () => {
    hide();
    onStudy();
  };
  // The name decides, not the mere presence of `info`: a record with an empty `course_name` counts
  // as no course.
  return (
    <Dialog onClose={hide}>
      <DialogCard style={styles.card}>
        <CloseButton onPress={hide} />
        <Image source={FLOWER} style={styles.flower} />
        <Text look="title" center>
          戴上今天的小红花
        </Text>
        <Text look="small" color="muted" center>
          开始今天的课程学习，就能戴上小红花
        </Text>
        <View style={styles.course}>
          {info?.course_name ? (
            <>
              <Text look="note">您上次学习到</Text>
              <LastCourse info={info} onPress={start} />
            </>
          ) : (
            <Text look="small" color="muted" center>
              今天学一节课，就能戴上小红花
            </Text>
          )}
        </View>
        <MainButton title={info?.course_name ? '开始学习' : '去选课学习'} onPress={start} />
      </DialogCard>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  card: { gap: scaleSize(12) },
  flower: { width: scaleSize(160), height: scaleSize(160), alignSelf: 'center' },
  course: {
    gap: scaleSize(12),
    marginVertical: scaleSize(20),
    padding: scaleSize(20),
    borderRadius: corner.small,
    backgroundColor: colors.ground,
  },
});
