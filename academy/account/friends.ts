/*
 * Serves a person's page and lists from records that the academy shares between its areas, so a
 * course, certificate or post gained elsewhere shows up here. Follows and blocks are read from and
 * written to the `contacts` of the call and thus belong to whoever asks. The ties of everybody
 * else are computed from ids and places in the list and stored nowhere, which keeps them the same
 * from call to call.
 */
import { isListed, mayRead, Posts } from '../circles/posts';
import { Certificates } from '../clock-in/certificates';
import { medalsOf } from '../clock-in/medals';
import { type Area, type Call, fail } from '../shared/academy';
import { art } from '../shared/art';
import { courses, coverOf } from '../shared/courses';
import { time } from '../shared/dates';
import { Learner } from '../shared/learner';
import { author, classmates, findPerson, LEARNER_ID, type Person, professors } from '../shared/people';
import { Progress } from '../shared/progress';

/** People's home pages, who follows whom, and the blacklist. */
export const friends: Area = academy => {
  const learner = academy.record(Learner);
  const posts = academy.record(Posts);
  const progress = academy.record(Progress);
  const awarded = academy.record(Certificates);
  // Gives the learner's record instead of the seeded person, so that an edited name or picture
  // shows. An unknown id ends the call with 404, and callers need no check.
  const find = (id: number): Person =>
    id === LEARNER_ID ? learner : (findPerson(id) ?? fail(404, '没有找到这位学友'));

  const isFollowed = ({ contacts }: Call, { id }: Person) => Number(contacts.following.has(id));

  const everybody = [...professors, ...classmates];
  // The learner and a signed-in viewer have real lists; a guest also has a `viewer`, hence the
  // test of `signedIn`. For others, whoever sits where place plus id divides by 4 is left out: for
  // id 2002 that is places 2, 6, 10.
  const followedBy = ({ id }: Person, { contacts, signedIn, viewer }: Call) => {
    const own = id === LEARNER_ID ? learner : signedIn && id === viewer.id ? contacts : undefined;
    return everybody.filter((person, place) =>
      own ? own.following.has(person.id) : person.id !== id && (place + id) % 4 !== 0,
    );
  };
  // For id 1007 this leaves out places 1, 6, 11, where place times 3 plus id divides by 5.
  const fansOf = (person: Person) => [
    ...(learner.following.has(person.id) ? [learner] : []),
    ...everybody.filter(({ id }, place) => id !== person.id && (place * 3 + person.id) % 5 !== 0),
  ];

  academy.get('api/User/homePage', call => {
    const person = find(call.number('customerId'));
    // Others get up to four courses in a row, starting at id modulo 3: id 1007 starts at index 2.
    const shelf =
      person.id === LEARNER_ID
        ? courses.filter(progress.isStudying)
        : courses.slice(person.id % 3, (person.id % 3) + 4);
    const [medals, certificates] = [medalsOf(person), awarded.of(person)];
    return {
      info: {
        ...author(person),
        id: person.id,
        user_type: person.role === 2 ? 3 : 0,
        askuserid: person.id,
        background:
          person.id === LEARNER_ID ? learner.background : art(`bamboo-${person.id}`, { width: 750, height: 360 }),
        is_subscribe: isFollowed(call, person),
        content: person.introduction,
        medal_list: medals.map(img_path => ({ img_path })),
        me_medal_count: medals.length,
        credentials: certificates.slice(0, 3).map(({ picture }) => picture),
        credentials_num: certificates.length,
        courses: shelf.map(entry => ({ name: entry.name, img: coverOf(entry) })),
      },
    };
  });

  academy.get('api/User/getUserNum', call => {
    const person = find(call.number('customerId'));
    const written = posts.of(person.id).filter(post => isListed(post, call) && mayRead(post, call));
    return {
      info: {
        topic_num: written.length,
        likenums: written.reduce((sum, { likenums }) => sum + likenums, 0),
        subscribed_num: fansOf(person).length,
        subscribe_num: followedBy(person, call).length,
      },
    };
  });

  academy.post('api/User/subscribe', ({ contacts, number, viewer }) => {
    const { id } = find(number('friend_id'));
    if (id === viewer.id) fail(400, '不能关注自己');
    if (number('subscribe') === 1) contacts.following.add(id);
    else contacts.following.delete(id);
    return null;
  });

  academy.get('api/User/friendList', call => {
    const { number, page } = call;
    const followed = number('type') === 1;
    const rows = (followed ? followedBy : fansOf)(find(number('cid')), call);
    return {
      user: { title: followed ? '关注' : '粉丝' },
      list: page(rows).map(person => ({
        ...author(person),
        head: `oss://${person.head}`,
        my_subscribe: isFollowed(call, person),
      })),
    };
  });

  academy.get('api/blocked/addBlocked', ({ contacts, number, viewer }) => {
    const { id } = find(number('cid'));
    if (id === viewer.id) fail(400, '不能将自己加入黑名单');
    // Blocking also ends following, and `outBlocked` does not bring it back. Blocking somebody
    // twice renews the time but keeps their place in the Map.
    contacts.blocked.set(id, time());
    contacts.following.delete(id);
    return null;
  });

  // The spread makes a copy, so reversing it for the latest first leaves the stored order alone.
  academy.get('api/blocked/getBlockedList', ({ contacts, page }) =>
    page([...contacts.blocked].reverse()).map(([id, add_time]) => {
      const person = find(id);
      return { ...author(person), id, head: `oss://${person.head}`, add_time };
    }),
  );

  academy.get('api/blocked/outBlocked', ({ contacts, number }) => {
    contacts.blocked.delete(number('id'));
    return null;
  });

  academy.post('api/blocked/addReporter', () => null);
};
