/** Learners live by Beijing time, wherever the academy runs. */
const ZONE = 8 * 3_600_000;

const inZone = (date: Date) => new Date(date.getTime() + ZONE).toISOString();

/** `2026-03-07`, today when no date is given. */
export const day = (date = new Date()) => inZone(date).slice(0, 10);

/** `2026-03-07 09:30`, now when no date is given. */
export const time = (date = new Date()) => inZone(date).slice(0, 16).replace('T', ' ');

/** When that was: the other way round. */
const momentOf = (text: string) => Date.parse(`${text.replace(' ', 'T')}Z`) - ZONE;

export const dayBefore = (days: number) => day(new Date(Date.now() - days * 86_400_000));

/** The time of the row at this place of a list that runs from new to old. */
export const rowTime = (index: number) => time(new Date(Date.now() - (25 + index * 1013) * 60_000));

export const hoursSince = (text: string) => (Date.now() - momentOf(text)) / 3_600_000;

/** A time between `from` and now; 0 is then, 1 is now. */
export function timeSince(from: string, part: number): string {
  const start = momentOf(from);
  return time(new Date(start + (Date.now() - start) * part));
}
