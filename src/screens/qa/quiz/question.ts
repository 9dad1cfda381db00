import { isRecord } from '@/base/text';
import { qaStaff } from '@/shared/people/roles';

import type { Id, RouteParams } from '@/services/routeTypes';

/** What is sent of a question, in this order; its text and pictures follow when it goes out. */
export type Question = {
  askuserid?: Id;
  askUserName?: string;
  head?: string;
  is_public?: Id;
  is_anonymous?: Id;
  usertype?: Id;
  uselevle?: Id;
  askId?: Id;
  courseid?: Id;
  chapterid?: Id;
  price?: Id;
  coursename?: string;
};

export type Written = {
  info: Question;
  question: string;
  photos: string[];
  /** How many more questions the answerer takes today. */
  asklimit: number;
};

/**
 * Takes up the draft that the learner's list left on the phone, for the answerer whom the route names.
 * Nothing where there is none, or none that can be read.
 */
export function takeUp(stored: string | null, params: RouteParams['quiz']): Written | undefined {
  const draft = stored && params ? parse(stored) : undefined;
  if (!draft) return undefined;
  return {
    info: {
      askuserid: params?.taid,
      askUserName: params?.taname,
      head: draft.head,
      // The number 0 counts as missing here, the text "0" does not.
      is_public: draft.is_public || '1',
      is_anonymous: draft.is_anonymous || '0',
      usertype: draft.usertype,
      uselevle: draft.uselevle,
      askId: draft.askid || '0',
      courseid: draft.courseid || '0',
      chapterid: draft.chapterid || '0',
      price: draft.price || '0',
      coursename: '',
    },
    question: draft.question ? String(draft.question) : '',
    photos: Array.isArray(draft.img_path) ? draft.img_path : [],
    asklimit: Number(params?.asklimit) || 0,
  };
}

/** What is left of a draft that has gone out: whoever asks again asks the same person, at the same price. */
export function withoutQuestion(stored: string): string {
  const { question, img_path, askid, ...rest } = parse(stored) ?? {};
  return JSON.stringify(rest);
}

function parse(text: string): Record<string, any> | undefined {
  try {
    const draft: unknown = JSON.parse(text);
    return isRecord(draft) ? draft : undefined;
  } catch {
    return undefined;
  }
}

export const isToProfessor = ({ usertype }: Question): boolean => !!qaStaff(usertype).isProfessor;
