/*
 * Keeps the comments below chapters and the replies to them, and lets auditors decide which are
 * shown. A chapter gets its first comments from `open` when it is first looked at, and what people
 * add later starts as PENDING. Both kinds are rows with an `is_audit` state; learners' lists
 * filter by it, and the audit handlers change it in place. The `show` functions turn rows into
 * answers, replacing the person by the fields meant for display.
 */
import { type Area, beside, type Call, fail } from '../shared/academy';
import { chapterId, courses, findChapter } from '../shared/courses';
import { rowTime, time } from '../shared/dates';
import { AUDITOR, author, type Person, someone } from '../shared/people';

const PENDING = 10;
const PASSED = 20;

const words = [
  '听完这一讲，前后几讲终于串起来了。',
  '把板书抄了一遍，比只听记得牢。',
  '请问这一讲和前面讲的，怎么对应起来看？',
  '学了三遍，每一遍都有新的体会。',
  '和妈妈一起听的，她说小时候外婆就是这么教的。',
  '老师举的那个例子特别形象，一下子就懂了。',
  '希望多来几个病例，边学边练。',
];
const answers = ['我也有同感！', '谢谢提醒，我也去抄一遍。', '下一讲老师会细讲，别着急。'];

/**
 * `person` is the person's object itself: `isSeen` compares it with the viewer by identity, and it
 * is taken out before a row is sent.
 */
type Row = {
  id: number;
  chapter: number;
  content: string;
  add_time: string;
  is_audit: number;
  person: Person;
};

