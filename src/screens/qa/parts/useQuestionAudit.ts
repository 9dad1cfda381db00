import { useEffect, useState } from 'react';

import { CONST } from '@/base/CONST';
import { rowsOf, same } from '@/base/text';
import { askApi } from '@/services/endpoints';
import { getFetch, isOk, send } from '@/services/request';
import { useBusy } from '@/services/useBusy';

import type { Id } from '@/services/routeTypes';

/** An assistant, and how many more questions they can take. */
export type AssistantQuota = { id: Id; name?: string; num?: Id };

const PASS = 1;
const TRANSFER = 2;

/** Lets questions pass or hands them to an assistant; `sheet` goes to `AssistantTransferSheet`. */
export function useQuestionAudit(onJudged: (askid: Id) => void) {
  const [xactions, setXactions] = useState<AssistantQuota[]>([]);
  // It stays for the next question.
  const [currentid, setCurrentid] = useState<Id>(0);
  const [askid, setAskid] = useState<Id>();
  const [underWay, setUnderWay] = useState<unknown[]>([]);
  const once = useBusy((_, all) => setUnderWay(all));
  useEffect(() => {
    getFetch<{ list?: AssistantQuota[] }>(askApi.teacher).then(reply => {
      if (isOk(reply)) setXactions(rowsOf(reply.data?.list));
    });
  }, []);

  const finish = (id: Id) => {
    // The sheet may be open for the next question by now.
    setAskid(now => (same(now, id) ? undefined : now));
    onJudged(id);
  };

  /** A question gets one decision: the next press waits for the answer to the last. */
  const judge = (id: Id, decision: object, said: string) =>
    once(
      async () => {
        if (!(await send(askApi.auditAsk, { askId: id, ...decision }))) return;
        CONST.WToast(said);
        finish(id);
      },
      { of: id },
    );

  const handleT = () => {
    if (askid === undefined) return;
    if (!(Number(currentid) > 0)) return CONST.WToast('请选择您要转的助教！');
    void judge(askid, { operation: TRANSFER, askuserid: currentid }, '转助教操作成功！');
  };

  return {
    pass: (id: Id) => judge(id, { operation: PASS }, '审核成功！'),
    /** Whether a decision on this question is on its way. */
    isJudged: (id: Id) => underWay.includes(id),
    /** Opens the sheet for a question. */
    transfer: setAskid,
    sheet: {
      xshow: askid !== undefined,
      xactions,
      currentid,
      onSelect: ({ id }: AssistantQuota) => setCurrentid(id),
      handleT,
      busy: underWay.includes(askid),
      hide: () => setAskid(undefined),
    },
  };
}
