const two = (value: number) => String(value).padStart(2, '0');

/** A moment before now (or after it, with a negative number of days). */
export function daysAgo(days: number, hour = 9, minute = 30): Date {
  const date = new Date();
  date.setDate(date.getDate() - Math.floor(days));
  date.setHours(hour, minute, 0, 0);
  return date;
}

/** `2026-03-07` */
export const day = (date: Date) => `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;

/** `2026-03-07 09:30` */
export const time = (date: Date) => `${day(date)} ${two(date.getHours())}:${two(date.getMinutes())}`;

/** The time of the row at this place of a list that runs from new to old. */
export const rowTime = (index: number) => time(new Date(Date.now() - (25 + index * 1013) * 60000));
