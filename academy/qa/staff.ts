/*
 * Serves the work on a question from its arrival to its answer, and the judging of comments. A new
 * question stays hidden from those who answer until auditAsk clears is_new; then answerList shows
 * it, and setAsk refuses it or answer hands it to the shared Questions record. Comments go from
 * pendingComments to auditComment. Other areas see the changes because the lists belong to that
 * record, while stoodIn lives only here.
 */
import { Messages } from '../account/messages';
import { postLabels } from '../circles/posts';
import { type Area, fail } from '../shared/academy';
import { courses } from '../shared/courses';
import { day, hoursSince } from '../shared/dates';
import { showComment } from '../shared/discussion';
import {
  ASSISTANT,
  AUDITOR,
  author,
  findPerson,
  isAssistant,
  LEARNER_ID,
  PROFESSOR,
  professors,
} from '../shared/people';
import { target } from '../shared/targets';
import { labels, Questions } from './questions';
import { showWaiting } from './waiting';

/**
 * Ids start at 1 in the first group and at 101 in the second, so they stay distinct while the
 * first has at most 100 labels.
 */
const labelGroups = [
  { name: '学习内容', labels: labels.map((name, place) => ({ id: 1 + place, name: `#${name}` })) },
  {
    name: '常见话题',
    labels: ['阴阳五行', '体质', '脾胃', '节气', '药膳', '伤寒论', '黄帝内经', '本草', '针灸推拿与日常保健'].map(
      (name, place) => ({ id: 101 + place, name: `#${name}` }),
    ),
  },
];

const beginningOf = (text: string) => (text.length > 20 ? `${text.slice(0, 20)}…` : text);

/** How many open questions an assistant takes. */
const PLACES = 28;
/** Comments on these are judged by the older call. */
const OLDER_CALL = 9012;

