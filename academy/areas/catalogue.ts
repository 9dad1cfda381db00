/*
 * Runs the self-tests: it lists courses and chapters, hands out papers, takes answers and reports
 * results. A paper is never stored; `paper` works it out from the chapter id and the pattern, and
 * a sheet keeps only these and the picked letters. Marks, scores and result rows are rebuilt from
 * that on each call. So changing the question table or the formula in `paper` also changes the
 * results of sheets already handed in. Submitting also records the chapter in the shared
 * `progress`.
 */
import { storedArt } from '../art';
import { chapterId, courses, findChapter, findCourse } from '../courses';
import { time } from '../dates';
import { fail } from '../router';
import type { Area } from './';

/** A question, its options, and the letters of the right ones. */
const questions: [title: string, options: string, right: string][] = [
  ['五行之中，与“肝”相应的是哪一行？', '木 火 土 金', 'A'],
  ['“四诊”指的是哪四种诊察方法？', '望闻问切 寒热虚实 表里阴阳 气血津液', 'A'],
  ['五味之中，入心的是哪一味？', '酸 苦 甘 咸', 'B'],
  ['下列哪些属于“六淫”？', '风 思 湿 燥', 'ACD'],
  ['脾开窍于哪里？', '目 舌 口 耳', 'C'],
  ['薄白苔一般见于哪种情况？', '正常人或表证初起 里热炽盛 食积日久 阴液大伤', 'A'],
  ['下列哪些属于五脏？', '心 胆 肺 肾', 'ACD'],
  ['“春夏养阳，秋冬养阴”出自哪部典籍？', '《伤寒论》 《黄帝内经》 《本草纲目》 《千金要方》', 'B'],
  ['四君子汤的组成包含哪些药物？', '人参 白术 当归 甘草', 'ABD'],
  ['肾在体合什么？', '皮 脉 筋 骨', 'D'],
  ['药性中的“四气”指什么？', '升降浮沉 寒热温凉 酸苦甘辛 君臣佐使', 'B'],
  ['合谷穴属于哪条经脉？', '手太阴肺经 手阳明大肠经 足阳明胃经 足太阴脾经', 'B'],
  ['下列哪些表现提示偏热？', '面红 喜冷饮 舌淡 小便黄', 'ABD'],
  ['麻黄汤与桂枝汤的区别，关键看什么？', '有汗与无汗 年龄大小 病程长短 体重轻重', 'A'],
  ['与秋季相应的脏是哪一个？', '心 肺 脾 肾', 'B'],
  ['养成良好睡眠，下列哪些做法合适？', '固定作息 睡前饱餐 温水泡脚 睡前少看手机', 'ACD'],
];

/**
 * Questions in a paper; the points for each follow from it, 100 / 5 = 20. `answer` insists on at
 * least this many.
 */
const PAPER = 5;
/**
 * Covers four options; a fifth would have no letter.
 */
const letter = (index: number) => 'ABCD'[index];

/**
 * `test` is a chapter id, `pattern` is 0 for the normal test, and `picked` holds one string of
 * letters for each question, in the order of the paper.
 */
type Sheet = { id: number; test: number; pattern: number; time: string; picked: string[] };

