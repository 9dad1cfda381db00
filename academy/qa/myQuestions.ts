/*
 * Fills the records with what one learner asked, collected, began to write and paid for, then
 * answers the requests that list and change it. Questions holds waiting questions, answered ones
 * and orders, while drafts stay in a map of this area, keyed by viewer. Saving or asking takes the
 * earlier draft out first, so one question does not stand in two lists. The order of the filling
 * matters, because questions.ask and questions.order put new rows in front.
 */
import { type Area, type Call, fail } from '../shared/academy';
import { rowTime, time } from '../shared/dates';
import { Learner } from '../shared/learner';
import { collectedOf } from '../shared/marks';
import { ASSISTANT, LEARNER, PROFESSOR, professors, staffOf } from '../shared/people';
import { asked } from './asked';
import { OlderQuestions } from './older';
import { ASKING, Questions } from './questions';

/** The `type` of questions of the service before. */
const LEGACY = 2;

/** A question that the learner began to write, with what the composer takes it up with. */
type Draft = { askid: number; question: string; add_time: string; [field: string]: unknown };

const ratings = [
  { name: '内容专业性', labels: ['讲解不够深入', '依据不充分', '概念有误', '答非所问'] },
  { name: '内容易懂性', labels: ['术语太多', '条理不清', '缺少例子', '篇幅太长'] },
  { name: '内容实用性', labels: ['没有具体方法', '难以操作', '与生活无关'] },
];

const LONG =
  '老师好，我在学《配伍精析》时一直有个疑问：桂枝汤里的芍药和桂枝等量，小建中汤只是把芍药加倍、再加饴糖，主治就从外感风寒变成了虚劳里急。为什么只动了一两味药，方子的方向就能差这么多？学的时候应该怎样去理解这种变化，而不是死记硬背？谢谢老师！';

