import { useEffect, useRef } from 'react';

import { mallApi } from '@/services/endpoints';
import { isOk, postFetch } from '@/services/request';

import type { ScenarioStep } from './scenario';

/** What the academy keeps of a practice besides its beginning and its end. */
export const SceneEvent = { retry: 1, video: 2, next: 5 } as const;

type Session = { id: number; opening?: Promise<void>; isDone: boolean };

const none = (): Session => ({ id: 0, isDone: false });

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
    open: (ready: () => Promise<ScenarioStep | undefined>) => {
      const mine = session.current;
      if (mine.id || mine.opening) return;
      const begin = async () => {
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
        mine.opening = undefined;
      };
      mine.opening = begin();
    },
    /** Only the first answer counts. It waits for the session's id, also when the learner has gone on by then. */
    complete: async (isCorrect: boolean, branchId: number) => {
      const mine = session.current;
      if (mine.isDone) return;
      mine.isDone = true;
      await mine.opening;
      const fields = { id: mine.id, is_correct: isCorrect ? 1 : 0, branch_id: branchId };
      mine.isDone = !!mine.id && isOk(await postFetch(mallApi.updateSceneExerciseSession, fields));
    },
    report: async (event_type: (typeof SceneEvent)[keyof typeof SceneEvent]) => {
      const mine = session.current;
      await mine.opening;
      if (mine.id) postFetch(mallApi.addSceneExerciseEvent, { session_id: mine.id, event_type });
    },
  };
}
