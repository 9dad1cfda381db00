import type { Academy, Area } from '../shared/academy';
import { fail } from '../shared/academy';
import { art } from '../shared/art';
import { time } from '../shared/dates';
import { Learner } from '../shared/learner';
import type { Marked } from '../shared/marks';
import { author, type Person } from '../shared/people';
import { type CampClass, Classes, INTENSIVE, type Plan } from './classes';
import { noteTexts } from './noteTexts';
import { timeInWeek } from './weeks';

type NoteComment = { id: number; writer: Person; to?: Person; content: string };

/** What somebody learned in a week. */
export type Note = Marked & {
  id: number;
  plan: Plan;
  writer: Person;
  content: string;
  image: string[];
  add_time: string;
  /** Nobody but its writer sees a draft. */
  isDraft: boolean;
  /** Whether the class reads it, too. */
  ispublish: number;
  /** The assistant's points and words; no points before there are any. */
  score?: number;
  reply: string;
  likenums: number;
  comments: NoteComment[];
};

const said = [
  '写得真好，读完想把这一讲再听一遍。',
  '同感！我也是这样过来的。',
  '一起加油，下周见。',
  '说得真实在，抄到我的本子上了。',
  '读到最后有点感动。',
  '这句话提醒了我，我也总是着急。',
  '谢谢分享，我也回家试一试。',
];

/** The assistant's points from which a note is good (3), fine (2) or qualified (1). */
const GRADES = [60, 75, 90];
const gradeOf = (score = 0) => GRADES.filter(least => score >= least).length;

/** Learning notes of all classes: one for each week, and in an intensive class one for all of it. */
export class Notes {
  private all: Note[];
  private lastId = 900_000;
  private readonly classes: Classes;

  constructor(academy: Academy) {
    this.classes = academy.record(Classes);
    const learner = academy.record(Learner);
    this.all = this.classes.all.flatMap(camp =>
      camp.plans.filter(plan => this.home(camp, plan) === plan).flatMap(plan => written(camp, plan, learner)),
    );
    // Readers see the notes of all classes by their time, so that is how far apart equal ones have to be.
    this.all
      .filter(({ isDraft }) => !isDraft)
      .sort((one, other) => other.add_time.localeCompare(one.add_time))
      .forEach((note, place) => (note.content = noteTexts[place % noteTexts.length]));
  }

  /** The week under which the notes of this one are kept: the last one, where a class writes but one note. */
  home = (camp: CampClass, plan?: Plan): Plan =>
    plan && camp.kind !== INTENSIVE ? plan : camp.plans[camp.plans.length - 1];

  /** Those of a week, the newest first, without drafts. */
  of = (plan: Plan) => this.all.filter(note => note.plan === plan && !note.isDraft);

  /** Those of a whole class, week by week, without drafts. */
  inClass = (camp: CampClass) => this.all.filter(({ plan, isDraft }) => camp.plans.includes(plan) && !isDraft);

  /** What somebody wrote about a week, also as a draft. */
  by = ({ id }: Person, plan: Plan) => this.all.find(note => note.plan === plan && note.writer.id === id);

  known = (id: number) => this.all.find(note => note.id === id);

  find = (id: number): Note => this.known(id) ?? fail(404, '这篇心得已被删除');

  save(writer: Person, plan: Plan, fields: Pick<Note, 'content' | 'image' | 'isDraft'>) {
    const before = this.by(writer, plan);
    if (before && !before.isDraft) fail(400, '您已经提交过心得，不能再修改');
    const note = { ...blank, id: (this.lastId += 1), plan, writer, ...fields, add_time: time(), comments: [] };
    this.all = [note, ...this.all.filter(each => each !== before)];
  }

  comment(note: Note, writer: Person, content: string, answered: number) {
    const to = note.comments.find(({ id }) => id === answered)?.writer;
    const comment = { id: (this.lastId += 1), writer, to, content };
    note.comments.push(comment);
    return commentRow(comment);
  }
}

const blank = { ispublish: 0, reply: '', is_like: 0, likenums: 0 };

/** The assistant's points and words. */
const graded = [
  { score: 95, reply: '写得很真诚，继续保持！' },
  { score: 82, reply: '有自己的体会，再举一个身边的例子就更好了。' },
  { score: 66, reply: '开了个好头，再结合本周的重点写具体一些。' },
  { score: 48, reply: '请对照本周的课表，补上您的理解和一个例子。' },
];

