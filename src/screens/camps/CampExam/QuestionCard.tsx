/*
 * Draws one question, either as a writing field or as a list of options, and reports what the
 * learner does with it. It keeps no answer itself: each change goes up through onChange as a
 * function and comes back in the question prop. For options that function is tick, which knows the
 * rules of single and several choices.
 */
import { StyleSheet, View } from 'react-native';

import { scaleSize } from '@/base/scale';
import { Card } from '@/ui/Card';
import { OptionRow } from '@/ui/OptionRow';
import { Span, Text } from '@/ui/Text';
import { WritingField } from '../parts/WritingField';
import { isChosen, isEssay, isSingle, tick, type Question } from './paper';

type Props = {
  question: Question;
  /** The same one each time: what is answered in one card draws that card alone. */
  onChange: (id: Question['id'], change: (question: Question) => Question) => void;
};

/** A question and the room for its answer. */
export function QuestionCard({ question, onChange }: Props) {
  const { id, number, title, options, content, error } = question;
  // The functions passed here start from the question they are given and replace only the answer,
  // so a mark in error survives until the next attempt.
  const change = (next: (question: Question) => Question) => onChange(id, next);
  if (isEssay(question)) {
    return (
      <Card style={styles.card}>
        <Text look="heading">
          {number}. {title}
        </Text>
        <WritingField value={content} onChange={text => change(now => ({ ...now, content: text }))} toldByScreen />
      </Card>
    );
  }
  // isSingle drives the label, the radiogroup role and the look of the rows together, so these
  // cannot disagree.
  return (
    <Card style={styles.card}>
      <Text look="heading">
        {number}. {title} <Span whole>{isSingle(question) ? '（单选）' : '（多选）'}</Span>
      </Text>
      <View accessibilityRole={isSingle(question) ? 'radiogroup' : undefined} style={styles.options}>
        {options.map(option => (
          <OptionRow
            key={option.optionId}
            text={option.content}
            isChosen={isChosen(question, option.optionId)}
            several={!isSingle(question)}
            onPress={() => change(now => tick(now, option.optionId))}
            byMarkOnly
          />
        ))}
      </View>
      {error && <Text color="red">请作答</Text>}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: scaleSize(24) },
  options: { gap: scaleSize(16) },
});
