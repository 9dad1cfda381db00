/*
 * Answers for the course catalogue, the page of one course and the study report, and takes in how
 * far a video was watched. Course data is fixed, while everything personal comes from the
 * `Progress` record, which `studyRecord` writes and the other answers read. Viewers who are not
 * learners get zeros or empty lists in those personal fields. Reading a course's page also
 * registers its pictures, so that the addresses in the answer lead somewhere.
 */
import { Questions } from '../qa/questions';
import { type Area, fail } from '../shared/academy';
import { beginnersPath, chapterId, type Course, courses, coverOf, findChapter, findCourse } from '../shared/courses';
import { AUDITOR } from '../shared/people';
import { Progress } from '../shared/progress';
import { introductionOf, slidesOf } from './sheets';

/** The courses: the catalogue, one course with its chapters, and how far the learner has come. */
export const study: Area = academy => {
  const progress = academy.record(Progress);
  const questions = academy.record(Questions);
  /** Puts these pictures at their addresses, and yields them as the app gets them. */
  const hang = (pictures: ReturnType<typeof slidesOf>) =>
    pictures.map(({ address, drawing }) => {
      academy.picture(address, drawing);
      return { img: `oss://${address}`, width: drawing.width, height: drawing.height };
    });
  // `cid` is the chapter to go on with: the one last recorded for this course, or else its first.
  // `is_buy` needs both a signed-in viewer and a bought course, so a visitor sees 0 everywhere.
  const card = (course: Course, signedIn: boolean) => ({
    id: course.id,
    cid: progress.place(course.id)?.chapter ?? chapterId(course, 0),
    name: course.name,
    img: coverOf(course, 480, 576),
    app_img: coverOf(course),
    view_num: course.plays,
    is_buy: Number(signedIn && course.bought),
    mem: course.mem,
  });

  // The set keeps groups in the order in which they first appear among the courses, so that order
  // decides how the catalogue is arranged.
  academy.get('api/Index/getCourseList', ({ signedIn, isLearner }) => ({
    list: [...new Set(courses.map(({ group }) => group))].map(name => ({
      name,
      courses: courses.filter(({ group }) => group === name).map(course => card(course, signedIn)),
    })),
    study: isLearner ? progress.latest() : [],
  }));

  // The cards are made with `true` because the list is filled only for a signed-in viewer.
  academy.get('api/index/getMyCourseList', ({ signedIn, isLearner }) => ({
    list: signedIn ? courses.filter(({ bought }) => bought).map(course => card(course, true)) : [],
    study: isLearner ? progress.latest() : [],
  }));

  academy.get('api/Index/courseDetail', ({ number, signedIn, isLearner, role }) => {
    const course = findCourse(number('id')) ?? fail(404, '没有找到这门课程');
    // Without a place, the chapter and the time to resume from are both sent as 0.
    const place = isLearner ? progress.place(course.id) : undefined;
    return {
      ...card(course, signedIn),
      img: coverOf(course),
      course_kind: 0,
      typeId: course.id,
      txtchuck: 1,
      repeat_method: 1,
      try_play: 1,
      study_chapter_id: place?.chapter ?? 0,
      study_learn_time: place?.seconds ?? 0,
      is_comment: 1,
      is_admin: Number(role === AUDITOR),
      categorie_num: course.chapters.length,
      course_desc: course.mem,
      course_desc_list: hang(introductionOf(course)),
      chapter_list: course.chapters.map((name, index) => {
        // One id ties together the video, the finished mark and the slides of a chapter.
        // `has_question` is 0 for every sixth chapter: index 5 is the sixth, index 11 the twelfth.
        const id = chapterId(course, index);
        return {
          id,
          name: `第${index + 1}讲　${name}`,
          vid: `sample-${id}`,
          video_url: `oss://Uploads/files/video/chapter-${id}.mp4`,
          has_question: index % 6 === 5 ? 0 : 1,
          is_finish: Number(isLearner && progress.isFinished(id)),
          desc: '',
          desc_list: hang(slidesOf(course, index)),
        };
      }),
    };
  });

  academy.get('api/Index/getVideoPlayAuth', ({ number }) => {
    if (!findChapter(number('chapterId'))) fail(404, '没有找到这一讲的视频');
    return { playAuth: 'sample', regionId: 'cn-shanghai' };
  });

  academy.post('api/index/studyRecord', ({ number, isLearner }) => {
    // A viewer who is not a learner gets the same answer, but nothing is recorded. Only the number
    // 1 marks a chapter as finished.
    if (isLearner) progress.record(number('chapter_id'), number('duration'), number('is_finish') === 1);
    return null;
  });
  academy.post('api/index/videoPlayLog', () => null);

  academy.get('api/Index/categories', ({ number }) => {
    // An unknown course gives an empty list here, where the course page fails with 404.
    const course = findCourse(number('id'));
    return { list: course?.chapters.map((name, index) => ({ id: chapterId(course, index), name })) ?? [] };
  });

  academy.get('api/Index/courseAskList', ({ number, page, signedIn }) => {
    const course = findCourse(number('courseId'));
    // Spreads the questions over the courses by remainder: course 7 gets those at index 1, 4, 7
    // and so on, and shares them with course 10. In the rows, `stid` identifies the question,
    // while `id` is only the place on the page and starts at 1 again on the next.
    const rows = questions.list.filter((_, index) => index % 3 === number('courseId') % 3);
    return {
      list: [
        {
          list: page(rows).map(({ id, question, viewnums }, place) => ({
            id: place + 1,
            stid: id,
            question,
            viewnums,
            is_charge: 1,
          })),
        },
      ],
      is_buy_course: Number(signedIn && course?.bought),
    };
  });

  // Videos, tests and scenes are each counted against the number of chapters. The completion rate
  // looks at finished chapters alone and is rounded down: 11 of 12 gives 91, so 100 is not reached
  // early.
  academy.get('api/Studyreport/getCourseReprot', ({ number, signedIn, isLearner }) => {
    const course = findCourse(number('course_id')) ?? fail(404, '没有找到这门课程');
    const learned = isLearner ? progress.finishedOf(course) : 0;
    return {
      zjChapter: course.chapters.length,
      zjLearNums: learned,
      examTotalNums: course.chapters.length,
      examNums: isLearner ? progress.testedOf(course) : 0,
      scenTotalNums: course.chapters.length,
      scenNums: isLearner ? progress.practisedOf(course) : 0,
      totalStudyHours: isLearner ? progress.hoursOf(course) : 0,
      completionRate: Math.floor((learned / course.chapters.length) * 100),
      course_name: course.name,
      course_list: beginnersPath(signedIn),
    };
  });

  academy.get('api/Index/getCoursePost', () => ({ posterList: [] }));
  academy.post('api/Index/addAppoint', () => null);
};
