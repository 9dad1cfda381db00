import { dayText, monthOf, printDay, weeksOf } from '@/base/days';
import { isOne, textOf } from '@/base/text';

import type { Id } from '@/services/routeTypes';

/** A day with at least one punch. */
export type PunchedDay = { time?: string; morning?: Id; evening?: Id; num?: Id };

/** One of the two punches of a day, with its hours: `05:00`. */
export type PunchRule = { title?: string; start?: string; end?: string; is_punch?: Id };

const clockOf = (moment: Date): string => moment.toTimeString().slice(0, 5);

/** Whether another day, or another punch's hours, have begun since then. */
export const hasMovedOn = (since: Date, now: Date, rules: PunchRule[]): boolean =>
  dayText(since) !== dayText(now) ||
  rules.some(({ start }) => {
    const begins = textOf(start).padStart(5, '0');
    return clockOf(since) < begins && begins <= clockOf(now);
  });

export type Cell = {
  /** `2026-12-07`; nothing where the month has not begun yet. */
  date: string;
  morning: boolean;
  evening: boolean;
  /** The points that it has brought. */
  num: string;
  isToday: boolean;
  isPast: boolean;
};

/** The days of this week, from Monday on. */
export function getWeekTime(today: string): string[] {
  const [year, month, day] = today.split('-').map(Number);
  const sinceMonday = (new Date(year, month - 1, day).getDay() + 6) % 7;
  return Array.from({ length: 7 }, (_, place) => dayText(new Date(year, month - 1, day - sinceMonday + place)));
}

/** The days of this month, below their weekdays from Monday on. */
export function currentMonthDays(today: string): string[] {
  const days = weeksOf(monthOf(today))
    .flat()
    .filter(day => monthOf(day) === monthOf(today));
  return [...Array(getWeekTime(days[0]).indexOf(days[0])).fill(''), ...days];
}

/** What the calendar shows of each of these days. */
export const cellsOf = (dates: string[], punched: PunchedDay[], today: string): Cell[] =>
  dates.map(date => {
    const day = date ? punched.find(({ time }) => printDay(time, 'YYYY-MM-DD') === date) : undefined;
    return {
      date,
      morning: isOne(day?.morning),
      evening: isOne(day?.evening),
      num: textOf(day?.num) || '0',
      isToday: date === today,
      isPast: !!date && date < today,
    };
  });

export type CellLook = 'done' | 'missed' | 'open';

/** The month still counts on today's morning punch when only the evening's is made; the week has given it up. */
export function lookOf({ morning, evening, isPast, isToday }: Cell, inMonth: boolean): CellLook {
  if (morning && evening) return 'done';
  return isPast || (!inMonth && isToday && !morning && evening) ? 'missed' : 'open';
}
