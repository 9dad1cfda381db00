/*
 * Answers the calls about circles, the teachers' circle, the board's banner and the collecting of
 * posts. A list handler picks rows from the shared `posts.list` with the small predicates, may
 * rank them with `hottest`, and passes them to `show`, which hides, pins, pages and adds the
 * viewer's rights. The rows are picked anew on each call, so what another area changes in
 * `posts.list` appears in the next answer. Audit status is not looked at in `show`: a handler that
 * must leave out unaudited posts has to apply `isPublic` itself.
 */
import { art } from '../art';
import { collect, collectedOf } from '../dates';
import { classmates, someone } from '../people';
import { circles as known, type Post } from '../posts';
import { AUDITOR, beside, type Call, fail, PROFESSOR } from '../router';
import { CASES, NEWS } from '../teachers';
import type { Area } from '.';

/** What the viewer may do in a circle: 1 administers it, 2 teaches. */
export const rightsOf = ({ role }: Call) => (role === AUDITOR ? 1 : role === PROFESSOR ? 2 : 0);

/** The circles, with their posts. */
export const circles: Area = (router, { learner, posts }) => {
  const isTeachers = ({ tid }: Post) => tid === NEWS || tid === CASES;
  /** The teachers' circle and the message board have screens of their own. */
  const isEntered = (post: Post) => known.some(({ tid }) => tid === post.tid);
  const isPublic = ({ audit_status }: Post) => audit_status === 1;
  const isFollowed = ({ writer }: Post) => learner.following.has(writer.id);
  const isOwn = ({ writer }: Post) => writer.id === learner.id;

  /** A page of those posts, as this viewer sees them. */
  const show = (call: Call, rows: Post[]) => {
    // An auditor (rights 1) also gets posts whose `ispublish` is 0, so that they can be shown
    // again.
    const rights = rightsOf(call);
    // The learner's block list counts only while signed in; a signed-out viewer gets the blocked
    // writers' posts too.
    const hides = (id: number) => call.signedIn && learner.blocked.has(id);
    // Hiding comes before paging, so hidden posts leave no gaps in a page. `filter` returns a new
    // array, which lets the sort work in place without disturbing `posts.list`. The sort is
    // stable: pinned posts come first, and within both groups the order of `rows`, such as that of
    // `hottest`, survives.
    const seen = rows
      .filter(({ ispublish, writer }) => (ispublish || rights === 1) && !hides(writer.id))
      .sort((a, b) => b.is_top - a.is_top);
    return call.page(seen).map(post => ({ ...posts.show(post, call.signedIn), user_type: rights }));
  };
  // `toSorted` copies, so ranking by likes never reorders the rows it was given.
  const hottest = (rows: Post[]) => rows.toSorted((a, b) => b.likenums - a.likenums);

  // `topic_num` is counted from the current posts, hidden ones included, while `view_num` is
  // worked out from the id: a `tid` of 2 gives 3200 + 2 * 417 = 4034.
  const circle = ({ tid, title, description, picture }: (typeof known)[number]) => ({
    id: tid,
    title,
    description,
    img: art(picture, { width: 750, height: 480 }),
    topic_num: posts.list.filter(post => post.tid === tid).length,
    view_num: 3200 + tid * 417,
  });

  router.get('api/Topic/topicTypeList', ({ page }) => ({ list: page(known).map(circle) }));

  router.get('api/Topic/topicType', call => {
    // An id that matches no circle falls back to the first one instead of failing.
    const found = known.find(({ tid }) => tid === call.number('tid')) ?? known[0];
    const { nickname, head } = someone(found.tid);
    return { ...circle(found), nickname, head, user_type: rightsOf(call), is_partner: Number(call.signedIn) };
  });

  router.get('api/Topic/topicList', call => {
    const { fields, number } = call;
    const about = fields.courseId ? posts.about(fields.courseId) : posts.list.filter(isEntered);
    // Once a course is given, the `tid` is ignored and posts about the course from whichever
    // circle stay in.
    const here = about.filter(({ tid }) => !fields.tid || fields.courseId || tid === number('tid'));
    // The first condition that holds wins, so the order of these lines decides between combined
    // filters. With `customerId` set, for instance, `mind`, `is_choice`, `is_all` and `order` have
    // no effect. One's own and collected posts are not checked with `isPublic`.
    const rows = () => {
      if (fields.customerId === 'me') return here.filter(isOwn);
      // This starts from `posts.of` and not from `here`, so neither the course nor the circle
      // narrows another person's posts.
      if (fields.customerId) return posts.of(fields.customerId).filter(isPublic);
      if (number('mind') === 2) return here.filter(({ is_collect }) => is_collect);
      if (number('is_choice')) return here.filter(post => post.is_choice && isPublic(post));
      if (number('is_all') === 2) return here.filter(post => isFollowed(post) && isPublic(post));
      return number('order') === 1 ? hottest(here.filter(isPublic)) : here.filter(isPublic);
    };
    return { list: show(call, rows()), is_partner: Number(call.signedIn), is_buy_course: 1 };
  });

  router.get('api/Topic/collectList', call => ({
    list: show(call, collectedOf(posts.list)),
  }));

  const user = (call: Call) => ({
    type: rightsOf(call),
    is_partner: 1,
    is_white: 0,
    head: learner.head,
    // Whoever is not signed in sees a preview.
    user_identity: Number(call.signedIn),
  });

  // The teachers' circle: 0 news, 5 cases, 1 whom one follows, 3 one's own (`mind` 1) and collected ones (2).
  router.get('api/Topic/teacherCircleNew', call => {
    const of = (circleId: number) => posts.list.filter(({ tid }) => tid === circleId);
    const teachers = posts.list.filter(isTeachers);
    // Collected posts are limited to the two teachers' circles, but one's own are taken from the
    // whole of `posts.list`.
    const own = call.number('mind') === 2 ? teachers.filter(({ is_collect }) => is_collect) : posts.list.filter(isOwn);
    // The lists are keyed by the `type` of the request; a number without a key gives undefined,
    // and the answer falls back to all posts of the teachers' circles.
    const rows = { 0: of(NEWS), 1: teachers.filter(isFollowed), 3: own, 5: of(CASES) }[call.number('type')];
    return { list: show(call, rows ?? teachers), user: user(call) };
  });

  router.get('api/Topic/teacherCircle', call => {
    const has = ({ label_list }: Post) => label_list.some(({ lable_id }) => lable_id === call.number('label_id'));
    const rows = posts.list.filter(post => has(post) && isPublic(post));
    return {
      list: show(call, call.number('sort') === 1 ? hottest(rows) : rows),
      title: {
        label_name: rows[0]?.label_list[0].lable_name ?? '话题',
        topic_num: rows.length,
      },
      user: user(call),
    };
  });

  router.get('api/Topic/teacherCircleBackground', () => ({
    banner: art('lotus', { width: 750, height: 480 }),
    topic: {
      teacherNum: 12806,
      friend: classmates.slice(0, 6).map(({ id, head }) => ({ customerid: id, head })),
      total: posts.list.filter(isTeachers).length,
      viewnums: 86320,
      likenums: 5121,
    },
  }));

  router.get('api/topic/getBannerByNoPay', () =>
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

  router.post('api/Topic/collect', ({ fields, number }) => {
    const post = posts.find(fields.id) ?? fail(404, '这条动态已被删除');
    // An `operation` of 1 collects the post; with another number `collect` gets false.
    collect(post, number('operation') === 1);
    return null;
  });
};
