import { useEffect, useRef, useState } from 'react';

import { CONST } from '@/base/CONST';
import { messageOf } from '@/base/text';
import { getItem } from '@/platform/storage';
import { streamText } from '@/platform/textStream';
import { mallApi } from '@/services/endpoints';
import { getFetch, isOk, postFetch, toForm } from '@/services/request';
import { readAnswer } from './readAnswer';

export type AiTurn = {
  id: number;
  /** The question as it was sent. */
  title: string;
  /** The answer so far: the HTML of each complete block. */
  markdownText: string[];
  isend: boolean;
  hasFailed?: boolean;
};

type Stream = {
  /** Hears the whole answer so far, whenever a block of it is complete. */
  onText: (markdownText: string[]) => void;
  /** Hears once that the answer is complete. */
  onDone: (content: string) => void;
};

async function startAnswerStream(question: string, { onText, onDone }: Stream): Promise<void> {
  const form = toForm({ prompt: question, tn: Date.now(), token: await getItem('userToken') });
  const blocks: string[] = [];
  let isSaved = false;
  const reader = readAnswer({
    onBlock: html => blocks.push(html),
    onDone: () => {
      if (!isSaved) onDone(blocks.join(''));
      isSaved = true;
    },
  });
  const read = (step: () => void) => {
    const { length } = blocks;
    step();
    if (blocks.length > length) onText([...blocks]);
  };
  const status = await streamText(mallApi.getStreamResult, form, text => read(() => reader.take(text))).catch(cause => {
    throw new Error('XHR 请求失败', { cause });
  });
  if (status < 200 || status > 299) throw new Error(`XHR 错误: ${status}`);
  read(reader.end);
  // A refusal comes as a reply of its own, without a line of an answer.
  if (blocks.length === 0) throw new Error('No answer');
}

/**
 * Questions and their answers, in the order asked. Several answers may be written at once.
 * `onSaved` hears of every answer that the academy has stored, also after the screen has closed.
 */
export function useConversation(onSaved: () => void) {
  const [turns, setTurns] = useState<AiTurn[]>([]);
  const [related, setRelated] = useState<string[]>([]);
  const lastId = useRef(0);
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  const fetchRelatedQuestions = async (question: string) => {
    const reply = await getFetch<{ result?: string[] }>(mallApi.getQuestionOther, { prompt: question });
    const questions = reply?.data?.result;
    if (isOk(reply) && Array.isArray(questions)) setRelated(questions);
  };

  /** Tells whether the whole answer has arrived. It is saved then, also when the screen has closed meanwhile. */
  const ask = async (question: string): Promise<boolean> => {
    const id = ++lastId.current;
    const change = (fields: Partial<AiTurn>) =>
      setTurns(all => all.map(turn => (turn.id === id ? { ...turn, ...fields } : turn)));
    setTurns(all => [...all, { id, title: question, markdownText: [], isend: false }]);
    try {
      await startAnswerStream(question, {
        onText: markdownText => change({ markdownText }),
        onDone: content => {
          if (isOpen.current) fetchRelatedQuestions(question);
          postFetch(mallApi.addAiResultx, { title: question, content }, reply => isOk(reply) && onSaved());
        },
      });
      change({ isend: true });
      return true;
    } catch (error) {
      console.log('❌ 出错了：', messageOf(error));
      change({ hasFailed: true });
      if (isOpen.current) CONST.WToast('请求失败，请重试');
      return false;
    }
  };

  return { turns, related, ask };
}
