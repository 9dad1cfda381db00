const two = (value: number) => String(value).padStart(2, '0');

/** `2026-03-07`, today when no date is given. */
export const day = (date = new Date()) => `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;

/** `2026-03-07 09:30`, now when no date is given. */
export const time = (date = new Date()) => `${day(date)} ${two(date.getHours())}:${two(date.getMinutes())}`;

export function dayBefore(days: number): string {
  const date = new Date();
  date.setDate(date.getDate() - days);
  return day(date);
}

/** The time of the row at this place of a list that runs from new to old. */
export const rowTime = (index: number) => time(new Date(Date.now() - (25 + index * 1013) * 60000));

/** A time between `from` and now; 0 is then, 1 is now. */
export function timeSince(from: string, part: number): string {
  const start = new Date(from.replace(' ', 'T')).getTime();
  return time(new Date(start + (Date.now() - start) * part));
}

/** What the learner can collect; `collected` is when that was, if it was since the start. */
export type Collected = { is_collect: number; add_time: string; collected?: string };

/** Collects something, or takes that back. */
export const collect = (entry: Pick<Collected, 'is_collect' | 'collected'>, on: boolean) =>
  Object.assign(entry, { is_collect: Number(on), collected: on ? time() : undefined });

/** What was collected, the latest first, with the time of it. */
export const collectedOf = <Entry extends Collected>(entries: Entry[]): Entry[] =>
  entries
    .filter(({ is_collect }) => is_collect)
    .map(entry => ({ ...entry, add_time: entry.collected ?? entry.add_time }))
    .sort((a, b) => b.add_time.localeCompare(a.add_time));
