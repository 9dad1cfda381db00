import { getItem, removeItems } from '@/platform/storage';
import { emit } from './events';
import { openAsLearner, openRoute } from './navigation';
import { personLeft } from './person';

/** The open id of whoever's session has ended, until somebody signs in or out. */
let interrupted = '';

/** The academy knows the session no more: somebody has to sign in. */
export async function endSession(): Promise<void> {
  // Two requests may find out at once, and the second sees no open id any more.
  interrupted = (await getItem('userOpenid')) || interrupted;
  await removeItems(['userToken', 'userOpenid']);
  openRoute('Login');
}

/** Somebody has signed out: the next login starts anew, whoever it is. */
export function forgetSession(): Promise<void> {
  interrupted = '';
  return personLeft();
}

/**
 * Somebody is signing in. Tells whether it is the one whose session had ended. For anybody else it makes room, before
 * their token is stored: nothing that is still under way may go out in their name.
 */
export async function makeRoomFor(openid?: string): Promise<boolean> {
  const isBack = !!openid && openid === interrupted;
  interrupted = '';
  // What can't be removed keeps nobody out.
  if (!isBack) await personLeft().catch(() => {});
  return isBack;
}

/** Somebody has signed in. Who `isBack` goes on where they were, with all that is typed there. */
export function enter(isBack: boolean): void {
  openAsLearner(isBack);
  // By then the tabs of before are gone.
  if (isBack) setTimeout(() => emit('signedInAgain', undefined), 0);
}
