/*
 * Lists the question banks, their labels and the test of each chapter, along with the viewer's own
 * results. Chapters come from the shared courses and attempts from SelfTests, joined by the
 * chapter id. A chapter's place in its course decides its labels, its lock and whether it has
 * questions.
 */
import { type Area, fail } from '../shared/academy';
import { storedArt } from '../shared/art';
import { chapterId, courses, findCourse } from '../shared/courses';
import { scoreOf, SelfTests } from './selfTests';

/** The labels of a bank's tests: all chapters, and those that are worth another look. */
const labels = [
  { id: 1, name: '章节测试', holds: () => true },
  { id: 2, name: '重点复习', holds: (place: number) => place % 4 === 0 },
];

/** Self-tests: a bank for each course, a test for each chapter. */
export const banks: Area = academy => {
  const selfTests = academy.record(SelfTests);
  // An unknown course gives counts of 0 instead of failing. Of ten chapters the second label holds
  // places 0, 4 and 8, so it counts 3.
  academy.get('api/Exam/label', ({ number }) => {
    const chapters = findCourse(number('typeId'))?.chapters ?? [];
    return {
      labels: labels.map(({ id, name, holds }) => ({
        id,
        name,
        num: chapters.filter((_, place) => holds(place)).length,
      })),
    };
  });

  academy.get('api/Exam/examTypes', () => ({
    list: courses.map(({ id, name, subject }) => ({
      id,
      name: `《${name}》`,
      app_img_path: storedArt(`${subject}-bank`, { width: 560, height: 120, title: name }),
    })),
  }));

  academy.get('api/Exam/chapters', ({ number, page, signedIn, viewer }) => {
    const course = findCourse(number('typeId')) ?? fail(404, '没有找到这个题库');
    // An unknown label falls back to the first one, which holds all chapters.
    const label = labels.find(({ id }) => id === number('label_id')) ?? labels[0];
    // flatMap drops chapters outside the label but keeps the original place, on which id and lock
    // depend. Sheets come newest first, so own[0] is the latest. Without attempts `own.length &&`
    // gives 0 instead of dividing by zero; scores of 40 and 80 average 60.
    const tests = course.chapters.flatMap((name, place) => {
      if (!label.holds(place)) return [];
      const id = chapterId(course, place);
      const own = signedIn ? selfTests.of(viewer.id, id) : [];
      return {
        id,
        name: `${name} · 随堂测试`,
        is_locked: signedIn && course.bought ? 0 : Number(place > 1),
        has_question: place % 6 === 5 ? 0 : 1,
        answerId: own[0]?.id ?? 0,
        // Others have taken it too.
        join_num: 20 + (id % 40) + own.length,
        self_num: own.length,
        num: own.length,
        avg_score: own.length && Math.round(own.reduce((sum, sheet) => sum + scoreOf(sheet), 0) / own.length),
      };
    });
    // Chosen from within the label, so a chapter outside it gives an empty list.
    const chosen = number('chapter_id') ? tests.filter(({ id }) => id === number('chapter_id')) : tests;
    return { title: course.name, list: page(chosen), is_buy_course: Number(course.bought) };
  });
};
