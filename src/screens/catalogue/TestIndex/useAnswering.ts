import { useState } from 'react';

import { CONST } from '@/base/CONST';
import { coreApi } from '@/services/endpoints';
import { useUnsaved } from '@/services/unsaved';
import { useRecord } from '@/services/useRecord';
import { answersOf, blankPaper, isAnswered, tick, type ExamPaper, type ExamQuestion } from './answering';

import type { Id } from '@/services/routeTypes';

type Test = { typeId: Id; pattern: 0 | 1 };

/** A self-test's paper, and how far the learner is with it. */
export function useAnswering({ typeId, pattern }: Test) {
  const paper = useRecord<Parameters<typeof blankPaper>[0], ExamPaper>({
    url: coreApi.questionList,
    params: { typeId, pattern },
    read: blankPaper,
  });
  const [currentIndex, setCurrentIndex] = useState(0);
  const [starttime, setStarttime] = useState(0);
  const questions = paper.record?.list ?? [];
  const question = questions.at(currentIndex);
  useUnsaved(questions.some(isAnswered));

  const changeQuestion = (change: (question: ExamQuestion) => ExamQuestion) =>
    paper.change(({ list }) => ({ list: list.map((each, index) => (index === currentIndex ? change(each) : each)) }));

  return {
    view: paper.view,
    question,
    currentIndex,
    count: questions.length,
    goTo: setCurrentIndex,
    tick: (place: number) => changeQuestion(each => tick(each, place)),
    /** Fixes the answer to the question on screen. Yields whether there was one. */
    confirm: (): boolean => {
      if (!question || !isAnswered(question)) {
        CONST.WToast('请完成答题后在进行下一题！');
        return false;
      }
      // The time before the first answer does not count.
      if (currentIndex === 0) setStarttime(Date.now());
      changeQuestion(each => ({ ...each, issubmit: true }));
      return true;
    },
    /** What is handed in; nothing as long as a question is open. */
    sheet: () => {
      const costTime = (Date.now() - starttime) / 1000;
      if (questions.every(isAnswered)) {
        return { typeId, costTime, pattern, answers: JSON.stringify(answersOf(questions)) };
      }
      CONST.WToast('请完成答题后再提交答案！');
      return undefined;
    },
  };
}
