/*
 * Makes older questions from nothing but their id: it tells who asked, and remainders of the place
 * in it choose text, pictures, voice and price. OlderQuestions makes each one on first use and
 * keeps it, so marks set on it later, such as is_collect or is_charge, last. Lists of a person go
 * through the same find and share these objects.
 */
import type { Academy, Call } from '../shared/academy';
import { art } from '../shared/art';
import { courses } from '../shared/courses';
import { rowTime } from '../shared/dates';
import { Learner } from '../shared/learner';
import { collectedOf, echoOf } from '../shared/marks';
import { findPerson, LEARNER_ID, type Person, professors, someone } from '../shared/people';
import { asked } from './asked';

/** What somebody asked has ids with their own in front; 8001 and those behind it are anybody's. */
const idOf = (person: Person, place: number) => person.id * 100 + place + 1;

/**
 * Undoes idOf: 8003 gives place 2. The lower bound turns id 0 into place 0 instead of -1. Places
 * must stay below 99, or the id would run into the next person's hundred; `of` makes 26 at most.
 */
const placeOf = (id: number) => Math.max(id - 1, 0) % 100;

/** Who asked it, unless that was the learner. */
export const askerOf = (id: number): Person => findPerson(Math.floor(id / 100)) ?? someone(placeOf(id));

const makeOlder = (id: number, learner: Learner) => {
  const index = placeOf(id);
  const owner = Math.floor(id / 100);
  // The learner comes from the record handed in. For 8003 the owner is 80, who is nobody, so
  // person stays undefined and askerOf falls back to someone(2).
  const person = owner === LEARNER_ID ? learner : findPerson(owner);
  const asker = person ?? askerOf(id);
  // Adding the person's id shifts the start, so that people need not all begin with the same
  // question.
  const [content, answer, label] = asked[(index + (person?.id ?? 0)) % asked.length];
  const assistant = professors[5];
  // The remainder stays below 5, which keeps this professor apart from professors[5], who gives
  // the other reply.
  const professor = professors[index % 5];
  const { viewnums, likenums } = echoOf(id, rowTime(index));
  // A place that leaves 6 by 10 also leaves 1 by 5, so a spoken reply occurs just where
  // is_professor is 1, as at places 6 and 16.
  const spoken = index % 10 === 6;
  const pictures = ['goji', 'bowl'].map(name => art(name as 'goji', { width: 600, height: 600 }));
  return {
    id,
    head: `oss://${asker.head}`,
    nickname: asker.nickname,
    title: content.slice(0, 16),
    time: rowTime(index).slice(0, 10).replaceAll('-', '.'),
    add_time: rowTime(index),
    course: courses[index % courses.length].name,
    content,
    img_path: index % 4 === 1 ? art('lotus', { width: 900, height: 600 }) : '',
    labels: [`#${label}`],
    is_zj: index % 7 === 6 ? 0 : 1,
    zj_reply: {
      reply_head: `oss://${assistant.head}`,
      reply_name: assistant.nickname,
      reply_desc: '答疑助教',
      asklieknums: (index * 3) % 20,
      content: answer,
      reply_img_paths: index % 3 === 0 ? pictures : [],
    },
    // Professors answered some, too.
    is_professor: Number(index % 5 === 1),
    prof_reply: {
      reply_head: `oss://${professor.head}`,
      reply_name: professor.nickname,
      reply_type: Number(spoken),
      content: answer,
      reply_voices: spoken ? [{ url: 'oss://Uploads/files/voice/answer.mp3', duration: 12 }] : [],
    },
    // What stands on somebody's page can be read there already.
    is_charge: Number(!person && index % 5 === 2),
    price: '9.90',
    videourl: index % 6 === 4 ? 'oss://Uploads/files/video/answer.mp4' : '',
    videoimg: art('bamboo', { width: 960, height: 540 }),
    issatisfied: index % 2 === 0 ? 1 : 0,
    score: 4.6,
    viewnums,
    likenums,
    is_like: 0,
    is_collect: 0,
  };
};

/** Questions of the service that came before the library; each is made when somebody reads it. */
export class OlderQuestions {
  /**
   * Callers change these objects in place; making one anew would lose its marks and what was paid.
   */
  private readonly read = new Map<number, ReturnType<typeof makeOlder>>();

  private readonly learner: Learner;

  constructor(academy: Academy) {
    this.learner = academy.record(Learner);
  }

  /**
   * Yields a question for whatever number is asked, so callers get no undefined to test for.
   */
  find(id: number) {
    if (!this.read.has(id)) this.read.set(id, makeOlder(id, this.learner));
    return this.read.get(id)!;
  }

  /** What somebody asked, newest first. */
  of = (person: Person) =>
    Array.from({ length: person.id === LEARNER_ID ? 26 : 4 + (person.id % 9) }, (_, place) =>
      this.find(idOf(person, place)),
    );

  /**
   * Covers just the questions made so far, in the order they were first read, not by time.
   */
  collected = (call: Call) => collectedOf([...this.read.values()], call);
}
