import { hoursSince, time } from './dates';

/** How many comments a thing gets within half a day: more under one than under another. */
const SIZES = [7, 12, 26, 19, 31];

/** How often something was read, liked and commented on. What is new has not been seen by many yet. */
export function echoOf(id: number, since: string) {
  const hours = Math.round(hoursSince(since));
  const size = SIZES[id % SIZES.length];
  const viewnums = Math.round((1 - Math.exp(-(hours + 2) / 40)) * size * (50 + ((id * 23) % 62)));
  return {
    viewnums,
    likenums: Math.min(Math.round(viewnums * (0.03 + ((id * 7) % 5) / 100)), 54),
    comments: Math.ceil(size * Math.min((hours + 1) / 13, 1)),
  };
}

/** Likes something, or takes that back. */
export function like(entry: { is_like: number; likenums: number } | undefined, on: boolean) {
  if (!entry || entry.is_like === Number(on)) return;
  entry.is_like = Number(on);
  entry.likenums += on ? 1 : -1;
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
