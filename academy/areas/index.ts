import type { Learner } from '../learner';
import type { Posts } from '../posts';
import type { Progress } from '../progress';
import type { Router } from '../router';
import { account } from './account/account';
import { chapterTalk } from './course/chapterTalk';
import { circles } from './circles';
import { catalogue } from './catalogue';
import { friends } from './account/friends';
import { home } from './home';
import { messages } from './account/messages';
import { videos } from './videos';
import { practice } from './course/practice';
import { qa } from './qa';
import { regions } from './account/regions';
import { service } from './service';
import { start } from './start';
import { study } from './course/study';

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
  catalogue,
  practice,
  circles,
  qa,
  videos,
];
