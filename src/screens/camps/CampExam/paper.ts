import { isOne, isRecord, rowsOf, same, textOf } from '@/base/text';

import type { Id } from '@/services/routeTypes';

type Option = { optionId: Id; content?: string };

type Received = {
  id: Id;
  title?: string;
  /** One answer (0), several (1), or a text (2). */
  question_type?: Id;
  options?: Option[];
  /** What was answered before: the chosen ids, joined by commas. */
  optionId?: unknown;
  content?: unknown;
};

export type Question = Omit<Received, 'optionId'> & {
  /** Its place in the paper, from 1. */
  number: number;
  options: Option[];
  /** The ids of the chosen options, in the order in which they were ticked. */
  choosed: Id[];
  content: string;
  /** It was open when the paper was last to be handed in. */
  error: boolean;
};

export type Paper = { list: Question[] };

export const isSingle = ({ question_type }: Question) => same(question_type, 0);
export const isEssay = ({ question_type }: Question) => same(question_type, 2);

const isKnown = ({ question_type }: Received) => ['0', '1', '2'].includes(String(question_type));

/** A paper with what was answered before. An open question may come back with ids that no option has. */
export const readPaper = ({ list }: { list?: Received[] }): Paper => ({
  list: rowsOf(list)
    .filter(isRecord)
    .map((row, index) => {
      const question = row as Received;
      const options = rowsOf(question.options).filter(isRecord) as Option[];
      const held = String(question.optionId ?? '').split(',');
      const choosed = held.flatMap(id => options.find(({ optionId }) => same(optionId, id.trim()))?.optionId ?? []);
      return { ...question, number: index + 1, options, choosed, content: textOf(question.content), error: false };
    })
    .filter(isKnown),
});

export const isChosen = ({ choosed }: Question, id: Id) => choosed.some(each => same(each, id));

/** The question after a press on one of its options. A single choice can be changed, but not taken back. */
export function tick(question: Question, id: Id): Question {
  const { choosed } = question;
  if (isSingle(question)) return { ...question, choosed: [id] };
  return { ...question, choosed: isChosen(question, id) ? choosed.filter(each => !same(each, id)) : [...choosed, id] };
}

export const isAnswered = (question: Question) =>
  isEssay(question) ? question.content.trim() !== '' : question.choosed.length > 0;

/** The answers as the academy takes them. */
export const answersOf = (questions: Question[]) =>
  questions.map(question => {
    const { id, choosed, content } = question;
    if (isEssay(question)) return { questionId: id, optionId: 0, content };
    // An open single choice is an empty list.
    return { questionId: id, optionId: isOne(question.question_type) ? choosed.join(',') : (choosed[0] ?? []) };
  });
