/*
 * Turns the learner's progress into the figures of the study report. `figures` gives the numbers
 * of one course; the overview adds totals through `inCourse`, and the full report sorts the
 * courses into its five lists. Both routes give signed-out visitors an empty object. Nothing is
 * stored here: the numbers are worked out from `progress` and `courses` on each call.
 */
import { courses, findCourse, type Course } from '../courses';
import type { Area } from '.';

/** Exercises in each course. */
const SCENES = 6;

/** What the learner has done so far, in figures. */
export const report: Area = (router, { learner, progress }) => {
  const practised = (course: Course) => Math.min(progress.finishedOf(course), 4);
  const figures = (course: Course) => ({
    course_id: course.id,
    title: course.name,
    learNums: progress.finishedOf(course),
    examTotal: course.chapters.length,
    examNums: progress.testedOf(course),
    scendoNums: practised(course),
    isbuy: course.bought ? 1 : 0,
  });
  // Finished chapters weigh 40, exams 30 and exercises 30. With 10 chapters, 5 of them finished
  // and 2 tested, that is 20 + 6 + 30 * 4 / 6 = 46%. A course that is unknown, not bought or still
  // at zero reads 未开始 instead of 0%.
  const percentOf = (id: number) => {
    const course = findCourse(id);
    if (!course?.bought) return '未开始';
    const { length } = course.chapters;
    const done =
      (40 * progress.finishedOf(course)) / length +
      (30 * progress.testedOf(course)) / length +
      (30 * practised(course)) / SCENES;
    return done ? `${Math.round(done)}%` : '未开始';
  };
  const inCourse = (course: Course) => ({
    ...figures(course),
    chapterTotal: course.chapters.length,
    scenTotal: SCENES,
  });

  router.get('api/studyreport/getOverview', ({ signedIn }) => {
    if (!signedIn) return {};
    // A bought course counts as being studied once `progress` holds a place in it. The last two
    // digits of that place's chapter number give the chapter's position from 1, so 305 leads to
    // `chapters[4]`.
    const studying = courses.filter(course => course.bought && progress.place(course.id));
    return {
      nickname: learner.nickname,
      avatar: `oss://${learner.head}`,
      totalStudyDay: progress.totalDays(),
      totalStudyHours: progress.hours,
      totalStudyChapterCounts: courses.reduce((sum, course) => sum + progress.finishedOf(course), 0),
      totalExams: courses.reduce((sum, course) => sum + progress.testedOf(course), 0),
      totalScene: progress.scenes,
      ranknums: 128,
      percentAll: '86%',
      changerank: 12,
      zjPercent: percentOf(1),
      bzPercent: percentOf(3),
      fjPercent: percentOf(6),
      zyPercent: percentOf(5),
      // The four stages of the main path, in their order.
      dataInfo: courses.slice(0, 4).map(inCourse),
      studying: studying.map(course => ({
        ...inCourse(course),
        chapter_id: progress.place(course.id)?.chapter,
        chapter_name: course.chapters[((progress.place(course.id)?.chapter ?? 1) % 100) - 1],
      })),
    };
  });

  router.get('api/studyreport/getStudyReport', ({ signedIn }) => {
    if (!signedIn) return {};
    // A Set keeps the order of first appearance, so the order of `courses` decides which group
    // becomes `data1`, `data2` and so on. Moving a course can therefore swap whole lists.
    const groups = [...new Set(courses.map(({ group }) => group))];
    const list = (place: number) =>
      courses
        .filter(({ group }) => group === groups[place])
        .map(course => ({ ...figures(course), chapterNums: course.chapters.length, scenTotalNums: SCENES }));
    return {
      data1: list(0),
      data2: list(1),
      data3: list(2),
      data4: list(3),
      data5: list(4),
      studyDays: progress.thisMonth(),
    };
  });
};
