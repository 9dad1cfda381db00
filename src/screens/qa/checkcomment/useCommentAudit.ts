import { useState } from 'react';

import { CONST } from '@/base/CONST';
import { isOne } from '@/base/text';
import { askApi } from '@/services/endpoints';
import { send } from '@/services/request';
import { useBusyRows } from '@/services/useBusyRows';

import { idOfComment, type PendingComment } from './PendingCards';

const PASS = 1;
const REJECT = 2;
const AUDIT = 4;

/** Lets comments pass, or refuses them with a reason; `sheet` goes to `PullTheBox`. */
export function useCommentAudit(onJudged: (comment: PendingComment) => void) {
  const [refused, setRefused] = useState<PendingComment>();
  const [reason, setReason] = useState('');
  const [sent, setSent] = useState<PendingComment>();
  const once = useBusyRows();

  const handleCheck = (comment: PendingComment, auditStatus: number, why: string) =>
    once(idOfComment(comment), async () => {
      setSent(comment);
      const { id } = comment;
      const done = isOne(comment.type)
        ? await send(askApi.setAskComment, { commentid: id, operate: AUDIT, auditStatus, reason: why })
        : await send(askApi.auditComment, { commentIds: id, auditStatus, reason: why });
      setSent(now => (now === comment ? undefined : now));
      if (!done) return;
      onJudged(comment);
      CONST.WToast('操作成功！');
      // The sheet may be open for the next comment by now.
      setRefused(now => (now === comment ? undefined : now));
    });

  return {
    pass: (comment: PendingComment) => handleCheck(comment, PASS, ''),
    refuse: (comment: PendingComment) => {
      setReason('');
      setRefused(comment);
    },
    sheet: {
      isShow: refused !== undefined,
      placeholder: '请描述审核未通过原因，非必填',
      DataVal: reason,
      onChange: setReason,
      busy: refused !== undefined && refused === sent,
      submit: () => refused && handleCheck(refused, REJECT, reason),
      hide: () => setRefused(undefined),
    },
  };
}
