import { useEffect, useEffectEvent } from 'react';

import type { Id, Label } from './routeTypes';

/** Either something was paid (`oper` is 1), or the learner changed the profile. */
export type UserChange = {
  user: { oper?: number; head?: string; nickname?: string; name?: string; signature?: string };
};

/** What became of a circle post. Lists change the row of that post by the fields that are there. */
export type PostChange = {
  topicid?: Id;
  /** Its author: to be followed counts for all their posts. */
  cid?: Id;
  type?: 'view' | 'share' | 'comment' | 'subscribe' | 'unsubscribe' | 'link' | 'unlink';
  /** A post was written or edited. */
  oper?: 'add' | 'edit';
  subscribe?: number;
  is_like?: number;
  likenums?: number;
  is_collect?: number;
  /** So many comments and replies it has by now. */
  comments?: number;
  /** The picture of the viewer, who liked or unliked the post. */
  head?: string;
  labels?: Label[];
  content?: string;
  /** The pictures' addresses, as JSON. */
  photos?: string;
  file?: { name?: string; url?: string };
  /** Pictures (1) or a video (3). */
  choosed?: number;
  videoId?: Id;
  videourl?: string;
  coverurl?: string;
  /** 5 brings the teachers' circle to its cases, and says nothing of a post. */
  t?: 5;
};

/** An exhibit of a class, with its figures as far as they are known; one that has a new comment; or one more. */
export type ExhibitChange =
  | { oper: 'add' }
  | { oper: 'comment'; id: Id }
  | { oper?: undefined; id: Id; viewnums?: Id; commentnums?: Id; likenums?: Id; is_like?: Id };

/** What was made of a punch's poster: its fields as the academy has them now, and its picture. */
export type PosterChange = {
  background?: string;
  content?: string;
  /** `#fff` or `#000` */
  content_color?: string;
  punch_rule_id?: Id;
  material_id?: Id;
  punch_id?: Id;
  daily_question_id?: Id;
  /** The picture's file, and its size in pixels; absent where none could be taken. */
  imgurl?: string;
  imgwidth?: number;
  imgheight?: number;
};

/** What screens tell one another, wherever they are. Nobody reads the payloads "111" and "1". */
export type AppEvents = {
  /** The signed-in user's record changed: the Me tab reads it again. */
  changeUserData: UserChange;
  /** Points or coins were earned or spent: what shows them reads them again. `coin` are the coins left, where known. */
  changeBalance: { coin?: Id };
  /** A bank card was added after its form had been left: whoever chooses one reads them again. */
  changeBankCards: undefined;
  /** Something was liked or written: an open camp reads its tab again. */
  changeDom: unknown;
  /** An exhibit was read, liked, commented on or published. */
  changeExhibit: ExhibitChange;
  /** These figures of a short video are new: lists that show it take them over. */
  changeShortVideo: { id: Id; viewed?: Id; likenums?: Id; commentnums?: Id };
  /** So many messages are unread now. */
  changeUnread: number;
  /** A circle post changed. */
  changeCkSocial: PostChange;
  /** A self-test was finished. */
  changeExamData: { typeId: number | string; answerId: number | string };
  /** An assistant has graded or corrected the paper with this id: the list of papers reads it again. */
  changeCkExamDom: Id;
  /** A question of a paper was graded again: the paper that is open takes that over, and reads it again. */
  vwexaminfo: { id: Id; points: string; remark: string };
  /** An assistant has answered a question, or graded a note: the list of what waits for that reads it again. */
  changeRaDom: { id: Id; isNote: boolean };
  /** The poster of a morning or evening punch was made anew. */
  changeClockIn: PosterChange;
  /** A morning or evening punch was sent: the ranking reads itself again. */
  punched: undefined;
  /** The person whose session had ended is back: what is open is read again. */
  signedInAgain: undefined;
  /** A pressed notice names the screen with this key, which is in front: it is read again. */
  screenNoticed: string | undefined;
  /** 点击重试 was pressed on the screen with this key. */
  retried: string | undefined;
};

const listeners = new Map<string, Set<(payload: any) => void>>();

export function emit<N extends keyof AppEvents>(name: N, payload: AppEvents[N]): void {
  [...(listeners.get(name) ?? [])].forEach(heard => heard(payload));
}

export function listen<N extends keyof AppEvents>(name: N, heard: (payload: AppEvents[N]) => void): () => void {
  const all = listeners.get(name) ?? new Set();
  listeners.set(name, all.add(heard));
  return () => void all.delete(heard);
}

/** Hears an event as long as the component is there. */
export function useAppEvent<N extends keyof AppEvents>(name: N, heard: (payload: AppEvents[N]) => void): void {
  const latest = useEffectEvent(heard);
  useEffect(() => listen(name, payload => latest(payload)), [name]);
}
