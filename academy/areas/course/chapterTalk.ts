/*
 * Keeps the talk below chapters in memory: comments, the replies to them, and the audit state of
 * both. A chapter is filled with sample talk once, by `open`, and learners' entries are then added
 * to the same two arrays. `row` builds the entries and numbers them, `showComment` and `showReply`
 * turn them into answers, and `audit` changes the state that `isShown` reads. A new entry from the
 * learner starts as pending, so it has to be passed before it counts as public.
 */
import { chapterId, courses, findChapter } from '../../courses';
import { rowTime, time } from '../../dates';
import { author, someone } from '../../people';
import { beside, fail } from '../../router';
import type { Area } from '..';

/**
 * Both states are sent out as `is_audit` and compared with the number in admin requests, so
 * changing them changes what callers see.
 */
const PENDING = 10;
const PASSED = 20;

const words = [
  '听完这一讲，终于明白为什么要顺着季节作息了。',
  '把板书抄了一遍，比只听记得牢。',
  '请问这里说的“寒热错杂”，在舌象上怎么看？',
  '学了三遍，每一遍都有新的体会。',
  '和妈妈一起听的，她说小时候外婆就是这么教的。',
  '老师举的那个例子特别形象，一下子就懂了。',
  '希望多来几个病例，边学边练。',
];
const answers = ['我也有同感！', '谢谢提醒，我也去抄一遍。', '下一讲老师会细讲，别着急。'];

type Row = {
  id: number;
  chapter: number;
  content: string;
  add_time: string;
  is_audit: number;
  person: { nickname: string; head: string; isflower: number };
  /** The learner wrote it. */
  own: boolean;
};

