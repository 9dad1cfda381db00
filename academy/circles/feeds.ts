/*
 * Answers the requests for lists of posts: by circle, course, writer or label, and the followed or
 * collected ones. A handler picks its candidates from Posts and passes them to show, which drops
 * what the viewer may not read or has blocked, puts pinned posts first, cuts out the page and
 * shapes the result. Role, contacts and identity come from the call, so the same request can give
 * different lists to different viewers. The one POST request here collects a post.
 */
import { type Area, beside, type Call, fail } from '../shared/academy';
import { art } from '../shared/art';
import { collect, collectedOf, hasMarked } from '../shared/marks';
import { AUDITOR, classmates, PROFESSOR, someone } from '../shared/people';
import { circles as known, isListed, isPublic, mayRead, type Post, postLabels, Posts } from './posts';
import { CASES, NEWS } from './teachers';

/** What the viewer may do in a circle: 1 administers it, 2 teaches. */
export const rightsOf = ({ role }: Call) => (role === AUDITOR ? 1 : role === PROFESSOR ? 2 : 0);

/** The circles, with their posts. */
export const feeds: Area = academy => {
  const posts = academy.record(Posts);
  const isTeachers = ({ tid }: Post) => tid === NEWS || tid === CASES;
  /** The teachers' circle and the message board have screens of their own. */
  const isEntered = (post: Post) => known.some(({ tid }) => tid === post.tid);
  const isFollowed = ({ writer }: Post, { contacts }: Call) => contacts.following.has(writer.id);
  const isCollected = (post: Post, call: Call) => hasMarked(post, 'is_collect', call);
  // A guest has no posts, whatever id the viewer carries.
  const ownPosts = ({ signedIn, viewer }: Call) => (signedIn ? posts.of(viewer.id) : []);
  const sumOf = (rows: Post[], figure: 'viewnums' | 'likenums') => rows.reduce((sum, post) => sum + post[figure], 0);

  /** A page of those posts, as this viewer sees them. */
  const show = (call: Call, rows: Post[]) => {
    // The sort is stable, so posts that are equally pinned keep the order in which the handler
    // passed them, such as most liked first. The filter has already made a copy, which leaves
    // posts.list in its own order.
    const seen = rows
      .filter(post => mayRead(post, call) && !call.contacts.blocked.has(post.writer.id))
      .sort((a, b) => b.is_top - a.is_top);
    // Paging comes after filtering, so hidden posts leave no gaps in a page.
    return call.page(seen).map(post => ({ ...posts.show(post, call), user_type: rightsOf(call) }));
  };
  // toSorted makes a copy, so the array passed in keeps its order.
  const hottest = (rows: Post[]) => rows.toSorted((a, b) => b.likenums - a.likenums);

  const circle = ({ tid, title, description, picture }: (typeof known)[number]) => ({
    id: tid,
    title,
    description,
    img: art(picture, { width: 750, height: 480 }),
    ...posts.figuresOf(tid),
  });

  academy.get('api/Topic/topicTypeList', ({ page }) => ({ list: page(known).map(circle) }));

  academy.get('api/Topic/topicType', call => {
    // An unknown tid falls back to the first circle.
    const found = known.find(({ tid }) => tid === call.number('tid')) ?? known[0];
    const { nickname, head } = someone(found.tid);
    return { ...circle(found), nickname, head, user_type: rightsOf(call), is_partner: Number(call.signedIn) };
  });

  academy.get('api/Topic/topicList', call => {
    const { number, text } = call;
    const about = number('courseId') ? posts.about(number('courseId')) : posts.list.filter(isEntered);
    // With a courseId the tid no longer narrows the list. Without either, posts from all the known
    // circles stay in.
    const here = about.filter(({ tid }) => !number('tid') || number('courseId') || tid === number('tid'));
    const isPassed = (post: Post) => isListed(post, call);
    // The first condition that matches wins, so the filters don't add up: `mind` 2 together with
    // `is_choice` gives the collected posts. One's own and collected posts skip isListed here,
    // though show still asks mayRead. A request by customerId starts from that writer's posts and
    // so ignores both courseId and tid.
    const rows = () => {
      if (text('customerId') === 'me') return here.filter(post => ownPosts(call).includes(post));
      if (number('customerId')) return posts.of(number('customerId')).filter(isPassed);
      if (number('mind') === 2) return here.filter(post => isCollected(post, call));
      if (number('is_choice')) return here.filter(post => post.is_choice && isPassed(post));
      if (number('is_all') === 2) return here.filter(post => isFollowed(post, call) && isPassed(post));
      return number('order') === 1 ? hottest(here.filter(isPassed)) : here.filter(isPassed);
    };
    // Home pages have another name for the figure.
    const isHome = number('customerId') > 0;
    // The count is added under its second name, and coment_count stays as well.
    const list = show(call, rows()).map(post => (isHome ? { ...post, commentnums: post.coment_count } : post));
    return { list, is_partner: Number(call.signedIn), is_buy_course: 1 };
  });

  academy.get('api/Topic/collectList', call => ({
    list: show(call, collectedOf(posts.list, call)),
  }));

  const user = (call: Call) => ({
    type: rightsOf(call),
    is_partner: 1,
    is_white: 0,
    head: call.viewer.head,
    // Whoever is not signed in sees a preview.
    user_identity: Number(call.signedIn),
  });

  // The teachers' circle: 0 news, 5 cases, 1 whom one follows, 3 one's own (`mind` 1) and collected ones (2).
  academy.get('api/Topic/teacherCircleNew', call => {
    const teachers = posts.list.filter(post => isTeachers(post) && isListed(post, call));
    const within = (circle: number) => teachers.filter(({ tid }) => tid === circle);
    // One's own posts are taken as ownPosts gives them, not narrowed here to the teachers' circle
    // or to listed posts, unlike the collected ones.
    const own = call.number('mind') === 2 ? teachers.filter(post => isCollected(post, call)) : ownPosts(call);
    const followed = teachers.filter(post => isFollowed(post, call));
    // A type without an entry, such as 2, gives undefined and falls back to all listed posts of
    // the teachers' circle. An empty entry stays empty, since ?? doesn't replace an empty array.
    const rows = { 0: within(NEWS), 1: followed, 3: own, 5: within(CASES) }[call.number('type')];
    return { list: show(call, rows ?? teachers), user: user(call) };
  });

  academy.get('api/Topic/teacherCircle', call => {
    const label = call.number('label_id');
    const has = ({ label_list }: Post) => label_list.some(({ lable_id }) => lable_id === label);
    // The label is looked for in posts of every circle. topic_num counts the public ones among
    // these, so it can differ from the number of posts shown. The label's name loses its first
    // character, and an unknown label is called 话题.
    const rows = posts.list.filter(post => has(post) && isListed(post, call));
    return {
      list: show(call, call.number('sort') === 1 ? hottest(rows) : rows),
      title: {
        label_name:
          postLabels
            .flatMap(({ labels }) => labels)
            .find(({ id }) => id === label)
            ?.name.slice(1) ?? '话题',
        topic_num: rows.filter(isPublic).length,
      },
      user: user(call),
    };
  });

  academy.get('api/Topic/teacherCircleBackground', () => {
    // The sums are taken over public posts and don't depend on who is asking.
    const all = posts.list.filter(isPublic);
    return {
      banner: art('lotus', { width: 750, height: 480 }),
      topic: {
        teacherNum: 12806,
        friend: classmates.slice(0, 6).map(({ id, head }) => ({ customerid: id, head })),
        total: all.length,
        viewnums: sumOf(all, 'viewnums'),
        likenums: sumOf(all, 'likenums'),
      },
    };
  });

  academy.get('api/topic/getBannerByNoPay', () =>
    beside({
      is_show: 1,
      banner: [
        {
          img_path: art('books', { width: 686, height: 160, title: '医案讨论群', subtitle: '和优秀的学友一起学习' }),
          ad_target: 'oss://Uploads/files/qr/case-group.png',
        },
      ],
    }),
  );

  academy.post('api/Topic/collect', call => {
    // A missing post fails with 404 before collect is called.
    collect(posts.find(call.number('id')) ?? fail(404, '这条动态已被删除'), call);
    return null;
  });
};