/** What is done by those who answer questions and those who judge them. */
export const staff: Area = academy => {
  const questions = academy.record(Questions);
  const messages = academy.record(Messages);
  // These are references to the record's own list and discussion, so changes must be made in
  // place; a new array here would not reach the other areas.
  const { waiting, comments } = questions;
  // Refused questions stay in the waiting list, so they are still found and can be taken back.
  // Since fail throws, callers can rely on getting a question.
  const find = (id: number) => waiting.find(question => question.id === id) ?? fail(404, '这个问题已被处理');

  const answerers = academy.only(ASSISTANT, PROFESSOR);
  const auditors = academy.only(AUDITOR);
  const everyone = academy.only(ASSISTANT, AUDITOR, PROFESSOR);

  // One assistant and one professor can sign in; they also answer what their colleagues are asked.
  const stoodIn = new Map<number, number>();

  // What waits for the one who is signed in and, with `is_answer` 1, what `teacherId` has answered. That anybody may read.
  academy.get('api/Askbaike/answerList', ({ number, page, role, viewer }) => {
    const userInfo = { user_type: role };
    if (!number('is_answer')) {
      if (!role) fail(403, '您没有权限进行此操作');
      // Matches by kind and not by person: an assistant sees what was put to any assistant, a
      // professor what was put to any professor. With is_del 1 the refused ones are listed instead
      // of the open ones.
      const rows = waiting.filter(
        ({ to, is_new, is_del }) =>
          isAssistant({ id: to }) === isAssistant(viewer) && !is_new && is_del === number('is_del'),
      );
      return { list: page(rows).map(showWaiting), userInfo };
    }
    const teacher = findPerson(number('teacherId')) ?? viewer;
    // Staff also get entries that are not public, and those the teacher answered in a colleague's
    // place. The asker's nickname and head come after the answer is spread in, because the answer
    // carries the teacher's own head, which would otherwise show as the asker's.
    const all = questions.list
      .filter(({ is_public }) => is_public || role)
      .filter(({ id, answer }) => answer.cid === teacher.id || (role && stoodIn.get(id) === teacher.id))
      .map(({ answer, asker, ...entry }) => ({
        ...entry,
        ...answer,
        nickname: entry.is_anonymous ? '' : asker.nickname,
        head: entry.is_anonymous ? undefined : `oss://${asker.head}`,
        commentnums: comments.shown(entry.id).length,
      }));
    const rated = (stars: number) => all.filter(row => row.stars === stars).length;
    // The counts come from all rows before the star filter and paging, so they stay the same
    // whichever rating is picked. A stars field of 0 or none means no filter.
    return {
      list: page(all.filter(({ stars }) => !number('stars') || stars === number('stars'))),
      count: {
        num: all.length,
        ...Object.fromEntries([1, 2, 3, 4, 5].map(stars => [`stars${stars}`, rated(stars)])),
      },
      userInfo,
      teacher: {
        ...author(teacher),
        head: `oss://${teacher.head}`,
        usertype: isAssistant(teacher) ? 1 : 2,
        name: teacher.nickname,
        mem: teacher.introduction,
      },
    };
  });

  // Refuses a question with a reason, and takes that back without one.
  answerers.post('api/Askbaike/setAsk', ({ number, text }) => {
    const question = find(number('askid'));
    question.delreason = text('del_reason');
    // The reason alone decides: an empty one gives 0, which reopens the question and sends no
    // message.
    question.is_del = Number(Boolean(question.delreason));
    if (question.is_del && question.asker.id === LEARNER_ID)
      messages.tell('您的提问未通过', 'ask', `“${beginningOf(question.question)}”没有通过：${question.delreason}`);
    return null;
  });

  answerers.get('api/Askbaike/answer_info', ({ number }) => {
    const { ptid, stid, ...question } = showWaiting(find(number('askId')));
    // A question put to anyone but an assistant counts as paid. Its countdown is in seconds: asked
    // 10 hours ago, it has (72 - 10) * 3600 = 223200 left, and from 72 hours on it stays at 0.
    // Without a chapter courseid is 0, though a course name is still given.
    const isPaid = !isAssistant({ id: question.to });
    return {
      ask: {
        ...question,
        labels: question.labels.map(label => label.replace('#', '')),
        course: (courses[ptid - 101] ?? courses[0]).name,
        courseid: stid && ptid,
        chapterid: stid,
        answer: '',
        answer_type: 0,
        answer_photos: [],
        answer_voices: isPaid ? [{ url: 'oss://Uploads/files/voice/answer.mp3', duration: 12 }] : [],
        // After three days the learner gets the money back.
        count_down: isPaid ? Math.max(Math.round((72 - hoursSince(question.add_time)) * 3600), 0) : 0,
      },
    };
  });

  answerers.post('api/Askbaike/answer', ({ list, number, text, viewer }) => {
    const question = find(number('askId'));
    // The answer is filed under the person who was asked, even when a colleague writes it; the
    // viewer is used only if that person is not found.
    questions.answer(question, findPerson(question.to) ?? viewer, {
      ptid: number('courseid'),
      stid: number('chapterid'),
      labels: list('labels'),
      answer: text('answer'),
      answer_type: number('answer_type'),
      answer_voices: list('answer_voices'),
      answer_photos: list('answer_photos'),
    });
    // Remembers who really wrote the answer, so that answerList shows it to staff under that
    // person too.
    stoodIn.set(question.id, viewer.id);
    if (question.asker.id === LEARNER_ID)
      messages.tell(
        '您的提问已被回答',
        'ask',
        `“${beginningOf(question.question)}”有了回答，记得及时查看并评价。`,
        target('QDetail', { id: question.id }),
      );
    return null;
  });

  // Labels for cases (1), questions (3) and posts (4).
  academy.get('api/Asklist/labelList', ({ number }) => ({ list: number('type') === 4 ? postLabels : labelGroups }));

  // Whoever asks a professor sees on which days of a month (`2026-03`) there are places.
  academy.get('api/Askbaike/dailyNum', ({ number, text }) => {
    const [year, month] = text('month').split('-').map(Number);
    // Day 0 of the following month is the last day of this one: for `2026-03` the month counted
    // from 0 is April, which gives 31. A missing month gives NaN and so an empty list.
    const days = new Date(year, month, 0).getDate() || 0;
    const dates = Array.from({ length: days }, (_, i) => `${text('month')}-${String(i + 1).padStart(2, '0')}`);
    const places = dates.map(date => ({ date, num: questions.placesOf(number('askuserid'), date) }));
    return { daily_limit: places.filter(({ num }) => num) };
  });
  academy.only(PROFESSOR).post('api/Askbaike/setDailyNum', ({ list, viewer }) => {
    for (const { date, num } of list<{ date: string; num: number }>('quiz_set')) {
      // Dates are compared as text, which follows the calendar only while both sides are padded
      // alike, year first. Today and earlier days are refused.
      if (date <= day()) fail(400, '当天不能修改当天的回复问题数');
      questions.setQuota(viewer.id, date, Number(num));
    }
    return null;
  });

  // Only questions that passed and were not refused take up a place: with 3 of them an assistant
  // has 28 - 3 = 25 left, and never fewer than 0.
  everyone.get('api/Askbaike/teacher', () => ({
    list: professors.filter(isAssistant).map(({ id, nickname }) => ({
      id,
      name: nickname,
      num: Math.max(PLACES - waiting.filter(({ to, is_new, is_del }) => to === id && !is_new && !is_del).length, 0),
    })),
  }));

  auditors.get('api/Askbaike/quiz_info', ({ number }) => ({ info: showWaiting(find(number('id'))) }));

  // Lets a question pass (`operation` 1), or hands it to an assistant (2).
  auditors.post('api/Ask/auditAsk', ({ number }) => {
    const question = find(number('askId'));
    if (number('operation') === 2) question.to = number('askuserid');
    // Handing a question over lets it pass as well, so the new assistant sees it without a second
    // audit.
    question.is_new = false;
    // Whoever is to answer finds it first.
    waiting.unshift(...waiting.splice(waiting.indexOf(question), 1));
    return null;
  });

  auditors.get('api/Asklist/pendingComments', call => {
    const rows = questions.list.flatMap(({ id, question }) =>
      comments.waiting(id).map(comment => {
        const { add_time, head, ...row } = showComment(call, comment);
        // The type follows the question's id, not the comment's: 9012 gives 1 and 9013 gives 2.
        return { ...row, head: `oss://${head}`, addtime: add_time, askid: id, type: id > OLDER_CALL ? 2 : 1, question };
      }),
    );
    // Paging comes after the comments of all questions are joined, so a page counts comments and
    // not questions.
    return { commentList: call.page(rows) };
  });
  auditors.post('api/Ask/auditComment', ({ number, text }) => {
    const comment = comments.comment(number('commentIds')) ?? fail(404, '这条评论已被处理');
    comments.judge(comment, number('auditStatus') === 1, text('reason'));
    return null;
  });
};
