import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { alert } from '@/platform/alert';
import { mallApi } from '@/services/endpoints';
import { getFetch, isOk } from '@/services/request';
import { parseScenarioReply, type ScenarioStep } from './scenario';

import type { Id } from '@/services/routeTypes';

/** The unit that is practised where none is named. */
const FIRST_UNIT = 74;

type Reply = { list?: unknown };

/** The scene to practise. The old one stays until the next is there. */
export function useScenario(unit_id: Id | undefined) {
  const [step, setStep] = useState<ScenarioStep>();
  const [isLoading, setLoading] = useState(true);
  const held = useRef<ScenarioStep>(undefined);
  const place = useRef({ step: 1, next: 0 });
  const run = useRef(0);
  const isOpen = useRef(false);
  const underWay = useRef<Promise<void>>(undefined);

  const load = async () => {
    const mine = (run.current += 1);
    setLoading(true);
    const reply = await getFetch<{ msg?: string }, Reply>(mallApi.getScenarioExerciseByUnitId, {
      unit_id: Number(unit_id) ? unit_id : FIRST_UNIT,
      step: place.current.step,
      chapter_id: held.current?.chapterId ?? 0,
    });
    if (mine !== run.current || !isOpen.current) return;
    setLoading(false);
    if (!isOk(reply)) return alert('提示', reply?.data?.msg || '练习题加载失败');
    held.current = parseScenarioReply(reply);
    setStep(held.current);
  };
  const loadScenarioStep = () => (underWay.current = load());

  const open = useEffectEvent(async () => {
    await loadScenarioStep();
    // The academy expects this call; its answer is shown nowhere.
    if (isOpen.current) getFetch(mallApi.service);
  });
  useEffect(() => {
    isOpen.current = true;
    open();
    return () => {
      isOpen.current = false;
    };
  }, []);

  return {
    step,
    isLoading,
    /** The scene as it will stand when all that was asked for has arrived. */
    ready: async () => {
      await underWay.current;
      return held.current;
    },
    reload: loadScenarioStep,
    /** The academy counts anew once it knows the chapter: after the opening step comes the first. */
    loadNext: () => {
      place.current.next += 1;
      place.current.step = place.current.next;
      loadScenarioStep();
    },
  };
}
