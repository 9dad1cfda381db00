import type { Call } from './academy';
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
    likenums: Math.min(Math.round(viewnums * (0.03 + ((id * 7) % 5) / 100)), 54 - ((id * 5) % 23)),
    comments: Math.ceil((size - ((id * 3) % 4)) * Math.min((hours + 1) / 13, 1)),
  };
}

type MarkField = 'is_like' | 'is_collect';

/** What can be liked or collected. The fields are the learner's own; staff stand beside them by their ids. */
export type Marked = Partial<Record<MarkField, number>> & { by_staff?: Partial<Record<MarkField, number[]>> };

type Marker = Pick<Call, 'signedIn' | 'isLearner' | 'viewer'>;

export const hasMarked = (entry: Marked, field: MarkField, { signedIn, isLearner, viewer }: Marker): boolean =>
  isLearner ? Boolean(entry[field]) : signedIn && Boolean(entry.by_staff?.[field]?.includes(viewer.id));

/** Marks something, or takes that back. Yields what that adds to the number of those who did: 1, -1 or nothing. */
export function mark(entry: Marked, field: MarkField, call: Marker, on: boolean): number {
  if (hasMarked(entry, field, call) === on) return 0;
  const others = (entry.by_staff?.[field] ?? []).filter(id => id !== call.viewer.id);
  if (call.isLearner) entry[field] = Number(on);
  else entry.by_staff = { ...entry.by_staff, [field]: on ? [...others, call.viewer.id] : others };
  return on ? 1 : -1;
}

const isOn = ({ number }: Call) => number('operation') === 1;

/** Likes something (`operation` 1), or takes that back (2). */
export function like(entry: (Marked & { likenums: number }) | undefined, call: Call) {
  if (entry) entry.likenums += mark(entry, 'is_like', call, isOn(call));
}

/** What can be collected; `collected` is when the learner did, if it was since the start. */
export type Collected = Marked & { add_time: string; collected?: string };

/** Collects something (`operation` 1), or takes that back (2). Yields the same as `mark`. */
export function collect(entry: Marked & { collected?: string }, call: Call): number {
  const change = mark(entry, 'is_collect', call, isOn(call));
  if (change && call.isLearner) entry.collected = change > 0 ? time() : undefined;
  return change;
}

/** What somebody has collected, the latest first, with the time of it. */
export const collectedOf = <Entry extends Collected>(entries: Entry[], call: Marker): Entry[] =>
  entries
    .filter(entry => hasMarked(entry, 'is_collect', call))
    .map(entry => ({ ...entry, add_time: (call.isLearner && entry.collected) || entry.add_time }))
    .sort((a, b) => b.add_time.localeCompare(a.add_time));
