/*
 * Shows one question as a card: the question, its answer, then each follow-up with its own answer
 * and the person who gave it. A single note at the bottom says that a reply is awaited when at
 * least one of these turns has none.
 */
import { StyleSheet, View } from 'react-native';

import { scaleSize } from '@/base/scale';
import { isOne, isRecord, rowsOf } from '@/base/text';
import { PersonRow } from '@/shared/people/PersonRow';
import { Card } from '@/ui/Card';
import { Text } from '@/ui/Text';
import { Asked } from '../../parts/Asked';

import type { Id } from '@/services/routeTypes';

/**
 * Whether an answer is shown hangs on is_answer, not on the text: an answer that comes with
 * is_answer 0 stays hidden.
 */
type Turn = { question?: string; is_answer?: Id; answer?: string };

/** Asked once more, with who answered it. */
type FollowUp = Turn & { head?: string; name?: string; reply_time?: string };

export type Question = Turn & { id: Id; follow_list?: FollowUp[] };

/** A question about the week, what followed it up, and the answers. */
export function QuestionCard({ item }: { item: Question }) {
  // Entries that are no records are dropped here, since the lines below read fields from each one.
  const followUps = rowsOf(item.follow_list).filter(isRecord) as FollowUp[];
  // The first question counts as a turn like the others. With is_answer 1 on it and '1' and 0 on
  // two follow-ups, the last one makes the card wait.
  const waits = [item, ...followUps].some(({ is_answer }) => !isOne(is_answer));
  return (
    <Card style={styles.card}>
      <Asked mark="问">
        <Text bold>{item.question}</Text>
      </Asked>
      {isOne(item.is_answer) && (
        <Asked mark="答">
          <Text>{item.answer}</Text>
        </Asked>
      )}
      {followUps.map((next, place) => (
        <View key={place} style={styles.next}>
          <Asked mark="问">
            <Text bold>{next.question}</Text>
          </Asked>
          {isOne(next.is_answer) && (
            <Asked mark="答">
              <PersonRow person={{ head: next.head, nickname: next.name }} size={60} title="助教">
                <Text look="tiny">{next.reply_time}</Text>
              </PersonRow>
              <Text style={styles.answer}>{next.answer}</Text>
            </Asked>
          )}
        </View>
      ))}
      {waits && (
        <Text look="note" color="honey" style={styles.waits}>
          等待老师回复
        </Text>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: scaleSize(20), marginTop: scaleSize(20) },
  next: { gap: scaleSize(20) },
  answer: { marginTop: scaleSize(12) },
  waits: { marginLeft: scaleSize(56) },
});