/** What learners say to each other below a chapter, and its audit. */
export const chapterTalk: Area = (router, { learner }) => {
  // Comments and replies draw from this one counter, so an id never stands for both. It is raised
  // before use: the first entry gets 30001.
  let lastId = 30000;
  const comments: Row[] = [];
  const replies: (Row & { comment: number })[] = [];
  const opened = new Set<number>();

  // Called with a chapter and a text alone, this makes an entry by the learner, dated now and
  // pending. The sample talk passes all five arguments. `own` comes from the person's `is_self`
  // and decides whether a pending entry is shown.
  const row = (chapter: number, content: string, person = learner.author(), added = time(), state = PENDING): Row => ({
    id: ++lastId,
    chapter,
    content,
    person: {
      nickname: person.nickname,
      // Some never chose a picture.
      head: person.cid % 5 === 4 ? '' : `oss://${person.head}`,
      isflower: person.isflower,
    },
    add_time: added,
    is_audit: state,
    own: Boolean(person.is_self),
  });

  /** Gives a chapter its first comments when somebody looks at them. */
  const open = (chapter: number) => {
    // Without this guard a second look at a chapter would add the same nine comments again under
    // new ids.
    if (opened.has(chapter)) return;
    opened.add(chapter);
    // Comments 0 and 1 wait for their audit and the other seven have passed. They get 0, 1, 2, 0,
    // 1, 2, ... replies by `index % 3`, nine in all; a first reply has passed and a second one is
    // pending, so both states occur at both levels.
    for (let index = 0; index < 9; index++) {
      const person = author(someone(index + chapter));
      const state = index < 2 ? PENDING : PASSED;
      // Adding the chapter number shifts the texts between chapters: with chapter 3 and index 5, 8
      // % 7 picks `words[1]`.
      const comment = row(chapter, words[(index + chapter) % words.length], person, rowTime(index), state);
      comments.push(comment);
      for (let place = 0; place < index % 3; place++) {
        const other = author(someone(index + chapter + place + 4));
        const reply = row(chapter, answers[place], other, rowTime(index), place ? PENDING : PASSED);
        replies.push({ ...reply, comment: comment.id });
      }
    }
  };
  // Opens the first chapter of each course at once, so the admin lists have entries before anybody
  // has looked at a chapter.
  for (const course of courses) open(chapterId(course, 0));

  // A chapter that is not found gives empty names, so its comments can still be listed.
  const names = (chapter: number) => {
    const found = findChapter(chapter);
    return { course_name: found?.course.name ?? '', chapter_name: found?.name ?? '' };
  };
  // Takes `person` and the comment's id out of the reply and sends the author's fields and the
  // comment's text in their place.
  const showReply = ({ person, comment, ...reply }: (typeof replies)[number]) => ({
    ...reply,
    ...names(reply.chapter),
    reply_name: person.nickname,
    reply_head: person.head,
    isflower: person.isflower,
    comment_content: comments.find(({ id }) => id === comment)?.content ?? '',
  });
  // With `all` set, as for the admin list, pending replies by others are included. `isShown` is
  // declared further down, which works because this runs only when a request comes in.
  const showComment = ({ person, ...comment }: Row, all: boolean) => ({
    ...comment,
    ...person,
    ...names(comment.chapter),
    replies: replies.filter(reply => reply.comment === comment.id && (all || isShown(reply))).map(showReply),
  });
  /** What waits for its audit is shown to its author only. */
  const isShown = (entry: Row) => entry.is_audit === PASSED || entry.own;
  const passed = (rows: Row[]) => rows.filter(entry => entry.is_audit === PASSED).length;

  router.get('api/Coursecomment/list', ({ number, page }) => {
    open(number('chapter_id'));
    // `count` below covers these rows, the learner's own pending comments among them, while
    // `public_count` leaves the pending ones out.
    const rows = comments.filter(entry => entry.chapter === number('chapter_id') && isShown(entry));
    return {
      list: page(rows).map(entry => showComment(entry, false)),
      count: rows.length,
      public_count: passed(rows),
    };
  });

  router.get('api/Coursecomment/adminList', ({ fields, number, page }) => {
    // Without a chapter nothing is opened, and the list spans the chapters opened so far. Both
    // filters apply only when their field is filled in.
    if (fields.chapter_id) open(number('chapter_id'));
    const rows = comments.filter(
      entry =>
        (!fields.chapter_id || entry.chapter === number('chapter_id')) &&
        (!fields.is_audit || entry.is_audit === number('is_audit')),
    );
    return { list: page(rows).map(entry => showComment(entry, true)), count: rows.length, public_count: passed(rows) };
  });

  router.get('api/Coursecomment/adminReplyList', ({ fields, number, page }) => {
    // Replies are appended, so reversing puts the latest first. `filter` has already made a copy,
    // which keeps `replies` itself in order.
    const rows = replies.filter(entry => !fields.is_audit || entry.is_audit === number('is_audit')).reverse();
    return { list: page(rows).map(showReply), count: rows.length };
  });

  const submitted = beside({ message: '已提交，审核通过后展示' });
  router.post('api/Coursecomment/add', ({ fields, number }) => {
    // A missing text, an empty one and one of blanks alone are all refused.
    if (!fields.content?.trim()) fail(400, '请输入交流内容');
    // Goes to the front, so the learner finds the new comment at the top of the list.
    comments.unshift(row(number('chapter_id'), fields.content));
    return submitted;
  });

  router.post('api/Coursecomment/reply', ({ fields, number }) => {
    if (!fields.content?.trim()) fail(400, '请输入回复内容');
    const comment = comments.find(({ id }) => id === number('comment_id')) ?? fail(404, '这条交流已被删除');
    // The chapter comes from the comment answered, not from the request, so a reply cannot end up
    // under a different chapter.
    replies.push({ ...row(comment.chapter, fields.content), comment: comment.id });
    return submitted;
  });

  // Takes the array first, so both routes share the lookup and the 404 while an id is sought only
  // among its own kind.
  const audit = (rows: Row[]) => (id: number, state: number) => {
    const entry = rows.find(candidate => candidate.id === id) ?? fail(404, '这条内容已被删除');
    entry.is_audit = state;
    return null;
  };
  router.post('api/Coursecomment/audit', ({ number }) => audit(comments)(number('id'), number('is_audit')));
  router.post('api/Coursecomment/auditReply', ({ number }) => audit(replies)(number('id'), number('is_audit')));
};
