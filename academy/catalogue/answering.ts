/*
 * Serves a chapter's test, marks what is handed in and reads the results back. The paper itself
 * isn't stored: paperOf rebuilds it from the test id and the pattern, so a sheet needs just those
 * two and the letters picked. questionList gives out option ids, the answer request turns them
 * back into letters and submits a sheet, and the sheet's id then leads to the result, the wrong
 * answers and the poster.
 */
import { type Area, type Call, fail } from '../shared/academy';
import { art } from '../shared/art';
import { findChapter } from '../shared/courses';
import { letter, marksOf, paperOf, scoreOf, SelfTests } from './selfTests';

/** Answering a chapter's self-test, and what came of it. */
export const answering: Area = academy => {
  const selfTests = academy.record(SelfTests);
  const chapterOf = (test: number) => findChapter(test) ?? fail(404, '没有找到这份试卷');
  const find = (id: number) => selfTests.find(id) ?? fail(404, '没有找到这份答卷');
  type Sheet = ReturnType<typeof find>;
  // Sheets of whoever isn't signed in go under the shared id 0.
  const idOf = ({ signedIn, viewer }: Call) => (signedIn ? viewer.id : 0);

  const banner = (test: number, height: number) => {
    const { course, name } = chapterOf(test);
    return art(`${course.subject}-test` as typeof course.subject, { width: 750, height, title: name });
  };
  const hasAdvanced = (test: number) => Number(test % 3 !== 0);

  // Questions and picks are paired by position, so the rebuilt paper must have the order it had
  // when it was handed in. With five questions each is worth 20 points.
  const rows = (sheet: Sheet) =>
    paperOf(sheet.test, sheet.pattern).map(({ title, options, right }, index) => {
      // Spells the letters out in the order of the options: 'AC' over 风 思 湿 燥 becomes 'A. 风；C. 湿'.
      const text = (letters: string) =>
        options
          .flatMap((option, place) => (letters.includes(letter(place)) ? [`${letter(place)}. ${option}`] : []))
          .join('；');
      return {
        question: title,
        question_type: right.length > 1 ? 1 : 0,
        option: text(sheet.picked[index]),
        correct_option: text(right),
        is_correct: Number(marksOf(sheet)[index]),
        points: 100 / marksOf(sheet).length,
      };
    });

  // An option's id packs its question and place as id * 10 + index, so the third option of
  // question 4 is 42. This works for up to ten options to a question.
  academy.get('api/Exam/questionList', ({ number }) => {
    const test = number('typeId');
    const { course, name } = chapterOf(test);
    return {
      banner: banner(test, 280),
      title: `${course.name} · ${name}`,
      list: paperOf(test, number('pattern')).map(({ id, title, options, right }) => ({
        id,
        title,
        question_type: right.length > 1 ? 1 : 0,
        options: options.map((content, index) => ({
          optionId: id * 10 + index,
          content: `${letter(index)}. ${content}`,
          is_correct: Number(right.includes(letter(index))),
        })),
      })),
    };
  });

  academy.post('api/Exam/answer', call => {
    const { list, number } = call;
    const given = list<{ questionId: number; optionId: string }>('answers');
    const [test, pattern] = [number('typeId'), number('pattern')];
    // Checked before submit, so a paper with too few answers leaves neither a sheet nor progress
    // behind.
    if (given.length < paperOf(test, pattern).length) fail(400, '请完成答题后再提交答案！');
    // The last digit of an option id is its place: '40,42,43' becomes 'ACD'. marksOf compares
    // these strings for equality, position by position, so answers must come in the order of the
    // paper and ticks in the order of the options.
    const picked = given.map(({ optionId }) =>
      optionId
        .split(',')
        .map(id => letter(Number(id) % 10))
        .join(''),
    );
    return { answerId: selfTests.submit(idOf(call), test, pattern, picked).id };
  });

  academy.get('api/Exam/result', ({ number }) => {
    const sheet = find(number('answerId'));
    const marks = marksOf(sheet);
    return {
      banner: banner(sheet.test, 300),
      answer: {
        score: scoreOf(sheet),
        totalscore: 100,
        num: marks.filter(Boolean).length,
        total: marks.length,
        hasAdvanced: hasAdvanced(sheet.test),
        courseId: chapterOf(sheet.test).course.id,
        labelid: 1,
      },
      list: rows(sheet),
    };
  });

  // The filter has to come after rows, which needs the full paper to match picks with questions.
  academy.get('api/Exam/errorQuestions', ({ number }) => ({
    list: rows(find(number('answerId'))).filter(({ is_correct }) => !is_correct),
  }));

  // submit puts new sheets in front, so the latest attempt comes first.
  academy.get('api/Exam/myExams', call => ({
    list: call.page(selfTests.of(idOf(call), call.number('typeId'))).map(sheet => ({
      id: sheet.id,
      title: chapterOf(sheet.test).name,
      subtitle: sheet.pattern ? '进阶测试' : '随堂测试',
      time: sheet.time,
      score: scoreOf(sheet),
    })),
  }));

  // The percentage is made from the score, six less but at least 5: a score of 80 gives 74%, and 0
  // gives 5%.
  academy.get('api/Exam/savePoster', ({ number, viewer }) => {
    const sheet = find(number('answerId'));
    const { course, name } = chapterOf(sheet.test);
    return {
      score: scoreOf(sheet),
      name: viewer.nickname,
      head: `oss://${viewer.head}`,
      course_name: course.name,
      chapter_name: name,
      subtitle: course.name,
      percent: `${Math.max(scoreOf(sheet) - 6, 5)}%`,
      addtime: sheet.time,
      courseId: course.id,
      labelid: 1,
      hasAdvanced: hasAdvanced(sheet.test),
    };
  });
};
