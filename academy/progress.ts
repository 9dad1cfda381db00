import { findChapter, findCourse } from './courses';
import { day, daysAgo } from './dates';

type Place = { chapter: number; seconds: number };

/** How far the learner has come in the courses, and on which days they studied. */
export class Progress {
  /** Where each course was left, the latest last. */
  private readonly places = new Map<number, Place>([
    [9, { chapter: 903, seconds: 0 }],
    [3, { chapter: 306, seconds: 0 }],
    [1, { chapter: 108, seconds: 6 }],
  ]);
  private readonly finished = new Set([101, 102, 103, 104, 105, 106, 107, 301, 302, 303, 304, 305, 901, 902]);
  /** Days of study before today, nearest first. */
  private readonly rhythm = [1, 2, 3, 5, 6, 7, 8, 10, 12, 13, 14, 15, 16, 19, 20, 21, 22, 23, 26, 27];
  private readonly days = new Set(this.rhythm.map(ago => day(daysAgo(ago))));
  hours = 46.5;
  scenes = 9;
  /** How many chapter tests were taken in a course; the tests tell. */
  testsOf: (courseId: number) => number = () => 0;

  /** Keeps one report of the player. */
  record(chapter: unknown, seconds: number, isFinished: boolean) {
    const found = findChapter(chapter);
    if (!found) return;
    this.places.delete(found.course.id);
    this.places.set(found.course.id, { chapter: Number(chapter), seconds: isFinished ? 0 : seconds });
    if (isFinished) this.finished.add(Number(chapter));
    this.days.add(day(new Date()));
  }

  place = (courseId: number): Place | undefined => this.places.get(courseId);

  isFinished = (chapter: number) => this.finished.has(chapter);

  finishedOf = (courseId: number) =>
    findCourse(courseId)?.chapters.filter((_, place) => this.finished.has(courseId * 100 + place + 1)).length ?? 0;

  /** The chapter studied last. */
  latest() {
    const [courseId, place] = [...this.places].at(-1)!;
    const course = findCourse(courseId)!;
    return { course, chapter: place.chapter, name: findChapter(place.chapter)?.name ?? course.chapters[0] };
  }

  get studiedToday() {
    return this.days.has(day(new Date()));
  }

  /** Studied days of this month. */
  thisMonth = () => [...this.days].filter(date => date.startsWith(day(new Date()).slice(0, 7)));

  totalDays = () => 12 + this.days.size;
}
