import type { Area } from '../shared/academy';
import { friends } from './friends';
import { messages } from './messages';
import { profile } from './profile';
import { regions } from './regions';
import { service } from './service';

/** Signing in, the “me” page, people and messages. */
export const account: Area = academy => {
  friends(academy);
  messages(academy);
  profile(academy);
  regions(academy);
  service(academy);
};
