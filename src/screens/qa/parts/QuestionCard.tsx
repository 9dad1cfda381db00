import { StyleSheet } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { PostedCard } from '@/shared/sharing/PostedCard';
import { Text } from '@/ui/Text';

type Props = {
  question?: string;
  /** Who answered. */
  name?: string;
  head?: string;
  /** Left out where it has to be paid for. */
  answer?: string;
  /** A QR code that leads to the question. */
  code?: string;
};

type Sheet = { isShow: boolean; onClose: () => void; closesWhenSaved?: string };

const ANSWER_LINES = 8;

/** A question as the picture that is handed to friends. */
export const QuestionCard = ({ isShow, onClose, closesWhenSaved, ...card }: Props & Sheet) => (
  <PostedCard
    tells={card}
    name={card.name}
    head={card.head}
    code={card.code}
    isShow={isShow}
    onClose={onClose}
    closesWhenSaved={closesWhenSaved}
  >
    <Text style={styles.question}>{card.question}</Text>
    {card.answer ? (
      <Text look="small" color="soft" lines={ANSWER_LINES} style={styles.answer}>
        {card.answer}
      </Text>
    ) : null}
  </PostedCard>
);

const styles = StyleSheet.create({
  question: { lineHeight: scaleSize(44) },
  answer: { padding: scaleSize(24), borderRadius: scaleSize(8), overflow: 'hidden', backgroundColor: colors.line },
});
