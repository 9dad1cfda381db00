import { useEffect, useRef } from 'react';

import { mallApi } from '@/services/endpoints';
import { isOk, postFetch } from '@/services/request';

import type { ScenarioStep } from './scenario';

/** What the academy keeps of a practice besides its beginning and its end. */
export const SceneEvent = { retry: 1, video: 2, next: 5 } as const;

type Session = { id: number; isOpening: boolean; isDone: boolean };

const none = (): Session => ({ id: 0, isOpening: false, isDone: false });

/** One go at a scene, as the academy records it. Nothing of this is shown, nor does the learner wait for it. */
export function useSession() {
  const session = useRef(none());
  const forget = () => {
    session.current = none();
  };
  useEffect(() => forget, []);

  return {
    id: () => session.current.id,
    forget,
    /** `ready` yields the scene that is practised. */
    open: async (ready: () => Promise<ScenarioStep | undefined>) => {
      const mine = session.current;
      if (mine.id || mine.isOpening) return;
      mine.isOpening = true;
      const { scenarioId = 0, chapterId = 0 } = (await ready()) ?? {};
      if (scenarioId && mine === session.current) {
        const reply = await postFetch<{ id?: unknown; session_id?: unknown }>(mallApi.addSceneExerciseSession, {
          scenario_id: scenarioId,
          branch_id: 0,
          entry_source: 1,
          chapter_id: chapterId > 0 ? chapterId : undefined,
        });
        if (isOk(reply)) mine.id = Number(reply.data?.id) || Number(reply.data?.session_id) || 0;
      }
      mine.isOpening = false;
    },
    /** Only the first answer counts. */
    complete: async (isCorrect: boolean, branchId: number) => {
      const mine = session.current;
      if (!mine.id || mine.isDone) return;
      mine.isDone = true;
      const fields = { id: mine.id, is_correct: isCorrect ? 1 : 0, branch_id: branchId };
      mine.isDone = isOk(await postFetch(mallApi.updateSceneExerciseSession, fields));
    },
    report: (event_type: (typeof SceneEvent)[keyof typeof SceneEvent]) => {
      const { id } = session.current;
      if (id) postFetch(mallApi.addSceneExerciseEvent, { session_id: id, event_type });
    },
  };
}
