/*
 * Judges pending comments and holds the state of the refusal sheet. A pass is sent at once, while
 * a refusal first opens the sheet and is sent by its submit. Both end in `handleCheck`, which
 * picks the endpoint by the comment's type and tells `onJudged` after a successful send. The ids
 * under way come from `useBusy`, so the sheet looks busy for its own comment and not for another.
 */
import { useState } from 'react';

import { CONST } from '@/base/CONST';
import { isOne } from '@/base/text';
import { askApi } from '@/services/endpoints';
import { send } from '@/services/request';
import { useBusy } from '@/services/useBusy';

import { idOfComment, type PendingComment } from './PendingCards';

const PASS = 1;
const REJECT = 2;
const AUDIT = 4;

/** Lets comments pass, or refuses them with a reason; `sheet` goes to `PullTheBox`. */
export function useCommentAudit(onJudged: (comment: PendingComment) => void) {
  const [refused, setRefused] = useState<PendingComment>();
  const [reason, setReason] = useState('');
  const [underWay, setUnderWay] = useState<unknown[]>([]);
  const once = useBusy((_, all) => setUnderWay(all));

  const handleCheck = (comment: PendingComment, auditStatus: number, why: string) =>
    once(
      async () => {
        const { id } = comment;
        const done = isOne(comment.type)
          ? await send(askApi.setAskComment, { commentid: id, operate: AUDIT, auditStatus, reason: why })
          : await send(askApi.auditComment, { commentIds: id, auditStatus, reason: why });
        // A failed send leaves the sheet open with its reason, ready to be submitted again.
        if (!done) return;
        onJudged(comment);
        CONST.WToast('操作成功！');
        // The sheet may be open for the next comment by now.
        setRefused(now => (now === comment ? undefined : now));
      },
      { of: idOfComment(comment) },
    );

  return {
    pass: (comment: PendingComment) => handleCheck(comment, PASS, ''),
    refuse: (comment: PendingComment) => {
      // Emptied here, or the reason typed for the comment before would go out with this one.
      setReason('');
      setRefused(comment);
    },
    sheet: {
      isShow: refused !== undefined,
      placeholder: '请描述审核未通过原因，非必填',
      DataVal: reason,
      onChange: setReason,
      busy: refused !== undefined && underWay.includes(idOfComment(refused)),
      submit: () => refused && handleCheck(refused, REJECT, reason),
      hide: () => setRefused(undefined),
    },
  };
}
