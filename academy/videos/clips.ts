import type { Academy } from '../shared/academy';
import { art } from '../shared/art';
import { chapterId, courses, teacherOf } from '../shared/courses';
import { rowTime } from '../shared/dates';
import { Discussion } from '../shared/discussion';
import { type Collected, echoOf } from '../shared/marks';

/** What the short videos are found by. 1 is kept for all of them. */
export const labels: { id: number; name: string; courses: number[] }[] = [
  { id: 2, name: '入门', courses: [1] },
  { id: 3, name: '辨证', courses: [3, 4] },
  { id: 4, name: '本草', courses: [5, 7] },
  { id: 5, name: '方剂', courses: [6] },
  { id: 6, name: '常见病', courses: [2] },
  { id: 7, name: '好睡眠', courses: [8] },
  { id: 8, name: '药膳', courses: [9] },
  { id: 9, name: '经络穴位', courses: [10] },
  { id: 10, name: '经典', courses: [11, 12] },
];

/** How a short video announces what it is about. */
const hooks: ((chapter: string) => string)[] = [
  chapter => `一分钟听懂：${chapter}`,
  chapter => `${chapter}，最容易弄错的三个地方`,
  chapter => `画一张图，记住${chapter}`,
  chapter => `课堂片段｜${chapter}`,
  chapter => `${chapter}：学了三年的同学，也常常在这里停下来，重新想一想`,
  chapter => `把“${chapter}”讲给家里人听`,
  chapter => `关于${chapter}，老师想先问您一个问题`,
  chapter => `${chapter}，先记住这一句`,
  chapter => `同学问得最多的：${chapter}`,
  chapter => `饭后三分钟，听老师聊聊${chapter}`,
  chapter => `${chapter}｜板书回放`,
];

/** Ids of the short videos begin here. */
const FIRST = 9001;
const SHORT_VIDEOS = 126;

/** Every course lends its first chapter, then its second, and so on. */
const chapters = Array.from({ length: 24 }, (_, place) =>
  courses.flatMap(course => (course.chapters[place] ? [{ course, place, chapter: course.chapters[place] }] : [])),
)
  .flat()
  .slice(0, SHORT_VIDEOS);

function clipAt(index: number) {
  const { course, place, chapter } = chapters[index];
  const id = FIRST + index;
  const add_time = rowTime(index);
  const { viewnums, likenums } = echoOf(id, add_time);
  const teacher = teacherOf(course);
  // Most are filmed upright; every third comes from a lecture.
  const isWide = index % 3 === 1;
  const shape = isWide ? { width: 960, height: 540 } : { width: 720, height: 1280 };
  const name = hooks[(index + Math.floor(index / 11) * 4) % hooks.length](chapter);
  return {
    id,
    name,
    add_time,
    img: art(`${course.subject.split('-')[0] as 'lotus'}-short${index}`, shape),
    videourl: `oss://Uploads/files/video/${isWide ? 'wide' : 'upright'}-${id}.mp4`,
    // Older records name the whole address.
    head: index % 4 === 3 ? `oss://${teacher.head}` : index % 11 === 5 ? '' : teacher.head,
    course_id: course.id,
    course_name: course.name,
    chapter_id: chapterId(course, place),
    chapter_name: `第${place + 1}讲 ${chapter}`,
    viewed: viewnums,
    likenums,
    is_like: 0,
    collectnums: Math.floor(likenums / 3),
    is_collect: Number(index % 9 === 4),
  };
}

export type Clip = ReturnType<typeof clipAt> & Collected;

/** The short videos, newest first, and what is said about them. */
export class Clips {
  readonly list: Clip[] = chapters.map((_, index) => clipAt(index));
  readonly discussion = new Discussion(600_000, { begun: id => this.find(id)?.add_time });

  constructor(_academy: Academy) {
    // Nobody has said anything about the third one yet.
    this.discussion.open(FIRST + 2);
  }

  find = (id: number) => this.list.find(clip => clip.id === id);

  of = (label: number) =>
    this.list.filter(({ course_id }) => labels.find(({ id }) => id === label)?.courses.includes(course_id));

  /** A short video as the app gets it. */
  show = (clip: Clip) => ({
    ...clip,
    commentnums: this.discussion.shown(clip.id).length,
  });
}
