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
