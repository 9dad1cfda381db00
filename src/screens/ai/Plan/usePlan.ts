/*
 * Holds the state of the assessment and the handlers that move it from step to step. Confirming an
 * identity saves it and loads the quiz; the last answer leads to the profile form, or straight to
 * the result if a profile is known. Showing the result also sends the record and fetches the
 * advisor's code. Handlers that wait take a turn from `useTurns` and check it before they go on,
 * so a late reply or timer cannot move somebody who has since done something else.
 */
import { useEffect, useRef, useState } from 'react';

import { alert } from '@/platform/alert';
import { textOf } from '@/base/text';
import { getItem } from '@/platform/storage';
import { assessApi } from '@/services/endpoints';
import { getFetch, mustSignIn, postFetch } from '@/services/request';
import { NO_PROFILE, profileFields, readProfile, type Profile } from './profile';
import { readCourses, readQuestions, type AssessOption, type AssessQuestion, type Courses } from './quiz';
import { resultOf, type AssessResult } from './result';

import type { IdentityRecord } from './identities';

/** Long enough to see what was chosen. */
const ADVANCE_TIME = 120;

const tell = (message: string) => alert('提示', message);

/**
 * What stays fixed from the start of one quiz to the next; it is replaced as a whole, so questions
 * and courses belong to the same identity.
 */
type Run = {
  identityType: number;
  selectedIdentityTitle: string;
  questions: AssessQuestion[];
  courses: Courses;
  hasProfile: boolean;
};

const NO_RUN: Run = { identityType: 0, selectedIdentityTitle: '', questions: [], courses: {}, hasProfile: false };

/** The way through the assessment: who somebody is, the quiz, their profile, the result. */
export function usePlan() {
  const [step, setStep] = useState<'identity' | 'quiz' | 'profile' | 'result'>('identity');
  const [highlighted, setHighlighted] = useState<IdentityRecord>();
  const [run, setRun] = useState(NO_RUN);
  const [currentIndex, setCurrentIndex] = useState(0);
  const [answers, setAnswers] = useState<AssessOption[]>([]);
  const [profile, setProfile] = useState(NO_PROFILE);
  const [result, setResult] = useState<AssessResult>();
  const advisor = useAdvisor();
  const begin = useTurns();

  // Choosing another identity outdates a confirmation still under way, so its quiz does not open
  // over the new choice.
  const selectIdentity = (identity: IdentityRecord | undefined) => {
    begin();
    setHighlighted(identity);
  };

  /** Yields once the academy knows; the quiz then comes by itself. */
  const confirmIdentity = async (identity: IdentityRecord): Promise<void> => {
    const isCurrent = begin();
    // Read before the request, so that `mustSignIn` gets the session the request began with, even
    // if the stored token changes meanwhile.
    const session = await getItem('userToken');
    const reply = await postFetch(assessApi.saveCustomerIdentity, { identity_type: identity.identityType });
    if (!isCurrent() || (await mustSignIn(reply, session))) return;
    // Any other refusal stops nobody. What has no code is no answer of the academy's.
    if (reply?.code === undefined) tell('保存身份失败，请重试');
    else startQuiz(identity, reply.data);
  };

  const startQuiz = async ({ identityType, title }: IdentityRecord, known: unknown) => {
    // Takes a turn of its own, which ends that of `confirmIdentity`; `back` or another choice can
    // still stop the loading.
    const isCurrent = begin();
    const fields = { identity_type: identityType };
    const session = await getItem('userToken');
    // Both requests run side by side, but only the quiz is indispensable: without a reply for the
    // courses, `readCourses` gets undefined and the quiz still starts.
    const [quiz, courses] = await Promise.all([
      getFetch(assessApi.getQuizQuestions, fields),
      getFetch(assessApi.getDimensionCourses, fields),
    ]);
    if (!isCurrent() || (await mustSignIn(quiz, session))) return;
    // Every check comes before the first state change, so a failed start leaves the step and any
    // earlier run as they were.
    if (!Array.isArray(quiz?.data)) return tell('题目加载失败，请重试');
    const questions = readQuestions(quiz.data);
    if (questions.length === 0) return tell('暂未配置测评题目');
    const { profile, hasProfile } = readProfile(known);
    setRun({ identityType, selectedIdentityTitle: title, questions, courses: readCourses(courses?.data), hasProfile });
    // Replaces whatever was typed in an earlier run with what the academy knows about this
    // identity.
    setProfile(profile);
    setAnswers([]);
    setCurrentIndex(0);
    setStep('quiz');
  };

  // Takes the answers as an argument because the `answers` state of the calling render may lack
  // the option just chosen.
  const showResult = (answers: AssessOption[]) => {
    const next = resultOf(run.questions, answers, run.courses);
    setResult(next);
    setStep('result');
    saveRecord(run.identityType, next, profile);
    advisor.load();
  };

  const handleSelectOption = (option: AssessOption) => {
    // A second tap within the delay outdates the first timer, so two quick taps advance by one
    // question, with the later option kept.
    const isCurrent = begin();
    // Puts the option in its place and keeps later answers: after going back to index 1 of [a, b,
    // c], choosing d gives [a, d, c].
    const next = [...answers.slice(0, currentIndex), option, ...answers.slice(currentIndex + 1)];
    setAnswers(next);
    setTimeout(() => {
      if (!isCurrent()) return;
      // With five questions, indexes 0 to 3 move on by one, and index 4 leads to the profile or
      // the result.
      if (currentIndex < run.questions.length - 1) setCurrentIndex(currentIndex + 1);
      else if (run.hasProfile) showResult(next);
      else setStep('profile');
    }, ADVANCE_TIME);
  };

  const handleSubmitProfileAndResult = async (): Promise<void> => {
    // Both checks come before `begin()` and the request, so an incomplete form sends nothing.
    if (!profile.gender) return tell('请选择性别');
    if (!profile.ageRange) return tell('请选择年龄段');
    const isCurrent = begin();
    const fields = { identity_type: run.identityType, ...profileFields(profile) };
    await postFetch(assessApi.saveCustomerIdentity, fields);
    // The result does not depend on it.
    if (isCurrent()) showResult(answers);
  };

  // Taking a turn also stops an advance still waiting in its timer. From the profile the quiz
  // reopens at its last question, as `currentIndex` was not changed; from the first question or
  // the result the way leads to the identities.
  const back = () => {
    begin();
    if (step === 'profile') setStep('quiz');
    else if (step === 'quiz' && currentIndex > 0) setCurrentIndex(currentIndex - 1);
    else setStep('identity');
  };

  // Answers and run stay until the next quiz has loaded, when `startQuiz` replaces them.
  const retake = () => {
    selectIdentity(undefined);
    setStep('identity');
  };

  return {
    step,
    highlighted,
    run,
    currentIndex,
    answers,
    profile,
    result,
    advisorCode: advisor.code,
    selectIdentity,
    confirmIdentity,
    handleSelectOption,
    // Merges into the latest profile, so two changes made before the next render are both kept.
    changeProfile: (fields: Partial<Profile>) => setProfile(now => ({ ...now, ...fields })),
    handleSubmitProfileAndResult,
    back,
    retake,
  };
}

