/*
 * Shows one question with its options as a radio group and passes a tapped option up whole; it
 * keeps no state, so the parent decides what is chosen and which question comes next.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner, margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Card } from '@/ui/Card';
import { OptionRow } from '@/ui/OptionRow';
import { Text } from '@/ui/Text';
import { StepHead } from './StepHead';

import type { AssessOption, AssessQuestion } from './quiz';

type Props = {
  identity: string;
  question: AssessQuestion;
  /** From 1. */
  position: number;
  count: number;
  /**
   * Has to be the very object from question.options, since rows are compared by ===; an equal copy
   * would leave every row unchecked. Undefined while the question has no answer.
   */
  chosen?: AssessOption;
  onSelect: (option: AssessOption) => void;
};

/**
 * Options carry no id of their own, so their place in the list is the key.
 */
export const QuizStep = ({ identity, question, position, count, chosen, onSelect }: Props) => (
  <>
    <StepHead title={`${position} / ${count}`} identity={identity} />
    <Card style={styles.question}>
      <Text look="note" color="brown">
        维度：{question.dimensionName}
      </Text>
      <Text look="heading">{question.content}</Text>
    </Card>
    <View accessibilityRole="radiogroup" style={styles.options}>
      {question.options.map((option, place) => (
        <OptionRow
          key={place}
          text={option.content}
          letter={option.label}
          isChosen={option === chosen}
          onPress={() => onSelect(option)}
          style={styles.option}
        />
      ))}
    </View>
  </>
);

const styles = StyleSheet.create({
  question: { gap: scaleSize(12) },
  options: { gap: scaleSize(20), marginHorizontal: margin },
  option: {
    alignItems: 'center',
    padding: scaleSize(24),
    borderColor: colors.white,
    borderRadius: corner.card,
    backgroundColor: colors.white,
  },
});
