/*
 * Puts a learner into a person row, passing `name` on as `nickname` and the time as the row's
 * content, with the plan the message came from below. Without a `plan_name` that second line is
 * left out.
 */
import { StyleSheet } from 'react-native';

import { scaleSize } from '@/base/scale';
import { PersonRow } from '@/shared/people/PersonRow';
import { Text } from '@/ui/Text';

export type Sent = { head?: string; name?: string; add_time?: string; plan_name?: string };

/** Which learner has written something for the assistant, when, and about which week. */
export const Sender = ({ sent: { head, name, add_time, plan_name } }: { sent: Sent }) => (
  <>
    <PersonRow person={{ head, nickname: name }} title="学员">
      <Text look="note">{add_time}</Text>
    </PersonRow>
    {plan_name ? (
      <Text look="small" color="honey" style={styles.plan}>
        来自{plan_name}计划
      </Text>
    ) : null}
  </>
);

const styles = StyleSheet.create({ plan: { marginTop: -scaleSize(8) } });
