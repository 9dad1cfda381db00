/*
 * Answers the calls about people: home pages, counts, lists of follows and fans, and the
 * blacklist. People are looked up through `find`, and what changes is kept in two collections of
 * the shared `learner`, `following` and `blocked`. The other routes read these again on each call,
 * so a follow or a block shows at once. Figures for anyone else are worked out from their id,
 * which keeps them the same from call to call.
 */
import { art } from '../../art';
import { courses, coverOf } from '../../courses';
import { time } from '../../dates';
import { author, classmates, findPerson, LEARNER_ID, type Person, professors } from '../../people';
import { fail } from '../../router';
import type { Area } from '..';

const medals = ['lotus', 'gourd', 'books', 'goji', 'teapot', 'chrysanthemum', 'bamboo', 'mortar'];

/** People's home pages, who follows whom, and the blacklist. */
export const friends: Area = (router, { learner, posts, progress }) => {
  const { blocked } = learner;
  // The learner is taken from the shared record and not from `findPerson`, so their own page shows
  // the current state. Ids may arrive as strings, hence the `Number`.
  const find = (id: unknown): Person =>
    Number(id) === LEARNER_ID ? learner : (findPerson(id) ?? fail(404, '没有找到这位学友'));

  router.get('api/User/homePage', ({ fields }) => {
    const person = find(fields.customerId);
    const shelf =
      person.id === LEARNER_ID
        ? courses.filter(({ id }) => progress.place(id))
        : courses.slice(person.id % 3, (person.id % 3) + 4);
    // Others get between 2 and 7 medals, within the eight names above: id 9 gives 2 + 9 % 6 = 5.
    const count = person.id === LEARNER_ID ? 6 : 2 + (person.id % 6);
    return {
      info: {
        ...author(person),
        id: person.id,
        user_type: person.role === 2 ? 3 : 0,
        askuserid: person.id,
        background:
          person.id === LEARNER_ID ? learner.background : art(`bamboo-${person.id}`, { width: 750, height: 360 }),
        is_subscribe: Number(learner.following.has(person.id)),
        content: person.introduction,
        medal_list: medals.slice(0, count).map(name => ({ img_path: `Uploads/files/medal/${name}.png` })),
        me_medal_count: count,
        credentials: shelf.slice(0, 3).map(({ name }) => `Uploads/files/certificate/${name}.png`),
        credentials_num: 3,
        courses: shelf.map(entry => ({ name: entry.name, img: coverOf(entry) })),
      },
    };
  });

  router.get('api/User/getUserNum', ({ fields }) => {
    const { id } = find(fields.customerId);
    return {
      info: {
        topic_num: posts.of(id).length,
        likenums: 86 + ((id * 31) % 400),
        subscribed_num: id === LEARNER_ID ? 28 : 25 + Number(learner.following.has(id)),
        subscribe_num: id === LEARNER_ID ? learner.following.size : 26,
      },
    };
  });

  router.post('api/User/subscribe', ({ fields, number }) => {
    const { id } = find(fields.friend_id);
    if (id === LEARNER_ID) fail(400, '不能关注自己');
    // Only 1 follows; any other value unfollows. `following` holds each id once, so repeating a
    // call changes nothing.
    if (number('subscribe') === 1) learner.following.add(id);
    else learner.following.delete(id);
    return null;
  });

  router.get('api/User/friendList', ({ fields, number, page }) => {
    const { id } = find(fields.cid);
    const followed = number('type') === 1;
    const everybody = [...professors, ...classmates].filter(person => person.id !== id);
    const own = everybody.filter(person => learner.following.has(person.id));
    // Real follows exist only for the learner. The other lists are cuts from the same people, at
    // most 26 follows or 28 fans, in line with the learner's 28 fans and the 26 follows given by
    // `getUserNum`.
    const rows = followed && id === LEARNER_ID ? own : everybody.slice(followed ? 2 : 5, followed ? 28 : 33);
    return {
      user: { title: followed ? '关注' : '粉丝' },
      list: page(rows).map(person => ({
        ...author(person),
        head: `oss://${person.head}`,
        my_subscribe: Number(learner.following.has(person.id)),
      })),
    };
  });

  router.get('api/blocked/addBlocked', ({ fields }) => {
    const { id } = find(fields.cid);
    if (id === LEARNER_ID) fail(400, '不能将自己加入黑名单');
    blocked.set(id, time());
    // Blocking also ends the follow, and `outBlocked` doesn't bring it back.
    learner.following.delete(id);
    return null;
  });

  // The map keeps the order in which people were blocked; the copy is reversed to put the latest
  // first without touching the map.
  router.get('api/blocked/getBlockedList', ({ page }) =>
    page([...blocked].reverse()).map(([id, add_time]) => {
      const person = find(id);
      return { ...author(person), id, head: `oss://${person.head}`, add_time };
    }),
  );

  router.get('api/blocked/outBlocked', ({ number }) => {
    blocked.delete(number('id'));
    return null;
  });

  // Accepts a report and keeps nothing of it.
  router.post('api/blocked/addReporter', () => null);
};
