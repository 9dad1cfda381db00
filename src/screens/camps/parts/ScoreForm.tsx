/*
 * Shows one question with the learner's answer and the fields for score and remark. It keeps no
 * state: the values come from grade, and each edit goes up through onChange.
 */
import { StyleSheet } from 'react-native';

import { scaleSize } from '@/base/scale';
import { Card } from '@/ui/Card';
import { NumberField } from '@/ui/NumberField';
import { Text } from '@/ui/Text';
import { WritingField } from './WritingField';
import { Written } from './Written';

import type { Essay, Grade } from './grading';

type Props = {
  essay: Essay;
  /** Its place in the paper, from 1. */
  number: number;
  grade: Grade;
  /**
   * Gets only the field that was edited, so the owner must merge it into the grade or the other
   * field is lost.
   */
  onChange: (fields: Partial<Grade>) => void;
};

/** A written answer, and what the assistant gives for it. */
export const ScoreForm = ({ essay, number, grade, onChange }: Props) => {
  // A full score of 30 gives 评分（此题30分）; a missing one leaves its place empty, while 0 is still
  // shown. The same text labels the number field.
  const heading = `评分（此题${essay.question_score ?? ''}分）`;
  return (
    <Card style={styles.card}>
      <Text look="heading">
        {number}. {essay.question}
      </Text>
      <Written text={essay.content} least={260} />
      <Text look="heading">{heading}</Text>
      <NumberField value={grade.points} onChange={points => onChange({ points })} label={heading} />
      <WritingField title="批语" value={grade.remark} onChange={remark => onChange({ remark })} />
    </Card>
  );
};

const styles = StyleSheet.create({ card: { gap: scaleSize(24) } });
