/*
 * Closes the practice with praise, a few figures and the points to remember. All of it is fixed
 * text, so the screen reads nothing from its route and keeps no state. Its one button leads out of
 * the training altogether.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { scaleSize } from '@/base/scale';
import { ActionBar } from '@/ui/ActionBar';
import { Card, cardPage } from '@/ui/Card';
import { MainButton } from '@/ui/MainButton';
import { Text } from '@/ui/Text';
import { Figures, NumberedLines, TrainingPage, Xiaolan } from './parts/Training';

import type { ScreenProps } from '@/services/routeTypes';

// The end of a practice: what was reached, and what stays
export default function DiagnosisTrainingSummary({ navigation }: ScreenProps<'DiagnosisTrainingSummary'>) {
  // popToTop drops every screen above the first one of the stack, so the unit list and the
  // training's home screen go too. A plain step back would end in the training again.
  return (
    <TrainingPage>
      <ScrollView contentContainerStyle={cardPage}>
        <Card style={styles.top}>
          <Xiaolan size={220} />
          <View style={styles.words}>
            <Text look="title" center>
              今天的表里辨证完成了
            </Text>
            <Text color="soft" center>
              您已经能从起病急、怕冷与发热并见、脉浮这几条线索认出表证，很了不起！
            </Text>
          </View>
        </Card>
        <Figures
          figures={[
            ['+36', '经验'],
            ['3', '连对'],
            ['4分', '训练时长'],
          ]}
        />
        <NumberedLines
          title="今天掌握"
          lines={['起病急、病程短，先想到表证', '怕冷与发热并见，病位多在表', '只怕热、不怕冷，多是里热']}
        />
      </ScrollView>
      <ActionBar>
        <MainButton title="回到首页" onPress={() => navigation.popToTop()} style={styles.button} />
      </ActionBar>
    </TrainingPage>
  );
}

/**
 * The button stretches over the width of the bar.
 */
const styles = StyleSheet.create({
  top: { alignItems: 'center', gap: scaleSize(24), paddingVertical: scaleSize(44) },
  words: { gap: scaleSize(12) },
  button: { flex: 1 },
});
