import { toVideoHost } from '@/base/mediaUrl';
import { isOne, plainFields, plainRows, same } from '@/base/text';

/** What the learner may think of an answer, and what the adviser says to that. */
export type FollowupOption = { id: number; text: string; feedback: string };

/** An answer to the question of a scene, with the question that follows it. */
export type ScenarioOption = {
  id: number;
  branchId: number;
  key: string;
  text: string;
  question: string;
  thoughts: FollowupOption[];
};

/** A sentence in which the name of the lesson stands out. */
export type StudyHint = { prefix: string; highlight?: string; suffix?: string };

/** One scene to practise, as the academy hands it out. Nothing is known of an unknown one. */
export type ScenarioStep = {
  scenarioId: number;
  chapterId: number;
  courseId: number;
  studyHint: StudyHint;
  title: string;
  question: string;
  options: ScenarioOption[];
  correctOptL1: string;
  correctReason: string;
  courseVideoUrl: string;
};

const isFilled = (value: unknown) => !!value && !same(value, 0);

/** The record of the scene lies beside `data`. What it leaves out may stand around it. */
export function parseScenarioReply(reply: { list?: unknown }): ScenarioStep {
  const [record] = Array.isArray(reply.list) ? reply.list : [];
  const own = plainFields(record);
  const around = record ? plainFields(reply) : {};
  const value = (name: string) => [own[name], around[name]].find(isFilled);
  const text = (name: string) => String(value(name) ?? '');
  const number = (name: string) => Number(value(name)) || 0;
  return {
    scenarioId: Number(own.id) || number('scenario_id'),
    chapterId: number('chapter_id'),
    courseId: number('course_id'),
    studyHint: record
      ? buildStudyHint(text('course_name'), text('chapter_name'), value('isstudy') ?? 0)
      : { prefix: '' },
    title: String(own.scenario_title ?? ''),
    question: record ? String(own.l1_question || '面对这个情况，您会怎么想、怎么做？') : '',
    options: readOptions(record?.branches),
    correctOptL1: String(own.correct_opt_l1 || 'B'),
    correctReason: String(own.correct_reason ?? ''),
    courseVideoUrl: toVideoHost(text('video_url'), 'secure'),
  };
}

const readOptions = (branches: unknown): ScenarioOption[] =>
  (Array.isArray(branches) ? branches : []).map((branch, place) => {
    const key = String(branch.trigger_opt || String.fromCharCode('A'.charCodeAt(0) + place));
    return {
      id: place + 1,
      branchId: Number(branch.id) || 0,
      key,
      text: `${key}. ${branch.opt_text ?? ''}`,
      question: branch.l2_question || '您这样想很有道理，能说说您的考虑吗？',
      thoughts: plainRows(branch.options).map(({ id, opt_text, feedback }, i) => ({
        id: Number(id) || i + 1,
        text: String(opt_text ?? ''),
        feedback: String(feedback ?? ''),
      })),
    };
  });

export function buildStudyHint(courseName: string, chapterName: string, isstudy: unknown): StudyHint {
  const highlight = [courseName, chapterName].filter(Boolean).join(' ');
  if (isOne(isstudy)) {
    return highlight
      ? { prefix: '谢谢您关注', highlight, suffix: '这节课。咱们趁热打铁一起做个小练习，巩固一下，您觉得如何？' }
      : { prefix: '您已经学完这节课。现在一起做个小练习，巩固一下。' };
  }
  if (same(isstudy, 0)) {
    return highlight
      ? { prefix: '您还没学', highlight, suffix: '。建议先看课程，再来练习，效果更好。' }
      : { prefix: '您还没学习这节课。建议先看课程，再来练习，效果更好。' };
  }
  return { prefix: '我们开始练习吧，慢慢来，一步一步学。' };
}

/** The academy writes the same key as "b", "B." or "B：". */
export const normalizeOptionKey = (key: string): string => key.toUpperCase().replace(/[.\s。:：]/g, '');

export function isCorrect({ correctOptL1 }: ScenarioStep, { key }: ScenarioOption): boolean {
  const right = normalizeOptionKey(correctOptL1);
  return right !== '' && normalizeOptionKey(key) === right;
}

/** What the adviser says to the learner's thought, then the right answer, and why it is that. */
export function buildAnswerMessages(step: ScenarioStep, { feedback }: FollowupOption) {
  const key = normalizeOptionKey(step.correctOptL1);
  const right = step.options.find(option => {
    const text = option.text.trim().toUpperCase();
    return option.key.trim().toUpperCase() === key || text.startsWith(`${key}.`) || text.startsWith(`${key}、`);
  });
  return {
    feedback: feedback || '这个想法很真实，也很有代表性。',
    answer: `✅ 正确答案是：\n${right?.text ?? `${step.correctOptL1}。`}`,
    reason: `【解析】：${step.correctReason || '从整体视角看，症状需要结合全身信号综合判断。'}`,
  };
}
