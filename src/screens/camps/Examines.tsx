/*
 * Loads the answers of one exam paper and has them graded one question at a time. Grades stay in
 * memory by question id while the grader moves back and forth, and they are sent together after
 * the last question. Once they are sent, an event with the paper's id tells the list of papers,
 * which removes it from those waiting.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { isRecord, rowsOf } from '@/base/text';
import { campApi } from '@/services/endpoints';
import { emit } from '@/services/events';
import { useRecord } from '@/services/useRecord';
import { CampNoData } from '@/ui/CampNoData';
import { Form } from '@/ui/Form';
import { Loaded } from '@/ui/Loaded';
import { MainButton } from '@/ui/MainButton';
import { useRest } from '@/ui/useRest';
import { ScoreForm } from './parts/ScoreForm';
import { checkScore, useGrading } from './parts/useGrading';

import type { ScreenProps } from '@/services/routeTypes';
import type { Essay, Grade } from './parts/grading';

type Route = ScreenProps<'Examines'>['route'];

/** Grading what somebody wrote in an exam, one question after the other. */
export default function Examines({ route }: ScreenProps<'Examines'>) {
  const { id, traincampid } = route.params;
  const { view } = useRecord({
    url: campApi.examresult,
    params: { answerId: id, traincampid },
    // Entries that are no records are dropped here, since the grading reads `essay.id` from each
    // one.
    read: ({ list }: { list?: Essay[] }) => rowsOf(list).filter(isRecord) as Essay[],
  });
  return (
    <View style={styles.screen}>
      <Loaded {...view}>
        {essays => (essays.length > 0 ? <Grading essays={essays} route={route} /> : <CampNoData />)}
      </Loaded>
    </View>
  );
}

/**
 * Shared by all questions without a grade yet. `change` copies it into a new object, so it stays
 * blank.
 */
const BLANK: Grade = { points: '', remark: '' };

function Grading({ essays, route }: { essays: Essay[]; route: Route }) {
  // Keyed by question id, not by place, so the ids within a paper must differ.
  const [grades, setGrades] = useState<Record<string, Grade>>({});
  const [currentIndex, setCurrentIndex] = useState(0);
  const { isSending, submit } = useGrading(route, () => {
    CONST.WToast('考试批阅完成！');
    emit('changeCkExamDom', route.params.id);
  });
  // Worked out anew on each render in the order of the questions, so the list that is sent also
  // holds the current one.
  const graded = essays.map(essay => ({ essay, grade: grades[essay.id] ?? BLANK }));
  const current = graded[currentIndex];
  const isLast = currentIndex === essays.length - 1;

  const change = (fields: Partial<Grade>) =>
    setGrades(all => ({ ...all, [current.essay.id]: { ...current.grade, ...fields } }));
  // Checks the current question only. That is enough for the whole paper, because this is the one
  // way forward: whoever goes back and changes a grade passes the check again before reaching the
  // last question.
  const next = () => {
    if (!checkScore(current)) return;
    if (isLast) submit(graded);
    else setCurrentIndex(currentIndex + 1);
  };

  // A new key mounts the form afresh for each question. `useRest` is called out here, in the
  // component that stays, so whatever it remembers outlives that. The grades do too, as they are
  // held above the form.
  return (
    <Form
      // Each question begins at its top.
      key={currentIndex}
      action={isLast ? '完成' : '下一题'}
      busy={isSending}
      resting={useRest(currentIndex)}
      onSubmit={next}
      beside={
        currentIndex > 0 && (
          <MainButton
            title="上一题"
            look="plain"
            onPress={() => setCurrentIndex(currentIndex - 1)}
            style={styles.back}
          />
        )
      }
    >
      <ScoreForm essay={current.essay} number={currentIndex + 1} grade={current.grade} onChange={change} />
    </Form>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.ground },
  back: { flex: 1 },
});
