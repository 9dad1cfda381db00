import type { Area } from '../shared/academy';
import { answering } from './answering';
import { banks } from './banks';
import { report } from './report';

/** Self-tests of the courses, and what the learner has done so far. */
export const catalogue: Area = academy => {
  answering(academy);
  banks(academy);
  report(academy);
};
