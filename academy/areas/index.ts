import type { Learner } from '../learner';
import type { Posts } from '../posts';
import type { Progress } from '../progress';
import type { Router } from '../router';
import { account } from './account';
import { chapterTalk } from './chapterTalk';
import { circles } from './circles';
import { exams } from './exams';
import { friends } from './friends';
import { home } from './home';
import { messages } from './messages';
import { news } from './news';
import { practice } from './practice';
import { questions } from './questions';
import { regions } from './regions';
import { service } from './service';
import { start } from './start';
import { study } from './study';

/** What several areas know and change. */
type Records = { learner: Learner; posts: Posts; progress: Progress };

/** An area registers its calls, and keeps what only it needs in variables beside them. */
export type Area = (router: Router, records: Records) => void;

export const areas: Area[] = [
  start,
  account,
  friends,
  messages,
  regions,
  service,
  home,
  study,
  chapterTalk,
  exams,
  practice,
  circles,
  questions,
  news,
];
