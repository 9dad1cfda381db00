import { useState } from 'react';

import { CONST } from '@/base/CONST';
import { campApi } from '@/services/endpoints';
import { closeScreen } from '@/services/navigation';
import { send } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { isScore, type Essay, type Grade } from './grading';
import { toastTime } from './toastTime';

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
  const [isSending, setIsSending] = useState(false);
  const once = useBusy();

  const submit = (graded: Graded[]) =>
    once(async () => {
      setIsSending(true);
      const results = graded.map(({ essay, grade }) => ({ resultId: essay.id, ...grade }));
      const reply = await send(campApi.readExam, { traincampid, answerId: id, results: JSON.stringify(results) });
      setIsSending(false);
      if (!reply) return;
      onDone();
      await toastTime();
      closeScreen(key);
    });

  return { isSending, submit };
}
