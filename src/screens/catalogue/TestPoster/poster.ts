import { textOf } from '@/base/text';

import type { Id } from '@/services/routeTypes';
import type { ShownPoster } from '@/shared/sharing/Poster';

/** What the academy knows of a sheet for its poster. */
export type ExamPosterInfo = {
  score?: Id;
  name?: string;
  head?: string;
  course_name?: string;
  chapter_name?: string;
  /** What the learner is studying. */
  subtitle?: string;
  /** How many learners had a lower score: "85%". */
  percent?: string;
  addtime?: string;
  courseId?: Id;
  hasAdvanced?: Id;
};

/** From this score on there is a certificate. */
export const EXCELLENT = 80;

/** Text that is longer than `limit` ends in dots after one character less. */
const cut = (text: string, limit: number) => {
  const characters = [...textOf(text)];
  return characters.length > limit ? `${characters.slice(0, limit - 1).join('')}...` : text;
};

export const shortName = (name = '') => cut(name, 9);
export const shortSubtitle = (subtitle = '') => cut(subtitle, 22);

/** "85.6%" is "85%"; what holds no number there is "0%". */
export const percentile = (percent = ''): string => `${/^[^%]*?(\d+)(\.\d*)?%/.exec(percent)?.[1] ?? 0}%`;

/** "2024-03-05 10:20:00" is 2024年03月05日. */
export function getdate(addtime = ''): string {
  const [, year, month, day] = /^(\d{4})[-/](\d{1,2})[-/](\d{1,2})/.exec(addtime) ?? [];
  return year ? `${year}年${month.padStart(2, '0')}月${day.padStart(2, '0')}日` : '';
}

export type PosterProps = {
  info: ExamPosterInfo;
  /** The QR code's address. */
  ewm: string;
  poster: ShownPoster;
};
