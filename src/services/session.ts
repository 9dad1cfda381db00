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
export function forgetSession(): void {
  interrupted = '';
  personLeft();
}

/** Somebody has signed in. The one whose session had ended goes on where they were, with all that is typed there. */
export function enterAs(openid?: string): void {
  const isBack = !!openid && openid === interrupted;
  interrupted = '';
  if (!isBack) personLeft();
  openAsLearner(isBack);
  // By then the tabs of before are gone.
  if (isBack) setTimeout(() => emit('signedInAgain', undefined), 0);
}
