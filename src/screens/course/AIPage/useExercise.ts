import { useEffect, useRef, useState } from 'react';

import { alert } from '@/platform/alert';
import { useBusy } from '@/services/useBusy';
import { isCorrect, type FollowupOption, type ScenarioOption } from './scenario';
import { pickPraise, pickRestReply } from './sayings';
import { submitFeedback } from './submitFeedback';
import { useScenario } from './useScenario';
import { SceneEvent, useSession } from './useSession';

import type { Id } from '@/services/routeTypes';

/** The adviser thinks before each answer. */
const THINKING = 1500;

const STAGES = ['greeting', 'rest', 'scenario', 'followup', 'result'] as const;
type Stage = (typeof STAGES)[number];

export const Greeting = { practise: 1, rest: 2 } as const;

type Talk = {
  /** How far it has come. What was said before stays above. */
  stage: Stage;
  isThinking: boolean;
  greeting?: number;
  restReply: string;
  hasRested: boolean;
  option?: ScenarioOption;
  thought?: FollowupOption;
  praise: string;
  showsVideo: boolean;
  /** What the learner writes to the academy about the scene. */
  remark: string;
  isRemarking: boolean;
};

const beginning: Talk = {
  stage: 'greeting',
  isThinking: false,
  restReply: '',
  hasRested: false,
  praise: '',
  showsVideo: false,
  remark: '',
  isRemarking: false,
};

/** The talk about one scene after the other: what was said, and what each press does. */
export function useExercise(unit_id: Id | undefined) {
  const scenario = useScenario(unit_id);
  const session = useSession();
  const [talk, setTalk] = useState(beginning);
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(pause.current), []);
  const [isSending, setSending] = useState(false);
  const once = useBusy(setSending);
  const { step, isLoading } = scenario;
  const isStranded = !step && !isLoading;
  /** What is ticked. When no scene came, whoever wants to practise asks for one by the same press. */
  const ticked =
    isStranded && talk.stage === 'scenario'
      ? { greeting: talk.hasRested ? Greeting.rest : undefined, hasRested: false }
      : { greeting: talk.greeting, hasRested: talk.hasRested };
  const change = (fields: Partial<Talk>) => setTalk(now => ({ ...now, ...fields }));

  /** Whatever was about to be said gives way to this. */
  const think = (fields: Partial<Talk>, then?: () => void) => {
    clearTimeout(pause.current);
    change({ ...fields, isThinking: true });
    pause.current = setTimeout(() => {
      change({ isThinking: false });
      then?.();
    }, THINKING);
  };
  const resetConversation = () => {
    clearTimeout(pause.current);
    session.forget();
    setTalk(beginning);
  };

  const startScenario = (fields: Partial<Talk>) => {
    if (isStranded) scenario.reload();
    // Who is faster than the first scene practises without a record.
    if (step || isStranded) session.open(scenario.ready);
    think({ ...fields, stage: 'scenario' });
  };

  const chooseGreeting = (greeting: number) => {
    if (greeting === ticked.greeting) return;
    resetConversation();
    if (greeting === Greeting.practise) startScenario({ greeting });
    else think({ greeting, stage: 'rest', restReply: pickRestReply() });
  };
  const startAfterRest = () => startScenario({ hasRested: true, option: undefined, thought: undefined });
  const chooseScenarioOption = (option: ScenarioOption) => {
    if (option.id !== talk.option?.id) think({ stage: 'followup', option, thought: undefined });
  };
  const chooseFollowupOption = (thought: FollowupOption) => {
    const { option } = talk;
    if (!step || !option || thought.id === talk.thought?.id) return;
    think({ stage: 'result', thought, praise: pickPraise() }, () =>
      session.complete(isCorrect(step, option), option.branchId),
    );
  };

  const retryExercise = () => {
    session.report(SceneEvent.retry);
    resetConversation();
    scenario.reload();
  };
  const nextExercise = () => {
    session.report(SceneEvent.next);
    resetConversation();
    scenario.loadNext();
  };
  const rewatchVideo = () => {
    if (!step?.courseVideoUrl) return alert('提示', '暂无课程视频');
    change({ showsVideo: true });
    session.report(SceneEvent.video);
  };

  const sendRemark = () =>
    once(async () => {
      if (await submitFeedback(talk.remark, step, session.id())) change({ isRemarking: false, remark: '' });
    });

  // A scene that is still on its way keeps the adviser thinking.
  const isThinking = talk.isThinking || (talk.stage === 'scenario' && isLoading);
  const place = (stage: Stage) => STAGES.indexOf(stage);
  return {
    step,
    talk: { ...talk, ...ticked },
    isThinking,
    /** Whether the talk has come to this, and the adviser has said it. */
    hasSaid: (stage: Stage) => place(talk.stage) > place(stage) || (talk.stage === stage && !isThinking),
    change,
    chooseGreeting,
    startAfterRest,
    chooseScenarioOption,
    chooseFollowupOption,
    retryExercise,
    nextExercise,
    rewatchVideo,
    sendRemark,
    isSending,
  };
}
