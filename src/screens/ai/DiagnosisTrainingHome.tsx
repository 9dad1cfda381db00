/*
 * Introduces the training and leads on to its list of units. Everything it shows is written into
 * the screen, so there is no loading, no state and no failure to handle. The only way on is the
 * button, which pushes the unit screen and so leaves this one beneath it for the way back.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { push } from '@/services/navigation';
import { Card, cardPage } from '@/ui/Card';
import { MainButton } from '@/ui/MainButton';
import { Text } from '@/ui/Text';
import { Figures, NumberedLines, TrainingPage, Xiaolan } from './parts/Training';

// The diagnosis training: what it is, and the way into its first part
export default function DiagnosisTrainingHome() {
  // The number of lessons stands both in the sentence at the top and in the first figure, so the
  // two have to change together.
  return (
    <TrainingPage>
      <ScrollView contentContainerStyle={cardPage}>
        <Card style={styles.top}>
          <View style={styles.words}>
            <Text look="tiny" color="brown" bold style={styles.tag}>
              全新训练板块
            </Text>
            <Text look="title">中医辨证训练营</Text>
            <Text look="small" color="soft">
              跟着青禾小岚，每天练几题，把 120 节中医辨证课慢慢练成判断力。
            </Text>
          </View>
          <Xiaolan size={200} />
        </Card>
        <Figures
          figures={[
            ['120', '节课程'],
            ['5', '个训练单元'],
            ['8', '分钟/次'],
          ]}
        />
        <Card title="先练八纲辨证" marked>
          <Text color="soft">第一期从表里、寒热、虚实、阴阳开始，用小题反复训练辨证入口。</Text>
          <MainButton title="开始八纲训练" onPress={() => push('DiagnosisTrainingUnit')} style={styles.button} />
        </Card>
        <NumberedLines title="今天这样练" lines={['看一个症状场景', '做一个辨证判断', '立刻看小岚点拨']} />
      </ScrollView>
    </TrainingPage>
  );
}

/**
 * The words take the width that the picture leaves. The tag aligns itself to the start, or it
 * would stretch across the whole column.
 */
const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(24) },
  words: { flex: 1, gap: scaleSize(12) },
  tag: {
    alignSelf: 'flex-start',
    paddingHorizontal: scaleSize(16),
    paddingVertical: scaleSize(4),
    borderRadius: corner.small,
    overflow: 'hidden',
    backgroundColor: colors.cream,
  },
  button: { marginTop: scaleSize(28) },
});
