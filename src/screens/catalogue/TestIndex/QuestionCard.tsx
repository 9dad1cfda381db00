/*
 * Draws one question from the state its parent holds. A press goes up as the option's place in the
 * list, and the changed question comes back as a prop. Once issubmit is set, the options are
 * disabled and the verdict appears under the card, worked out from the ticks. Only the folding of
 * a long title is kept here as state.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { same } from '@/base/text';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/Icon';
import { OptionRow } from '@/ui/OptionRow';
import { Span, Text } from '@/ui/Text';
import { correctOptions, isRight, type ExamQuestion } from './answering';

/**
 * Both the number of lines left when folded and the base of the height test that decides whether
 * to fold.
 */
const TITLE_LINES = 5;
/** As high as a heading's. */
const LINE = scaleSize(45);

/**
 * onTick takes the place within question.options, not an optionId.
 */
type Props = { question: ExamQuestion; onTick: (place: number) => void };

/** A question with its options and, once the answer is confirmed, whether it was right. */
export function QuestionCard({ question, onTick }: Props) {
  // 0 and '0' both count as single choice. Every other kind is drawn as multiple choice, though
  // tick changes nothing for kinds other than 0 and 1.
  const isSingle = same(question.question_type, 0);
  return (
    <>
      <Card style={styles.card}>
        <Title text={question.title} />
        <View accessibilityRole={isSingle ? 'radiogroup' : undefined} style={styles.options}>
          {question.options.map((option, place) => (
            <OptionRow
              key={place}
              text={option.content}
              isChosen={!!option.checked}
              several={!isSingle}
              disabled={question.issubmit}
              onPress={() => onTick(place)}
            />
          ))}
        </View>
      </Card>
      {question.issubmit && <Judgement question={question} />}
    </>
  );
}

/** Only a text that has been laid out tells how many lines it takes; a long one is folded then. */
function Title({ text }: { text?: string }) {
  // Once true it stays true. Folding shrinks the text to five lines, so the next layout reports a
  // height below the limit of 5.5 lines; taking that at face value would unfold the title and
  // measure it as long again, without end. The half line leaves room for rounding: five lines stay
  // whole, six are folded.
  const [isLong, setIsLong] = useState(false);
  // Kept apart from isLong, so that the button remains after unfolding and can fold the title
  // again.
  const [isWhole, setIsWhole] = useState(false);
  const isFolded = isLong && !isWhole;
  return (
    <View>
      <Text
        look="heading"
        lines={isFolded ? TITLE_LINES : undefined}
        onLayout={({ nativeEvent }) =>
          setIsLong(long => long || nativeEvent.layout.height > (TITLE_LINES + 0.5) * LINE)
        }
      >
        <Span color="red">*</Span>
        {text}
      </Text>
      {isLong && (
        <Pressable
          style={styles.fold}
          onPress={() => setIsWhole(!isWhole)}
          hitSlop={12}
          accessibilityRole="button"
          aria-expanded={isWhole}
        >
          <Text look="small" color="name">
            {isWhole ? '收起' : '展开'}
          </Text>
        </Pressable>
      )}
    </View>
  );
}

/**
 * Compares the ticks with the right options at each render, so it must be shown only when the
 * ticks are fixed. After a wrong answer all right options are listed by their text, which
 * therefore stands on the screen twice: here and in the options.
 */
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
  fold: { alignSelf: 'flex-start', marginTop: scaleSize(8) },
  options: { gap: scaleSize(16) },
  judgement: { gap: scaleSize(8) },
  verdict: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(8), marginHorizontal: scaleSize(60) },
  line: { marginHorizontal: scaleSize(60) },
});
