import type { Area } from '../shared/academy';
import { assessment } from './assessment';
import { assistant } from './assistant';

/** The assistant that answers by itself, and the assessment that ends in a plan. */
export const ai: Area = academy => {
  assessment(academy);
  assistant(academy);
};
