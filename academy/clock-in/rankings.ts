/*
 * Ranks today's punches by time and takes likes for them. The others' entries are built once from
 * `early`, and the viewer's is added after their first punch of the day. `ranked` puts a new list
 * together for each request, but from the same entry objects, so a changed `like_num` is still
 * there next time.
 */
import type { Area } from '../shared/academy';
import { mark } from '../shared/marks';
import { author, type Person } from '../shared/people';
import { early, PunchBook } from './punches';

const entryOf = (person: Person, time: string, like_num: number) => {
  const { customerid, head, nickname, level_img } = author(person);
  return { customerid, head, nickname, level_img, time, is_like: 0, like_num };
};

/** Who has punched today, the earliest first, and whom the viewer likes for it. */
export const rankings: Area = academy => {
  const book = academy.record(PunchBook);
  // Likes fall by two per place, from 36 to 0 at place 18, and stay at 0 from there.
  const others = early.map(({ person, time }, place) => entryOf(person, time, Math.max(36 - place * 2, 0)));
  const own = new Map<number, (typeof others)[number]>();

  const ranked = (viewer: Person) => {
    const time = book.of(viewer).firstToday;
    if (!time) return others;
    // Kept, because a new entry for every request would lose the likes it has received.
    if (!own.has(viewer.id)) own.set(viewer.id, entryOf(viewer, time, 0));
    // A viewer may be among the others already, so that entry is taken out first. Filtering and
    // spreading make a new array, and sorting leaves `others` as it was.
    return [...others.filter(each => each.customerid !== viewer.id), own.get(viewer.id)!].sort((a, b) =>
      a.time.localeCompare(b.time),
    );
  };
  const placeOf = (viewer: Person) => {
    const time = book.of(viewer).firstToday;
    // Somebody who is not found gives -1 + 1 = 0, which counts as no rank below.
    const rank = ranked(viewer).findIndex(({ customerid }) => customerid === viewer.id) + 1;
    if (!time || !rank) return {};
    const { head, nickname, level_img } = author(viewer);
    return { total_rank: { rank, head, name: nickname, level_img, time } };
  };

  academy.get('api/Punch/myRankings', ({ viewer }) => ({ my_rank: placeOf(viewer) }));
  academy.get('api/Punch/todayRankings', call => ({
    list: call.page(ranked(call.viewer)),
    my_rank: placeOf(call.viewer),
  }));
  academy.post('api/Punch/like', call => {
    // An id that is not in the ranking is passed over without an error.
    const entry = ranked(call.viewer).find(({ customerid }) => customerid === call.number('customerid'));
    if (entry) entry.like_num += mark(entry, 'is_like', call, !call.number('type'));
  });
};
