/*
 * Keeps the exam papers of the classes and answers the calls by which the learner writes them and
 * the assistant grades them. `Papers` makes up a class's starting papers when first asked for them
 * and holds them from then on. A paper stores answers and essay marks; whether it is graded and
 * what it scores is worked out from these and `questionsOf` each time. Handing in and grading the
 * learner's paper also write to the `Exam` object that comes from `Classes`, so a change here has
 * to keep paper and exam in step.
 */
import { Messages } from '../account/messages';
import { type Academy, type Area, fail } from '../shared/academy';
import { hoursSince, time, timeSince } from '../shared/dates';
import { Learner } from '../shared/learner';
import { ASSISTANT, LEARNER, type Person, staffOf } from '../shared/people';
import { target } from '../shared/targets';
import { type CampClass, Classes, type Exam } from './classes';
import { timeInWeek } from './weeks';
import { ESSAY, type ExamQuestion, questionsOf, remarks, writings } from './examQuestions';

/** An answer as the app sends it, and gets it back: the ids that were ticked, joined by commas, or a text. */
type Answer = { questionId: number; optionId: unknown; content?: string };

type Mark = { points: number; remark: string };

/** An exam that somebody has handed in. */
type Paper = {
  /**
   * The learner's own is the exam's id times 10, a classmate's is the class's id times 10000 plus
   * a place. `find` gets the class back by dividing by 10000: 10420, for exam 1042, belongs to
   * class 1.
   */
  id: number;
  exam: Exam;
  /** The classmate who wrote it; missing on the learner's own papers. */
  by?: Person;
  answers: Answer[];
  addtime: string;
  /** What the assistant gave for each essay, by the question's id. */
  marks: Map<number, Mark>;
  read_time: string;
  reader: Person;
};

/**
 * A missing answer becomes [''], which matches no option id.
 */
const pickedIn = (answer?: Answer) => String(answer?.optionId ?? '').split(',');

/**
 * All or nothing: the ticked options must be exactly the right ones. Where A, C and D are right,
 * ticking only A and C scores 0.
 */
const isRight = ({ options }: ExamQuestion, answer?: Answer) =>
  options.every(({ id, right }) => right === pickedIn(answer).includes(String(id)));

const isEssay = ({ type }: ExamQuestion) => type === ESSAY;

const answerIn = (answers: Answer[], { id }: ExamQuestion) => answers.find(({ questionId }) => questionId === id);

/**
 * Marks are kept by question id, so marking one essay twice counts once, and a paper with one of
 * its two essays marked still waits.
 */
export const isGraded = ({ exam, marks }: Paper) => marks.size === questionsOf(exam.id).filter(isEssay).length;

const pointsIn = ({ answers, marks }: Paper, question: ExamQuestion) =>
  isEssay(question)
    ? (marks.get(question.id)?.points ?? 0)
    : isRight(question, answerIn(answers, question))
      ? question.score
      : 0;

export const scoreOf = (paper: Paper) =>
  questionsOf(paper.exam.id).reduce((sum, question) => sum + pointsIn(paper, question), 0);

/** So many papers of a class that goes on wait for the assistant. */
const WAITING = 12;

const family = '陈林黄周吴徐孙马朱胡郭何';
const given = ['雨桐', '建国', '思远', '秀英', '子墨', '晓燕', '志强', '文静', '海波', '美玲'];
/** The name in somebody's papers, which nobody else sees. */
const legalName = ({ id }: Person) => family[id % family.length] + given[(id * 3) % given.length];

/** What was handed in, and the learner's drafts. */
export class Papers {
  private readonly byClass = new Map<number, Paper[]>();
  readonly drafts = new Map<number, Answer[]>();
  private readonly classes: Classes;

  constructor(academy: Academy) {
    this.classes = academy.record(Classes);
  }

  /** Those of a class. */
  of(camp: CampClass): Paper[] {
    // Made once and kept, since marks are written into these very papers and a second build would
    // lose them.
    if (!this.byClass.has(camp.id)) this.byClass.set(camp.id, startOf(camp, this.classes));
    return this.byClass.get(camp.id)!;
  }

  find = (id: number): Paper =>
    this.of(this.classes.find(Math.floor(id / 10000))).find(paper => paper.id === id) ?? fail(404, '没有找到这份试卷');

  /** The learner's own of an exam. Until it is graded it can be handed in again, in its own place. */
  own = (camp: CampClass, exam: Exam) => this.of(camp).find(paper => !paper.by && paper.exam === exam);

  /**
   * The paper goes to the front and replaces one with the same id, so handing in again leaves no
   * second copy.
   */
  put(camp: CampClass, paper: Paper) {
    this.byClass.set(camp.id, [paper, ...this.of(camp).filter(({ id }) => id !== paper.id)]);
  }
}

const ownPaper = (exam: Exam, answers: Answer[]): Paper => ({
  id: exam.id * 10,
  exam,
  answers,
  addtime: time(),
  marks: new Map(),
  read_time: '',
  reader: staffOf(ASSISTANT),
});

