import { isOne, plainFields, plainRows } from '@/base/text';

import type { Id } from '@/services/routeTypes';

type Words = { posterword1?: string; posterword2?: string };

type SentPoster = Words & { posterimg?: string; ewn?: string; is_spec?: Id; back_color?: string };

export type InvitePosters = Words & { posterList?: SentPoster[]; head?: string; name?: string };

export type InvitePosterItem = Pick<SentPoster, 'posterimg' | 'ewn'> & {
  head?: string;
  name?: string;
  pwd1?: string;
  pwd2?: string;
  /** Of the words on the page; the picture that friends get has its own. */
  back_color: string;
};

export const WORDS_COLOR = '#615C4F';

/** A poster has the words and the colour that hold for all, unless it brings its own. */
export const postersOf = ({ posterList, ...shared }: InvitePosters): InvitePosterItem[] => {
  const { head, name, ...words } = plainFields(shared) as InvitePosters;
  return (plainRows(posterList) as SentPoster[]).map(({ posterimg, ewn, is_spec, back_color, ...own }) => {
    const { posterword1, posterword2 } = isOne(is_spec) ? own : words;
    return {
      posterimg,
      ewn,
      head,
      name,
      pwd1: posterword1,
      pwd2: posterword2,
      back_color: (isOne(is_spec) && back_color) || WORDS_COLOR,
    };
  });
};
