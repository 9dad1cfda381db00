import type { Area } from '../shared/academy';
import { library } from './library';
import { myQuestions } from './myQuestions';
import { services } from './services';
import { staff } from './staff';

/** Questions to the teachers, their answers, and what is paid for them. */
export const qa: Area = academy => {
  library(academy);
  services(academy);
  myQuestions(academy);
  staff(academy);
};
