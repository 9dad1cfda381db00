/*
 * Lets staff audit, answer and delete questions, set daily quotas and judge comments. A question
 * starts in `waiting` with `is_new` set; `auditAsk` clears that flag, which brings it into the
 * list of the one it is addressed to, and `answer` moves it to the front of `questions.list`.
 * Routes that act on a single question look it up in `waiting`, so once answered it ends in a 404
 * there. Held comments on the library live in `comments`, those on cases in `onCases`.
 */
import { courses } from '../courses';
import { day, rowTime, time } from '../dates';
import { author, findPerson, isAssistant, professors, someone, staffOf } from '../people';
import { postLabels } from '../posts';
import { labels, makeEntry } from '../questions';
import { fail } from '../router';
import type { Area } from '.';

/**
 * Ids are derived from places: the first group counts from 1, the second from 101. They stay
 * distinct as long as `labels` has no more than 100 names, and inserting a name shifts the ids
 * after it.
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

/** What is done by those who answer questions and those who judge them. */
export const staff: Area = (router, { questions }) => {
  const { waiting, comments } = questions;
  const find = (id: unknown) => waiting.find(question => question.id === Number(id)) ?? fail(404, '这个问题已被处理');

  const answered = (teacher: number) => questions.list.filter(({ answer }) => answer.cid === teacher);

  // `is_answer` 1 is also read by everybody, on a teacher's home page.
  router.get('api/Askbaike/answerList', ({ number, page, role }) => {
    // Without a known `teacherId`, the staff member who belongs to the caller's role is meant.
    const teacher = findPerson(number('teacherId')) ?? staffOf(role);
    const userInfo = { user_type: role };
    if (!number('is_answer')) {
      // Questions that are still `is_new` are left out, as they haven't passed the audit. `is_del`
      // picks either the open or the deleted ones.
      const rows = waiting.filter(
        ({ to, is_new, is_del }) => to === teacher.id && !is_new && is_del === number('is_del'),
      );
      return { list: page(rows), userInfo };
    }
    // The answer is spread after the entry, so where both have a field the answer's value wins.
    // `head` comes last because it must show the asker, not the teacher; it stays undefined for an
    // entry without a nickname.
    const all = answered(teacher.id).map(({ answer, asker, ...entry }) => ({
      ...entry,
      ...answer,
      head: entry.nickname ? `oss://${asker.head}` : undefined,
      commentnums: comments.shown(entry.id).length,
    }));
    // Counted over all answers and not over the filtered list, so the numbers stay the same
    // whichever `stars` is chosen.
    const rated = (stars: number) => all.filter(row => row.stars === stars).length;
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

  // Deletes with a reason, and takes that back without one.
  router.post('api/Askbaike/setAsk', ({ fields }) => {
    const question = find(fields.askid);
    question.delreason = fields.del_reason;
    // The flag follows from the reason, so the two can't disagree: a text gives 1, an empty or
    // missing one gives 0.
    question.is_del = Number(Boolean(fields.del_reason));
    return null;
  });

  router.get('api/Askbaike/answer_info', ({ fields }) => {
    // `ptid` and `stid` leave under other names, as `courseid` and `chapterid`, and a question
    // without a course has no chapter either. `count_down` is derived from the id: 7 gives 3600 *
    // 7 + 754 = 25954, while ids that divide by 5 give 0.
    const { ptid, stid, ...question } = find(fields.askId);
    return {
      ask: {
        ...question,
        labels: question.labels.map(label => label.replace('#', '')),
        course: courses[question.id % 3].name,
        courseid: ptid,
        chapterid: ptid && stid,
        answer: '',
        answer_type: 0,
        answer_photos: [],
        answer_voices: question.id % 4 === 1 ? [{ url: 'oss://Uploads/files/voice/answer.mp3', duration: 12 }] : [],
        count_down: question.id % 5 === 0 ? 0 : 3600 * (question.id % 70) + 754,
      },
    };
  });

  router.post('api/Askbaike/answer', ({ fields, number, role }) => {
    const question = find(fields.askId);
    const teacher = findPerson(question.to) ?? staffOf(role);
    const photos = JSON.parse(fields.answer_photos || '[]');
    const entry = makeEntry(0);
    // `makeEntry(0)` supplies the fields that aren't set here, and the question keeps its own id.
    // The entry is built in full before `unshift` runs, so JSON that can't be parsed throws while
    // the list is unchanged and the question still waits.
    questions.list.unshift({
      ...entry,
      id: question.id,
      question: question.question,
      photos: question.photos,
      labels: JSON.parse(fields.labels || '[]'),
      asker: question.asker,
      nickname: question.nickname ?? '',
      ptid: number('courseid'),
      stid: number('chapterid'),
      add_time: question.add_time,
      viewnums: 0,
      likenums: 0,
      is_evaluate: 0,
      stars: 0,
      suggestion: '',
      answer: {
        ...entry.answer,
        answer_time: time(),
        askuserid: teacher.id,
        cid: teacher.id,
        head: `oss://${teacher.head}`,
        name: teacher.nickname,
        desc: teacher.introduction,
        user_type: isAssistant(teacher) ? 1 : 2,
        answer: fields.answer,
        answer_type: number('answer_type'),
        answer_voices: JSON.parse(fields.answer_voices || '[]'),
        answer_photos: photos,
      },
    });
    // `find` returned an element of `waiting` itself, so `indexOf` is sure to meet it.
    waiting.splice(waiting.indexOf(question), 1);
    return null;
  });

  // Labels for cases (1), questions (3) and posts (4).
  router.get('api/Asklist/labelList', ({ number }) => ({ list: number('type') === 4 ? postLabels : labelGroups }));

  router.get('api/Askbaike/dailyNum', ({ fields }) => {
    // `month` counts from 1 here but from 0 in `Date`. Day 0 of the following month is the last
    // day of this one: 2024-02 gives `new Date(2024, 2, 0)`, 29 February, so 29 dates are made.
    const [year, month] = String(fields.month).split('-').map(Number);
    const dates = Array.from({ length: new Date(year, month, 0).getDate() }, (_, i) =>
      day(new Date(year, month - 1, i + 1)),
    );
    // Days without a quota are left out of the answer.
    return { daily_limit: dates.map(date => ({ date, num: questions.quotaOf(date) })).filter(({ num }) => num) };
  });
  router.post('api/Askbaike/setDailyNum', ({ fields }) => {
    for (const { date, num } of JSON.parse(fields.quiz_set)) {
      // Dates are compared as text, so they must come in the form that `day` writes. Today is
      // refused along with the past.
      if (date <= day()) fail(400, '当天不能修改当天的回复问题数');
      questions.quotas.set(date, Number(num));
    }
    return null;
  });

  // What an assistant can still take: 40 less the audited questions waiting for them, deleted ones
  // included. 12 waiting leave 28, and 45 leave 0, not -5.
  router.get('api/Askbaike/teacher', () => ({
    list: professors.filter(isAssistant).map(({ id, nickname }) => ({
      id,
      name: nickname,
      num: Math.max(40 - waiting.filter(({ to, is_new }) => to === id && !is_new).length, 0),
    })),
  }));

  router.get('api/Askbaike/quiz_info', ({ fields }) => ({ info: find(fields.id) }));

  // Lets a question pass (`operation` 1), or hands it to an assistant (2).
  router.post('api/Ask/auditAsk', ({ fields, number }) => {
    const question = find(fields.askId);
    if (number('operation') === 2) question.to = number('askuserid');
    // Cleared for both operations, since handing a question over also ends its audit.
    question.is_new = false;
    // Whoever is to answer finds it first.
    waiting.unshift(...waiting.splice(waiting.indexOf(question), 1));
    return null;
  });

  // Comments on the library are judged like all others; those on cases are only listed here.
  questions.list.slice(0, 12).forEach(({ id }, place) => (comments.of(id)[1 + (place % 5)].waits = true));
  // Five rows with the ids 900 to 904. The list below subtracts 900 to get the place back for
  // `rowTime`, so both numbers must change together.
  const onCases = questions.list.slice(12, 17).map(({ id }, place) => ({ id: 900 + place, askid: id, type: 2 }));
  router.get('api/Asklist/pendingComments', ({ page }) => {
    const rows = questions.list.flatMap(({ id, question }) => {
      const held = comments.waiting(id).map(comment => ({ ...comment, askid: id, type: 1 }));
      const others = onCases
        .filter(({ askid }) => askid === id)
        .map(row => ({
          ...author(someone(row.id)),
          ...row,
          content: '这个思路很有启发，想请教一下剂量是怎么考虑的？',
          add_time: rowTime(row.id - 900),
        }));
      return [...held, ...others].map(({ add_time, ...row }) => ({
        ...row,
        head: `oss://${row.head}`,
        question,
        addtime: add_time,
      }));
    });
    return { commentList: page(rows) };
  });
  router.post('api/Ask/auditComment', ({ number }) => {
    const place = onCases.findIndex(({ id }) => id === number('commentIds'));
    // Needed before the `splice`, which would take -1 as the last row and remove the wrong
    // comment.
    if (place < 0) fail(404, '这条评论已被处理');
    onCases.splice(place, 1);
    return null;
  });
};
