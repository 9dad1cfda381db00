/*
 * Turns the learner's progress into figures for each course, for the overview and the study
 * report. Both requests start from figures, which gives zero progress to anyone but the learner,
 * and add chapter totals. percentOf and the overall sums read the progress without looking at the
 * viewer, so the overview has to return for others before it reaches them.
 */
import type { Area, Call } from '../shared/academy';
import { type Course, courses, findCourse } from '../shared/courses';
import { Learner } from '../shared/learner';
import { Progress } from '../shared/progress';

/** The courses of the learning path: the main one, illnesses in two lists, life with the seasons, and treatment by hand. */
const PATH = [[1, 3, 6, 5, 7, 11, 12], [2, 4], [8], [9], [10]];

/** The app tells by this word which courses are about herbs. */
const inPath = ({ name }: Course) => (name.startsWith('本草') ? `中药 · ${name}` : name);

/** What the learner has done so far, in figures. */
export const report: Area = academy => {
  const learner = academy.record(Learner);
  const progress = academy.record(Progress);
  /** Only the learner has done anything yet. */
  const figures = (course: Course, { isLearner, signedIn }: Call) => ({
    course_id: course.id,
    title: course.name,
    learNums: isLearner ? progress.finishedOf(course) : 0,
    examTotal: course.chapters.length,
    examNums: isLearner ? progress.testedOf(course) : 0,
    scendoNums: isLearner ? progress.practisedOf(course) : 0,
    isbuy: Number(signedIn && course.bought),
  });
  // Finished chapters weigh 40, tests 30 and practice 30, each as a share of the chapters: 5
  // finished and 2 tested out of 10 make 20 + 6, so 26%. No progress reads the same as a course
  // that isn't bought.
  const percentOf = (id: number) => {
    const course = findCourse(id);
    if (!course?.bought) return '未开始';
    const { length } = course.chapters;
    const done =
      (40 * progress.finishedOf(course)) / length +
      (30 * progress.testedOf(course)) / length +
      (30 * progress.practisedOf(course)) / length;
    return done ? `${Math.round(done)}%` : '未开始';
  };
  // One practice is reckoned to a chapter, so both totals are the number of chapters.
  const inCourse = (course: Course, call: Call) => ({
    ...figures(course, call),
    chapterTotal: course.chapters.length,
    scenTotal: course.chapters.length,
  });

  academy.get('api/studyreport/getOverview', call => {
    const { isLearner, signedIn, viewer } = call;
    // The four stages of the main path, in their order.
    const dataInfo = courses.slice(0, 4).map(course => inCourse(course, call));
    // A signed-in viewer who isn't the learner gets their name, picture and the courses without
    // progress; a guest gets an empty object.
    if (!isLearner) return signedIn ? { nickname: viewer.nickname, avatar: `oss://${viewer.head}`, dataInfo } : {};
    // A course has to be both bought and under way. Its chapter's name is found below from the
    // last two digits of the chapter id: 102 % 100 - 1 is index 1, the second chapter. Without a
    // known place the name falls back to the first chapter.
    const studying = courses.filter(course => course.bought && progress.isStudying(course));
    return {
      nickname: learner.nickname,
      avatar: `oss://${learner.head}`,
      totalStudyDay: progress.totalDays(),
      totalStudyHours: progress.hours(),
      totalStudyChapterCounts: courses.reduce((sum, course) => sum + progress.finishedOf(course), 0),
      totalExams: courses.reduce((sum, course) => sum + progress.testedOf(course), 0),
      totalScene: progress.practised.size,
      ranknums: 128,
      percentAll: '86%',
      changerank: 12,
      zjPercent: percentOf(1),
      bzPercent: percentOf(3),
      fjPercent: percentOf(6),
      zyPercent: percentOf(5),
      dataInfo,
      studying: studying.map(course => ({
        ...inCourse(course, call),
        chapter_id: progress.place(course.id)?.chapter,
        chapter_name: course.chapters[((progress.place(course.id)?.chapter ?? 1) % 100) - 1],
      })),
    };
  });

  academy.get('api/studyreport/getStudyReport', call => {
    // `place` picks a row of PATH, and the order of the ids in it is the order sent.
    const list = (place: number) =>
      PATH[place].map(id => {
        // The `!` relies on each id in PATH being a known course; an unknown one would throw when
        // its chapters are read.
        const course = findCourse(id)!;
        const { length } = course.chapters;
        // The title has to follow the spread, or the plain course name would stay.
        return { ...figures(course, call), title: inPath(course), chapterNums: length, scenTotalNums: length };
      });
    return {
      data1: list(0),
      data2: list(1),
      data3: list(2),
      data4: list(3),
      data5: list(4),
      studyDays: call.isLearner ? progress.thisMonth() : [],
    };
  });
};
