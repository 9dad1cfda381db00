import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { same } from '@/base/text';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/Icon';
import { Span, Text } from '@/ui/Text';
import { correctOptions, isRight, type ExamOption, type ExamQuestion } from './answering';

const TITLE_LINES = 5;

type Props = { question: ExamQuestion; onTick: (place: number) => void };

/** A question with its options and, once the answer is confirmed, whether it was right. */
export function QuestionCard({ question, onTick }: Props) {
  const [isWhole, setIsWhole] = useState(false);
  const isSingle = same(question.question_type, 0);
  return (
    <>
      <Card style={styles.card}>
        {/* A press opens the rest of a long one. */}
        <Text look="heading" lines={isWhole ? undefined : TITLE_LINES} onPress={() => setIsWhole(true)}>
          <Span color="red">*</Span>
          {question.title}
        </Text>
        <View accessibilityRole={isSingle ? 'radiogroup' : undefined} style={styles.options}>
          {question.options.map((option, place) => (
            <Option
              key={place}
              option={option}
              isSingle={isSingle}
              isFixed={question.issubmit}
              onPress={() => onTick(place)}
            />
          ))}
        </View>
      </Card>
      {question.issubmit && <Judgement question={question} />}
    </>
  );
}

// Round for one answer, square for several
const ICONS = [
  ['ellipse-outline', 'checkmark-circle'],
  ['square-outline', 'checkbox'],
] as const;

type OptionProps = { option: ExamOption; isSingle: boolean; isFixed: boolean; onPress: () => void };

const Option = ({ option: { checked, content }, isSingle, isFixed, onPress }: OptionProps) => (
  <Pressable
    style={({ pressed }) => [styles.option, checked && styles.checked, pressed && styles.pressed]}
    onPress={onPress}
    disabled={isFixed}
    accessibilityRole={isSingle ? 'radio' : 'checkbox'}
    aria-checked={checked}
  >
    <Icon name={ICONS[isSingle ? 0 : 1][checked ? 1 : 0]} size={40} color={checked ? colors.amber : colors.faint} />
    <Text style={styles.content}>{content}</Text>
  </Pressable>
);

const Judgement = ({ question }: { question: ExamQuestion }) =>
  isRight(question) ? (
    <View style={styles.verdict}>
      <Icon name="checkmark-circle" size={32} color={colors.green} />
      <Text bold color="green">
        答案正确
      </Text>
    </View>
  ) : (
    <View style={styles.judgement}>
      <View style={styles.verdict}>
        <Icon name="close-circle" size={32} color={colors.red} />
        <Text bold color="red">
          答案错误
        </Text>
      </View>
      <Text style={styles.line}>正确答案为：</Text>
      {correctOptions(question).map(({ content }, place) => (
        <Text key={place} bold color="red" style={styles.line}>
          {content}
        </Text>
      ))}
    </View>
  );

const styles = StyleSheet.create({
  card: { gap: scaleSize(28) },
  options: { gap: scaleSize(16) },
  option: {
    flexDirection: 'row',
    gap: scaleSize(16),
    paddingVertical: scaleSize(18),
    paddingHorizontal: scaleSize(20),
    borderWidth: 1,
    borderColor: colors.sand,
    borderRadius: corner.small,
    backgroundColor: colors.sand,
  },
  checked: { borderColor: colors.amber, backgroundColor: colors.cream },
  pressed: { opacity: 0.7 },
  content: { flex: 1 },
  judgement: { gap: scaleSize(8) },
  verdict: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(8), marginHorizontal: scaleSize(60) },
  line: { marginHorizontal: scaleSize(60) },
});
