/*
 * Keeps the learner's own questions and drafts, and serves collections, orders and ratings. While
 * registering, it marks library entries as the learner's or as collected, fills `mine`, and places
 * sample orders through `questions`. Afterwards `quiz` and `delAsk` change `mine`, while rating,
 * paying and cancelling go to the shared `questions`. An answered question in `mine` carries the
 * id of its library entry, and through that id `myQuestion` finds its current counts. The lists
 * come back empty for a signed-out viewer.
 */
import { collectedOf, rowTime, time } from '../dates';
import { professors } from '../people';
import { asked } from '../asked';
import { fail } from '../router';
import type { Area } from '.';

/** Where a question of the learner's is; the app asks for them by these numbers. */
const WAITING = 1;
const ANSWERED = 2;
const REFUSED = 3;
/**
 * The one state that `quiz` takes up again; with the id of a question in another state it makes a
 * new record.
 */
const DRAFT = 4;

/** The `type` of questions of the service before. */
const LEGACY = 2;

/**
 * One record serves all four states. The open index signature lets a draft keep whatever fields
 * the composer sent, so that they can be handed back to it.
 */
type Mine = {
  state: number;
  askid: number;
  type: number;
  question: string;
  add_time: string;
  isanswer: number;
  viewnums: number;
  commentnums: number;
  likenums: number;
  del_reason?: string;
  /** What the composer takes a draft up with. */
  [field: string]: unknown;
};

const ratings = [
  { name: '内容专业性', labels: ['讲解不够深入', '依据不充分', '概念有误', '答非所问'] },
  { name: '内容易懂性', labels: ['术语太多', '条理不清', '缺少例子', '篇幅太长'] },
  { name: '内容实用性', labels: ['没有具体方法', '难以操作', '与生活无关'] },
];

const LONG =
  '老师好，我在学《配伍精析》时一直有个疑问：桂枝汤里的芍药和桂枝等量，小建中汤只是把芍药加倍、再加饴糖，主治就从外感风寒变成了虚劳里急。为什么只改一味药的用量，方子的方向就能差这么多？学的时候应该怎样去理解这种变化，而不是死记硬背？谢谢老师！';

