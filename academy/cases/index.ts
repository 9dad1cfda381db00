/*
 * Registers the requests for listing, reading, answering, liking and collecting cases, and for the
 * group around them. The case library is created here, while the questions, older questions and
 * the learner come from the academy's records. Cases use the same comment store as the questions,
 * keyed by id. A new case goes from addTopic into the library and has its comments opened; a later
 * addTopic with its id publishes the answer, which topicInfo and topicAnswerInfo then hand out.
 */
import { OlderQuestions } from '../qa/older';
import { Questions } from '../qa/questions';
import { type Area, beside, fail } from '../shared/academy';
import { art } from '../shared/art';
import { day, time } from '../shared/dates';
import { Learner } from '../shared/learner';
import { collect, like } from '../shared/marks';
import { ASSISTANT, isAssistant, professors, someone } from '../shared/people';
import { likeSaid, talkAbout } from '../shared/talk';
import { target } from '../shared/targets';
import { Cases } from './cases';

/**
 * Labels are stored both with and without the mark in front, so both sides are stripped before
 * they are compared: '#失眠' and '失眠' count as the same label.
 */
const bare = (label = '') => label.replace('#', '');

/** Cases and the group that reads them, and what they share with the older questions. */
export const cases: Area = academy => {
  const learner = academy.record(Learner);
  const older = academy.record(OlderQuestions);
  const questions = academy.record(Questions);
  const library = new Cases();
  const { comments } = questions;

  talkAbout(academy, comments, 'askId', {
    list: 'api/Asklist/commentList',
    replies: 'api/Asklist/replyList',
    comment: 'api/Ask/comment',
    reply: 'api/Ask/reply',
    moderate: 'api/Ask/setComment',
    waiting: 'api/Asklist/autidList',
  });

  // The first store that knows the id wins, so ids must not overlap between cases, questions and
  // older questions. The result is undefined when none of them has it.
  const found = (id: number) => library.find(id) ?? questions.find(id) ?? older.find(id);

  // `type` 1 is the question or the case itself, 2 a comment, 3 a reply.
  academy.post('api/Ask/like', call => {
    const { number } = call;
    if (number('type') === 1) like(found(number('id')), call);
    else likeSaid(comments, call);
    return null;
  });

  academy.post('api/Ask/collect', call => {
    collect(found(call.number('askId')) ?? fail(404, '内容已被删除'), call);
    return null;
  });

  academy.get('api/Asklist/askInfo', ({ number, role }) => ({
    askInfo: older.find(number('askId')),
    userInfo: { user_type: role },
    banner: [],
  }));

  // A role above 0 counts as joined without having asked. The learner's joining raises the count
  // from 128 to 129.
  academy.get('api/Asklist/getTopicMedicine', ({ role, isLearner }) =>
    beside({
      list: Array.from({ length: 9 }, (_, index) => someone(index)).map(({ id, head }) => ({
        customerid: id,
        head: `oss://${head}`,
      })),
      count: 128 + Number(library.hasJoined),
      is_join: Number((isLearner && library.hasJoined) || role > 0),
      // Who doesn't know an advisor yet gets their QR code.
      is_power: Number(learner.knowsAdvisor || role > 0),
      managerInfo: {
        gzh_Img: 'oss://Uploads/files/qr/account.png',
        service_wxewm: 'oss://Uploads/files/qr/advisor.png',
      },
    }),
  );

  academy.post('api/Asklist/addTopicMedicine', ({ isLearner }) => {
    // With ||= a later call by somebody else can't undo the learner's joining.
    library.hasJoined ||= isLearner;
    return null;
  });

  // By a word (`keywords`), by a label, or by who wrote them; `order` 2 puts the most read first.
  academy.get('api/Asklist/topicList', ({ number, page, role, text }) => {
    const label = bare(text('label'));
    // A label or teacherId that isn't given switches its condition off. The filter makes a new
    // array, so the sort below leaves the library's own order alone.
    const rows = library.list.filter(
      ({ title, content, labels, customerid }) =>
        `${title}${content}${labels}`.includes(text('keywords')) &&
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

  academy.get('api/Asklist/topicInfo', ({ number, role }) => {
    const topic = library.find(number('askId')) ?? fail(404, '这个医案已被删除');
    // This counts on the stored case, so reading it can move it up in a list with `order` 2.
    topic.viewnums++;
    // Taking the answer out keeps it from travelling inside askInfo. It is sent on its own, and
    // just when is_answer is set.
    const { answer, ...askInfo } = topic;
    // The learner's own like is subtracted here and their picture put in front below: 12 likes
    // including the learner's make 11 others plus the learner. At most 20 others are shown.
    const fans = Array.from(
      { length: Math.min(topic.likenums - topic.is_like, 20) },
      (_, index) => `oss://${someone(index).head}`,
    );
    return {
      askInfo: { ...askInfo, likes_head: topic.is_like ? [`oss://${learner.head}`, ...fans] : fans },
      answer: topic.is_answer ? { ...askInfo, title: `${topic.title} 答案公布`, ...answer } : undefined,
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

  // Labels are brought to one form before they enter the Set, so a label written both with and
  // without its mark is offered once.
  academy.get('api/Asklist/hotLabel', () => ({
    keywords: ['咳嗽', '入睡困难', '营卫与气血的先后'],
    hotSearchList: ['失眠', '头晕', '自汗', '咽干', '劳累后'],
    labels: [...new Set(library.list.flatMap(({ labels }) => labels.map(label => `#${bare(label)}`)))],
  }));

  // A new case, or the answer to the case `askId`.
  academy.only(ASSISTANT).post('api/Ask/addTopic', ({ list, number, text }) => {
    const content = text('content', '写下您需要展示发布的内容！');
    const answered = library.find(number('askId'));
    const [title, img_paths] = [text('title'), list('img_paths')];
    if (answered) {
      // An empty title is left out rather than stored, because topicInfo spreads the answer over a
      // default title and an empty one would replace it.
      const answer = { ...(title && { title }), content, img_paths, time: time() };
      // The case is changed in place, so list and lookups see the answer at once. Its id keeps the
      // distance of 1000 used by makeCase, 6017 giving 7017. Answering again replaces the answer
      // but not the id.
      Object.assign(answered, { answer, is_answer: 1, ask_answer_id: answered.id + 1000 });
    } else comments.open(library.add({ title, content, img_paths, labels: list('labels') }));
    return null;
  });

  academy.get('api/Asklist/topicAnswerInfo', ({ number }) => {
    // Here askId is the answer's id, 7002 for case 6002. The answer is spread last, so its
    // content, pictures and time replace the case's, and so does its title if it has one.
    const { answer, ...topic } = library.answered(number('askId')) ?? fail(404, '答案还未公布');
    return { askInfo: { ...topic, ...answer } };
  });

  academy.get('api/Asklist/assistantList', ({ page }) => ({
    list: page(
      professors.map(person => {
        // Professors and assistants share one list; whoever isn't an assistant gets a price and a
        // limit on questions.
        const teaches = !isAssistant(person);
        // Worked out anew for each request, so the number of answers and their likes follow what
        // open() returns at that moment.
        const answers = questions.open().filter(({ answer }) => answer.cid === person.id);
        return {
          id: person.id,
          head: `oss://${person.head}`,
          nickname: person.nickname,
          usertype: teaches ? 4 : 1,
          uselevle: teaches ? 4 : '助教',
          school: '青禾中医药大学',
          specialty: person.introduction,
          asklieknums: answers.reduce((sum, { likenums }) => sum + likenums, 0),
          asknums: answers.length,
          is_limit: Number(teaches),
          asklimit: questions.placesOf(person.id, day()),
          price: teaches ? 30 : 0,
        };
      }),
    ),
  }));
};
