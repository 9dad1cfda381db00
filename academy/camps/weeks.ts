import { hoursSince, timeSince } from '../shared/dates';
import type { Plan } from './classes';

const WEEK = 7 * 24;

/** A time in the week of a plan, as far as that has gone: 0 is its beginning, 1 its end or now. */
export function timeInWeek({ start_time }: Pick<Plan, 'start_time'>, part: number): string {
  const hours = Math.max(hoursSince(start_time), 1);
  return timeSince(start_time, part * Math.min(WEEK / hours, 1));
}
