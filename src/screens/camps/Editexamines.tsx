/*
 * Lets a single, already graded question be graded anew. The question is not in the route but is
 * taken from storage under 'examinesinfo', and the form appears once it has been read. The old
 * points and remark fill the fields, and submitting sends just this question. On success an event
 * carries its id with the new grade to whoever listens.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { isRecord, textOf, wholeNumber } from '@/base/text';
import { emit } from '@/services/events';
import { takeStored } from '@/services/openStored';
import { Form } from '@/ui/Form';
import { ScoreForm } from './parts/ScoreForm';
import { checkScore, useGrading } from './parts/useGrading';

import type { Id, ScreenProps } from '@/services/routeTypes';
import type { Essay, Grade } from './parts/grading';

/** The question that the paper hands over, with its place there from 0. */
type Handed = Essay & { num?: Id; points?: Id; remark?: string };

async function readHanded(): Promise<Handed> {
  // A failed read, text that is not JSON and a value that is no record all end in the same nearly
  // empty question. The promise therefore does not reject, which matters because the caller has no
  // catch.
  try {
    const stored: unknown = JSON.parse((await takeStored('examinesinfo')) ?? '');
    if (isRecord(stored)) return stored as Handed;
  } catch (error) {
    console.log('The question could not be read', error);
  }
  return { id: '' };
}

/** Grading one question of a paper again. */
export default function Editexamines({ route }: ScreenProps<'Editexamines'>) {
  const [info, setInfo] = useState<Handed>();
  // Runs once per mount. Correction is not mounted before `info` is there, because it takes its
  // first grade from it and would not notice a later one.
  useEffect(() => void readHanded().then(setInfo), []);
  return <View style={styles.screen}>{info && <Correction info={info} route={route} />}</View>;
}

type Props = { info: Handed; route: ScreenProps<'Editexamines'>['route'] };

function Correction({ info, route }: Props) {
  const [grade, setGrade] = useState<Grade>({ points: textOf(info.points), remark: textOf(info.remark) });
  const { isSending, submit } = useGrading(route, () => {
    CONST.WToast('订正成功！');
    emit('vwexaminfo', { id: info.id, ...grade });
  });
  // `submit` takes a list, as for a whole paper, so the one question is wrapped in an array. It
  // runs only if `checkScore` accepts the grade. The place counts from 0, so a `num` of 2 is shown
  // as question 3.
  const graded = { essay: info, grade };
  return (
    <Form action="订正" busy={isSending} onSubmit={() => checkScore(graded) && submit([graded])}>
      <ScoreForm
        essay={info}
        number={wholeNumber(info.num) + 1}
        grade={grade}
        onChange={fields => setGrade(now => ({ ...now, ...fields }))}
      />
    </Form>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: CONST.statusheight, backgroundColor: colors.ground },
});
