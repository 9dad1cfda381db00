const HOUR = 3_600_000;
const DAY = 24 * HOUR;

/** Learners live by Beijing time, wherever the academy runs. */
const ZONE = 8 * HOUR;

const inZone = (date: Date) => new Date(date.getTime() + ZONE).toISOString();

/** `2026-03-07`, today when no date is given. */
export const day = (date = new Date()) => inZone(date).slice(0, 10);

/** `2026-03-07 09:30`, now when no date is given. */
export const time = (date = new Date()) => inZone(date).slice(0, 16).replace('T', ' ');

/** When that was: the other way round. */
const momentOf = (text: string) => Date.parse(`${text.replace(' ', 'T')}Z`) - ZONE;

export const dayBefore = (days: number) => day(new Date(Date.now() - days * DAY));

/** The day of a moment: where it begins, how long it has lasted by now, and the part of it in which people are up. */
function wakingHours(moment: number) {
  const start = moment - ((moment + ZONE) % DAY);
  const passed = Date.now() - start;
  const length = passed > 0 && passed < DAY ? passed : DAY;
  const up = Math.min(7 * HOUR, length / 2);
  return { start, length, up, awake: (length < DAY ? length : 23 * HOUR) - up };
}

/** Nobody writes at night: what spreads over whole days is drawn together into their waking hours, in the same order. */
function byDaylight(moment: number): number {
  const { start, length, up, awake } = wakingHours(moment);
  return start + up + ((moment - start) * awake) / length;
}

/** The other way round. */
function aroundTheClock(moment: number): number {
  const { start, length, up, awake } = wakingHours(moment);
  return start + Math.min(Math.max(((moment - start - up) * length) / awake, 0), length);
}

/** The time of the row at this place of a list that runs from new to old. */
export const rowTime = (index: number) => time(new Date(byDaylight(Date.now() - (25 + index * 1013) * 60_000)));

export const hoursSince = (text: string) => (Date.now() - momentOf(text)) / HOUR;

/** A time between `from` and now; 0 is then, 1 is now. */
export function timeSince(from: string, part: number): string {
  const start = aroundTheClock(momentOf(from));
  return time(new Date(byDaylight(start + (Date.now() - start) * part)));
}
