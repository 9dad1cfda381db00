/*
 * Serves the medical cases, with their labels, likes, answers and reading group, and the routes
 * they share with questions and older entries. Cases live in a `Cases` made for each academy,
 * while their comments sit in the store that belongs to `questions`. Likes and collecting
 * therefore look an id up across all three sources. Views, answers and new cases are written
 * straight into the case objects, so the lists show them on the next call.
 */
import { Cases } from '../cases';
import { collect, day } from '../dates';
import { like } from '../discussion';
import { isAssistant, professors, someone } from '../people';
import { beside, fail } from '../router';
import { art } from '../art';
import { likeSaid, talkAbout } from '../talk';
import { target } from '../targets';
import type { Area } from '.';

/**
 * Drops the first "#", so "#失眠" and "失眠" count as the same label; a missing label becomes an empty
 * one, which filters nothing.
 */
const bare = (label = '') => label.replace('#', '');

/** Cases and the group that reads them, and what they share with the older questions. */
export const casesAndOlder: Area = (router, { learner, older, questions }) => {
  const cases = new Cases();
  const { comments } = questions;

  talkAbout(router, learner, comments, 'askId', {
    list: 'api/Asklist/commentList',
    replies: 'api/Asklist/replyList',
    comment: 'api/Ask/comment',
    reply: 'api/Ask/reply',
    moderate: 'api/Ask/setComment',
    waiting: 'api/Asklist/autidList',
  });

  // Sets the fourth to sixth comment of each initial case waiting, so that there is something to
  // moderate. Cases with three comments or fewer get none.
  for (const { id } of cases.list) for (const comment of comments.of(id).slice(3, 6)) comment.waits = true;

  // The order decides: if an id occurred in more than one source, the case would win.
  const found = (id: number) => cases.find(id) ?? questions.find(id) ?? older.find(id);

  // `type` 1 is the question or the case itself, 2 a comment, 3 a reply.
  router.post('api/Ask/like', ({ fields, number }) => {
    if (number('type') === 1) like(found(number('id')), number('operation') === 1);
    else likeSaid(comments, fields);
    return null;
  });

  router.post('api/Ask/collect', ({ number }) => {
    // Operation 1 collects, anything else takes it back.
    collect(found(number('askId')), number('operation') === 1);
    return null;
  });

  router.get('api/Asklist/askInfo', ({ number, role }) => ({
    askInfo: older.find(number('askId')),
    userInfo: { user_type: role },
    banner: [],
  }));

  // `hasJoined` is one flag for the whole academy: joining raises the count from 128 to 129, and
  // joining again leaves it there. A visitor who isn't signed in sees the raised count, but
  // `is_join` stays 0 unless their role is above 0.
  router.get('api/Asklist/getTopicMedicine', ({ role, signedIn }) =>
    beside({
      list: Array.from({ length: 9 }, (_, index) => someone(index)).map(({ id, head }) => ({
        customerid: id,
        head: `oss://${head}`,
      })),
      count: 128 + Number(cases.hasJoined),
      is_join: Number((signedIn && cases.hasJoined) || role > 0),
      // Who doesn't know an advisor yet gets their QR code.
      is_power: Number(learner.knowsAdvisor || role > 0),
      managerInfo: {
        gzh_Img: 'oss://Uploads/files/qr/account.png',
        service_wxewm: 'oss://Uploads/files/qr/advisor.png',
      },
    }),
  );

  router.post('api/Asklist/addTopicMedicine', () => {
    cases.hasJoined = true;
    return null;
  });

  // By a word (`keywords`), by a label, or by who wrote them; `order` 2 puts the most read first.
  router.get('api/Asklist/topicList', ({ fields, number, page, role }) => {
    const label = bare(fields.label);
    // A case has to pass every filter that was given; an empty one lets everything through. The
    // word is also looked for in the labels, which the template joins into the text. `filter`
    // makes a new array, so the sort below leaves the order of `cases.list` alone.
    const rows = cases.list.filter(
      ({ title, content, labels, customerid }) =>
        (!fields.keywords || `${title}${content}${labels}`.includes(fields.keywords)) &&
        (!label || labels.some(own => bare(own) === label)) &&
        (!number('teacherId') || customerid === number('teacherId')),
    );
    if (number('order') === 2) rows.sort((a, b) => b.viewnums - a.viewnums);
    return {
      askList: page(rows).map(topic => ({ ...topic, commentnums: comments.shown(topic.id).length })),
      userInfo: { user_type: role },
      topicnum: rows.length,
      viewnum: rows.reduce((sum, { viewnums }) => sum + viewnums, 0),
    };
  });

  router.get('api/Asklist/topicInfo', ({ number, role }) => {
    const topic = cases.find(number('askId')) ?? fail(404, '这个医案已被删除');
    // Each opening counts as a view and stays in the case, where the sort by most read and the sum
    // of views pick it up.
    topic.viewnums++;
    // The answer is split off so that it isn't sent inside `askInfo`; it goes out separately, once
    // `is_answer` is set.
    const { answer, ...askInfo } = topic;
    // At most 20 heads, however many likes there are; the learner's own comes in front, which
    // makes 21.
    const fans = Array.from({ length: Math.min(topic.likenums, 20) }, (_, index) => `oss://${someone(index).head}`);
    return {
      askInfo: { ...askInfo, likes_head: topic.is_like ? [`oss://${learner.head}`, ...fans] : fans },
      answer: topic.is_answer ? { ...askInfo, title: `${topic.title} 答案公布`, content: answer } : undefined,
      banner:
        topic.id % 4 === 0
          ? {
              img_path: art('books', { width: 1000, height: 728, title: '岚舟讲医案' }),
              ad_target: target('Teacher', { type: 5 }),
            }
          : undefined,
      userInfo: { user_type: role },
    };
  });

  // Labels are stripped before "#" is put on, so none gets it twice and the set can drop
  // duplicates. Labels of newly added cases turn up here too.
  router.get('api/Asklist/hotLabel', () => ({
    keywords: ['咳嗽', '入睡困难', '营卫与气血的先后'],
    hotSearchList: ['失眠', '头晕', '自汗', '咽干', '劳累后加重'],
    labels: [...new Set(cases.list.flatMap(({ labels }) => labels.map(label => `#${bare(label)}`)))],
  }));

  // A new case, or the answer to the case `askId`.
  router.post('api/Ask/addTopic', ({ fields, number }) => {
    if (!fields.content?.trim()) fail(400, '写下您需要展示发布的内容！');
    const img_paths = JSON.parse(fields.img_paths || '[]');
    const answered = cases.find(number('askId'));
    // An `askId` that belongs to a case makes the content its answer, replacing an earlier one.
    // Title, labels and pictures are not taken over then.
    if (answered) Object.assign(answered, { answer: fields.content, is_answer: 1, ask_answer_id: answered.id + 1000 });
    else {
      const labels = JSON.parse(fields.labels || '[]');
      // The new case is opened in the shared comment store in the same step.
      comments.open(cases.add({ title: fields.title, content: fields.content, labels, img_paths }));
    }
    return null;
  });

  router.get('api/Asklist/topicAnswerInfo', ({ number }) => {
    // Answers 404 until there is an answer, then sends the case with the answer in place of its
    // content.
    const topic = cases.answered(number('askId')) ?? fail(404, '答案还未公布');
    return { askInfo: { ...topic, content: topic.answer } };
  });

  // Remaining questions vary by position from today's quota and stop at 0: with a quota of 1, the
  // first three people get 1, 0 and 0. Every fourth person, from the first on, costs 30, the
  // others nothing.
  router.get('api/Asklist/assistantList', ({ page }) => ({
    list: page(
      professors.map((person, index) => {
        const teaches = !isAssistant(person);
        return {
          id: person.id,
          head: `oss://${person.head}`,
          nickname: person.nickname,
          usertype: teaches ? 4 : 1,
          uselevle: teaches ? 4 : '助教',
          school: '青禾中医药大学',
          specialty: person.introduction,
          asklieknums: 36 + index * 7,
          asknums: 12 + index,
          is_limit: index % 2 ? 0 : 1,
          asklimit: Math.max(questions.quotaOf(day()) - (index % 3), 0),
          price: index % 4 ? 0 : 30,
        };
      }),
    ),
  }));
};
