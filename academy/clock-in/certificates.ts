import { type CampClass, Classes } from '../camps/classes';
import { type Academy, type Area, fail } from '../shared/academy';
import { courseNames } from '../shared/courses';
import { dayBefore } from '../shared/dates';
import { Learner } from '../shared/learner';
import { findPerson, LEARNER_ID, type Person } from '../shared/people';
import { centred, diploma, fixed } from '../shared/pictures/posters';

/** What was reached, and on which day. */
type Reached = [date: string, title: string];

const reached = (ago: number, titles: string[]) => titles.map((title): Reached => [dayBefore(ago), title]);

const earlier = [
  ...reached(96, ['医案研习优秀学员', '四季养生课程', '早晚打卡全勤']),
  ...reached(210, courseNames.slice(0, 4)),
];

/** "方剂配伍强化班 第5期" is one of several classes of this name. */
const titleOf = ({ name }: CampClass) => name.split(' ')[0];

/** Who has received which certificates. */
export class Certificates {
  private readonly camps: CampClass[];

  constructor(academy: Academy) {
    this.camps = academy.record(Classes).all;
  }

  /** A camp's certificate stands upright, all others lie. */
  pictureOf = (title: string) =>
    `Uploads/files/certificate/${this.camps.some(camp => titleOf(camp) === title) ? 'upright/' : ''}${title}.png`;

  /** The learner's come from the camps, too. */
  private own = () => [
    ...this.camps.filter(({ graduated }) => graduated).map((camp): Reached => [camp.graduated, titleOf(camp)]),
    ...earlier,
  ];

  /** Somebody's, the latest first. */
  of({ id }: Person) {
    const others = () => reached(40 + (id % 30), courseNames.slice(id % 3, (id % 3) + (id % 4)));
    const all = (id === LEARNER_ID ? this.own() : others()).sort(([one], [other]) => other.localeCompare(one));
    return all.map(([date, title], place) => {
      const [year, month, day] = date.split('-').map(Number);
      return {
        // Counted from the oldest one: a new one leaves the others theirs.
        id: id * 100 + all.length - place,
        title,
        picture: this.pictureOf(title),
        month: `${year}年${month}月`,
        add_time: `${year}年${month}月${day}日`,
      };
    });
  }
}

/** What the academy confirms to learners who have finished something. */
export const certificates: Area = academy => {
  const learner = academy.record(Learner);
  const awarded = academy.record(Certificates);
  const find = (id: number) => (id === LEARNER_ID ? learner : (findPerson(id) ?? fail(404, '没有找到这位学友')));

  for (const title of new Set(academy.record(Classes).all.map(titleOf))) {
    const upright =
      diploma(448, 692, '结业证书', 200) +
      centred(224, 300, 34, learner.nickname) +
      centred(224, 366, 22, '已修完全部课程并通过考核') +
      centred(224, 408, 24, title, '#A9521F') +
      centred(224, 592, 22, '青禾岚舟学社');
    academy.picture(awarded.pictureOf(title), fixed(448, 692, upright));
  }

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
