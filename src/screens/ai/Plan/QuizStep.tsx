import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner, margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Card } from '@/ui/Card';
import { Text } from '@/ui/Text';
import { StepHead } from './StepHead';

import type { AssessOption, AssessQuestion } from './quiz';

type Props = {
  identity: string;
  question: AssessQuestion;
  /** From 1. */
  position: number;
  count: number;
  chosen?: AssessOption;
  onSelect: (option: AssessOption) => void;
};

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
      {question.options.map((option, place) => {
        const isChosen = option === chosen;
        return (
          <Pressable
            key={place}
            style={({ pressed }) => [styles.option, isChosen && styles.chosen, pressed && styles.pressed]}
            onPress={() => onSelect(option)}
            accessibilityRole="radio"
            aria-checked={isChosen}
          >
            <View style={[styles.badge, isChosen && styles.chosenBadge]}>
              <Text look="small" bold color={isChosen ? 'ink' : 'soft'}>
                {option.label}
              </Text>
            </View>
            <Text style={styles.content}>{option.content}</Text>
          </Pressable>
        );
      })}
    </View>
  </>
);

const styles = StyleSheet.create({
  question: { gap: scaleSize(12) },
  options: { gap: scaleSize(20), marginHorizontal: margin },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(20),
    padding: scaleSize(24),
    borderWidth: 1,
    borderColor: colors.white,
    borderRadius: corner.card,
    backgroundColor: colors.white,
  },
  chosen: { borderColor: colors.amber, backgroundColor: colors.cream },
  pressed: { opacity: 0.7 },
  badge: {
    width: scaleSize(56),
    height: scaleSize(56),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.sand,
  },
  chosenBadge: { backgroundColor: colors.brand },
  content: { flex: 1 },
});
