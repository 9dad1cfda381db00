/*
 * Hands the one academy it is given to each area of the camps in turn. The areas give nothing
 * back, and those that need the same notes or exhibits meet by asking that academy for the same
 * record.
 */
import type { Area } from '../shared/academy';
import { catalogue } from './catalogue';
import { lessons } from './lessons';
import { classmates } from './classmates';
import { exams } from './exams';
import { exhibits } from './exhibits';
import { inbox } from './inbox';
import { letters } from './letters';
import { marks } from './marks';
import { notes } from './notes';
import { questions } from './questions';
import { results } from './results';

/** Training camps: classes that study together, week by week. */
export const camps: Area = academy => {
  catalogue(academy);
  lessons(academy);
  exams(academy);
  questions(academy);
  notes(academy);
  exhibits(academy);
  marks(academy);
  classmates(academy);
  letters(academy);
  inbox(academy);
  results(academy);
};
