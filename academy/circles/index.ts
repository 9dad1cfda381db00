import type { Area } from '../shared/academy';
import { board } from './board';
import { feeds } from './feeds';
import { moderation } from './moderation';
import { postPage } from './postPage';
import { publishing } from './publishing';

/** What learners and teachers post, and what is said about it. */
export const circles: Area = academy => {
  feeds(academy);
  moderation(academy);
  postPage(academy);
  publishing(academy);
  board(academy);
};
