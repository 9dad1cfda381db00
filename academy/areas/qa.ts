/*
 * Serves the library of answered questions: lists, search, single entries, likes, collecting,
 * comments and paid orders. `talkAbout` sets up the comment routes on the same `comments` that
 * `askList` counts and the like route changes. Paying takes two calls: `addOrder` or
 * `addRewardOrder` hands out an `oid`, which `getAskOrderInfo` then gives to `questions.pay`.
 */
import { art, type Picture } from '../art';
import { courses } from '../courses';
import { collect } from '../dates';
import { like } from '../discussion';
import { findPerson, LEARNER_ID } from '../people';
import { askCourses, labels } from '../questions';
import { beside, fail } from '../router';
import { likeSaid, talkAbout } from '../talk';
import { entry, target } from '../targets';
import type { Area } from './';

/** Questions that learners asked and professors answered. */
export const qa: Area = (router, { learner, older, questions }) => {
  const { comments } = questions;
  talkAbout(router, learner, comments, 'askid', {
    list: 'api/Askbaike/commentList',
    replies: 'api/Askbaike/replyList',
    comment: 'api/Askbaike/comment',
    moderate: 'api/Askbaike/setAskComment',
  });

  router.get('api/Asklist/askList', ({ fields, number, page }) => {
    // The learner is taken from the area's own record, anybody else from `findPerson`. A person
    // who isn't found gets an empty list, not an error.
    const person = number('customerId') === LEARNER_ID ? learner : findPerson(fields.customerId);
    const rows = person ? page(older.of(person)) : [];
    return { askList: rows.map(question => ({ ...question, commentnums: comments.shown(question.id).length })) };
  });

  const found = (id: unknown) => questions.find(id) ?? fail(404, '这个问题已被删除');

  router.get('api/Askbaike/info', ({ fields, number, role, signedIn }) => {
    const entry = found(fields.id);
    // Related entries share the label but not the wording of this one. The list may hold one
    // wording several times, so an entry passes only at the first place where its wording stands:
    // of two equal questions at places 2 and 7, the one at 2 stays. `all` is the whole list, so
    // that first place may belong to an entry with another label, and then neither passes.
    const related = questions.list.filter(
      ({ label, question }, place, all) =>
        label === entry.label &&
        question !== entry.question &&
        all.findIndex(other => other.question === question) === place,
    );
    // Banners depend on the id that was asked for: 9003 divides by 3 and gets both, 9002 leaves 2
    // and gets none.
    return {
      banner:
        number('id') % 3 === 0
          ? [
              {
                img_path: art('bamboo', { width: 750, height: 268, title: '名师答疑周' }),
                ad_target: target('Study', { type: 3 }),
              },
              {
                img_path: art('teapot', { width: 750, height: 268, title: '每日一问' }),
                ad_target: target('QDetail', { id: 9002 }),
              },
            ]
          : [],
      info: {
        ...entry,
        answer: { ...entry.answer, is_subscribe: Number(signedIn && learner.following.has(entry.answer.cid)) },
      },
      userInfo: { user_type: role },
      relate_asks: {
        labels: entry.labels,
        questions: related.slice(0, 3).map(({ id, question }) => ({ id, question })),
      },
    };
  });

  router.get('api/Index/studyTitleList', () => ({
    list: [
      { id: 10, name: '精选', project_id: 1 },
      { id: 11, name: '中医科普', project_id: 2 },
      { id: 12, name: '医案解析', project_id: 3 },
      { id: 13, name: '课程重点', project_id: 4 },
    ],
  }));

  const banner = (name: Picture, title: string, subtitle: string, path: string, arg?: object) => ({
    img_path: art(name, { width: 702, height: 234, title, subtitle }),
    ad_title: title,
    ad_target: target(path, arg),
  });

  // The third banner replaces the `ad_target` that `banner` made with a JSON text. Its `titleId`
  // 13 is the id of 课程重点 in `studyTitleList`, so the two must change together.
  router.get('api/Askbaike/index', ({ signedIn }) => ({
    news_banner: [
      banner('lotus', '名师答疑周', '每晚八点，老师在线', 'SearchList', { content: '睡眠', type: 2 }),
      banner('gourd', '学而时习之', '课程里的难点，一次讲透', 'Study', { type: 3 }),
      { ...banner('books', '课程重点', '考前看一遍', ''), ad_target: JSON.stringify({ titleId: 13 }) },
    ],
    ask_banner: [
      entry('我要提问', 'ask', 'AqHistory'),
      entry('我的问答', 'profile', 'wikipediamylist', { type: 1 }),
      entry('答疑老师', 'course', 'talist'),
      entry('热门问题', 'report', 'RecommandList'),
    ],
    ask: { helpnums: 12860, viewnums: 368420 },
    my_ask: signedIn ? { id: 9002, question: questions.find(9002)?.question, is_answer: 1 } : null,
    hot_asks: questions.hottest().slice(0, 6),
  }));

  router.get('api/Asklist/getLabelList', () => beside({ list: labels.map(name => ({ name })) }));

  router.get('api/Askbaike/search', () => ({
    hot_asks: questions.hottest().slice(0, 8),
    hot_labels: labels.slice(0, 6),
    keywords: [],
  }));

  // `type` 2 puts the hottest first, 0 the newest; 4 are those that wait for an auditor.
  router.get('api/Askbaike/list', ({ fields, number, page }) => {
    // Waiting questions are kept apart from the answered ones, so this case returns before the
    // filters below and sends no `count`.
    if (number('type') === 4) return { list: page(questions.waiting.filter(({ is_new }) => is_new)) };
    // A filter that isn't set lets everything through. For `ptid` that means any number below 100:
    // 0 or 5 doesn't narrow the list, while 100 and above must match exactly. `stid` is switched
    // off by 0 alone.
    const found = (number('type') === 2 ? questions.hottest() : questions.list).filter(
      ({ question, labels: own, ptid, stid }) =>
        (!fields.keywords || question.includes(fields.keywords)) &&
        (!fields.label || own.includes(fields.label)) &&
        (number('ptid') < 100 || ptid === number('ptid')) &&
        (!number('stid') || stid === number('stid')),
    );
    // Counted before paging, so it tells how many entries match, not how many are on this page.
    return { list: page(found), count: found.length };
  });

  router.get('api/Askbaike/categories', () => ({
    categories: askCourses.map((course, place) => {
      // Paired by place: `askCourses` must keep the order of `courses` and must not be longer, or
      // there is nothing to take `subject` and `name` from.
      const { subject, name } = courses[place];
      return { ...course, app_img_path: art(subject, { width: 532, height: 124, title: name }) };
    }),
  }));

  // `type` 0 is the entry itself, 1 a comment or a reply.
  router.post('api/Askbaike/like', ({ fields, number }) => {
    // For a comment, `likeSaid` gets the raw fields to find it by; an entry is looked up here
    // first and ends in a 404 if it is gone.
    if (number('type') === 1) likeSaid(comments, fields);
    else like(found(fields.id), number('operation') === 1);
    return null;
  });

  router.post('api/Askbaike/collect', ({ fields, number }) => {
    collect(found(fields.id), number('operation') === 1);
    return null;
  });

  router.post('api/Askbaike/addOrder', ({ fields, number }) => ({
    oid: questions.order(fields.askId, { order_type: number('order_type') }),
  }));
  router.post('api/Askbaike/addRewardOrder', ({ fields }) => {
    // Written as a negated comparison so that text which is no number is refused too: it becomes
    // NaN, and NaN > 0 is false, just as it is for 0 and negative amounts.
    if (!(Number(fields.money) > 0)) fail(400, '请输入打赏金额！');
    return { oid: questions.order(fields.askId, { order_type: 1, isReward: true, paymoney: fields.money }) };
  });
  router.post('oss/Wxapppay/getAskOrderInfo', ({ fields }) => ({ payInfo: questions.pay(fields.oid) }));
};
