/*
 * Works out the learner's rank for a week and the overall score of a class from the shared
 * classes, papers and notes. Listing exams changes nothing, but asking for the certificate may
 * write the day of graduation into the class.
 */
import type { Area } from '../shared/academy';
import { day } from '../shared/dates';
import { Learner } from '../shared/learner';
import { type CampClass, Classes, type Exam, INTENSIVE, RESEARCH } from './classes';
import { isGraded, Papers, scoreOf } from './exams';
import { Notes } from './notes';

/**
 * An empty list is divided by 1 and gives 0, so a part without scores counts as 0 and not as NaN.
 */
const average = (scores: number[]) => scores.reduce((sum, score) => sum + score, 0) / (scores.length || 1);

const hasScore = ({ is_read }: Exam) => Boolean(is_read);

/** An exam as it is for everybody but the learner. */
const untouched = (exam: Exam): Exam => ({ ...exam, is_answer: 0, is_read: 0, score: 0 });

/** Of 100: what the exams of the weeks, the notes, and the graduation exams count for. */
const sharesOf = ({ kind }: CampClass) => (kind === RESEARCH ? [0, 30, 70] : [30, 10, 60]);

const PASSED = 60;

/** What the learner's exams and notes come to: a place in the class, an overall score, a certificate. */
export const results: Area = academy => {
  const classes = academy.record(Classes);
  const papers = academy.record(Papers);
  const notes = academy.record(Notes);
  const learner = academy.record(Learner);

  /** The place among those who took an exam of the week; 0 without a score. */
  const placeIn = (camp: CampClass, exams: Exam[]) => {
    const own = exams.filter(hasScore).map(({ score }) => score);
    // Only papers above the learner's best score count, so equal scores share a place. Without an
    // own score the maximum is -Infinity and every graded paper would pass; the length check below
    // turns that into 0.
    const better = papers
      .of(camp)
      .filter(paper => paper.by && exams.includes(paper.exam) && isGraded(paper) && scoreOf(paper) > Math.max(...own));
    // The set counts a person once, however many better papers they have: two people ahead make
    // third place.
    return own.length && new Set(better.map(({ by }) => by)).size + 1;
  };

  const overall = (camp: CampClass) => {
    // The last week is left out here because its exams are the finals, which are weighed
    // separately.
    const exams = camp.plans.slice(0, -1).flatMap(classes.examsOf).filter(hasScore);
    // A week without a note or without points adds nothing to the list, so it does not lower the
    // average.
    const written = camp.plans.flatMap(plan => notes.by(learner, plan)?.score ?? []);
    const finals = classes.examsOf(camp.plans[camp.plans.length - 1]);
    const parts = [exams.map(({ score }) => score), written, finals.map(({ score }) => score)].map(average);
    // With shares of 30, 10 and 60, averages of 82.5, 86 and 71 give 2475 + 860 + 4260 = 7595.
    // Dividing by 10 before and after rounding keeps one decimal: 76.
    const points = sharesOf(camp).reduce((sum, share, index) => sum + share * parts[index], 0);
    return { finals, score: Math.round(points / 10) / 10 };
  };

  academy.get('api/Trainingmall/examList', ({ number, isLearner }) => {
    const { camp, plan } = classes.plan(number('plan_id'));
    const list = classes.examsOf(plan);
    // Others get copies with the marks set to 0, so the learner's own exams stay as they are.
    return isLearner ? { list, rank: placeIn(camp, list) } : { list: list.map(untouched), rank: 0 };
  });

  academy.get('api/Trainingmall/certificate', ({ number, isLearner, viewer }) => {
    const camp = classes.find(number('traincampid'));
    const { finals, score } = overall(camp);
    // A day once set is kept. The score is already rounded, so 59.95 counts as 60 and passes.
    if (!camp.graduated && finals.every(hasScore) && score >= PASSED) camp.graduated = day();
    return {
      is_finish: Number(isLearner && Boolean(camp.graduated)),
      certificate_img: `web://static/images/Trainingcamp/certificate${camp.kind === INTENSIVE ? '-wide' : ''}.png`,
      certificate_no: `QH${camp.graduated.replace(/-/g, '')}${String(camp.id * 17).padStart(4, '0')}`,
      name: viewer.nickname,
      finish_time: camp.graduated,
      training_name: camp.name.split(' ')[0],
      qrcode: 'oss://Uploads/files/qr/camps.png',
      score: isLearner ? score : 0,
      examList: isLearner ? finals : finals.map(untouched),
    };
  });
};
