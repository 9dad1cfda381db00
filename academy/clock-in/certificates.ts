import { type Area, fail } from '../shared/academy';
import { courseNames } from '../shared/courses';
import { dayBefore } from '../shared/dates';
import { Learner } from '../shared/learner';
import { findPerson, LEARNER_ID, type Person } from '../shared/people';
import { centred, diploma, fixed } from '../shared/pictures/posters';

/** So many days ago, and what was reached then. */
type Stage = [ago: number, titles: string[]];

const CAMP = '方剂配伍强化班';

const ownStages: Stage[] = [
  [12, [CAMP]],
  [96, ['医案研习优秀学员', '四季养生课程', '早晚打卡全勤']],
  [210, courseNames.slice(0, 4)],
];

/** A camp's certificate stands upright, all others lie. */
const pictureOf = (title: string) => `Uploads/files/certificate/${title === CAMP ? 'upright/camp' : title}.png`;

/** The certificates that somebody has received, by the time of it, the latest first. */
const stagesOf = ({ id }: Person) => {
  const titles = courseNames.slice(id % 3, (id % 3) + (id % 4));
  const stages = id === LEARNER_ID ? ownStages : titles.length ? [[40 + (id % 30), titles] as Stage] : [];
  return stages.map(([ago, names], stage) => ({
    ago,
    list: names.map((title, place) => ({ id: id * 100 + stage * 10 + place, title, picture: pictureOf(title) })),
  }));
};

/** All of them, in the same order. */
export const certificatesOf = (person: Person) => stagesOf(person).flatMap(({ list }) => list);

/** What the academy confirms to learners who have finished something. */
export const certificates: Area = academy => {
  const learner = academy.record(Learner);
  const find = (id: number) => (id === LEARNER_ID ? learner : (findPerson(id) ?? fail(404, '没有找到这位学友')));

  const upright =
    diploma(448, 692, '结业证书', 200) +
    centred(224, 300, 34, learner.nickname) +
    centred(224, 366, 22, '已修完全部课程并通过考核') +
    centred(224, 408, 24, CAMP, '#A9521F') +
    centred(224, 592, 22, '青禾岚舟学社');
  academy.picture(pictureOf(CAMP), fixed(448, 692, upright));

  academy.get('api/User/credentials', ({ number }) => {
    const person = find(number('customerId'));
    return {
      list: stagesOf(person).map(({ ago, list }) => {
        const [year, month, day] = dayBefore(ago).split('-').map(Number);
        return {
          time: `${year}年${month}月`,
          credentials: list.map(({ id, title, picture }) => ({
            id,
            title,
            img: `oss://${picture}`,
            add_time: `${year}年${month}月${day}日`,
          })),
        };
      }),
      count: certificatesOf(person).length,
      user: { head: `oss://${person.head}`, nickname: person.nickname },
    };
  });

  academy.get('api/User/credentialInfo', ({ number }) => {
    const id = number('ceId');
    const found = certificatesOf(find(Math.floor(id / 100))).find(each => each.id === id);
    return found ? { info: { id, img: `oss://${found.picture}` } } : fail(404, '没有找到这张证书');
  });
};