/** Self-tests: a bank for each course, a paper for each chapter. */
export const catalogue: Area = (router, { learner, progress }) => {
  /** The questions of a test; the advanced one takes other questions. */
  const paper = (test: number, pattern: number) =>
    Array.from({ length: PAPER }, (_, index) => {
      // Chapter 101 with pattern 0 starts at 303 % 16 = 15, the last question, then goes on to 2,
      // 5, 8 and 11. Steps of 3 through 16 questions don't meet the same one twice within a paper.
      const number = (test * 3 + index * 3 + pattern * 7) % questions.length;
      const [title, options, right] = questions[number];
      return { id: number + 1, title, options: options.split(' '), right };
    });

  const sheets: Sheet[] = [];
  const submit = (test: number, pattern: number, picked: string[]) => {
    // Sheets are never removed, so counting them gives unique ids from 60001 on. `unshift` keeps
    // the newest first, which the chapter list relies on for its `answerId`.
    const sheet = { id: 60001 + sheets.length, test, pattern, time: time(), picked };
    sheets.unshift(sheet);
    progress.tested.add(test);
    return sheet;
  };
  // Chapters that were studied have been tested too, with one wrong answer each.
  for (const test of [101, 102, 103, 301, 302, 104]) {
    const answers = paper(test, 0).map(({ right }) => right);
    // The wrong answer is at position `test % 5`, the second question for chapter 101. It becomes
    // D, or A where D alone is right, so it can't be correct by chance. Each of these sheets
    // scores 80.
    submit(
      test,
      0,
      answers.map((right, index) => (index === test % PAPER ? (right === 'D' ? 'A' : 'D') : right)),
    );
  }

  const find = (id: unknown) => sheets.find(sheet => sheet.id === Number(id)) ?? fail(404, '没有找到这份答卷');
  // Whole strings are compared, so picking A and C where ACD is right earns nothing.
  const marks = (sheet: Sheet) =>
    paper(sheet.test, sheet.pattern).map(({ right }, index) => right === sheet.picked[index]);
  const score = (sheet: Sheet) => (marks(sheet).filter(Boolean).length * 100) / PAPER;

  const rows = (sheet: Sheet) =>
    paper(sheet.test, sheet.pattern).map(({ title, options, right }, index) => {
      // Spells letters out in the order of the options: for the question on “六淫”, "AC" becomes "A.
      // 风；C. 湿".
      const text = (letters: string) =>
        options
          .flatMap((option, place) => (letters.includes(letter(place)) ? [`${letter(place)}. ${option}`] : []))
          .join('；');
      return {
        question: title,
        question_type: right.length > 1 ? 1 : 0,
        option: text(sheet.picked[index]),
        correct_option: text(right),
        is_correct: Number(marks(sheet)[index]),
        points: 100 / PAPER,
      };
    });

  router.get('api/Exam/label', () => ({
    labels: [
      { id: 1, name: '章节测试', num: 0 },
      { id: 2, name: '综合测试', num: 0 },
    ],
  }));

  // The `id` given here is a course id and comes back as `typeId` in `api/Exam/chapters`. In the
  // routes for questions, answers and past exams, `typeId` is a chapter id instead.
  router.get('api/Exam/examTypes', () => ({
    list: courses.map(({ id, name, subject }) => ({
      id,
      name: `《${name}》`,
      app_img_path: storedArt(`${subject}-bank`, { width: 560, height: 120, title: name }),
    })),
  }));

  router.get('api/Exam/chapters', ({ fields, number, page, signedIn }) => {
    const course = findCourse(fields.typeId) ?? fail(404, '没有找到这个题库');
    const tests = course.chapters.map((name, place) => {
      const id = chapterId(course, place);
      // Without signing in there are no own sheets, so the counts and the average are 0;
      // `own.length &&` also avoids dividing by zero. The first two chapters are open to
      // everybody, the others need a signed-in viewer and a bought course. Every sixth chapter has
      // no questions.
      const own = signedIn ? sheets.filter(sheet => sheet.test === id) : [];
      return {
        id,
        name: `${name} · 随堂测试`,
        is_locked: signedIn && course.bought ? 0 : Number(place > 1),
        has_question: place % 6 === 5 ? 0 : 1,
        answerId: own[0]?.id ?? 0,
        join_num: own.length && 36 + own.length,
        self_num: own.length,
        num: own.length,
        avg_score: own.length && Math.round(own.reduce((sum, sheet) => sum + score(sheet), 0) / own.length),
      };
    });
    const chosen = fields.chapter_id ? tests.filter(({ id }) => id === number('chapter_id')) : tests;
    return { title: course.name, list: page(chosen), is_buy_course: Number(course.bought) };
  });

  // An `optionId` packs the question and the place of the option: option C of question 16 is 16 *
  // 10 + 2 = 162. `api/Exam/answer` gets the letter back from the last digit, so both have to
  // change together.
  router.get('api/Exam/questionList', ({ number }) => {
    const chapter = findChapter(number('typeId')) ?? fail(404, '没有找到这份试卷');
    return {
      banner: '',
      title: `${chapter.course.name} · ${chapter.name}`,
      list: paper(number('typeId'), number('pattern')).map(({ id, title, options, right }) => ({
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

  router.post('api/Exam/answer', ({ fields, number }) => {
    const given: { questionId: number; optionId: string }[] = JSON.parse(fields.answers || '[]');
    if (given.length < PAPER) fail(400, '请完成答题后再提交答案！');
    // "160,162,163" becomes "ACD". Answers are matched to the paper by position and `questionId`
    // isn't read, so they have to arrive in the order of the questions.
    const picked = given.map(({ optionId }) =>
      optionId
        .split(',')
        .map(id => letter(Number(id) % 10))
        .join(''),
    );
    return { answerId: submit(number('typeId'), number('pattern'), picked).id };
  });

  router.get('api/Exam/result', ({ fields }) => {
    const sheet = find(fields.answerId);
    return {
      banner: '',
      answer: {
        score: score(sheet),
        totalscore: 100,
        num: marks(sheet).filter(Boolean).length,
        total: PAPER,
        hasAdvanced: 1,
        courseId: findChapter(sheet.test)?.course.id,
        labelid: 1,
      },
      list: rows(sheet),
    };
  });

  // Uses the same rows as the result, so a question looks alike in both.
  router.get('api/Exam/errorQuestions', ({ fields }) => ({
    list: rows(find(fields.answerId)).filter(({ is_correct }) => !is_correct),
  }));

  router.get('api/Exam/myExams', ({ number, page }) => ({
    list: page(sheets.filter(({ test }) => test === number('typeId'))).map(sheet => ({
      id: sheet.id,
      title: findChapter(sheet.test)?.name,
      subtitle: sheet.pattern ? '进阶测试' : '随堂测试',
      time: sheet.time,
      score: score(sheet),
    })),
  }));

  // The percentage is derived from the score and no other people are compared: 80 gives 74%, and
  // it never falls below 5%.
  router.get('api/Exam/savePoster', ({ fields }) => {
    const sheet = find(fields.answerId);
    const chapter = findChapter(sheet.test) ?? fail(404, '没有找到这份试卷');
    return {
      score: score(sheet),
      name: learner.nickname,
      head: `oss://${learner.head}`,
      course_name: chapter.course.name,
      chapter_name: chapter.name,
      subtitle: chapter.course.name,
      percent: `${Math.max(score(sheet) - 6, 5)}%`,
      addtime: sheet.time,
      courseId: chapter.course.id,
      labelid: 1,
      hasAdvanced: 1,
    };
  });
};
