/*
 * Holds the medals in a fixed order and works out from one number per person which of them are
 * won. `all` puts the series end to end, and a medal's place there gives both its id, place + 1,
 * and whether it is won, so reordering `series` changes ids and winners alike. The requests for
 * the overview and for a single medal both build their entries with `medalOf`.
 */
import { type Area, fail } from '../shared/academy';
import { Learner } from '../shared/learner';
import { author, findPerson, LEARNER_ID, type Person } from '../shared/people';
import { medal } from '../shared/pictures/badges';

const series: [name: string, medals: [picture: string, name: string, desc: string][]][] = [
  [
    '坚持打卡',
    [
      ['lotus', '初心勋章', '第一次早晚打卡'],
      ['gourd', '七日不辍', '连续打卡七天'],
      ['books', '月满勋章', '连续打卡三十天'],
      ['goji', '四季常青', '春夏秋冬都打过卡'],
    ],
  ],
  [
    '勤学善思',
    [
      ['teapot', '好问勋章', '第一次向老师提问'],
      ['chrysanthemum', '医案达人', '讨论二十则医案'],
      ['bamboo', '学有所成', '学完三门课程，通过全部章节测试'],
    ],
  ],
  ['薪火相传', [['mortar', '领路人', '邀请三十位好友']]],
];

const all = series.flatMap(([, medals]) => medals);

/**
 * A won lotus is at `Uploads/files/medal/lotus.png`, one still to be won at
 * `Uploads/files/medal/unlit/lotus.png`.
 */
const pictureOf = (name: string, isWon: boolean) => `Uploads/files/medal/${isWon ? '' : 'unlit/'}${name}.png`;

/** Everybody wins them in the same order. */
const countOf = ({ id }: Person) => (id === LEARNER_ID ? 6 : 2 + (id % 6));

/** The pictures of the medals that somebody has won. */
export const medalsOf = (person: Person) => all.slice(0, countOf(person)).map(([name]) => pictureOf(name, true));

/** Medals for what people do, won and still to be won. */
export const medals: Area = academy => {
  const learner = academy.record(Learner);
  const find = (id: number) => (id === LEARNER_ID ? learner : (findPerson(id) ?? fail(404, '没有找到这位学友')));

  // The unlit pictures are made from the lit ones: `medal` gets the lit address, and the result is
  // greyed and faded.
  for (const [name] of all) {
    const shapes = `<g opacity=".42" style="filter:grayscale(1)">${medal(pictureOf(name, true))}</g>`;
    academy.picture(pictureOf(name, false), { width: 300, height: 300, field: [100, 100], shapes });
  }

  const medalOf = (person: Person, place: number) => {
    // Ids start at 1, so a `medalId` of 0 becomes place -1, finds nothing and ends in the 404, as
    // does 9 with eight medals.
    const [picture, name, desc] = all[place] ?? fail(404, '没有找到这枚勋章');
    // With a count of 6, places 0 to 5 are won, and the medal with id 7, at place 6, is not.
    const isWon = place < countOf(person);
    return { id: place + 1, name, desc, img_path: `oss://${pictureOf(picture, isWon)}`, is_select: Number(isWon) };
  };

  academy.get('api/Member/myMedals', ({ number }) => {
    const person = find(number('user_id'));
    // Runs on from one series to the next, as `all` does: the second series starts at 4, the third
    // at 7. Starting again for each series would show the wrong medals.
    let place = 0;
    return {
      user: { head: `oss://${person.head}`, nickname: person.nickname, sumMedalNum: countOf(person) },
      medals: series.map(([name, medals]) => {
        const list = medals.map(() => medalOf(person, place++));
        return { name, get_num: list.filter(({ is_select }) => is_select).length, list };
      }),
    };
  });

  academy.get('api/Member/myMedalsInfo', ({ number }) => {
    const person = find(number('user_id'));
    return {
      user: { ...author(person), share_ewm: 'oss://Uploads/files/qr/invite.png' },
      medalInfo: medalOf(person, number('medalId') - 1),
    };
  });
};
