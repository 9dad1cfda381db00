import { printDay, WEEKDAYS } from '@/base/days';
import { beginningOf, textOf } from '@/base/text';
import { codeAddress } from '@/services/share';

import type { Id } from '@/services/routeTypes';

/** A picture to put behind the words of a poster. */
export type Background = { material_id?: Id; img_path?: string; usenum?: Id };

/** The year and the day of the lunar calendar. */
export type LunarDate = { year?: string; date?: string };

/** What the academy knows of a punch for its poster. Before the punch there is only the person. */
export type PosterInfo = {
  head?: string;
  nickname?: string;
  level_img?: string;
  background?: string;
  content?: string;
  /** Of every word on it: `#fff` or `#000`. */
  content_color?: string;
  time?: string;
  /** Tells 早起 from 早睡. */
  subtitle?: string;
  /** Days in a row. */
  continues_num?: Id;
  push_hour?: string;
  /** How many of a hundred people punched later. */
  rankpre?: Id;
  scan_code_text?: string;
  punch_rule_id?: Id;
  material_id?: Id;
  punch_id?: Id;
  daily_question_id?: Id;
  /** The app's own: the lunar year and day, the text as it is broken, and the address of the QR code. */
  d?: string;
  d1?: string;
  hcon?: string;
  qr_code_url?: string;
};

/** The device's key for the poster that the editor opens with. */
export const HAND_OVER = 'clockinfo';

/** What lies there. */
export type HandOver = { clockinfo?: PosterInfo; punchShareMsg?: string; punch_rule_id?: Id };

const [SHORT, LINE] = [15, 31];

/** A long text in two lines, parted at its first semicolon; a narrow one counts before a wide one. */
export function ChgTxt(text?: string): string {
  const words = textOf(text);
  if (words.length <= SHORT) return words;
  const mark = [';', '；'].map(each => words.indexOf(each)).find(place => place >= 0);
  if (mark !== undefined) return `${words.slice(0, mark)}\n${beginningOf(words.slice(mark + 1), SHORT)}`;
  const first = beginningOf(words, SHORT);
  return `${first}\n${beginningOf(words.slice(first.length), LINE - first.length)}`;
}

/** The weekday of a date text: 星期一. */
export function getWeek(time?: string): string {
  const [year, month, day] = printDay(time, 'YYYY-M-D').split('-').map(Number);
  return year ? `星期${WEEKDAYS[new Date(year, month - 1, day).getDay()]}` : '';
}

/** Leads to a question of the day. Without an open id there is no code. */
export const codeOf = (openid: string | null | undefined, daliyquesid: Id = ''): string | undefined =>
  openid ? codeAddress(openid, { of: { val: 2, daliyquesid } }) : undefined;

export const shortName = (nickname?: string): string => {
  const name = textOf(nickname);
  return name.length > 12 ? `${beginningOf(name, 12)}...` : name;
};
