import { useAppEvent } from '@/services/events';
import { push } from '@/services/navigation';

import type { Id } from '@/services/routeTypes';
import type { usePagedList } from '@/services/usePagedList';

/** A chapter's self-test, with what the learner has done in it. Lists differ in the counts that they have. */
export type ExamChapter = {
  id: Id;
  name: string;
  is_locked?: Id;
  has_question?: Id;
  /** The learner's newest answer sheet; 0 where there is none. */
  answerId?: Id;
  join_num?: Id;
  self_num?: Id;
  num?: Id;
  avg_score?: Id;
};

const oneMore = (count: Id = 0) => Number(count) + 1;

/** Keeps the tests on screen up to date with those that are finished meanwhile. */
export function useExamResults({ patch }: Pick<ReturnType<typeof usePagedList<ExamChapter>>, 'patch'>) {
  useAppEvent('changeExamData', ({ typeId, answerId }) => {
    if (!(Number(typeId) > 0)) return;
    patch(typeId, ({ join_num, self_num }) => ({ join_num: oneMore(join_num), self_num: oneMore(self_num), answerId }));
  });
}

export const POSTER_TITLE = '中医学习成绩单';

export const openPoster = (typeId: Id, answerId: Id) => push('TestPoster', { typeId, answerId, name: POSTER_TITLE });