/** What was written before anybody looked. Of the current week some notes wait for their grade. */
function written(camp: CampClass, plan: Plan, learner: Person): Note[] {
  // An intensive class writes from its first day on.
  const isOpen = camp.kind === INTENSIVE ? camp.study !== 1 : !plan.is_lock;
  if (!isOpen) return [];
  const start = plan.is_lock ? camp.plans[0] : plan;
  const isCurrent = Boolean(plan.is_lock || plan.is_select) && camp.state === 1;
  const notes = camp.members.slice(3, isCurrent ? 17 : 9).map((writer, index): Note => {
    const waits = isCurrent && index < 3;
    return {
      ...blank,
      id: plan.id * 100 + index,
      plan,
      writer,
      content: '',
      image: index % 3 ? [] : [art(`bowl-${plan.id + index}`)],
      add_time: timeInWeek(start, 0.95 - index * 0.06),
      isDraft: false,
      // The class reads what the assistant let pass, which is not the weakest; of those that wait, one is there already.
      ispublish: Number(waits ? index === 2 : index % graded.length < 3),
      ...(waits ? {} : graded[index % graded.length]),
      likenums: (index * 7 + plan.id) % 23,
      comments: remarks(
        plan.id * 10_000 + index * 100,
        camp.members.filter(each => each !== writer),
        (index * 3) % 7,
      ),
    };
  });
  const state = ownNote(camp, plan);
  if (!state) return notes;
  const image = [art('books-note'), art('teapot-note')];
  const own = { ...blank, id: plan.id * 100 + 50, plan, writer: learner, content: '', image, add_time: timeInWeek(start, 0.97), isDraft: false, comments: [], ...state }; // prettier-ignore
  return [own, ...notes];
}

/** The learner has handed in the first weeks, begun the third, and has the current one before them. */
function ownNote(camp: CampClass, plan: Plan): Partial<Note> | undefined {
  const place = camp.plans.indexOf(plan);
  if (camp.study < 2) return undefined;
  if (camp.graduated || place < 2) {
    const comments = remarks(plan.id * 10_000 + 9000, camp.members, 4);
    return { score: place ? 78 : 94, reply: '很好的开始！', ispublish: 1, likenums: 12, comments };
  }
  return place === 2 ? { content: '先记几句，周末再补：', isDraft: true } : undefined;
}

const remarks = (firstId: number, people: Person[], count: number): NoteComment[] =>
  Array.from({ length: count }, (_, index) => ({
    id: firstId + index,
    writer: people[(firstId + index * 3) % people.length],
    // Every third one answers the one before.
    to: index % 3 === 2 ? people[(firstId + (index - 1) * 3) % people.length] : undefined,
    content: said[(firstId / 100 + index) % said.length],
  }));

const commentRow = ({ id, writer, to, content }: NoteComment) => ({
  id,
  comment_type: Number(Boolean(to)),
  name: writer.nickname,
  level_img: author(writer).level_img,
  ...(to && { rename: to.nickname, re_level_img: author(to).level_img }),
  content,
});

/** A note as the class reads it. */
const noteRow = ({ id, writer, content, add_time, is_like, by_staff, likenums, comments, score }: Note) => ({
  ...author(writer),
  id,
  content,
  add_time,
  is_like,
  by_staff,
  likenums,
  commentnums: comments.length,
  comments: comments.map(commentRow),
  is_reply: Number(score !== undefined),
  score: gradeOf(score),
});

/** 学习心得: what learners write about their weeks. */
export const notes: Area = academy => {
  const classes = academy.record(Classes);
  const records = academy.record(Notes);

  academy.get('api/Trainingnews/gainedList', ({ number, page, viewer }) => {
    const { camp, plan } = classes.plan(number('plan_id'));
    const home = records.home(camp, plan);
    const own = records.by(viewer, home);
    const others = records.of(home).filter(note => note !== own && note.ispublish);
    return {
      list: page(own && !own.isDraft ? [own, ...others] : others).map(noteRow),
      user: { content: own?.content ?? '', image: own?.image ?? [], is_publish: Number(own?.isDraft === false) },
    };
  });

  academy.post('api/Trainingnews/add_gained', ({ number, text, list, viewer }) => {
    const { camp, plan } = number('plan_id')
      ? classes.plan(number('plan_id'))
      : { camp: classes.find(number('traincampid')), plan: undefined };
    const content = text('content', '写下您的学习心得！');
    records.save(viewer, records.home(camp, plan), {
      content,
      image: list('image'),
      isDraft: number('is_draft') === 1,
    });
    return null;
  });
};
