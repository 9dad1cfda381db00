/*
 * Loads the exams of one week and returns them as a part of the study page: an element to show
 * above, and a function to reload it. The element has a card with the learner's rank, followed by
 * one card per exam or a notice that there is none.
 */
import { StyleSheet, View } from 'react-native';

import { scaleSize } from '@/base/scale';
import { isRecord, rowsOf, wholeNumber } from '@/base/text';
import { campApi } from '@/services/endpoints';
import { useRecord } from '@/services/useRecord';
import { CampNoData } from '@/ui/CampNoData';
import { Card } from '@/ui/Card';
import { Loaded } from '@/ui/Loaded';
import { Span, Text } from '@/ui/Text';
import { Waiting } from '@/ui/Waiting';
import { ExamRow, type CampExamRow } from '../ExamRow';

import type { Section, Study } from './section';

/**
 * The cleaned reply. A `rank` of 0 stands for no place yet.
 */
type Exams = { list: CampExamRow[]; rank: number };

/** 章节考试: the exams of the week, and the learner's place in them. */
export function useExams({ plan, isOpen }: Study): Section {
  const { view, load } = useRecord<{ list?: CampExamRow[]; rank?: unknown }, Exams>({
    url: campApi.examList,
    params: { plan_id: plan.id },
    // `rank` arrives as unknown and is made a number here, so that the `rank > 0` below compares
    // numbers.
    read: ({ list, rank }) => ({ list: rowsOf(list).filter(isRecord), rank: wholeNumber(rank) }),
    paused: !isOpen,
  });
  // A rank of 3 prints 名次：3, while 0 gives 您还没有参与考试. The rank card is shown in a week without
  // exams too.
  const above = (
    <Loaded {...view} waiting={<Waiting style={styles.waiting} />}>
      {({ list, rank }) => (
        <View style={styles.cards}>
          <Card title="本周学习考试排名">
            {rank > 0 ? (
              <Text>
                名次：<Span style={styles.rank}>{rank}</Span>
              </Text>
            ) : (
              <Text color="muted">您还没有参与考试</Text>
            )}
          </Card>
          {list.length === 0 && <CampNoData emptymsg="本周没有考试，请静心复习。" nodatastyle={styles.empty} />}
          {list.map(exam => (
            <Card key={exam.id}>
              <ExamRow exam={exam} planId={plan.id} />
            </Card>
          ))}
        </View>
      )}
    </Loaded>
  );
  // There is no `list` here: all exams are part of `above`.
  return { above, reload: load };
}

const styles = StyleSheet.create({
  waiting: { paddingVertical: scaleSize(120) },
  cards: { gap: scaleSize(20), paddingTop: scaleSize(20) },
  rank: { fontSize: scaleSize(60), lineHeight: scaleSize(76), fontWeight: 'bold' },
  empty: { marginTop: scaleSize(60) },
});
