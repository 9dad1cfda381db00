/*
 * Loads a question and gathers what its reader can do with it: like, collect, follow the author
 * and buy the answer. All of these work on the one record held by useRecord. Small changes go
 * through patch and show at once, while following and buying also load the question again.
 */
import { CONST } from '@/base/CONST';
import { isOne } from '@/base/text';
import { askApi } from '@/services/endpoints';
import { changed, type Change } from '@/services/records';
import { useBusy } from '@/services/useBusy';
import { useRecord } from '@/services/useRecord';
import { followText, subscribe } from '@/shared/people/follow';
import { isThere } from '@/shared/questions/useAsked';
import { useMarks } from '@/shared/questions/useMarks';
import { useAnswerPurchase } from '../parts/useAnswerPurchase';
import { answerLayout } from './entry';

import type { Id } from '@/services/routeTypes';
import type { EntryReply, QaEntry } from './entry';

const UNFOLLOW = '取消关注后，您将无法第一时间收到内容通知，您是否还要取消关注？';

/** A question with its answer, and what its reader does with them. */
export function useEntry(id: Id) {
  const once = useBusy();
  const { record, load, change, view } = useRecord({
    url: askApi.askInfo,
    params: { id },
    of: id,
    // Without a question the whole reply counts as missing, even if banners or related questions
    // came with it.
    read: ({ info: found, ...beside }: EntryReply) => (isThere(found) ? { ...beside, info: found! } : undefined),
  });
  const info = record?.info;
  const answer = info?.answer;
  // Lifts a change of the question to one of the whole record, so callers need not know that it
  // sits under info.
  const patch = (fields: Change<QaEntry>) => change(now => ({ info: changed(now.info, fields) }));

  const marks = useMarks({
    record: info,
    change: patch,
    // Type 0 marks a like for the question; entryTalk sends 1 for comments on the same endpoint.
    like: operation => [askApi.like, { id, type: 0, operation }],
    collect: operation => [askApi.collect, { id, type: 2, operation }],
  });

  const follow = () =>
    once(async () => {
      if (!answer?.cid) return;
      // The state to reach, the opposite of the present one. A falsy result from subscribe ends
      // the matter with nothing changed.
      const followed = !isOne(answer.is_subscribe);
      if (!(await subscribe(answer.cid, followed, UNFOLLOW))) return;
      CONST.WToast(followText(followed));
      // Builds on the answer as it is now, not as it was before the wait, so changes made
      // meanwhile are kept.
      patch(now => ({ answer: now.answer && { ...now.answer, is_subscribe: followed ? 1 : 0 } }));
      await load();
    });

  const buy = useAnswerPurchase({
    askId: id,
    teacherId: answer?.askuserid,
    readAnew: async () => {
      // Gives the layout after a fresh load, or undefined if no question came, so a failed load is
      // not taken for a free answer.
      const now = (await load())?.info;
      return now && answerLayout(now);
    },
  });

  return { record, info, answer, load, view, patch, ...marks, follow, buy };
}