/** What the learner asked, collected, began to write and paid for. */
export const myQuestions: Area = (router, { learner, older, questions }) => {
  // Raised before use, so the first number is 8801. `make` draws a number even when `fields`
  // brings its own `askid`, which leaves gaps in the sequence.
  let lastId = 8800;
  const commentsOn = (id: number) => questions.comments.shown(id).length;
  // `fields` is spread last and so overrides the defaults, `state` and `askid` included; `quiz`
  // has to allow for that.
  const make = (state: number, question: string, place: number, fields: object = {}): Mine => ({
    state,
    askid: ++lastId,
    type: 1,
    question,
    add_time: rowTime(place),
    isanswer: Number(state === ANSWERED),
    viewnums: 0,
    commentnums: 0,
    likenums: 0,
    ...fields,
  });
  // `to` picks the professor and also the course, so 4 gives course 105. A price above 0 makes
  // `usertype` 4, and a price of 0 makes it 1.
  const draft = (question: string, place: number, to: number, price: number) =>
    make(DRAFT, question, place, {
      img_path: [],
      head: professors[to].head,
      usertype: price ? 4 : 1,
      uselevle: '',
      price,
      is_public: '1',
      is_anonymous: '0',
      courseid: 101 + to,
      chapterid: 2,
    });
  // The learner asked what some entries of the library answer; these are still to be rated.
  const answered = questions.list.filter((_, index) => index % 6 === 1);
  const asker = { asker: learner, nickname: learner.nickname };
  // Writes into the library's own entries, not copies, so other readers of `questions` also see
  // the learner as the asker. They are entries 1, 7, 13 and so on.
  for (const entry of answered) Object.assign(entry, { ...asker, is_evaluate: 0, stars: 0, suggestion: '' });
  // Marks thirteen library entries, 20 to 32, and one older question as collected.
  for (const entry of [...questions.list.slice(20, 33), older.find(8003)]) entry.is_collect = 1;

  // The answered rows replace the new `askid` with the library's id; without it their counts would
  // stay at 0.
  const mine: Mine[] = [
    make(WAITING, LONG, 1),
    make(WAITING, '学完《中医辨证》的“舌诊入门”，平时在家里对着镜子练习，光线应该怎么选？', 3),
    ...answered.map(({ id, question, add_time }) => make(ANSWERED, question, 0, { askid: id, add_time })),
    make(REFUSED, '我母亲最近总是头晕，吃哪个方子好？', 9, {
      del_reason: '鉴于中医治疗原则及相关网络规范，问诊类的问题请到医院面诊。',
    }),
    make(REFUSED, '老师您好', 12, { del_reason: '请把想问的内容写完整，再提交一次。' }),
    draft('《伤寒论》里说的“太阳病”，和我们平时说的感冒是一回事吗？', 2, 4, 30),
    draft(asked[4][0], 6, 5, 0),
  ];

  // An order that already brings an `orderstatus` is left as placed. Any other is paid, and its
  // `paytime` is then set from `place`, which must come after `pay` to have the last word.
  const pay = (place: number, index: number, order: object) => {
    const oid = questions.order(questions.list[index].id, order);
    if ('orderstatus' in order) return;
    questions.pay(oid);
    Object.assign(questions.findOrder(oid)!, { paytime: rowTime(place) });
  };
  for (let place = 8; place >= 0; place--) {
    // Holds for places 6 and 1. Otherwise this is false, and spreading false adds no fields, so
    // `pay` finds no `orderstatus` and settles the order.
    const unpaid = place % 5 === 1 && { orderstatus: 1, paytime: '未支付' };
    pay(place, 3 + place * 7, { paymoney: '9.90', ...unpaid });
    // Places 3 to 0 also get a reward order, for 20, 1, 10 and 5 in turn; the one at place 1 stays
    // unpaid.
    if (place < 4) pay(place, place * 3, { isReward: true, order_type: 1, paymoney: [5, 10, 1, 20][place], ...unpaid });
  }

  router.get('api/Askbaike/myQuestion', ({ number, page, signedIn }) => ({
    list: page(signedIn ? mine.filter(({ state }) => state === number('type')) : []).map(row => {
      // Waiting, refused and draft rows have no library entry under their id; the empty object
      // then leaves `id` undefined and the row goes out unchanged.
      const { id, viewnums, likenums } = questions.find(row.askid) ?? {};
      return id ? { ...row, viewnums, likenums, commentnums: commentsOn(id) } : row;
    }),
    userInfo: {},
  }));

  router.get('api/Asklist/collectList', ({ page, signedIn }) => {
    // Brings both kinds of question to one shape before sorting, so they mix by date with the
    // latest first. The times are compared as text. `type` tells the client which kind a row is.
    const collected = [
      ...older.collected().map(entry => ({ ...entry, type: LEGACY })),
      ...collectedOf(questions.list).map(entry => ({ ...entry, type: 1, content: entry.question })),
    ].sort((a, b) => b.add_time.localeCompare(a.add_time));
    return {
      list: page(signedIn ? collected : []).map(({ id, type, content, add_time, viewnums, likenums }) => ({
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

  router.post('api/Ask/delAsk', ({ number }) => {
    const place = mine.findIndex(({ askid }) => askid === number('askId'));
    if (place < 0) fail(404, '这个问题已被删除');
    mine.splice(place, 1);
    return null;
  });

  // Saves a draft (`is_draft` 1) or asks; a draft that is written on, or asked at last, stays one record.
  router.post('api/Askbaike/quiz', ({ fields, number }) => {
    // These three are taken out of `rest` so that they are not stored as fields: the id is only
    // for the lookup, the photos are parsed into `img_path`, and the flag becomes `state`.
    const { askId, photos, is_draft, ...rest } = fields;
    const place = mine.findIndex(({ askid, state }) => askid === number('askId') && state === DRAFT);
    // Removes the draft from its old place, so that saving moves it to the front instead of
    // doubling it. With no draft found, `earlier` is undefined and spreading it adds nothing.
    const [earlier] = place < 0 ? [] : mine.splice(place, 1);
    // The later spreads win: the earlier draft brings back its `askid`, the new fields replace its
    // old ones, and the time is set to now.
    const written = make(number('is_draft') ? DRAFT : WAITING, fields.question, 0, {
      ...earlier,
      ...rest,
      img_path: JSON.parse(photos || '[]'),
      add_time: time(),
    });
    // The state is set once more because `earlier` carried DRAFT over the one given to `make`;
    // without this a draft asked at last would stay a draft.
    mine.unshift({ ...written, state: number('is_draft') ? DRAFT : WAITING });
    return null;
  });

  // Ordinary and reward orders share one array and are told apart by `isReward`. `isanswer` is 1
  // when the order's question is found in the library.
  const rows = (isReward: boolean) =>
    questions.orders
      .filter(order => order.isReward === isReward)
      .map(order => ({ ...order, askType: 0, isanswer: Number(!!questions.find(order.askId)) }));
  router.get('api/Asklist/myOrders', ({ page, signedIn }) => ({ orderList: signedIn ? page(rows(false)) : [] }));
  router.get('api/Asklist/myRewardOrders', ({ page, signedIn }) => ({ orderList: signedIn ? page(rows(true)) : [] }));
  router.post('oss/Wxapppay/getAskRewardOrderInfo', ({ fields }) => ({ payInfo: questions.pay(fields.oid) }));
  router.post('api/Ask/cancelOrder', ({ fields }) => {
    const order = questions.findOrder(fields.oid) ?? fail(404, '没有找到这个订单');
    // The order stays in the array with status 0, so it is still listed after it is cancelled.
    order.orderstatus = 0;
    return null;
  });

  router.get('api/Askbaike/evaluateOption', () => ({ option: ratings }));
  router.post('api/Askbaike/evaluate', ({ fields, number }) => {
    const entry = questions.find(fields.askid) ?? fail(404, '这个问题已被删除');
    // Rating again overwrites the earlier stars and suggestion, as one rating is kept on the entry
    // itself.
    Object.assign(entry, { is_evaluate: 1, stars: number('stars'), suggestion: fields.suggestion });
    return null;
  });
};
