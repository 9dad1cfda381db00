import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Card } from '@/ui/Card';
import { Form } from '@/ui/Form';
import { Text } from '@/ui/Text';
import { TextArea } from '@/ui/TextArea';
import { Sender, type Sent } from './Sender';

type Props = {
  sent: Sent;
  /** What the learner has written. */
  letter: ReactNode;
  /** What else the assistant decides, before the words. */
  children?: ReactNode;
  reply: string;
  onReply: (reply: string) => void;
  busy: boolean;
  onSubmit: () => void;
};

/** What a learner has written, and the assistant's answer to it. */
export const AnswerForm = ({ sent, letter, children, reply, onReply, busy, onSubmit }: Props) => (
  <Form action="提交" busy={busy} onSubmit={onSubmit}>
    <Card style={styles.card}>
      <Sender sent={sent} />
      {letter}
    </Card>
    <Card style={styles.card}>
      {children}
      <Text look="heading">你的回复</Text>
      <TextArea
        value={reply}
        onChangeText={onReply}
        placeholder="请填写..."
        accessibilityLabel="你的回复"
        style={styles.reply}
      />
    </Card>
  </Form>
);

const styles = StyleSheet.create({
  card: { gap: scaleSize(24) },
  reply: { padding: scaleSize(24), borderRadius: corner.small, backgroundColor: colors.ground },
});