/** Everything right, but for some `mistakes` at the beginning. */
const answersTo = (exam: Exam, seed: number, mistakes: number): Answer[] =>
  questionsOf(exam.id).map((question, index) => {
    // Essay ids 101 to 104 land on places 0 to 3, so each text meets the essay at the same place
    // in its pool.
    if (isEssay(question)) return { questionId: question.id, optionId: 0, content: writings[(question.id + 3) % 4] };
    // A mistaken question gets only its second or third option, by the seed's parity. That is
    // wrong where A alone is right, and incomplete where several options are.
    const chosen = question.options.filter(({ right }, place) => (index < mistakes ? place === 1 + (seed % 2) : right));
    return { questionId: question.id, optionId: chosen.map(({ id }) => id).join(',') };
  });

/**
 * Splits the total over the two essays, the odd point going to the first: 53 becomes 27 and 26.
 * The total should stay within 60, as an essay has 30 at most.
 */
const grade = (paper: Paper, total: number) =>
  questionsOf(paper.exam.id)
    .filter(isEssay)
    .forEach(({ id }, index) => {
      paper.marks.set(id, { points: index ? Math.floor(total / 2) : Math.ceil(total / 2), remark: remarks[id % 4] });
    });

/** Somewhere in the week after an exam was opened. */
const writtenAt = ({ exam_start }: Exam, part: number) =>
  timeInWeek({ start_time: `${exam_start} 08:00:00`.slice(0, 19) }, part);

/** Assistants grade within a day. */
const gradedAt = (written: string) => timeSince(written, Math.min(20 / hoursSince(written), 0.5));

/** What a class has written so far. */
function startOf(camp: CampClass, classes: Classes): Paper[] {
  const exams = camp.plans.flatMap(classes.examsOf);
  const open = exams.filter(exam => !exam.is_lock);
  const own = exams
    .filter(exam => exam.is_answer)
    .map((exam, index) => {
      const addtime = writtenAt(exam, 0.6);
      const paper = { ...ownPaper(exam, answersTo(exam, index, 0)), addtime };
      if (!exam.is_read) return paper;
      // No marks exist yet, so `scoreOf` gives the 40 of the choices and the essays make up the
      // rest: an exam score of 88 leaves 48, or 24 each.
      grade(paper, exam.score - scoreOf(paper));
      return { ...paper, read_time: gradedAt(addtime) };
    });
  // Going through the members twice lets one person write two papers. With no open exam the cut is
  // at 0, so the modulo below never meets a zero length.
  const others = [...camp.members, ...camp.members]
    .slice(0, open.length && 40)
    .map((by, index): Paper => {
      // Starts at the last open exam and steps back by three, wrapping round: with five open, the
      // first papers go to places 4, 1 and 3.
      const exam = open[open.length - 1 - ((index * 3) % open.length)];
      const paper = ownPaper(exam, answersTo(exam, index, index % 3));
      return { ...paper, id: camp.id * 10000 + index, by, addtime: writtenAt(exam, 0.95 - index * 0.02) };
    })
    .sort((one, other) => other.addtime.localeCompare(one.addtime));
  // The list is newest first, so in a class of state 1 the twelve latest papers stay ungraded. In
  // other classes all are graded.
  others.slice(camp.state === 1 ? WAITING : 0).forEach((paper, index) => {
    // Gives 36 to 60 for both essays together.
    grade(paper, 60 - ((index * 7) % 25));
    paper.read_time = gradedAt(paper.addtime);
  });
  return [...others, ...own];
}