/** Nobody waits for it, and nobody hears of a refusal. */
function saveRecord(identityType: number, { resultList, totalScore }: AssessResult, profile: Profile): void {
  // The scores become separate fields named by id: a score of 20 in dimension 2 is sent as
  // `score_dimension2: 20`.
  postFetch(assessApi.saveTQuizRecord, {
    identity_type: identityType,
    ...Object.fromEntries(resultList.map(({ id, score }) => [`score_dimension${id}`, score])),
    total_score: totalScore,
    gender: profile.gender,
    age_range: profile.ageRange,
    province: profile.province,
    city: profile.city,
  });
}

/** The QR code of the learning advisor, once it has come. */
function useAdvisor() {
  const [code, setCode] = useState('');
  const load = async () => {
    const reply = await getFetch<{ service_ewm?: unknown }>(assessApi.getServiceEwm);
    // A reply without a usable code leaves the one already there.
    setCode(now => textOf(reply?.data?.service_ewm) || now);
  };
  return { code, load };
}

/**
 * What a person did last counts: each `begin()` outdates what was begun before and is still under way, and so
 * does leaving the screen.
 */
function useTurns(): () => () => boolean {
  // A ref, so that counting causes no render and callbacks from older renders read the same
  // current number.
  const turn = useRef(0);
  useEffect(
    () => () => {
      // Leaving raises the count, so each check handed out earlier yields false from then on.
      turn.current += 1;
    },
    [],
  );
  return () => {
    // If the count is 4, this turn is number 5; the next `begin()` makes it 6, and the check of
    // turn 5 fails.
    const mine = (turn.current += 1);
    return () => mine === turn.current;
  };
}
