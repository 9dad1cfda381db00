import { useState } from 'react';

import { CONST } from '@/base/CONST';
import { rowsOf, textOf } from '@/base/text';
import { campApi } from '@/services/endpoints';
import { useRecord } from '@/services/useRecord';
import { Text } from '@/ui/Text';
import { AnswerForm } from './AnswerForm';
import { Asked } from './Asked';
import { useAnswering } from './useAnswering';

import type { Id } from '@/services/routeTypes';
import type { Sent } from './Sender';

/** What a learner asks about a week. */
export type Feedback = Sent & { id: Id; question?: string; reply?: string };

/** What was asked and answered before. */
export type Pair = { question?: string; answer?: string };

export const useFeedback = (id: Id) =>
  useRecord({
    url: campApi.reply_feedback_info,
    params: { id },
    // An answer goes to its id.
    read: ({ info, list }: { info?: Feedback; list?: Pair[] }) => (info?.id ? { info, list: rowsOf(list) } : undefined),
  });

/** The answer that is being written; it begins with the one given before. */
export function useReply(info: Feedback, key: string) {
  const [reply, setReply] = useState(textOf(info.reply));
  const { busy, submit } = useAnswering(key, { id: info.id, isNote: false });
  const sendReply = () => {
    if (!reply.trim()) return CONST.WToast('请输入你的回复！');
    submit(campApi.reply_feedback, { id: info.id, content: reply }, '回复成功！');
  };
  return { reply, setReply, busy, submit: sendReply };
}

type Props = {
  info: Feedback;
  /** Of the screen, which closes when the answer has gone. */
  screenKey: string;
};

/** Answers a question on the page. */
export function FeedbackForm({ info, screenKey }: Props) {
  const { reply, setReply, busy, submit } = useReply(info, screenKey);
  return (
    <AnswerForm
      sent={info}
      letter={
        <Asked mark="问">
          <Text selectable>{info.question}</Text>
        </Asked>
      }
      reply={reply}
      onReply={setReply}
      busy={busy}
      onSubmit={submit}
    />
  );
}
