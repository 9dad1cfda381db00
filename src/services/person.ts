import { getAllKeys, removeItems } from '@/platform/storage';
import { appStores } from './stores';

/** Grows with every change of who uses the app. */
let turn = 0;

const forgets: (() => void)[] = [];

/** Keys of the phone itself, notes on payments, which are kept by person, and what signing in and out see to themselves. */
const STAYS = /^(protocol|isFirst|payment .*|umeng.*|userToken|userOpenid)$/;

/** Tells later whether the app is still used by whoever began something now. What takes several steps goes on only for them. */
export function samePerson(): () => boolean {
  const began = turn;
  return () => began === turn;
}

/** Whoever keeps something of a person in memory says here how it is forgotten. */
export const forgetWithPerson = (forget: () => void): void => void forgets.push(forget);

forgetWithPerson(() => {
  appStores.storeSearch.deleteVal();
  appStores.storeYaSearch.deleteVal();
});

/**
 * The person has signed out, or somebody else signs in: nothing of theirs is the next one's. Neither searches nor
 * drafts nor what one screen has handed to another is left on the phone by the end.
 */
export async function personLeft(): Promise<void> {
  turn += 1;
  forgets.forEach(forget => forget());
  await removeItems((await getAllKeys()).filter(key => !STAYS.test(key)));
}
