/** Grows with every change of who uses the app. */
let turn = 0;

const forgets: (() => void)[] = [];

/** Tells later whether the app is still used by whoever began something now. What takes several steps goes on only for them. */
export function samePerson(): () => boolean {
  const began = turn;
  return () => began === turn;
}

/** Whoever keeps something of a person in memory says here how it is forgotten. */
export const forgetWithPerson = (forget: () => void): void => void forgets.push(forget);

/** The person has signed out, or somebody else signs in: nothing of theirs is the next one's. */
export function personLeft(): void {
  turn += 1;
  forgets.forEach(forget => forget());
}
