import { useEffect, useState } from 'react';

import { CONST } from '@/base/CONST';
import { rowsOf, same } from '@/base/text';
import { askApi } from '@/services/endpoints';
import { getFetch, isOk, send } from '@/services/request';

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

  const pass = async (id: Id) => {
    if (!(await send(askApi.auditAsk, { askId: id, operation: PASS }))) return;
    CONST.WToast('审核成功！');
    finish(id);
  };

  const handleT = async () => {
    if (askid === undefined) return;
    if (!(Number(currentid) > 0)) return CONST.WToast('请选择您要转的助教！');
    if (!(await send(askApi.auditAsk, { askId: askid, operation: TRANSFER, askuserid: currentid }))) return;
    CONST.WToast('转助教操作成功！');
    finish(askid);
  };

  return {
    pass,
    /** Opens the sheet for a question. */
    transfer: setAskid,
    sheet: {
      xshow: askid !== undefined,
      xactions,
      currentid,
      onSelect: ({ id }: AssistantQuota) => setCurrentid(id),
      handleT,
      hide: () => setAskid(undefined),
    },
  };
}
