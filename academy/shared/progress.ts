import { art } from './art';
import { chapterId, type Course, findChapter, findCourse } from './courses';
import { day, dayBefore } from './dates';

type Place = { chapter: number; seconds: number };

/** So many hours went into each chapter before the academy was started, with listening again and reading. */
const EARLIER = 1.2;

const countOf = (course: Course, chapters: { has: (chapter: number) => boolean }) =>
  course.chapters.filter((_, place) => chapters.has(chapterId(course, place))).length;

/** How far the learner has come in the courses, and on which days they studied. */
export class Progress {
  /** Where each course was left, the latest last. */
  private readonly places = new Map<number, Place>([
    [8, { chapter: 808, seconds: 0 }],
    [4, { chapter: 412, seconds: 0 }],
    [2, { chapter: 202, seconds: 0 }],
    [5, { chapter: 502, seconds: 0 }],
    [6, { chapter: 602, seconds: 0 }],
    [9, { chapter: 903, seconds: 0 }],
    [3, { chapter: 306, seconds: 0 }],
    [1, { chapter: 108, seconds: 6 }],
  ]);
  /** The hours that finished chapters took. Two short courses are complete. */
  private readonly finished = new Map(
    [
      ...[101, 102, 103, 104, 105, 106, 107, 301, 302, 303, 304, 305, 201, 501, 601, 901, 902],
      ...[findCourse(4)!, findCourse(8)!].flatMap(short => short.chapters.map((_, place) => chapterId(short, place))),
    ].map(chapter => [chapter, EARLIER]),
  );
  /** On which day a course was completed. */
  private readonly completed = new Map([
    [4, dayBefore(6)],
    [8, dayBefore(110)],
  ]);
  /** Chapters whose test was taken. */
  readonly tested = new Set<number>();
  private readonly days = new Set(
    [1, 2, 3, 5, 6, 7, 8, 10, 12, 13, 14, 15, 16, 19, 20, 21, 22, 23, 26, 27].map(dayBefore),
  );
  /** How often the scene of a chapter was practised. */
  readonly practised = new Map([101, 102, 103, 104, 301, 302, 303, 201, 901].map(chapter => [chapter, 1]));

  /** Keeps what the player reports: where a chapter was left, and whether it is finished. */
  record(chapter: number, seconds: number, isFinished: boolean) {
    const found = findChapter(chapter);
    if (!found) return;
    this.places.delete(found.course.id);
    this.places.set(found.course.id, { chapter: found.id, seconds });
    this.days.add(day());
    if (!isFinished || this.finished.has(found.id)) return;
    this.finished.set(found.id, seconds / 3600);
    if (this.finishedOf(found.course) === found.course.chapters.length) this.completed.set(found.course.id, day());
  }

  place = (courseId: number): Place | undefined => this.places.get(courseId);

  /** Begun and not complete. */
  isStudying = ({ id }: Course) => this.places.has(id) && !this.completed.has(id);

  isFinished = (chapter: number) => this.finished.has(chapter);

  finishedOf = (course: Course) => countOf(course, this.finished);

  /** The courses that are complete, with the day of it. */
  completedCourses = () => [...this.completed].map(([id, date]) => ({ course: findCourse(id)!, date }));

  private sum = (chapters: [chapter: number, hours: number][]) =>
    Math.round(chapters.reduce((sum, [, hours]) => sum + hours, 0) * 10) / 10;

  hoursOf = ({ id }: Course) =>
    this.sum([...this.finished].filter(([chapter]) => findChapter(chapter)?.course.id === id));

  hours = () => this.sum([...this.finished]);

  testedOf = (course: Course) => countOf(course, this.tested);

  practisedOf = (course: Course) => countOf(course, this.practised);

  practise(chapter: number) {
    this.practised.set(chapter, (this.practised.get(chapter) ?? 0) + 1);
  }

  /** The chapter studied last, as the app gets it. */
  latest() {
    const { id, course, name } = findChapter([...this.places.values()].at(-1)!.chapter)!;
    return {
      course_id: course.id,
      course_name: course.name,
      chapter_id: id,
      chapter_name: name,
      // Without its name, which some places would cut off.
      course_img: art(course.subject, { width: 480, height: 360 }),
    };
  }

  get studiedToday() {
    return this.days.has(day());
  }

  /** Studied days of this month. */
  thisMonth = () => [...this.days].filter(date => date.startsWith(day().slice(0, 7)));

  totalDays = () => 12 + this.days.size;
}
