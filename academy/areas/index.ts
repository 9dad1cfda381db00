/*
 * Gathers the areas into one list and defines the shape they share: a function that takes the
 * router and a common set of records. Areas affect each other through those records, since they
 * receive the same kind of objects and change them in place. The areas take `Area` back with
 * `import type`, which is erased on compiling, so that import causes no cycle at run time.
 */
import type { Exams } from '../exams';
import type { Learner } from '../learner';
import type { OlderQuestions } from '../older';
import type { Posts } from '../posts';
import type { Progress } from '../progress';
import type { Questions } from '../questions';
import type { Router } from '../router';
import { account } from './account/account';
import { board } from './board';
import { chapterTalk } from './course/chapterTalk';
import { circles } from './circles';
import { circleTalk } from './circleTalk';
import { answering } from './exams';
import { asking } from './asking';
import { assessment } from './ai/assessment';
import { assistant } from './ai/assistant';
import { casesAndOlder } from './cases';
import { catalogue } from './catalogue';
import { friends } from './account/friends';
import { home } from './home';
import { messages } from './account/messages';
import { myQuestions } from './myQuestions';
import { videos } from './videos';
import { postPage } from './postPage';
import { practice } from './course/practice';
import { publishing } from './publishing';
import { qa } from './qa';
import { regions } from './account/regions';
import { report } from './report';
import { service } from './service';
import { staff } from './staff';
import { start } from './start';
import { study } from './course/study';

/** What several areas know and change. */
type Records = {
  exams: Exams;
  learner: Learner;
  older: OlderQuestions;
  /**
   * `circleTalk` puts posts that pass their audit at the front of `posts.list`, from where
   * `circles` lists them.
   */
  posts: Posts;
  progress: Progress;
  questions: Questions;
};

/** An area registers its calls, and keeps what only it needs in variables beside them. */
export type Area = (router: Router, records: Records) => void;

/**
 * Order can matter, because some areas change the records while registering. `circleTalk` cuts up
 * to eleven posts out of `posts.list`, so an area run after it that copies from that list at once
 * finds them gone.
 */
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
  catalogue,
  answering,
  report,
  practice,
  circles,
  circleTalk,
  postPage,
  publishing,
  board,
  qa,
  casesAndOlder,
  asking,
  myQuestions,
  staff,
  videos,
  assistant,
  assessment,
];
