import { CONST } from '@/base/CONST';
import { campApi } from '@/services/endpoints';
import { send } from '@/services/request';
import { isScore, type Essay, type Grade } from './grading';
import { useSubmit } from './useSubmit';

import type { Id } from '@/services/routeTypes';

type Graded = { essay: Essay; grade: Grade };

type Route = { key: string; params: { id: Id; traincampid: Id } };

/** Tells who gave no score, or one that is out of range. */
export function checkScore({ essay, grade }: Graded): boolean {
  const isGiven = isScore(grade.points, essay.question_score);
  if (!isGiven) CONST.WToast('请正确完成评分！');
  return isGiven;
}

/** Sends what was given for questions of a paper. `onDone` tells so; the screen closes by itself then. */
export function useGrading({ key, params: { id, traincampid } }: Route, onDone: () => void) {
  const { busy, submit } = useSubmit(key);
  const grade = (graded: Graded[]) => {
    const results = graded.map(({ essay, grade: given }) => ({ resultId: essay.id, ...given }));
    const fields = { traincampid, answerId: id, results: JSON.stringify(results) };
    return submit(() => send(campApi.readExam, fields), onDone);
  };
  return { isSending: busy, submit: grade };
}
