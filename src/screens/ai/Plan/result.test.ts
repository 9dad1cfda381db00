/*
 * Checks `resultOf` and `radarOf` through their return values, with no screen drawn. Small
 * builders make raw rows in the academy's field names, and `resultOfFirst` sends them through
 * `readQuestions` and `readCourses` first, so these tests depend on the readers as well. The radar
 * test needs only names and percentages.
 */
import { readCourses, readQuestions } from './quiz';
import { radarOf } from './radar';
import { resultOf } from './result';

const option = (label: string, score: number) => ({ label, content: `${label}文`, score });
const question = (dimension_type: number, scores: number[], more = {}) => ({
  id: 1,
  dimension_type,
  content: '问',
  options: scores.map((score, place) => option('ABCD'[place], score)),
  ...more,
});

/** The result of who takes the first option of each question. */
const resultOfFirst = (rows: object[], courses: object[] = []) => {
  // The first option's score decides each answer, so a row such as [4, 20] stands for a wrong
  // choice.
  const questions = readQuestions(rows);
  return resultOf(
    questions,
    questions.map(({ options }) => options[0]),
    readCourses(courses),
  );
};

// Each score becomes a question of its own in dimension 2. For [3, 4] the average 3.5 rounds to 4,
// and 5 × 4 fills 20 per cent; [30, 20] averages 25, whose 125 is cut to 100.
test.each([
  ['halves are rounded up', [3, 4], 4, 20],
  ['a full bar', [20, 20], 20, 100],
  ['more than a full bar', [30, 20], 25, 100],
  ['nothing was asked', [], 0, 0],
])('%s', (_, scores, score, percent) => {
  const { resultList, totalScore } = resultOfFirst(scores.map(each => question(2, [each])));
  // All five dimensions are listed even when nothing was asked.
  expect(resultList.map(({ id }) => id)).toEqual([1, 2, 3, 4, 5]);
  expect([resultList[1], totalScore]).toMatchObject([{ score, percent }, score]);
});

test("the academy's words and courses go first, its own name of a dimension has no others", () => {
  const courses = [
    { dim_type: 4, course_name: '《甲》', percent: 120, learned_chapters: 6, total_chapters: 5, recommend_level: 1 },
    { dim_type: 0, course_name: '《乙》' },
  ];
  // Two questions give dimension 3 different names, and the later one wins.
  const { resultList } = resultOfFirst(
    [
      question(3, [1], { dimension_name: '早先' }),
      question(3, [1], { dimension_name: '手法' }),
      question(4, [1], { dimension_description: '睡得好' }),
    ],
    courses,
  );
  const [first, , renamed, described, last] = resultList;
  expect(first.description).toBe('能通过舌苔、症状、脉象，判断出是寒热还是虚实。不当"复读机"，要当"翻译官"。');
  // These are the usual courses, as no course row has dimension 1.
  expect(first.courses.map(({ percent }) => percent)).toEqual([67, 100, 15]);
  expect(renamed).toMatchObject({ name: '手法', description: '', courses: [] });
  // The percentage of 120 is kept as it was sent, not recalculated or cut.
  expect(described).toMatchObject({ name: '自愈', description: '睡得好', courses: [{ name: '《甲》', percent: 120 }] });
  expect([last.name, last.courses.length]).toEqual(['思辨', 1]);
});

test('every option with the best score is a right one', () => {
  // The second question has a dimension outside 1 to 5, so its name stays empty while its answer
  // is still analysed.
  const { analysisList } = resultOfFirst([question(1, [20, 4, 20]), question(7, [4, 20], { explanation: '因为' })]);
  expect(analysisList).toEqual([
    {
      index: 1,
      dimensionName: '辨证',
      questionContent: '问',
      selectedText: 'A. A文',
      correctText: 'A. A文\nC. C文',
      isCorrect: true,
      explanation: '暂无解析',
    },
    expect.objectContaining({ index: 2, dimensionName: '', isCorrect: false, explanation: '因为' }),
  ]);
});

test('the radar points up first and goes on clockwise, within its rings', () => {
  const data = [130, -10, 50].map(percent => ({ name: '五脏六腑辨证', percent }));
  const { ends, values, labels } = radarOf(data, 100);
  const [up, right, left] = ends;
  // With size 100 the centre is 50 and the radius 36, which puts the upper end at y = 50 − 36 =
  // 14.
  expect([up.x, up.y]).toEqual([expect.closeTo(50), expect.closeTo(14)]);
  expect([right.x > 50, right.y > 50, left.x < 50, left.y > 50]).toEqual([true, true, true, true]);
  // 130 is drawn as 100, at the end of its axis, and −10 as 0, at the centre.
  expect(values[0]).toEqual(up);
  expect(values[1]).toEqual({ x: 50, y: 50 });
  // Names of six characters, 72 points wide.
  expect(labels.map(({ x }) => x >= 36 && x <= 64)).toEqual([true, true, true]);
});