/** Exams of a class: the learner answers them, the assistant grades them. */
export const exams: Area = academy => {
  const classes = academy.record(Classes);
  const papers = academy.record(Papers);
  const learner = academy.record(Learner);
  const nameOf = ({ by }: Paper) => (by ? legalName(by) : String(learner.profile.name || learner.nickname));
  const openExam = (id: number) => {
    const found = classes.exam(id);
    return found.exam.is_lock ? fail(403, '考试还没有开放') : found;
  };

  academy.get('api/Trainingmall/questionList', ({ number, isLearner }) => {
    const { camp, exam } = openExam(number('typeId'));
    // A draft was saved after the paper it stands beside, so it wins. Anyone but the learner gets
    // the questions without answers.
    const held = isLearner ? (papers.drafts.get(exam.id) ?? papers.own(camp, exam)?.answers ?? []) : [];
    return {
      list: questionsOf(exam.id).map(question => {
        const { optionId, content } = answerIn(held, question) ?? {};
        return {
          id: question.id,
          title: question.title,
          question_type: question.type,
          options: question.options.map(({ id, text }) => ({ optionId: id, content: text })),
          optionId,
          content,
        };
      }),
    };
  });

  academy.only(LEARNER).post('api/Trainingmall/answer', ({ number, list }) => {
    const { camp, exam } = openExam(number('typeId'));
    if (exam.is_read) fail(400, '这场考试已经批改，不能再次提交');
    const answers = list<Answer>('answers');
    if (number('is_draft')) {
      papers.drafts.set(exam.id, answers);
      return null;
    }
    if (answers.length < questionsOf(exam.id).length) fail(400, '请完成答题后再提交答案！');
    const paper = ownPaper(exam, answers);
    papers.put(camp, paper);
    // Otherwise `questionList` would go on showing the draft instead of the paper.
    papers.drafts.delete(exam.id);
    Object.assign(exam, { is_answer: 1, is_read: 0 });
    return { answerId: paper.id };
  });

  academy.get('api/Trainingmall/result', ({ number, fields, role }) => {
    const paper = papers.find(number('answerId'));
    // The mere presence of the class id asks for the grading view, which is the assistant's.
    // Without it the learner sees a paper of their own, and a classmate's is refused.
    const toGrade = fields.traincampid !== undefined;
    if (toGrade ? role !== ASSISTANT : paper.by || role !== LEARNER) fail(403, '您没有权限查看这份试卷');
    const { reader, answers, marks } = paper;
    const rows = questionsOf(paper.exam.id).map((question, index) => {
      const answer = answerIn(answers, question);
      const picked = pickedIn(answer);
      // The id holds the place in the full list of questions, taken before the choices are
      // filtered out: paper 10420 gives 104204 for its first essay.
      const row = {
        id: paper.id * 10 + index,
        question: question.title,
        question_type: question.type,
        question_score: question.score,
        points: pointsIn(paper, question),
        analysis: question.analysis,
      };
      return isEssay(question)
        ? { ...row, content: answer?.content, is_read: Number(marks.has(question.id)), remark: marks.get(question.id)?.remark } // prettier-ignore
        : {
            ...row,
            options: question.options.map(({ id, text, right }) => ({
              content: text,
              is_correct: Number(right),
              is_select: Number(picked.includes(String(id))),
            })),
            is_correct: Number(isRight(question, answer)),
            correct_option: question.options.flatMap(({ right, text }) => (right ? [text] : [])).join('\n'),
          };
    });
    return {
      answer: {
        id: paper.id,
        is_read: Number(isGraded(paper)),
        score: isGraded(paper) ? scoreOf(paper) : 0,
        head: `oss://${reader.head}`,
        teacher: reader.nickname,
      },
      // Only what is written needs an assistant.
      list: toGrade ? rows.filter(({ question_type }) => question_type === ESSAY) : rows,
    };
  });

  const staff = academy.only(ASSISTANT);

  staff.get('api/Trainingmall/waitReadList', ({ number, text, page }) => {
    const found = papers
      .of(classes.find(number('traincampid')))
      .filter(paper => nameOf(paper).includes(text('keyword').trim()));
    const latest = (field: 'addtime' | 'read_time') => (one: Paper, other: Paper) =>
      other[field].localeCompare(one[field]);
    const read = found.filter(isGraded).sort(latest('read_time'));
    const waiting = found.filter(paper => !isGraded(paper)).sort(latest('addtime'));
    return {
      count: { no_read: waiting.length, read: read.length },
      list: page(number('is_read') ? read : waiting).map(paper => ({
        id: paper.id,
        name: nameOf(paper),
        addtime: paper.addtime,
        read_time: paper.read_time,
        score: scoreOf(paper),
      })),
    };
  });

  staff.post('api/Trainingmall/readExam', ({ number, list, viewer }) => {
    const paper = papers.find(number('answerId'));
    const { camp, exam } = classes.exam(paper.exam.id);
    const questions = questionsOf(exam.id);
    // The rows are all checked before the first mark is stored, so one bad row leaves the paper as
    // it was.
    const given = list<{ resultId: number; points: string; remark: string }>('results').map(result => {
      // Undoes the row id from `result`: 104204 - 104200 = 4, the first essay.
      const question = questions[Number(result.resultId) - paper.id * 10] ?? fail(404, '没有找到这道题');
      const points = Number(result.points);
      // Written as a negation so that NaN, from a text that is no number, is refused as well.
      if (!(points >= 0 && points <= question.score)) fail(400, '请正确完成评分！');
      return { question, mark: { points, remark: result.remark } };
    });
    given.forEach(({ question, mark }) => paper.marks.set(question.id, mark));
    Object.assign(paper, { reader: viewer, read_time: time() });
    papers.put(camp, paper);
    // Only the learner's own paper, once fully marked, changes the exam. `is_read` then stops
    // `answer` from taking it again, and the learner gets a message.
    if (isGraded(paper) && !paper.by) {
      Object.assign(exam, { is_read: 1, score: scoreOf(paper) });
      academy.record(Messages).remind(`“${exam.name}”已批改`, 'exam', target('CampViewExam', { id: paper.id }));
    }
    return null;
  });
};
