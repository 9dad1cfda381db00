import type { Id } from '@/services/routeTypes';

export type Voice = { url: string; duration?: Id };

/** Who answered, and what. */
export type QaAnswer = {
  askuserid?: Id;
  cid?: Id;
  head?: string;
  name?: string;
  desc?: string;
  user_type?: Id;
  is_subscribe?: Id;
  answer?: string;
  answer_type?: Id;
  answer_voices?: Voice[];
  answer_photos?: string[];
};

/** A question of the library with its answer. */
export type Answered = {
  question?: string;
  photos?: string[];
  nickname?: string;
  add_time?: string;
  video?: { url?: string; img?: string };
  answer?: QaAnswer;
};

/** One line break at the end of a question is no part of it. */
export const withoutLastBreak = (question = ''): string => String(question).replace(/\n$/, '');

/** In lists it stays where the question has others. */
export const withoutOnlyBreak = (question = ''): string => String(question).replace(/^(.*)\n$/, '$1');

/** The day of a time that the academy writes. */
export const dayOf = (time = ''): string => {
  const [, year, month, day] = /^(\d{4})-(\d{1,2})-(\d{1,2})/.exec(time) ?? [];
  return year ? `${year}-${month.padStart(2, '0')}-${day.padStart(2, '0')}` : '';
};

/** The same with hours and minutes. */
export const minuteOf = (time = ''): string => {
  const [, hour = '0', minute = '0'] = /[ T](\d{1,2}):(\d{1,2})/.exec(time) ?? [];
  return dayOf(time) && `${dayOf(time)} ${hour.padStart(2, '0')}:${minute.padStart(2, '0')}`;
};
