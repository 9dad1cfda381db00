/*
 * Shows a graded paper with its total and one card for each question, and opens the form that
 * corrects a question. The way back is an event: the form's grade arrives as 'vwexaminfo', is laid
 * over the matching essay, is announced to other screens and is followed by a new reading of the
 * paper. The cards keep no state, so what they show follows from the record alone.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { isRecord, rowsOf, same } from '@/base/text';
import { campApi } from '@/services/endpoints';
import { emit, useAppEvent } from '@/services/events';
import { push } from '@/services/navigation';
import { openStored } from '@/services/openStored';
import { useBusy } from '@/services/useBusy';
import { useRecord } from '@/services/useRecord';
import { Card, cardPage } from '@/ui/Card';
import { Loaded } from '@/ui/Loaded';
import { SmallButton } from '@/ui/SmallButton';
import { Span, Text } from '@/ui/Text';
import { AssistantRemark, type Grader } from './parts/AssistantRemark';
import { TotalScore } from './parts/TotalScore';
import { Written } from './parts/Written';

import type { Id, ScreenProps } from '@/services/routeTypes';
import type { Essay } from './parts/grading';

/**
 * All three may be missing; the card then shows 0 points and leaves out the explanation and the
 * remark.
 */
type GradedEssay = Essay & { points?: Id; analysis?: string; remark?: string };
type Sheet = { answer: Grader & { score?: Id }; list: GradedEssay[] };

/** A graded paper, each question of which can be graded again. */
export default function ViewExamines({ route, navigation }: ScreenProps<'ViewExamines'>) {
  const { id, traincampid } = route.params;
  const { view, load, change } = useRecord<Partial<Sheet>, Sheet>({
    url: campApi.examresult,
    params: { answerId: id, traincampid },
    // Without an answer record there is no sheet. Rows that are no records are dropped, because
    // the cards read fields from each one.
    read: ({ answer, list }) =>
      isRecord(answer) ? { answer, list: rowsOf(list).filter(isRecord) as GradedEssay[] } : undefined,
  });
  const once = useBusy();
  // Here corrected is the id of a question, while the id sent on with 'changeCkExamDom' is that of
  // the paper. The change comes before load, so the new grade is seen at once and stays even when
  // the paper can not be read again; the total changes only with a new reading.
  useAppEvent('vwexaminfo', ({ id: corrected, ...grade }) => {
    change(({ list }) => ({ list: list.map(essay => (same(essay.id, corrected) ? { ...essay, ...grade } : essay)) }));
    emit('changeCkExamDom', id);
    load();
  });

  // Takes the index from 0, whereas the card beside it shows the number from 1: the second
  // question has num 1 and heading 2.
  const correct = (essay: GradedEssay, num: number) =>
    once(async () => {
      // A second question must not take the place of the one whose form is opening.
      if (!navigation.isFocused()) return;
      // The essay itself goes through the store, as text, with its place added; the route carries
      // only the ids of paper and class. The form is pushed from the callback.
      await openStored('examinesinfo', JSON.stringify({ ...essay, num }), () =>
        push('Editexamines', { id, traincampid }),
      );
    });

  return (
    <View style={styles.screen}>
      <Loaded {...view}>
        {({ answer, list }) => (
          <>
            <TotalScore score={answer.score} />
            <ScrollView contentContainerStyle={[cardPage, styles.page]}>
              {list.map((essay, index) => (
                <EssayCard
                  key={essay.id}
                  essay={essay}
                  number={index + 1}
                  by={answer}
                  onCorrect={() => correct(essay, index)}
                />
              ))}
            </ScrollView>
          </>
        )}
      </Loaded>
    </View>
  );
}

type CardProps = { essay: GradedEssay; number: number; by: Grader; onCorrect: () => void };

/**
 * Missing or empty points are shown as 0. The explanation has its heading only when there is text
 * for it, while AssistantRemark decides by itself whether to appear.
 */
const EssayCard = ({ essay, number, by, onCorrect }: CardProps) => (
  <Card style={styles.card}>
    <Text look="heading">
      {number}. {essay.question}
      <Span color="honey" bold={false}>
        {essay.points || 0}分
      </Span>
    </Text>
    <Written text={essay.content} />
    {essay.analysis ? (
      <>
        <Text bold>答题解析</Text>
        <Written text={essay.analysis} />
      </>
    ) : null}
    <AssistantRemark by={by} remark={essay.remark} />
    <View style={styles.correct}>
      <SmallButton icon="create-outline" title="订正" onPress={onCorrect} />
    </View>
  </Card>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.ground },
  page: { paddingTop: scaleSize(24) },
  card: { gap: scaleSize(24) },
  correct: { alignSelf: 'flex-end' },
});