/** What learners say to each other below a chapter, and its audit. */
export const chapterTalk: Area = academy => {
  // One counter serves comments and replies, so no id occurs in both. The first one given is
  // 30001.
  let lastId = 30000;
  const comments: Row[] = [];
  const replies: (Row & { comment: number })[] = [];
  const opened = new Set<number>();

  // The defaults suit what people write themselves: added now and waiting for the audit. `open`
  // passes its own time and state.
  const row = (chapter: number, content: string, person: Person, added = time(), state = PENDING): Row => ({
    id: ++lastId,
    chapter,
    content,
    person,
    add_time: added,
    is_audit: state,
  });
  const showPerson = (person: Person) => {
    const { nickname, head, isflower } = author(person);
    return { nickname, head: `oss://${head}`, isflower };
  };

  /** Gives a chapter its first comments when somebody looks at them. */
  const open = (chapter: number) => {
    if (opened.has(chapter)) return;
    // Noted at once, since every further look would otherwise add nine more comments.
    opened.add(chapter);
    for (let index = 0; index < 9; index++) {
      const person = someone(index + chapter);
      // Of the nine comments the first two wait and seven are passed, so auditors find something
      // to do.
      const state = index < 2 ? PENDING : PASSED;
      const comment = row(chapter, words[(index + chapter) % words.length], person, rowTime(index), state);
      comments.push(comment);
      // `index % 3` gives 0, 1 or 2 replies, nine per chapter in all. A second reply is PENDING,
      // which makes three that wait.
      for (let place = 0; place < index % 3; place++) {
        const other = someone(index + chapter + place + 4);
        // The smaller number makes a reply later than its comment: for the comment at 2, the
        // replies are at 1.7 and 1.4.
        const reply = row(chapter, answers[place], other, rowTime(index - 0.3 * (place + 1)), place ? PENDING : PASSED);
        replies.push({ ...reply, comment: comment.id });
      }
    }
  };
  // Opens the first chapter of every course, so that the auditors' lists have entries before
  // anybody has looked at a chapter.
  for (const course of courses) open(chapterId(course, 0));

  const names = (chapter: number) => {
    const found = findChapter(chapter);
    return { course_name: found?.course.name ?? '', chapter_name: found?.name ?? '' };
  };
  // Takes `person` and the comment's id out of the row; the answer carries the comment's text
  // instead, or an empty one if it is not found.
  const showReply = ({ person, comment, ...reply }: (typeof replies)[number]) => {
    const { nickname, head, isflower } = showPerson(person);
    return {
      ...reply,
      ...names(reply.chapter),
      reply_name: nickname,
      reply_head: head,
      isflower,
      comment_content: comments.find(({ id }) => id === comment)?.content ?? '',
    };
  };
  const showComment = ({ person, ...comment }: Row, isSeen: (entry: Row) => boolean) => ({
    ...comment,
    ...showPerson(person),
    ...names(comment.chapter),
    replies: replies.filter(reply => reply.comment === comment.id && isSeen(reply)).map(showReply),
  });
  const passed = (rows: Row[]) => rows.filter(entry => entry.is_audit === PASSED).length;

  academy.get('api/Coursecomment/list', ({ number, page, signedIn, viewer }) => {
    const chapter = number('chapter_id');
    // Must come before the filter, or the first look at a chapter would miss its first comments.
    open(chapter);
    // What waits for its audit is shown to its author only, what was refused to nobody.
    const isSeen = ({ is_audit, person }: Row) =>
      is_audit === PASSED || (is_audit === PENDING && signedIn && person === viewer);
    // `count` includes the viewer's own waiting comments, `public_count` does not: with seven
    // passed and one of their own waiting, they are 8 and 7.
    const rows = comments.filter(entry => entry.chapter === chapter && isSeen(entry));
    return {
      list: page(rows).map(entry => showComment(entry, isSeen)),
      count: rows.length,
      public_count: passed(rows),
    };
  });

  const auditors = academy.only(AUDITOR);
  auditors.get('api/Coursecomment/adminList', ({ number, page }) => {
    // A chapter or state of 0 sets no limit, so with both at 0 the list holds the comments of all
    // chapters opened so far.
    const [chapter, state] = [number('chapter_id'), number('is_audit')];
    if (chapter) open(chapter);
    const rows = comments.filter(
      entry => (!chapter || entry.chapter === chapter) && (!state || entry.is_audit === state),
    );
    return {
      list: page(rows).map(entry => showComment(entry, () => true)),
      count: rows.length,
      public_count: passed(rows),
    };
  });

  auditors.get('api/Coursecomment/adminReplyList', ({ number, page }) => {
    const state = number('is_audit');
    // Replies are added at the end, so they are reversed to show the last added first. `filter`
    // has made a new array, and `replies` keeps its order.
    const rows = replies.filter(entry => !state || entry.is_audit === state).reverse();
    return { list: page(rows).map(showReply), count: rows.length };
  });

  const submitted = beside({ message: '已提交，审核通过后展示' });
  academy.post('api/Coursecomment/add', ({ number, text, viewer }) => {
    // Put in front, whereas `open` adds at the end: a new comment stays ahead even if its chapter
    // is opened only later.
    comments.unshift(row(number('chapter_id'), text('content', '请输入交流内容'), viewer));
    return submitted;
  });

  academy.post('api/Coursecomment/reply', ({ number, text, viewer }) => {
    const content = text('content', '请输入回复内容');
    const comment = comments.find(({ id }) => id === number('comment_id')) ?? fail(404, '这条交流已被删除');
    // The chapter is taken from the comment, not from the caller, so a reply cannot end up under
    // another chapter.
    replies.push({ ...row(comment.chapter, content, viewer), comment: comment.id });
    return submitted;
  });

  // Made once for each of the two arrays. They are added to but never replaced, so the handler
  // also finds rows written later.
  const audit =
    (rows: Row[]) =>
    ({ number }: Call) => {
      const entry = rows.find(({ id }) => id === number('id')) ?? fail(404, '这条内容已被删除');
      // Changes the stored row, so the next list already follows the new state. A value other than
      // PENDING or PASSED hides the row from learners, its author included.
      entry.is_audit = number('is_audit');
      return null;
    };
  auditors.post('api/Coursecomment/audit', audit(comments));
  auditors.post('api/Coursecomment/auditReply', audit(replies));
};
