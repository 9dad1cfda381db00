/** Days as the academy writes them, `2026-12-07`, and months, `2026-12`. They compare as texts. */

export const WEEKDAYS = [...'日一二三四五六'];

const two = (part: number) => String(part).padStart(2, '0');

export const dayText = (date = new Date()): string =>
  `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;

const PATTERN = /YYYY|MM|DD|M|D/g;

/**
 * The day of a date text of the academy's in another form, `2026-12-07 08:00` as "MM-DD" or "M月D日". It is read as it
 * stands, without a time zone; a text without a day gives nothing.
 */
export function printDay(text: unknown, form: string): string {
  const [, YYYY, month, day] = /(\d{4})[-/.](\d{1,2})[-/.](\d{1,2})/.exec(String(text ?? '')) ?? [];
  if (!YYYY) return '';
  const parts: Record<string, string> = {
    YYYY,
    MM: two(Number(month)),
    DD: two(Number(day)),
    M: String(Number(month)),
    D: String(Number(day)),
  };
  return form.replace(PATTERN, part => parts[part]);
}

export const monthOf = (day: string): string => day.slice(0, 7);

/** Months since the year 0. */
export const monthNumber = (month: string): number => Number(month.slice(0, 4)) * 12 + Number(month.slice(5, 7)) - 1;

export const monthAt = (number: number): string => `${Math.floor(number / 12)}-${two((number % 12) + 1)}`;

const lastOf = (month: string) => new Date(Number(month.slice(0, 4)), Number(month.slice(5, 7)), 0).getDate();

/** The same day some months later; the last one of that month when it is shorter. */
export function monthsLater(day: string, months: number): string {
  const month = monthAt(monthNumber(day) + months);
  return `${month}-${two(Math.min(Number(day.slice(8, 10)), lastOf(month)))}`;
}

/** The weeks that a month touches, each from Sunday on, with the days of its neighbours at both ends. */
export function weeksOf(month: string): string[][] {
  const [year, place] = [Number(month.slice(0, 4)), Number(month.slice(5, 7)) - 1];
  const before = new Date(year, place, 1).getDay();
  return Array.from({ length: Math.ceil((before + lastOf(month)) / 7) }, (_, week) =>
    Array.from({ length: 7 }, (__, weekday) => dayText(new Date(year, place, week * 7 + weekday + 1 - before))),
  );
}