/** What the learner asked, collected, began to write and paid for. */
export const myQuestions: Area = academy => {
  const learner = academy.record(Learner);
  const older = academy.record(OlderQuestions);
  const questions = academy.record(Questions);
  const commentsOn = (id: number) => questions.comments.shown(id).length;

  // `to` is a place in professors, not an id, and also picks the course: 1 gives courseid 102. A
  // price of 0 makes usertype 1, any other price makes it 4.
  const draft = (question: string, place: number, to: number, price: number): Draft => ({
    askid: questions.nextId(),
    question,
    add_time: rowTime(place),
    img_path: [],
    head: professors[to].head,
    askuserid: professors[to].id,
    usertype: price ? 4 : 1,
    uselevle: '',
    price,
    is_public: '1',
    is_anonymous: '0',
    courseid: 101 + to,
    chapterid: 2,
  });
  // The first is to the professor to whom 向老师提问 leads.
  const begun = [
    draft('《伤寒论》里说的“太阳病”，和我们平时说的感冒是一回事吗？', 2, 1, 30),
    draft(asked[4][0], 6, 5, 0),
  ];
  // Viewers without an entry get a new empty array from draftsOf, which is not stored; quiz stores
  // one when they first save a draft.
  const drafts = new Map([[learner.id, begun]]);
  const draftsOf = ({ viewer }: Call) => drafts.get(viewer.id) ?? [];

  // The learner asked what some entries of the library answer; these are still to be rated.
  for (const entry of questions.list.filter((_, index) => index % 6 === 1))
    Object.assign(entry, { asker: learner, is_evaluate: 0, stars: 0, suggestion: '' });
  // Calling older.find here also makes question 8003 and keeps it. The list of collected older
  // questions is drawn from those already made, so it would be missing there otherwise.
  for (const entry of [...questions.list.slice(20, 33), older.find(8003)]) entry.is_collect = 1;

  // Spread into the last argument of questions.ask, this replaces the defaults is_new true and
  // is_del 0, which moves the question from list 1 to list 3.
  const refuse = (delreason: string) => ({ is_new: false, is_del: 1, delreason });
  const assistant = staffOf(ASSISTANT).id;
  questions.ask(learner, staffOf(PROFESSOR).id, LONG, {
    ptid: 103,
    stid: 3,
    add_time: rowTime(1),
    is_new: false,
  });
  questions.ask(learner, assistant, '学完《中医辨证》的“舌诊入门”，平时在家里对着镜子练习，光线应该怎么选？', {
    ptid: 102,
    stid: 3,
    add_time: rowTime(1.3),
  });
  questions.ask(learner, assistant, '我母亲最近总是头晕，吃哪个方子好？', {
    add_time: rowTime(9),
    ...refuse('鉴于中医治疗原则及相关网络规范，问诊类的问题请到医院面诊。'),
  });
  questions.ask(learner, assistant, '老师您好', {
    add_time: rowTime(12),
    ...refuse('请把想问的内容写完整，再提交一次。'),
  });
  // Each ask puts its question in front, so the one from place 12 would lead the list. Sorting by
  // add_time brings the newest back to the front.
  questions.waiting.sort((a, b) => b.add_time.localeCompare(a.add_time));

  // Going through questions.pay has the usual effects: a reward raises reward_num, another order
  // opens the answer. It also stamps the present time, so paytime is set again afterwards. An
  // order that brings its own orderstatus is left unpaid and changes no entry.
  const pay = (place: number, index: number, order: object) => {
    const oid = questions.order(questions.list[index].id, order);
    if ('orderstatus' in order) return;
    questions.pay(oid);
    Object.assign(questions.findOrder(oid)!, { paytime: rowTime(place) });
  };
  // Counts down because each order goes in front, so place 0 ends up first as the newest. Indexes
  // 3 + place * 7 leave 3 when divided by 7, which are entries that makeEntry charges for.
  for (let place = 8; place >= 0; place--) {
    // False for the other places, and spreading false adds no key, so pay can tell by the key
    // alone. Places 6 and 1 stay unpaid.
    const unpaid = place % 5 === 1 && { orderstatus: 1, paytime: '未支付' };
    pay(place, 3 + place * 7, { paymoney: '9.90', ...unpaid });
    if (place < 4) pay(place, place * 3, { isReward: true, order_type: 1, paymoney: [5, 10, 1, 20][place], ...unpaid });
  }

  // `type` 1 waits for its answer, 2 has one, 3 was refused, 4 is a draft.
  academy.get('api/Askbaike/myQuestion', call => {
    const { number, page, signedIn, viewer } = call;
    // Compares the asker as an object, while questions.answered compares ids. The asker handed to
    // questions.ask must therefore be the viewer object itself, not a copy.
    const waiting = (is_del: number) =>
      questions.waiting
        .filter(question => question.asker === viewer && question.is_del === is_del)
        .map(({ id, question, add_time, delreason }) => ({ askid: id, question, add_time, del_reason: delreason }));
    const answered = () =>
      questions.answered(viewer).map(({ id, question, add_time, viewnums, likenums }) => {
        return { askid: id, question, add_time, viewnums, likenums, commentnums: commentsOn(id), isanswer: 1 };
      });
    // Holds functions so that just the chosen list is built. Type 2 takes index 1, the answered
    // ones; a type outside 1 to 4 gives an empty list.
    const rows = [() => waiting(0), answered, () => waiting(1), () => draftsOf(call)][number('type') - 1] ?? (() => []);
    const nothing = { type: 1, isanswer: 0, viewnums: 0, commentnums: 0, likenums: 0 };
    // The defaults come first, so fields of the row win: an answered row keeps isanswer 1, a draft
    // gets 0.
    return { list: page(signedIn ? rows() : []).map(row => ({ ...nothing, ...row })), userInfo: {} };
  });

  academy.get('api/Asklist/collectList', call => {
    // Both sources are merged and sorted before paging, so that a page can mix them by time.
    // Library entries get content from question, the field that older ones already have.
    const collected = [
      ...older.collected(call).map(entry => ({ ...entry, type: LEGACY })),
      ...collectedOf(questions.list, call).map(entry => ({ ...entry, type: 1, content: entry.question })),
    ].sort((a, b) => b.add_time.localeCompare(a.add_time));
    return {
      list: call.page(collected).map(({ id, type, content, add_time, viewnums, likenums }) => ({
        askid: id,
        type,
        content,
        time: add_time,
        viewnums,
        likenums,
        isanswer: 1,
        commentnums: commentsOn(id),
      })),
    };
  });

  /** Takes a draft out. */
  const take = (call: Call) => {
    // The splice works on the stored array itself, so the draft is gone for later calls too.
    // Without a match nothing changes and undefined comes back.
    const own = draftsOf(call);
    const place = own.findIndex(({ askid }) => askid === call.number('askId'));
    return place < 0 ? undefined : own.splice(place, 1)[0];
  };

  academy.post('api/Ask/delAsk', call => {
    if (!take(call)) fail(404, '这个问题已被删除');
    return null;
  });

  // Saves a draft (`is_draft` 1) or asks. A draft that is written on, or asked at last, stays one record.
  academy.post('api/Askbaike/quiz', call => {
    const { fields, isLearner, list, number, text, viewer } = call;
    // Read before take, so that a failure here leaves the draft in its place.
    const question = text('question', '请描述你的问题');
    const earlier = take(call);
    if (number('is_draft')) {
      const { askId, photos, is_draft, token, ...written } = fields;
      // The order of the spreads decides: earlier fields survive unless they are sent again, and
      // the earlier askid replaces the new one in the next line. Photos are kept as img_path, the
      // name that drafts use.
      const record = { ...earlier, ...written, question, img_path: list('photos'), add_time: time() };
      drafts.set(viewer.id, [{ askid: questions.nextId(), ...record }, ...draftsOf(call)]);
      return null;
    }
    // An askuserid of 0 sends the question to the assistant.
    const to = number('askuserid') || assistant;
    questions.takePlace(to);
    const id = questions.ask(viewer, to, question, {
      photos: list('photos'),
      ptid: number('courseid'),
      stid: number('chapterid'),
      is_public: Number(text('is_public') !== '0'),
      is_anonymous: number('is_anonymous'),
    });
    // Who has just paid to ask has paid for this.
    const order = questions.orders.find(
      ({ order_type, askId, orderstatus }) => order_type === ASKING && !askId && orderstatus === 2,
    );
    // Orders stand newest first, so this is the latest paid one without a question. Giving it an
    // askId keeps it from matching again, so one payment covers one question. A free question
    // leaves it for later.
    if (order && isLearner && number('price')) Object.assign(order, { askId: id, content: question });
    return null;
  });

  // Older questions count as answered by their askType. Others do once the library has them; a
  // question still waiting, or an askId of 0, gives 0.
  const rows = (isReward: boolean) =>
    questions.orders
      .filter(order => order.isReward === isReward)
      .map(order => ({ ...order, isanswer: Number(!!order.askType || !!questions.find(order.askId)) }));
  academy.get('api/Asklist/myOrders', ({ page, isLearner }) => ({ orderList: isLearner ? page(rows(false)) : [] }));
  academy.get('api/Asklist/myRewardOrders', ({ page, isLearner }) => ({
    orderList: isLearner ? page(rows(true)) : [],
  }));
  academy.only(LEARNER).post('api/Ask/cancelOrder', ({ number }) => {
    const order = questions.findOrder(number('oid')) ?? fail(404, '没有找到这个订单');
    order.orderstatus = 0;
    return null;
  });

  academy.get('api/Askbaike/evaluateOption', () => ({ option: ratings }));
  academy.post('api/Askbaike/evaluate', ({ number, text, viewer }) => {
    // Looks in the library alone, so a question that still waits gives 404. Rating again
    // overwrites the stars and the suggestion.
    const entry = questions.find(number('askid')) ?? fail(404, '这个问题已被删除');
    if (entry.asker.id !== viewer.id) fail(403, '只有提问的学员可以评价');
    Object.assign(entry, { is_evaluate: 1, stars: number('stars'), suggestion: text('suggestion') });
    return null;
  });
};
