/*
 * Serves the library of answered questions: its front page, search, lists by course, single
 * entries, likes, and the orders for asking, listening in and tipping. Entries, comments and
 * orders live in the shared `Questions` record, which these handlers read and change. Paying takes
 * separate steps: an order is made and its id returned, the payment data is fetched with that id,
 * and the notice of payment settles it. Visitors may read, but what is private or waiting depends
 * on the viewer and their role.
 */
import { type Area, beside, fail } from '../shared/academy';
import { art, type Picture } from '../shared/art';
import { courses } from '../shared/courses';
import { Learner } from '../shared/learner';
import { collect, like } from '../shared/marks';
import { AUDITOR, findPerson, LEARNER, LEARNER_ID, type Person } from '../shared/people';
import { likeSaid, talkAbout } from '../shared/talk';
import { entry, target } from '../shared/targets';
import { newsLabels } from '../videos/news';
import { OlderQuestions } from './older';
import { ASKING, askCourses, labels, Questions, showEntry } from './questions';
import { showWaiting } from './waiting';

/** Questions that learners asked and professors answered. */
export const library: Area = academy => {
  const learner = academy.record(Learner);
  const older = academy.record(OlderQuestions);
  const questions = academy.record(Questions);
  const { comments } = questions;
  // Hands the comments to the shared talk handlers under these four addresses; a like for a
  // comment is still taken by the like handler below.
  talkAbout(academy, comments, 'askid', {
    list: 'api/Askbaike/commentList',
    replies: 'api/Askbaike/replyList',
    comment: 'api/Askbaike/comment',
    moderate: 'api/Askbaike/setAskComment',
  });

  // An unknown person gets an empty list rather than an error. The comments are counted at each
  // request, so the number follows what is shown now.
  academy.get('api/Asklist/askList', ({ number, page }) => {
    const person = number('customerId') === LEARNER_ID ? learner : findPerson(number('customerId'));
    const rows = person ? page(older.of(person)) : [];
    return { askList: rows.map(question => ({ ...question, commentnums: comments.shown(question.id).length })) };
  });

  // For handlers that cannot go on without an entry: a missing one ends the request with 404.
  const found = (id: number) => questions.find(id) ?? fail(404, '这个问题已被删除');

  academy.get('api/Askbaike/info', ({ contacts, number, role, signedIn, viewer }) => {
    const entry = found(number('id'));
    // A question that is not public opens for its asker and for anyone with a role. Others get a
    // 404.
    if (!entry.is_public && !role && entry.asker.id !== viewer.id) fail(404, '这个问题没有公开');
    // Counted after the check, so a refused visit adds nothing.
    entry.viewnums++;
    // Keeps entries with the same label but another question, and each question text once. `all`
    // is the whole open list, the same one that `place` counts in, which is why the two indexes
    // can be compared.
    const related = questions
      .open()
      .filter(
        ({ label, question }, place, all) =>
          label === entry.label &&
          question !== entry.question &&
          all.findIndex(other => other.question === question) === place,
      );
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
        ...showEntry(entry),
        // Only who asked is asked to rate the answer.
        is_evaluate: signedIn && entry.asker.id === viewer.id ? entry.is_evaluate : 1,
        answer: { ...entry.answer, is_subscribe: Number(contacts.following.has(entry.answer.cid)) },
      },
      userInfo: { user_type: role },
      relate_asks: {
        labels: entry.labels,
        questions: related.slice(0, 3).map(({ id, question }) => ({ id, question })),
      },
    };
  });

  academy.get('api/Index/studyTitleList', () => ({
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

  /** What somebody asked last, with or without an answer. */
  const latestOf = (person: Person) => {
    // Waiting and answered questions are put in one list and the latest is taken. People are
    // compared as objects, so `person` must be the very object kept as the asker. Comparing times
    // as text works because they are written from the year downwards.
    const [latest] = [
      ...questions.waiting
        .filter(({ asker, is_del }) => asker === person && !is_del)
        .map(question => ({ ...question, is_answer: 0 })),
      ...questions.answered(person).map(entry => ({ ...entry, is_answer: 1 })),
    ].sort((a, b) => b.add_time.localeCompare(a.add_time));
    return latest ? { id: latest.id, question: latest.question, is_answer: latest.is_answer } : null;
  };

  // The third banner replaces its target with a bare title id; 13 is the key points title in
  // `studyTitleList`. Visitors who are not signed in get null for their own question.
  academy.get('api/Askbaike/index', ({ signedIn, viewer }) => ({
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
    my_ask: signedIn ? latestOf(viewer) : null,
    hot_asks: questions.hottest().slice(0, 6).map(showEntry),
  }));

  // `type` 3 are those of the morning news.
  academy.get('api/Asklist/getLabelList', ({ number }) =>
    beside({ list: (number('type') === 3 ? newsLabels : labels).map(name => ({ name })) }),
  );

  academy.get('api/Askbaike/search', () => ({
    hot_asks: questions.hottest().slice(0, 8).map(showEntry),
    hot_labels: labels.slice(0, 6),
    keywords: [],
  }));

  // `type` 2 puts the hottest first, 0 the newest; 4 are those that wait for an auditor.
  academy.get('api/Askbaike/list', ({ number, page, role, text }) => {
    // Handled before the ordinary filters, and refused to all but auditors before any waiting
    // question is read.
    if (number('type') === 4) {
      if (role !== AUDITOR) fail(403, '您没有权限进行此操作');
      return { list: page(questions.waiting.filter(({ is_new }) => is_new)).map(showWaiting) };
    }
    const [keywords, label] = [text('keywords'), text('label')];
    // All conditions must hold together. A `ptid` below 100 does not narrow the search, and
    // neither does an `stid` of 0; 100 and above must match exactly.
    const rows = (number('type') === 2 ? questions.hottest() : questions.open()).filter(
      ({ question, labels: own, ptid, stid }) =>
        (question.includes(keywords) || own.includes(keywords)) &&
        (!label || own.includes(label)) &&
        (number('ptid') < 100 || ptid === number('ptid')) &&
        (!number('stid') || stid === number('stid')),
    );
    // The count covers all matches, not just the page that is sent.
    return { list: page(rows).map(showEntry), count: rows.length };
  });

  academy.get('api/Askbaike/categories', () => ({
    categories: askCourses.map((course, place) => {
      // The two lists are matched by place alone, so `askCourses` must keep the order of
      // `courses`, or the pictures and names go to the wrong course.
      const { subject, name } = courses[place];
      // Questions are looked for by chapter: one without any leads nowhere.
      const isAsked = (chapter: { id: number }) =>
        questions.open().some(({ ptid, stid }) => ptid === course.id && stid === chapter.id);
      return {
        ...course,
        children: course.children.filter(isAsked),
        app_img_path: art(subject, { width: 532, height: 124, title: name }),
      };
    }),
  }));

  // `type` 0 is the entry itself, 1 a comment or a reply.
  academy.post('api/Askbaike/like', call => {
    // Type 1 looks for the id among the comments; every other value takes it for an entry, and a
    // missing entry ends in 404.
    const { number } = call;
    if (number('type') === 1) likeSaid(comments, call);
    else like(found(number('id')), call);
    return null;
  });

  academy.post('api/Askbaike/collect', call => {
    collect(found(call.number('id')), call);
    return null;
  });

  const learners = academy.only(LEARNER);
  // Only asking is checked against the teacher's daily limit; other kinds of order go straight
  // through.
  learners.post('api/Askbaike/addOrder', ({ number }) => {
    // Before anything is paid: a question that was paid for is always taken.
    if (number('order_type') === ASKING && questions.isFull(number('teacherId'))) fail(400, '今日提问次数已用完！');
    return { oid: questions.order(number('askId'), { order_type: number('order_type') }) };
  });
  learners.post('api/Askbaike/addRewardOrder', ({ number }) => {
    // Written as a negation so that NaN is refused too; `money <= 0` would let it pass.
    if (!(number('money') > 0)) fail(400, '请输入打赏金额！');
    // The amount is kept with the order, and `isReward` is what the payment notice later goes by.
    return { oid: questions.order(number('askId'), { order_type: 1, isReward: true, paymoney: number('money') }) };
  });
  academy.post('oss/Wxapppay/getAskOrderInfo', ({ number }) => questions.payment(number('oid')));
  academy.post('oss/Wxapppay/getAskRewardOrderInfo', ({ number }) => questions.payment(number('oid')));
  // The order is settled first, and the learner earns points only if it was a tip. When `pay`
  // returns nothing, nothing is rewarded.
  academy.get('oss/Wxapppay/notifyAsk', ({ number }) => {
    if (questions.pay(number('oid'))?.isReward) learner.rewardTip();
    return null;
  });
};
