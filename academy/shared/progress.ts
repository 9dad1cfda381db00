import { art } from './art';
import { chapterId, type Course, findChapter } from './courses';
import { day, dayBefore } from './dates';

type Place = { chapter: number; seconds: number };

const countOf = (course: Course, chapters: { has: (chapter: number) => boolean }) =>
  course.chapters.filter((_, place) => chapters.has(chapterId(course, place))).length;

/** How far the learner has come in the courses, and on which days they studied. */
export class Progress {
  /** Where each course was left, the latest last. */
  private readonly places = new Map<number, Place>([
    [2, { chapter: 202, seconds: 0 }],
    [4, { chapter: 402, seconds: 0 }],
    [5, { chapter: 502, seconds: 0 }],
    [6, { chapter: 602, seconds: 0 }],
    [9, { chapter: 903, seconds: 0 }],
    [3, { chapter: 306, seconds: 0 }],
    [1, { chapter: 108, seconds: 6 }],
  ]);
  private readonly finished = new Set([
    101, 102, 103, 104, 105, 106, 107, 301, 302, 303, 304, 305, 201, 401, 501, 601, 901, 902,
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
    if (isFinished) this.finished.add(found.id);
    this.days.add(day());
  }

  place = (courseId: number): Place | undefined => this.places.get(courseId);

  isFinished = (chapter: number) => this.finished.has(chapter);

  finishedOf = (course: Course) => countOf(course, this.finished);

  /** Two and a half for each finished chapter, with listening again and reading. */
  hoursOf = (course: Course) => this.finishedOf(course) * 2.5;

  hours = () => this.finished.size * 2.5;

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
