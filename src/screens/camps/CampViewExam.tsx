/*
 * Shows what became of an exam: a notice or the total score, then a card for each question of a
 * known type. `useRecord` reads the reply and shapes it into a `Sheet`, `Loaded` hands that to the
 * page, and `ResultCard` picks a body by `question_type`. There are two flags named `is_read`: the
 * one of the answer stands for the whole paper and governs the notice, the total and the
 * explanations, while the one of a result governs the points of that written question.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { isOne, isRecord, rowsOf, same } from '@/base/text';
import { campApi } from '@/services/endpoints';
import { closeScreen } from '@/services/navigation';
import { useRecord } from '@/services/useRecord';
import { Card, cardPage } from '@/ui/Card';
import { Icon } from '@/ui/Icon';
import { Loaded } from '@/ui/Loaded';
import { Span, Text } from '@/ui/Text';
import { AssistantRemark, type Grader } from './parts/AssistantRemark';
import { FootButton } from './parts/FootButton';
import { NoticeLine } from './parts/NoticeLine';
import { TotalScore } from './parts/TotalScore';
import { Written } from './parts/Written';

import type { Id, ScreenProps } from '@/services/routeTypes';

type Option = { content?: string; is_correct?: Id; is_select?: Id };

/**
 * Numbers and flags may come as text, '0' as well as 0, so they are compared with `same` and
 * `isOne` and not with `===`.
 */
type Result = {
  question?: string;
  /** One answer (0), several (1), or a text (2). */
  question_type?: Id;
  options?: Option[];
  is_correct?: Id;
  correct_option?: string;
  analysis?: string;
  content?: string;
  points?: Id;
  /**
   * Belongs to this question alone: its points can show while the paper as a whole still waits for
   * its grade.
   */
  is_read?: Id;
  remark?: string;
};

/** `is_read` tells whether it was graded. */
type Answer = Grader & { is_read?: Id; score?: Id };
type Sheet = { answer: Answer; list: Result[] };

/** What became of an exam that was handed in. */
export default function CampViewExam({ route }: ScreenProps<'CampViewExam'>) {
  const { id, planid } = route.params;
  const { view } = useRecord<Partial<Sheet>, Sheet>({
    url: campApi.examresult,
    params: { answerId: id, plan_id: planid },
    // Without an `answer` record there is no sheet, so what is drawn inside `Loaded` can rely on
    // both fields.
    read: ({ answer, list }) => (isRecord(answer) ? { answer, list: rowsOf(list) } : undefined),
  });
  return (
    <View style={styles.screen}>
      <Loaded {...view}>
        {({ answer, list }) => (
          <>
            {same(answer.is_read, 0) && <NoticeLine text="您的答案已提交，请等待老师批阅" />}
            {isOne(answer.is_read) && <TotalScore score={answer.score} />}
            <ScrollView contentContainerStyle={[cardPage, styles.page]} tabIndex={0}>
              {list.map((result, index) =>
                isRecord(result) ? <ResultCard key={index} result={result} number={index + 1} answer={answer} /> : null,
              )}
            </ScrollView>
          </>
        )}
      </Loaded>
      <FootButton title="返回" onPress={() => closeScreen(route.key)} />
    </View>
  );
}

type CardProps = { result: Result; number: number; answer: Answer };

/**
 * A question of an unknown type gets no card but still uses up its number, which comes from its
 * place in the list: if the third is left out, the next is still 4.
 */
function ResultCard({ result, number, answer }: CardProps) {
  // As a key, 1 and '1' are the same text. A missing type becomes 'undefined', for which there is
  // no body.
  const Body = BODIES[String(result.question_type)];
  return Body ? (
    <Card style={styles.card}>
      <Body result={result} number={number} answer={answer} />
    </Card>
  ) : null;
}

/**
 * The verdict has three cases: 1 praises, 0 tells the right option, and a missing `is_correct`
 * says nothing. That is why 0 is asked for by itself and not taken as the opposite of 1.
 */
const ChoiceResult = ({ result, number, answer }: CardProps) => (
  <>
    <Text look="heading">
      {number}. {result.question}
      <Span whole>{same(result.question_type, 0) ? '(单选)' : '(多选)'}</Span>
    </Text>
    <View style={styles.options}>
      {rowsOf(result.options).map((option, index) => (
        <OptionResult key={index} option={option} />
      ))}
    </View>
    {isOne(result.is_correct) && (
      <Text bold color="green">
        回答正确
      </Text>
    )}
    {same(result.is_correct, 0) && <Told title="正确答案:" text={result.correct_option} />}
    <Analysis result={result} answer={answer} />
  </>
);

/**
 * Missing points read as 0分, but they appear only once this question is graded. The remark is
 * handed on whatever the flag says, together with the answer, which also carries the grader.
 */
const EssayResult = ({ result, number, answer }: CardProps) => (
  <>
    <Text look="heading">
      {number}. {result.question}{' '}
      {isOne(result.is_read) && (
        <Span color="honey" bold={false}>
          ({result.points || 0}分)
        </Span>
      )}
    </Text>
    <Written text={result.content} least={280} />
    <Analysis result={result} answer={answer} />
    <AssistantRemark by={answer} remark={result.remark} />
  </>
);

/**
 * Has to stay below both bodies, which are constants and cannot be read before they are set.
 * `ResultCard` may stand above, as it looks in here only while drawing. `undefined` in the type
 * makes it check for an unknown kind.
 */
const BODIES: Record<string, typeof ChoiceResult | undefined> = { 0: ChoiceResult, 1: ChoiceResult, 2: EssayResult };

/** Only what was chosen is judged: a right option that nobody chose looks like any other. */
function OptionResult({ option: { content, is_correct, is_select } }: { option: Option }) {
  const isRight = isOne(is_correct);
  // Leaves before `isRight` is used: with 金 right and chosen, 木 wrong and chosen, 水 right but not
  // chosen, 金 turns green, 木 orange, and 水 stays plain.
  if (!isOne(is_select)) return <Text style={styles.option}>{content}</Text>;
  return (
    <View style={[styles.option, styles.chosen, isRight ? styles.right : styles.wrong]}>
      <Text style={styles.words}>{content}</Text>
      <View accessible accessibilityRole="image" accessibilityLabel={isRight ? '正确' : '错误'}>
        <Icon
          name={isRight ? 'checkmark-circle' : 'close-circle'}
          size={36}
          color={isRight ? colors.green : colors.orange}
        />
      </View>
    </View>
  );
}

const Told = ({ title, text }: { title: string; text?: string }) => (
  <View>
    <Text bold>{title}</Text>
    <Text color="honey">{text}</Text>
  </View>
);

/** The academy explains a question once the whole paper is graded. */
const Analysis = ({ result: { analysis }, answer }: Pick<CardProps, 'result' | 'answer'>) =>
  analysis && isOne(answer.is_read) ? <Told title="答题解析:" text={analysis} /> : null;

/**
 * `chosen` is added to `option` and does not replace it, so chosen and plain options share their
 * padding and their words begin at the same edge.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.ground },
  page: { paddingTop: scaleSize(24) },
  card: { gap: scaleSize(24) },
  options: { gap: scaleSize(8) },
  option: { paddingHorizontal: scaleSize(20), paddingVertical: scaleSize(14) },
  chosen: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(16), borderRadius: corner.small },
  right: { backgroundColor: '#E8F4E6' },
  wrong: { backgroundColor: '#FDEBD7' },
  words: { flex: 1 },
});
