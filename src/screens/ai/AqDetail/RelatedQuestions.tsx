/*
 * Shows further questions as the rows of a card. A press hands the row's text to the callback,
 * which the conversation screen answers by asking it like a typed question; nothing is kept here.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';

type Props = { questions: string[]; askRelatedQuestion: (question: string) => void };

/**
 * Positions serve as keys, so the same question may come twice. The line is drawn above each row
 * but the first: three questions have two lines.
 */
export const RelatedQuestions = ({ questions, askRelatedQuestion }: Props) => (
  <Card title="大家也在问" marked>
    {questions.map((question, index) => (
      <View key={index} style={index > 0 && styles.next}>
        <Pressable
          style={({ pressed }) => [styles.row, pressed && styles.pressed]}
          onPress={() => askRelatedQuestion(question)}
          accessibilityRole="button"
        >
          <Text style={styles.text}>{question}</Text>
          <Icon name="chevron-forward" size={32} color={colors.muted} />
        </Pressable>
      </View>
    ))}
  </Card>
);

const styles = StyleSheet.create({
  next: { borderTopWidth: 1, borderColor: colors.line },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingVertical: scaleSize(22) },
  text: { maxWidth: '90%' },
  pressed: { opacity: 0.6 },
});
