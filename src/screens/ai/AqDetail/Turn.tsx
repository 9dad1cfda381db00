/*
 * Draws one turn of the conversation: the question, the blocks of HTML that have arrived, and a
 * foot that tells the state. The conversation replaces a turn's object whenever a block is added
 * or its state changes, and that is what brings new content here. Holding and pressing the answer
 * are passed up, because the page that must stop or go on scrolling belongs to the parent.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { growingColumn } from '@/platform/growingColumn';
import { useScreenSize } from '@/platform/screen';
import { Card } from '@/ui/Card';
import { HtmlText } from '@/ui/HtmlText';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';
import { AnswerFoot, AskedQuestion } from '../parts/AnswerCard';

import type { AiTurn } from './useConversation';

type Props = {
  turn: AiTurn;
  onHold: () => void;
  onPress: () => void;
};

/** One question with its answer. */
export const Turn = memo(({ turn, onHold, onPress }: Props) => {
  // Margin and padding are taken off on both sides: a width of 400 with a margin of 12 and a
  // padding of 14 leaves 348 for the text.
  const { width } = useScreenSize();
  return (
    <Card>
      <AskedQuestion text={turn.title} />
      <Pressable style={growingColumn} onLongPress={onHold} onPress={onPress} accessible={false} focusable={false}>
        {turn.markdownText.map((html, index) => (
          <HtmlText key={index} html={html} width={width - 2 * (margin + PADDING)} />
        ))}
      </Pressable>
      <Foot turn={turn} />
    </Card>
  );
});

/** How far the answer is. */
function Foot({ turn }: { turn: AiTurn }) {
  if (turn.isend) return <AnswerFoot />;
  // A failed turn keeps the blocks that came before the failure, so this note may stand below half
  // an answer.
  if (turn.hasFailed) {
    return (
      <Text look="note" style={styles.state}>
        请求失败，请重试
      </Text>
    );
  }
  // Neither ended nor failed means still being written. The words go with the first block, the
  // spinner stays until the end.
  return (
    <View style={[styles.state, styles.writing]}>
      <Spinner />
      {turn.markdownText.length === 0 && <Text color="muted">正在思考中...</Text>}
    </View>
  );
}

/** The card's own. */
const PADDING = scaleSize(28);

const styles = StyleSheet.create({
  state: { marginTop: scaleSize(16) },
  writing: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(16) },
});
