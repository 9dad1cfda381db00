import { isOne, rowsOf, same } from '@/base/text';

import type { Id } from '@/services/routeTypes';

export type ExamOption = {
  optionId: Id;
  content?: string;
  is_correct?: Id;
  checked: boolean;
};

export type ExamQuestion = {
  id: Id;
  title?: string;
  /** One answer (0) or several (1). */
  question_type?: Id;
  options: ExamOption[];
  /** The answer was confirmed, and can't be changed any more. */
  issubmit: boolean;
};

export type ExamPaper = { banner?: string; title?: string; list: ExamQuestion[] };

type Received = Omit<ExamPaper, 'list'> & {
  list?: (Omit<ExamQuestion, 'options'> & { options?: ExamOption[] })[];
};

/** A paper that nobody has written on. */
export const blankPaper = ({ list, ...paper }: Received): ExamPaper => ({
  ...paper,
  list: rowsOf(list).map(({ options, ...question }) => ({
    ...question,
    issubmit: false,
    options: rowsOf(options).map(option => ({ ...option, checked: false })),
  })),
});

/** The question after a press on one of its options. */
export function tick(question: ExamQuestion, place: number): ExamQuestion {
  const isSingle = same(question.question_type, 0);
  if (question.issubmit || !(isSingle || isOne(question.question_type))) return question;
  const options = question.options.map((option, index) => {
    if (index === place) return { ...option, checked: isSingle || !option.checked };
    return isSingle ? { ...option, checked: false } : option;
  });
  return { ...question, options };
}

const idsOf = (options: ExamOption[]) => options.map(({ optionId }) => optionId);
const checkedIds = ({ options }: ExamQuestion) => idsOf(options.filter(({ checked }) => checked));

export const correctOptions = ({ options }: ExamQuestion) => options.filter(option => isOne(option.is_correct));

export const isAnswered = (question: ExamQuestion) => checkedIds(question).length > 0;

export const scalarArrayEquals = (a: Id[], b: Id[]) => a.length === b.length && a.every((id, i) => same(id, b[i]));

/** Whether what is ticked is right: all of it, and nothing else. */
export const isRight = (question: ExamQuestion) =>
  scalarArrayEquals(idsOf(correctOptions(question)), checkedIds(question));

/** The answers as the academy takes them. */
export const answersOf = (questions: ExamQuestion[]) =>
  questions.map(question => ({ questionId: question.id, optionId: checkedIds(question).join(',') }));
