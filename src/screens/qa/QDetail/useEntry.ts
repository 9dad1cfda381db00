import { CONST } from '@/base/CONST';
import { isOne } from '@/base/text';
import { askApi } from '@/services/endpoints';
import { useBusy } from '@/services/useBusy';
import { useRecord } from '@/services/useRecord';
import { followText, subscribe } from '@/shared/people/follow';
import { buyAnswer, useMarks } from '@/shared/questions/useMarks';

import type { Id } from '@/services/routeTypes';
import type { EntryReply, QaEntry } from './entry';

const UNFOLLOW = '取消关注后，您将无法第一时间收到内容通知，您是否还要取消关注？';

/** A question with its answer, and what its reader does with them: one thing at a time. */
export function useEntry(id: Id) {
  const once = useBusy();
  const { record, load, change } = useRecord<EntryReply>({ url: askApi.askInfo, params: { id }, of: id });
  const info = record?.info;
  const answer = info?.answer;
  const patch = (fields: Partial<QaEntry>) => change(now => (now.info ? { info: { ...now.info, ...fields } } : {}));

  const marks = useMarks({
    record: info,
    patch,
    once,
    like: operation => [askApi.like, { id, type: 0, operation }],
    collect: operation => [askApi.collect, { id, type: 2, operation }],
  });

  const follow = () =>
    once(async () => {
      if (!answer?.cid) return;
      const followed = !isOne(answer.is_subscribe);
      if (!(await subscribe(answer.cid, followed, UNFOLLOW))) return;
      CONST.WToast(followText(followed));
      patch({ answer: { ...answer, is_subscribe: followed ? 1 : 0 } });
      load();
    });

  const buy = async () => {
    if (await buyAnswer(once, id, answer?.askuserid)) await load();
  };

  return { once, record, info, answer, load, patch, ...marks, follow, buy };
}
