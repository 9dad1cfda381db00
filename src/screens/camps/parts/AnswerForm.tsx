import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { scaleSize } from '@/base/scale';
import { Card } from '@/ui/Card';
import { Form } from '@/ui/Form';
import { Sender, type Sent } from './Sender';
import { WritingField } from './WritingField';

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
      <WritingField title="你的回复" value={reply} onChange={onReply} />
    </Card>
  </Form>
);

const styles = StyleSheet.create({ card: { gap: scaleSize(24) } });
