/*
 * Gives the assistant two queues for a class, questions and notes, each split into waiting and
 * done, with calls to open one item and to reply to it. Both lists are built by `queues`, which is
 * told how to fetch, judge and show a row. A reply is written to the question or note first, and
 * then `tell` sends a message if the writer is the learner.
 */
import { Messages } from '../account/messages';
import type { Area } from '../shared/academy';
import { ASSISTANT, LEARNER_ID, type Person } from '../shared/people';
import { type CampClass, Classes, type Plan } from './classes';
import { type Note, Notes } from './notes';
import { type Question, Questions } from './questions';

/**
 * A plan named 第一讲~春生 is shown as 第一讲“春生”; a name without `~` stays as it is.
 */
const sender = ({ writer, plan }: { writer: Person; plan: Plan }) => ({
  head: writer.head,
  name: writer.nickname,
  plan_name: plan.name.replace(/~(.+)/, '“$1”'),
});

/** What an assistant has to answer: the turn that waits, else the last one. */
const current = ({ turns }: Question) => turns.find(({ answer }) => !answer) ?? turns[turns.length - 1];

/**
 * Compared with undefined, so that a score of 0 also counts as graded.
 */
const isGraded = ({ score }: Note) => score !== undefined;

/** The assistant's side of questions and notes: what waits for a reply, and what has one. */
export const inbox: Area = academy => {
  const classes = academy.record(Classes);
  const questions = academy.record(Questions);
  const notes = academy.record(Notes);
  const staff = academy.only(ASSISTANT);

  /** Only the learner has an inbox of their own. */
  const tell = ({ writer, plan }: { writer: Person; plan: Plan }, by: Person, what: string, reply: string) => {
    if (writer.id !== LEARNER_ID) return;
    academy.record(Messages).tell(`${by.nickname}助教回复了您的${what}`, 'ask', `关于“${plan.theme}”：${reply}`);
  };

  const queues = <Row>(
    path: string,
    of: (camp: CampClass) => Row[],
    isDone: (row: Row) => boolean,
    show: (row: Row) => { add_time: string },
  ) =>
    staff.get(path, ({ number, page }) => {
      const all = of(classes.find(number('traincampid')));
      const done = all.filter(isDone);
      const waiting = all.filter(row => !isDone(row));
      // `map` gives a fresh array, so the sorting below leaves the stored order alone. It goes by
      // the `add_time` that `show` returns, which for a question is that of its current turn.
      const rows = (number('is_reply') === 1 ? done : waiting).map(show);
      return {
        list: page(rows.sort((one, other) => other.add_time.localeCompare(one.add_time))),
        count: { no_reply: waiting.length, reply: done.length },
      };
    });

  queues(
    'api/Trainingnews/reply_feedback_list',
    questions.inClass,
    question => !questions.waits(question),
    question => {
      const { add_time, question: text } = current(question);
      return { id: question.id, ...sender(question), add_time, question: text };
    },
  );

  queues('api/Trainingnews/replyGainedList', notes.inClass, isGraded, note => {
    const { head, name: nickname } = sender(note);
    return { id: note.id, head, nickname, add_time: note.add_time, content: note.content };
  });

  staff.get('api/Trainingnews/reply_feedback_info', ({ number }) => {
    const question = questions.find(number('id'));
    // The history sent along ends just before this turn: if the third of three waits, `list` holds
    // the first two.
    const turn = current(question);
    return {
      info: {
        id: question.id,
        ...sender(question),
        add_time: turn.add_time,
        question: turn.question,
        reply: turn.answer,
      },
      // What was said before.
      list: question.turns.slice(0, question.turns.indexOf(turn)).map(({ question: asked, answer }) => ({ question: asked, answer })), // prettier-ignore
    };
  });

  staff.post('api/Trainingnews/reply_feedback', ({ number, text, viewer }) => {
    const question = questions.find(number('id'));
    const reply = text('content', '请输入你的回复！');
    questions.answer(question, reply);
    tell(question, viewer, '提问', reply);
    return null;
  });

  staff.get('api/Trainingnews/gainedInfo', ({ number }) => {
    const note = notes.find(number('id'));
    const { add_time, content, ispublish, score, reply } = note;
    return { info: { ...sender(note), add_time, content, ispublish, score, reply } };
  });

  staff.post('api/Trainingnews/reply_gained', ({ number, text, viewer }) => {
    const note = notes.find(number('newsId'));
    const reply = text('content', '请输入您的回复');
    // Setting the score is what makes `isGraded` true and moves the note out of the waiting half.
    // Replying again overwrites all three fields.
    Object.assign(note, { reply, score: number('score'), ispublish: number('is_publish') });
    tell(note, viewer, '学习心得', reply);
    return null;
  });
};
