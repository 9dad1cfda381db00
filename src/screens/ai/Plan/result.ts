/*
 * Turns the chosen options into scores for each dimension, a total and an analysis of each answer.
 * Everything is computed from the arguments, and questions and answers are matched by position
 * alone. What the academy sent takes precedence; `DIMENSION_NAMES` and `CAPABILITY_DETAILS` fill
 * the gaps.
 */
import { CAPABILITY_DETAILS, DIMENSION_NAMES } from './dimensions';

import type { AssessOption, AssessQuestion, Courses, DimensionCourse } from './quiz';

export type DimensionResult = {
  id: number;
  name: string;
  /** The average of its answers. */
  score: number;
  /** Of its bar, which an average of 20 fills. */
  percent: number;
  description: string;
  courses: DimensionCourse[];
};

export type AnalysisItem = {
  index: number;
  dimensionName: string;
  questionContent: string;
  selectedText: string;
  correctText: string;
  isCorrect: boolean;
  explanation: string;
};

export type AssessResult = { resultList: DimensionResult[]; totalScore: number; analysisList: AnalysisItem[] };

/** What the chosen options say; each answers the question at the same position. */
export function resultOf(questions: AssessQuestion[], answers: AssessOption[], courses: Courses): AssessResult {
  const resultList = DIMENSION_NAMES.map((ownName, place) => {
    // Ids count from 1 in the order of `DIMENSION_NAMES`, so reordering that list changes which
    // questions and courses belong to a name.
    const id = place + 1;
    // If several questions of a dimension differ in name or description, the last one counts.
    const question = questions.findLast(({ dimensionType }) => dimensionType === id);
    const name = question?.dimensionName ?? ownName;
    // `questions[i]` must exist for each answer: a list of answers longer than the questions would
    // throw here.
    const scores = answers.filter((_, i) => questions[i].dimensionType === id).map(answer => answer.score);
    // The divisor is at least 1, so a dimension without answers scores 0 instead of NaN.
    const score = Math.round(scores.reduce((sum, each) => sum + each, 0) / Math.max(1, scores.length));
    return {
      id,
      name,
      score,
      percent: Math.min(100, 5 * score),
      description: question?.dimensionDescription || (CAPABILITY_DETAILS[name]?.description ?? ''),
      courses: courses[id] ?? usualCourses(name),
    };
  });
  // The total adds the rounded averages, not the raw scores: averages of 3.5 and 2.5 add 4 + 3 =
  // 7. An answer whose dimension has no id in the list is analysed but adds nothing.
  return {
    resultList,
    totalScore: resultList.reduce((sum, { score }) => sum + score, 0),
    analysisList: answers.map((answer, i) => analyse(questions[i], answer, i + 1)),
  };
}

/**
 * The lookup goes by the displayed name, so a dimension renamed to something without an entry gets
 * no courses.
 */
const usualCourses = (dimension: string): DimensionCourse[] =>
  (CAPABILITY_DETAILS[dimension]?.courses ?? []).map(([name, learnedChapters, totalChapters]) => ({
    name,
    percent: Math.round((learnedChapters / totalChapters) * 100),
    learnedChapters,
    totalChapters,
    recommendLevel: 0,
  }));

const optionText = ({ label, content }: AssessOption): string => `${label}. ${content}`;

function analyse(question: AssessQuestion, answer: AssessOption, index: number): AnalysisItem {
  // Right and wrong are judged by score, not position: with 20, 4 and 20 both the first and the
  // third option are right.
  const best = Math.max(...question.options.map(({ score }) => score));
  return {
    index,
    dimensionName: question.dimensionName,
    questionContent: question.content,
    selectedText: optionText(answer),
    correctText: question.options
      .filter(({ score }) => score === best)
      .map(optionText)
      .join('\n'),
    isCorrect: answer.score === best,
    explanation: question.explanation || '暂无解析',
  };
}
