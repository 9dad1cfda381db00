import { useState } from 'react';

import { CONST } from '@/base/CONST';
import { mediaApi } from '@/services/endpoints';
import { send } from '@/services/request';
import { useLatest } from '@/services/useLatest';

import type { Id } from '@/services/routeTypes';

/** Why something may be reported. Only the last one is put into the viewer's own words. */
export const blacklist = [
  { id: 1, name: '垃圾广告/引流' },
  { id: 2, name: '色情低俗' },
  { id: 3, name: '暴力血腥/令人不适' },
  { id: 4, name: '侵权/盗用内容' },
  { id: 5, name: '诈骗/虚假信息' },
  { id: 6, name: '人身攻击/骚扰' },
  { id: 7, name: '伪科学/夸大疗效/误导健康信息' },
  { id: 8, name: '其他' },
] as const;

export const OTHER = 8;

type Target = { type: number; id: Id };

/**
 * Reporting something that others wrote: 更多, then 举报, then the reason. What was chosen stays until a
 * report has been sent. `ReportFlow` draws it.
 */
export function useReport() {
  const [target, setTarget, targetNow] = useLatest<Target | undefined>(undefined);
  const [step, setStep] = useState<'more' | 'reasons'>();
  const [reason, setReason] = useState(0);
  const [text, setText] = useState('');
  const [sending, setSending, sendingNow] = useLatest<Target | undefined>(undefined);

  const submit = async () => {
    if (target && sendingNow() === target) return;
    if (!target || !(Number(target.id) > 0) || !reason) return CONST.WToast('操作异常');
    const words = reason === OTHER ? text : blacklist[reason - 1].name;
    if (!words) return CONST.WToast('请输入举报内容');
    const fields = { target_type: target.type, target_id: target.id, reason_code: reason, reason_text: words };
    setSending(target);
    const agreed = await send(mediaApi.addReporter, fields);
    if (sendingNow() === target) setSending(undefined);
    // Whoever reports something else by now would take this for its answer.
    if (targetNow() !== target) return;
    if (!agreed) return setText(words);
    CONST.WToast('举报提交成功！');
    setStep(undefined);
    setTarget(undefined);
    setReason(0);
    setText('');
  };

  return {
    /** `type` says what the target is, in the academy's own numbers. */
    open: (type: number, id: Id) => {
      setTarget({ type, id });
      setStep('more');
    },
    goOn: () => setStep('reasons'),
    close: () => setStep(undefined),
    step,
    reason,
    setReason,
    text,
    setText,
    isSending: !!target && target === sending,
    submit,
  };
}

export type Report = ReturnType<typeof useReport>;
