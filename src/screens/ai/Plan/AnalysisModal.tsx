/*
 * Shows a dialog that goes through the answered questions, with the choice, the right answer and
 * the explanation for each. It keeps no state: the caller decides when it is visible and supplies
 * the finished texts.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Dialog, DialogCard } from '@/ui/Dialog';
import { MainButton } from '@/ui/MainButton';
import { Span, Text } from '@/ui/Text';

import type { AnalysisItem } from './result';

/**
 * onClose serves the button, and the dialog gets it too. It has to make visible false, since
 * nothing here hides the dialog by itself.
 */
type Props = { visible: boolean; analysisList: AnalysisItem[]; onClose: () => void };

/** What was chosen in each question, and what would have been best. */
export const AnalysisModal = ({ visible, analysisList, onClose }: Props) => (
  <Dialog isShow={visible} onClose={onClose} closesOutside>
    <DialogCard style={styles.card}>
      <Text look="title" center>
        题目解析
      </Text>
      <ScrollView style={styles.list} contentContainerStyle={styles.items}>
        {analysisList.map(item => (
          <Item key={item.index} {...item} />
        ))}
      </ScrollView>
      <MainButton title="我知道了" onPress={onClose} />
    </DialogCard>
  </Dialog>
);

/**
 * The choice is red and bold only where it was wrong. For a right one the spread value is false,
 * which adds no props, so the text keeps its usual look.
 */
const Item = (item: AnalysisItem) => (
  <View style={styles.item}>
    <Text look="note" color="brown">
      第{item.index}题 · {item.dimensionName}
    </Text>
    <Text bold>{item.questionContent}</Text>
    <Text look="small">
      你的选择：
      <Span {...(!item.isCorrect && { color: 'red', bold: true })}>{item.selectedText}</Span>
    </Text>
    <Text look="small">
      正确答案：
      <Span color="green" bold>
        {item.correctText}
      </Span>
    </Text>
    <Text look="small" color="soft">
      解析：{item.explanation}
    </Text>
  </View>
);

/**
 * A scroll view grows by default. Here it may only shrink, so a short list leaves no gap, and a
 * long one scrolls while the button stays in view.
 */
const styles = StyleSheet.create({
  card: { width: scaleSize(670), gap: scaleSize(28), paddingHorizontal: scaleSize(32) },
  list: { flexGrow: 0, flexShrink: 1 },
  items: { gap: scaleSize(20) },
  item: { gap: scaleSize(10), padding: scaleSize(24), borderRadius: corner.small, backgroundColor: colors.ground },
});
