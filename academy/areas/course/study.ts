/*
 * Serves the course catalogue, the pages of a course and its chapters, and the learner's study
 * record. Course data comes from `courses` and its finders, and what depends on the learner comes
 * from `progress`: `studyRecord` writes there, and the catalogue, detail and report calls read
 * from it. `card` gives the fields that the catalogue and the detail page have in common. Slides,
 * introductions and video paths are derived from a course's subject, chapter ids and positions, so
 * no list of them is kept.
 */
import { art } from '../../art';
import { beginnersPath, chapterId, type Course, courses, coverOf, findChapter, findCourse } from '../../courses';
import { Questions } from '../../questions';
import { AUDITOR, fail } from '../../router';
import type { Area } from '..';

const INTRODUCTION = ['适合谁学', '您将学到', '怎么学习', '主讲老师'];
/**
 * The position of a title here also picks its picture in `courseDetail`, which names three; a
 * fourth title would need a fourth picture.
 */
const NOTES = ['本讲要点', '图解', '课后思考'];

/** Every question is about some course. */
const library = new Questions().list;

/** The courses: the catalogue, one course with its chapters, and how far the learner has come. */
export const study: Area = (router, { progress }) => {
  // `cid` is the chapter to go on with: the one `progress` has noted for this course, or else the
  // first. `is_buy` is 1 only for a bought course and a signed-in viewer.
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

  router.get('api/Index/getCourseList', ({ signedIn }) => ({
    list: [...new Set(courses.map(({ group }) => group))].map(name => ({
      name,
      courses: courses.filter(({ group }) => group === name).map(course => card(course, signedIn)),
    })),
    study: signedIn ? progress.latest() : [],
  }));

  router.get('api/index/getMyCourseList', ({ signedIn }) => ({
    list: signedIn ? courses.filter(({ bought }) => bought).map(course => card(course, true)) : [],
    study: signedIn ? progress.latest() : [],
  }));

  router.get('api/Index/courseDetail', ({ fields, signedIn, role }) => {
    const course = findCourse(fields.id) ?? fail(404, '没有找到这门课程');
    // Signed out there is no place, and the two `study_` fields below become 0.
    const place = signedIn ? progress.place(course.id) : undefined;
    // The card is spread first so that `img` after it replaces the 480 by 576 cover with the
    // default one. In `course_desc_list`, index 0 carries the course's `mem` as its subtitle and
    // the others carry its name.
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
      course_desc_list: INTRODUCTION.map((title, index) => ({
        img: art(`${course.subject}-about${index}`, {
          width: 750,
          height: 420,
          title,
          subtitle: index ? course.name : course.mem,
        }),
        width: 750,
        height: 420,
      })),
      chapter_list: course.chapters.map((name, index) => {
        // The id depends on the course and the position, and the video, the slides and the
        // finished mark hang on it. By position, chapters 6, 12 and so on have no questions, and
        // chapters 3, 6, 9 and so on have no slides.
        const id = chapterId(course, index);
        return {
          id,
          name: `第${index + 1}讲　${name}`,
          vid: `sample-${id}`,
          video_url: `oss://Uploads/files/video/chapter-${id}.mp4`,
          has_question: index % 6 === 5 ? 0 : 1,
          is_finish: Number(signedIn && progress.isFinished(id)),
          desc: '',
          // Every third chapter comes without slides.
          desc_list:
            index % 3 === 2
              ? []
              : NOTES.map((title, note) => ({
                  img: art(`${(['books', 'mortar', 'teapot'] as const)[note]}-${id}`, {
                    width: 750,
                    height: 563,
                    title: name,
                    subtitle: title,
                  }),
                  width: 750,
                  height: 563,
                })),
        };
      }),
    };
  });

  router.get('api/Index/getVideoPlayAuth', ({ fields }) => {
    // The chapter is looked up just to refuse unknown ones; the answer is the same for every
    // chapter that exists.
    if (!findChapter(fields.chapterId)) fail(404, '没有找到这一讲的视频');
    return { playAuth: 'sample', regionId: 'cn-shanghai' };
  });

  router.post('api/index/studyRecord', ({ fields, number, signedIn }) => {
    // A signed-out viewer's record is dropped without an error, so the player gets the same answer
    // either way.
    if (signedIn) progress.record(fields.chapter_id, number('duration'), number('is_finish') === 1);
    return null;
  });
  router.post('api/index/videoPlayLog', () => null);

  router.get('api/Index/categories', ({ fields }) => {
    const course = findCourse(fields.id);
    // An unknown course gives an empty list here, where `courseDetail` and the report answer 404.
    return { list: course?.chapters.map((name, index) => ({ id: chapterId(course, index), name })) ?? [] };
  });

  router.get('api/Index/courseAskList', ({ number, page, signedIn }) => {
    const course = findCourse(number('courseId'));
    // Deals the library out in thirds by the remainder of the course id: course 7 has 7 % 3 = 1
    // and gets entries 1, 4, 7 and so on. Courses with the same remainder share their questions.
    // In the rows below, `id` is the place on the page and starts at 1 again on the next page;
    // `stid` identifies the question.
    const rows = library.filter((_, index) => index % 3 === number('courseId') % 3);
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

  router.get('api/Studyreport/getCourseReprot', ({ fields, signedIn }) => {
    const course = findCourse(fields.course_id) ?? fail(404, '没有找到这门课程');
    // Several figures follow from this count. With 5 of 12 chapters finished, the report gives 4
    // scenes (capped at 4 of 6), 2.5 hours and floor(41.67) = 41 percent. Rounding down keeps the
    // rate below 100 until the last chapter is finished.
    const learned = progress.finishedOf(course);
    return {
      zjChapter: course.chapters.length,
      zjLearNums: learned,
      examTotalNums: course.chapters.length,
      examNums: progress.testedOf(course),
      scenTotalNums: 6,
      scenNums: Math.min(learned, 4),
      totalStudyHours: learned * 0.5,
      completionRate: Math.floor((learned / course.chapters.length) * 100),
      course_name: course.name,
      course_list: beginnersPath(signedIn),
    };
  });

  router.get('api/Index/getCoursePost', () => ({ posterList: [] }));
  router.post('api/Index/addAppoint', () => null);
};
