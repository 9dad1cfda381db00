import { type CampClass, Classes } from '../camps/classes';
import { type Academy, type Area, fail } from '../shared/academy';
import { courseNames } from '../shared/courses';
import { dayBefore } from '../shared/dates';
import { Learner } from '../shared/learner';
import { Progress } from '../shared/progress';
import { findPerson, LEARNER_ID, type Person } from '../shared/people';

/** What was reached, and on which day. */
type Reached = [date: string, title: string];

/** "方剂配伍强化班 第5期" is one of several classes of this name. */
const titleOf = ({ name }: CampClass) => name.split(' ')[0];

/** Who has received which certificates. */
export class Certificates {
  private readonly camps: CampClass[];
  private readonly progress: Progress;

  constructor(academy: Academy) {
    this.progress = academy.record(Progress);
    this.camps = academy.record(Classes).all;
  }

  /** Everything that is written on it stands in its address. A camp's certificate stands upright, all others lie. */
  private pictureOf(title: string, date: string, nickname: string) {
    const shape = this.camps.some(camp => titleOf(camp) === title) ? 'upright/' : '';
    return `Uploads/files/certificate/${shape}${[title, date, nickname].map(encodeURIComponent).join('~')}.png`;
  }

  /** The learner's come from the camps and from the courses that are complete. */
  private own = () => [
    ...this.camps.filter(({ graduated }) => graduated).map((camp): Reached => [camp.graduated, titleOf(camp)]),
    ...this.progress.completedCourses().map(({ course, date }): Reached => [date, course.name]),
  ];

  /** Somebody's, the latest first. */
  of({ id, nickname }: Person) {
    const others = () =>
      courseNames.slice(id % 3, (id % 3) + (id % 4)).map((title): Reached => [dayBefore(40 + (id % 30)), title]);
    const all = (id === LEARNER_ID ? this.own() : others()).sort(([one], [other]) => other.localeCompare(one));
    return all.map(([date, title], place) => {
      const [year, month, day] = date.split('-').map(Number);
      const add_time = `${year}年${month}月${day}日`;
      return {
        // Counted from the oldest one: a new one leaves the others theirs.
        id: id * 100 + all.length - place,
        title,
        picture: this.pictureOf(title, add_time, nickname),
        month: `${year}年${month}月`,
        add_time,
      };
    });
  }
}

/** What the academy confirms to learners who have finished something. */
export const certificates: Area = academy => {
  const learner = academy.record(Learner);
  const awarded = academy.record(Certificates);
  const find = (id: number) => (id === LEARNER_ID ? learner : (findPerson(id) ?? fail(404, '没有找到这位学友')));

  academy.get('api/User/credentials', ({ number }) => {
    const person = find(number('customerId'));
    const all = awarded.of(person);
    return {
      list: [...new Set(all.map(({ month }) => month))].map(time => ({
        time,
        credentials: all
          .filter(({ month }) => month === time)
          .map(({ id, title, picture, add_time }) => ({ id, title, img: `oss://${picture}`, add_time })),
      })),
      count: all.length,
      user: { head: `oss://${person.head}`, nickname: person.nickname },
    };
  });

  academy.get('api/User/credentialInfo', ({ number }) => {
    const id = number('ceId');
    const found = awarded.of(find(Math.floor(id / 100))).find(each => each.id === id);
    return found ? { info: { id, img: `oss://${found.picture}` } } : fail(404, '没有找到这张证书');
  });
};
